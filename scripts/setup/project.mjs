import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const projectRoot = fileURLToPath(new URL('../..', import.meta.url));

/** Test files are no part of a build and may import what they like. */
export const TEST_FILE = /\.test\.tsx?$/;

/** @param {string[]} segments */
export function inProject(...segments) {
  return join(projectRoot, ...segments);
}

/**
 * Tells the user why a command cannot go on, without a stack trace.
 * @param {unknown} error
 */
export function printFailure(error) {
  console.error(error instanceof Error ? error.message : error);
}
