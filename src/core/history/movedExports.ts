import { existsSync, readFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { loadSettings } from '../settings/store';
import type { HistoryEntry } from './record';

/**
 * The entries, with the present paths of exports that moved along with the export folder: OneDrive takes over the
 * documents, or a new computer has another user name.
 */
export function followMoves(entries: readonly HistoryEntry[]): HistoryEntry[] {
  const root = loadSettings().defaultExportFolder;
  return entries.map((entry) => {
    const moved = placedUnder(root, entry);
    if (moved.folder === entry.folder || !existsSync(moved.jsonPath)) return entry;
    const sharing = entries.filter(({ folder }) => folder === entry.folder);
    // The old place comes last: when that is a server that is gone, the answer takes seconds.
    return holdsOneOf(sharing, moved) && !existsSync(entry.folder) ? moved : entry;
  });
}

/** The entry as it would be had its export been made under that root. */
function placedUnder(root: string, entry: HistoryEntry): HistoryEntry {
  // An entry that lost a path must not fail the others.
  const lastOf = (path: string) => basename(String(path));
  const history = dirname(String(entry.folder));
  const folder = join(root, lastOf(dirname(history)), lastOf(history), lastOf(entry.folder));
  const { pdfPath, calls } = entry;
  return {
    ...entry,
    folder,
    htmlPath: join(folder, lastOf(entry.htmlPath)),
    jsonPath: join(folder, lastOf(entry.jsonPath)),
    ...(pdfPath && { pdfPath: join(folder, lastOf(pdfPath)) }),
    ...(calls && { calls: { ...calls, jsonPath: join(folder, lastOf(calls.jsonPath)) } }),
  };
}

/** Demo exports of one day share a folder, which holds the last of them. */
function holdsOneOf(exports: readonly HistoryEntry[], { folder, jsonPath }: HistoryEntry): boolean {
  // The names of the others tell their ids. To read a file that only OneDrive has would download it.
  if (exports.some(({ id }) => folder.endsWith(`_${String(id).slice(0, 8)}`))) return true;
  try {
    const snapshot = readFileSync(jsonPath, 'utf8');
    return exports.some(({ id }) => snapshot.includes(`"id": "${id}"`));
  } catch {
    return false;
  }
}
