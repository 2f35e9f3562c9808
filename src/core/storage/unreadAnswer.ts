import { isRecord } from '../values';
import { parseJsonChunks } from './largeJson';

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

/** The stand-in stays when the file is damaged. */
export function readAnswer({ answer, file }: UnreadAnswer, hasShape: (value: unknown) => boolean = isRecord): unknown {
  const content = file && contentOf(file.chunks);
  if (!file || !hasShape(content)) return answer;
  return file.at ? { ...Object(answer), [file.at]: content } : content;
}

function contentOf(chunks: readonly Uint8Array[]): unknown {
  try {
    return parseJsonChunks(chunks);
  } catch (error) {
    if (error instanceof SyntaxError) return undefined;
    throw error;
  }
}
