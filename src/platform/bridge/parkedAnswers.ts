import { newId } from '../../core/values';
import type { Reply } from '../pages/sites';

/** For a page that went away before it fetched its answer. */
const KEPT_MS = 60_000;
/** A reply travels to the browser as one message, and one over 100 MB ends the browser. */
const PIECE_BYTES = 16 * 1024 * 1024;

/** Large answers wait here for the page to fetch them, which is several times faster than a message. */
export interface ParkedAnswers {
  /** Answers the paths of its pieces, which can't be guessed and serve once. */
  park(json: string): string[];
  take(path: string): Reply | undefined;
}

export function createParkedAnswers(): ParkedAnswers {
  const pieces = new Map<string, Buffer>();
  return {
    park(json) {
      const bytes = Buffer.from(json);
      return Array.from({ length: Math.ceil(bytes.length / PIECE_BYTES) }, (_, at) => {
        const path = `/answers/${newId()}`;
        pieces.set(path, bytes.subarray(at * PIECE_BYTES, (at + 1) * PIECE_BYTES));
        setTimeout(() => pieces.delete(path), KEPT_MS).unref();
        return path;
      });
    },
    take(path) {
      const body = pieces.get(path);
      pieces.delete(path);
      return body === undefined ? undefined : { contentType: 'application/json', body };
    },
  };
}
