/*
 * Replays a growing log under a fake clock: each step appends a piece to a real file, and the
 * chunks that come out are compared whole, so both their content and their borders count.
 */
import { appendFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useUserData } from '../../../../tests/support/stores/userData';
import { tailLogFile } from './logTail';

const userData = useUserData();
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** Writes one piece before each periodic read of a log that is missing at first, and the last just before the stop. */
function chunksOf(pieces: readonly (string | Uint8Array)[]): string[] {
  const path = join(userData.root, 'session.log');
  const chunks: string[] = [];
  const tail = tailLogFile(path, (chunk) => chunks.push(chunk));
  for (const piece of pieces) {
    vi.advanceTimersByTime(200);
    appendFileSync(path, piece);
  }
  tail.stop();
  expect(vi.getTimerCount()).toBe(0);
  return chunks;
}

/**
 * The "ë" takes bytes 2 and 3, so a cut after three bytes leaves half of it to the next read.
 */
const zoe = Buffer.from('Zoë\n');

// In the third case "bc\r" waits as a partial line until "\n" completes the break, and `stop`
// hands over "d".
test.each([
  ['an empty log', [''], []],
  ['lines that are read together', ['a\r\nb\r\n', 'c\n'], ['a\nb\n', 'c\n']],
  ['a line whose break comes later', ['a\nb', 'c\r', '\nd'], ['a\n', 'bc\n', 'd']],
  ['a byte-order mark', ['\uFEFF##STEP##connecting\r\n'], ['##STEP##connecting\n']],
  ['a character cut in two', [zoe.subarray(0, 3), zoe.subarray(3)], ['Zoë\n']],
])('reads %s', (_, pieces, chunks) => {
  expect(chunksOf(pieces)).toEqual(chunks);
});
