/*
 * Turns the files of an import folder into contents for a scan, and counts those that still wait
 * for the user. A file is known by a digest of its bytes rather than by its name, and the log in
 * the data set tells which digests are new, waiting or done. Reading, digesting and parsing are
 * separate steps, so a file that is done is never parsed again.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { CallImportFolder } from '../../core/profiles/record';
import type { CallDataset } from '../dataset/record';
import { type LoadedCallFile, MAX_FILE_BYTES, savedAt } from '../files/callFile';
import { loadCallFile, sha256 } from '../files/loadCallFile';
import { type ListedFile, listFolder } from './listing';
import type { FolderStatus } from './record';

export const MAX_FILES_PER_SCAN = 40;

type Content = Partial<Pick<LoadedCallFile, 'parts' | 'params'>> & {
  readonly problem?: 'too-large' | 'refused' | 'unreadable';
};

export interface ScanFile extends Content {
  readonly fileName: string;
  readonly sha256: string;
  readonly fileTime: string;
}

/** A file that is too large has no bytes, and a stand-in for its digest. */
interface ReadFile {
  readonly digest: string;
  readonly bytes?: Buffer;
}

/**
 * An entry under review counts as not handled, so that later scans try the file again after the
 * user has confirmed more.
 */
export function alreadyHandled({ autoImport }: CallDataset, digest: string): boolean {
  return autoImport?.processed.some((entry) => entry.sha256 === digest && entry.status !== 'needs-review') ?? false;
}

/** Reads each file only when it is asked for, so that a scan holds one at a time. */
export function* readNewFiles(
  folder: string,
  dataset: CallDataset,
  maxAgeDays: number,
  nowMs: number,
): Generator<ScanFile> {
  let left = MAX_FILES_PER_SCAN;
  for (const [{ name, mtimeMs }, { digest, bytes }] of unsettled(folder, dataset, maxAgeDays, nowMs)) {
    const content = bytes ? contentOf(bytes, name) : { problem: 'too-large' as const };
    yield { fileName: name, sha256: digest, fileTime: savedAt(mtimeMs, nowMs), ...content };
    // Stops before asking for another file, so nothing is read beyond the limit.
    if (--left === 0) return;
  }
}

export function pendingInFolder({ path }: CallImportFolder, dataset: CallDataset, maxAgeDays: number): FolderStatus {
  const { exists, files } = listFolder(path, maxAgeDays);
  const waiting = files.slice(0, MAX_FILES_PER_SCAN).filter((file) => {
    const read = readListed(path, file);
    // A file that is too large has no bytes and so never waits: no answer of the user could settle
    // it.
    return read?.bytes && !alreadyHandled(dataset, read.digest);
  });
  return { exists, files: files.length, waiting: waiting.length };
}

/** Files never seen come first: those that every scan meets again could otherwise take all its places. */
function* unsettled(
  folder: string,
  dataset: CallDataset,
  maxAgeDays: number,
  nowMs: number,
): Generator<[ListedFile, ReadFile]> {
  const logged = new Set(dataset.autoImport?.processed.map((entry) => entry.sha256));
  const metAgain: ListedFile[] = [];
  for (const file of listFolder(folder, maxAgeDays, nowMs).files) {
    const read = readListed(folder, file);
    if (!read) continue;
    if (!logged.has(read.digest)) yield [file, read];
    else if (!read.bytes || !alreadyHandled(dataset, read.digest)) metAgain.push(file);
  }
  for (const file of metAgain) {
    const read = readListed(folder, file);
    if (read) yield [file, read];
  }
}

/** Nothing for a file that can't be read now; the next scan tries again. */
function readListed(folder: string, { name, size, mtimeMs }: ListedFile): ReadFile | undefined {
  // Name, size and time stand in for the content, so an unchanged file keeps the same log entry
  // without being read.
  if (size > MAX_FILE_BYTES) return { digest: `size:${name}:${size}:${mtimeMs}` };
  try {
    const bytes = readFileSync(join(folder, name));
    return { digest: sha256(bytes), bytes };
  } catch {
    return undefined;
  }
}

function contentOf(bytes: Buffer, name: string): Content {
  try {
    const { issues, parts, params } = loadCallFile(bytes, name);
    return issues.some(({ code }) => code === 'zip-refused') ? { problem: 'refused' } : { parts, params };
  } catch {
    return { problem: 'unreadable' };
  }
}
