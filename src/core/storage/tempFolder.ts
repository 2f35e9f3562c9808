import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { removePath } from './removePath';

export function cleanupTemp(folder: string): void {
  try {
    removePath(folder);
  } catch {
    // A folder that stays behind is no reason to fail the work that was done in it.
  }
}

/** Gives the work a new folder, and removes it however the work ends. */
export async function withTempFolder<Result>(
  prefix: string,
  work: (folder: string) => Promise<Result>,
): Promise<Result> {
  const folder = mkdtempSync(join(tmpdir(), prefix));
  try {
    return await work(folder);
  } finally {
    cleanupTemp(folder);
  }
}
