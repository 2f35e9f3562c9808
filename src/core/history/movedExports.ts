import { readdirSync, readFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import type { HistoryEntry } from './record';

/**
 * The entries, with the present paths of exports that moved along with the export folder: OneDrive takes over the
 * documents, or a new computer has another user name.
 */
export function followMoves(entries: readonly HistoryEntry[], root: string): HistoryEntry[] {
  const isThere = lookingOnce();
  return entries.map((entry) => {
    const moved = placedUnder(root, entry);
    if (moved.folder === entry.folder || !isThere(moved.folder) || isThere(entry.folder)) return entry;
    const sharing = entries.filter(({ folder }) => folder === entry.folder);
    return holdsOneOf(sharing, moved) ? moved : entry;
  });
}

/** Over a slow network, to look for each of hundreds of exports would take many seconds. */
function lookingOnce(): (exportFolder: string) => boolean {
  const listings = new Map<string, readonly string[]>();
  const isListed = (path: string) => {
    const parent = dirname(path);
    const names = listings.get(parent) ?? namesIn(parent);
    listings.set(parent, names);
    return names.includes(basename(path));
  };
  // The customer's folder comes first, so that a server that is gone is waited for once, not for each customer.
  return (exportFolder) => isListed(dirname(dirname(exportFolder))) && isListed(exportFolder);
}

function namesIn(folder: string): readonly string[] {
  try {
    return readdirSync(folder);
  } catch {
    return [];
  }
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
