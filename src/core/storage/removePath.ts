import { lstatSync, readdirSync, rmdirSync, unlinkSync } from 'node:fs';
import { join } from 'node:path';
import { codeOf, whenReleased } from './heldFiles';

/**
 * Removes a file or a whole folder, if it is there; links are not followed. Fails over a file that stays in use, but
 * only when all the others are gone. `rmSync` stops at that file, and on Windows some releases of Node 23 and 24 have
 * it pass over every path with an accent.
 */
export function removePath(path: string): void {
  whenReleased(() => {
    const failures = failuresOfRemoving(path);
    if (failures.length > 0) throw failures[0];
  });
}

function failuresOfRemoving(path: string): unknown[] {
  try {
    if (lstatSync(path).isDirectory()) {
      const failures = readdirSync(path).flatMap((name) => failuresOfRemoving(join(path, name)));
      if (failures.length > 0) return failures;
      rmdirSync(path);
    } else {
      unlinkSync(path);
    }
    return [];
  } catch (error) {
    return codeOf(error) === 'ENOENT' ? [] : [error];
  }
}
