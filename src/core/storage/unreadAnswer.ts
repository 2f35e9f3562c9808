import { atOnce, type Steps } from '../steps';
import { isRecord } from '../values';
import { parsingJsonChunks } from './largeJson';

/** Parsed in a few milliseconds. */
const STEP_BYTES = 256 * 1024;

/** An answer of the back end whose bulk is still the bytes of a stored JSON file, for a worker to parse. */
export interface UnreadAnswer<Answer = unknown> {
  /** With a file, it holds a stand-in where the file's content belongs. */
  readonly answer: Answer;
  readonly file?: {
    /** The member that the content replaces; without one, the whole answer. */
    readonly at?: string;
    readonly chunks: readonly Uint8Array<ArrayBuffer>[];
  };
}

type Shape = (value: unknown) => boolean;

export function readAnswer(unread: UnreadAnswer, hasShape?: Shape): unknown {
  return atOnce(readingAnswer(unread, hasShape));
}

/** The stand-in stays when the file is damaged. */
export function* readingAnswer({ answer, file }: UnreadAnswer, hasShape: Shape = isRecord): Steps<unknown> {
  const content = file && (yield* contentOf(file.chunks));
  if (!file || !hasShape(content)) return answer;
  return file.at ? { ...Object(answer), [file.at]: content } : content;
}

function* contentOf(chunks: readonly Uint8Array[]): Steps<unknown> {
  try {
    return yield* parsingJsonChunks(chunks.flatMap(inSteps));
  } catch (error) {
    if (error instanceof SyntaxError) return undefined;
    throw error;
  }
}

function inSteps(chunk: Uint8Array): Uint8Array[] {
  return Array.from({ length: Math.ceil(chunk.length / STEP_BYTES) }, (_, at) =>
    chunk.subarray(at * STEP_BYTES, (at + 1) * STEP_BYTES),
  );
}
