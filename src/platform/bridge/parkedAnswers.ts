import { newId } from '../../core/values';
import type { Reply } from '../pages/sites';

/** For a page that went away before it fetched its answer. */
const KEPT_MS = 60_000;
/** The browser reads one piece while we send the next. Each is one message, and one over 100 MB would end it. */
const LEAST_PIECE_BYTES = 256 * 1024;
/** The page asks for all at once, and the browser refuses that of a thousand or so. */
const MOST_PIECES = 100;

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
      const size = Math.max(LEAST_PIECE_BYTES, Math.ceil(bytes.length / MOST_PIECES));
      return Array.from({ length: Math.ceil(bytes.length / size) }, (_, at) => {
        const path = `/answers/${newId()}`;
        pieces.set(path, bytes.subarray(at * size, (at + 1) * size));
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
