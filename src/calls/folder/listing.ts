import { lstatSync, readdirSync, type Stats } from 'node:fs';
import { join } from 'node:path';
import { DAY_MS } from '../../core/clock';

export interface ListedFile {
  readonly name: string;
  readonly size: number;
  readonly mtimeMs: number;
}

/** Not the lock files of Office, nor hidden files. */
export const SUPPORTED = /^(?!~\$|\.).*\.(?:csv|txt|zip|json)$/is;

/** The call files of a folder, newest first. Links are not followed, so nothing outside the folder is read. */
export function listFolder(
  path: string,
  maxAgeDays: number,
  nowMs = Date.now(),
): { readonly exists: boolean; readonly files: readonly ListedFile[] } {
  const names = isOwnFolder(path) ? namesIn(path) : undefined;
  const cutOff = nowMs - maxAgeDays * DAY_MS;
  const files = (names ?? [])
    .filter((name) => SUPPORTED.test(name))
    .flatMap((name) => {
      const stats = ownStatus(join(path, name));
      return stats?.isFile() && stats.mtimeMs >= cutOff ? [{ name, size: stats.size, mtimeMs: stats.mtimeMs }] : [];
    });
  return { exists: names !== undefined, files: files.sort((a, b) => b.mtimeMs - a.mtimeMs) };
}

/** A folder, and not a link to one. */
export function isOwnFolder(path: string): boolean {
  return ownStatus(path)?.isDirectory() ?? false;
}

function ownStatus(path: string): Stats | undefined {
  try {
    return lstatSync(path);
  } catch {
    return undefined;
  }
}

function namesIn(folder: string): string[] | undefined {
  try {
    return readdirSync(folder);
  } catch {
    return undefined;
  }
}
