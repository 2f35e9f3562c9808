import { statSync } from 'node:fs';
import { basename, dirname, relative, resolve } from 'node:path';
import { listHistory, namesFolder } from '../../core/history/store';
import { studioFolder } from '../../core/history/studioPages';
import { mainT } from '../../core/messages/main';

/** The page may name only files that the back end told it about, or it could read any file of the user's. */
export function isSnapshotPath(path: string): boolean {
  return listHistory().some(({ jsonPath }) => jsonPath === path);
}

export function requireSnapshotPath(path: string): void {
  if (!isSnapshotPath(path)) throw new Error(mainT().exportNotFound);
}

/** The stored report of an export, or a page in the studio folder. */
export function requireReportPath(path: string): void {
  const isStored = listHistory().some(({ htmlPath }) => htmlPath === path);
  if (!isStored && !isStudioPage(path)) throw new Error(mainT().exportNotFound);
}

/** What the viewer may show: a stored report, a studio page or a comparison page. The path may be spelled otherwise. */
export function isKeptPage(path: string): boolean {
  if (isStudioPage(path)) return true;
  const isComparison = /^diff_.+_.+\.html$/.test(basename(path));
  return listHistory().some(
    (entry) =>
      (Boolean(entry.htmlPath) && relative(entry.htmlPath, path) === '') ||
      (isComparison && namesFolder(entry, dirname(path))),
  );
}

function isStudioPage(path: string): boolean {
  return relative(studioFolder(), dirname(resolve(path))) === '';
}

/** A folder, a report or a PDF. To open any other file could be to run it. */
export function isSafeToOpen(path: string): boolean {
  try {
    const stats = statSync(path);
    return stats.isDirectory() || (stats.isFile() && /\.(?:html|pdf)$/i.test(path));
  } catch {
    return false;
  }
}
