import { isRecord } from '../values';

/**
 * How Windows refuses a file that a virus scanner, an indexer or a backup has open. Deleted, such a file stays in its
 * folder until it is closed.
 */
const HELD_CODES: ReadonlySet<unknown> = new Set(['EBUSY', 'EPERM', 'EACCES', 'ENOTEMPTY']);
const RETRY_PAUSES_MS = [10, 20, 50, 100, 200, 400];

/** Waits without yielding, so that no other request gets between the read and the write of a store. */
export function whenReleased<Result>(access: () => Result): Result {
  for (const pause of RETRY_PAUSES_MS) {
    try {
      return access();
    } catch (error) {
      if (!HELD_CODES.has(codeOf(error))) throw error;
      Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, pause);
    }
  }
  return access();
}

/** The file that could not be replaced because another program has it open, if that is what went wrong. */
export function fileInUse(error: unknown): string | undefined {
  return isRecord(error) && HELD_CODES.has(error.code) && typeof error.dest === 'string' ? error.dest : undefined;
}

export function codeOf(error: unknown): unknown {
  return isRecord(error) ? error.code : undefined;
}
