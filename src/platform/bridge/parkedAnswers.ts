import { newId } from '../../core/values';
import type { Reply } from '../pages/sites';

/** For a page that went away before it fetched its answer. */
const KEPT_MS = 60_000;

/** Large answers wait here for the page to fetch them, which is several times faster than a message. */
export interface ParkedAnswers {
  /** Answers the path, which can't be guessed and serves once. */
  park(json: string): string;
  take(path: string): Reply | undefined;
}

export function createParkedAnswers(): ParkedAnswers {
  const answers = new Map<string, string>();
  return {
    park(json) {
      const path = `/answers/${newId()}`;
      answers.set(path, json);
      setTimeout(() => answers.delete(path), KEPT_MS).unref();
      return path;
    },
    take(path) {
      const body = answers.get(path);
      answers.delete(path);
      return body === undefined ? undefined : { contentType: 'application/json', body };
    },
  };
}
