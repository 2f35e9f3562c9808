import { inChunks } from '../collections';
import { sum } from '../numbers';
import { isRecord } from '../values';

// A text holds about 500 million characters at most. These two functions handle an object whose lists make it longer.

const ITEMS_PER_PIECE = 5000;

const QUOTE = 0x22;
const COMMA = 0x2c;
const BACKSLASH = 0x5c;
const OPEN_LIST = 0x5b;
const CLOSE_LIST = 0x5d;
const OPEN_OBJECT = 0x7b;
const CLOSE_OBJECT = 0x7d;

/** Joined, the pieces are what `JSON.stringify` gives. */
export function* compactJsonPieces(record: object): Generator<string> {
  const members = Object.entries(record).filter(([, value]) => value !== undefined);
  yield '{';
  for (const [at, [key, value]] of members.entries()) {
    yield `${at > 0 ? ',' : ''}${JSON.stringify(key)}:`;
    if (Array.isArray(value)) yield* listPieces(value);
    else yield JSON.stringify(value);
  }
  yield '}';
}

function* listPieces(items: readonly unknown[]): Generator<string> {
  yield '[';
  for (const [at, piece] of inChunks(items, ITEMS_PER_PIECE).entries()) {
    if (at > 0) yield ',';
    yield JSON.stringify(piece).slice(1, -1);
  }
  yield ']';
}

/**
 * What `JSON.parse` gives for UTF-8 that is cut anywhere, with or without a byte-order mark.
 * The lists of the outer object are parsed as their items come in; the outline keeps only the number of each list.
 */
export function parseJsonChunks(chunks: Iterable<Uint8Array>): unknown {
  const marksOf = listScanner();
  const lists: unknown[][] = [];
  let outline = '';
  let pending: Uint8Array[] = [];
  let items: unknown[] = [];
  const takePending = () => {
    const text = textOf(pending);
    pending = [];
    return text;
  };

  for (const chunk of chunks) {
    let from = 0;
    for (const at of marksOf(chunk)) {
      pending.push(chunk.subarray(from, at));
      from = at + 1;
      if (chunk[at] === OPEN_LIST) {
        items = [];
        outline += `${takePending()}[${lists.push(items) - 1}]`;
      } else {
        addItems(items, takePending(), chunk[at] === COMMA);
      }
    }
    pending.push(chunk.subarray(from));
  }

  const value: unknown = JSON.parse((outline + takePending()).replace(/^\uFEFF/, ''));
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, member]) => [key, Array.isArray(member) ? lists[member[0]] : member]),
  );
}

function textOf(pieces: readonly Uint8Array[]): string {
  const bytes = new Uint8Array(sum(pieces.map(({ length }) => length)));
  let at = 0;
  for (const piece of pieces) {
    bytes.set(piece, at);
    at += piece.length;
  }
  return new TextDecoder('utf-8', { ignoreBOM: true }).decode(bytes);
}

function addItems(items: unknown[], text: string, moreFollow: boolean): void {
  const parsed: unknown[] = JSON.parse(`[${text}]`);
  if (parsed.length === 0 && (moreFollow || items.length > 0)) throw new SyntaxError('A comma without an item');
  for (const item of parsed) items.push(item);
}

/** The position of the closing quote, or beyond the chunk when the text goes on. */
function endOfText(chunk: Uint8Array, from: number): number {
  let at = from;
  while (at < chunk.length && chunk[at] !== QUOTE) at += chunk[at] === BACKSLASH ? 2 : 1;
  return at;
}

/** Finds in each chunk the brackets of the outer object's lists, and the last comma of a list that goes on. */
function listScanner(): (chunk: Uint8Array) => number[] {
  const state = { depth: 0, inText: false, inList: false, inObject: false, skip: 0 };
  return (chunk) => {
    let { depth, inText, inList, inObject, skip: at } = state;
    const marks: number[] = [];
    let lastComma = -1;
    for (; at < chunk.length; at++) {
      const byte = chunk[at];
      if (inText || byte === QUOTE) {
        at = endOfText(chunk, inText ? at : at + 1);
        inText = at >= chunk.length;
        if (inText) break;
      } else if (byte === COMMA) {
        if (inList && depth === 2) lastComma = at;
      } else if (byte === OPEN_OBJECT || byte === OPEN_LIST) {
        if (++depth === 1) inObject = byte === OPEN_OBJECT;
        if (depth === 2 && inObject && byte === OPEN_LIST) {
          inList = true;
          marks.push(at);
        }
      } else if (byte === CLOSE_OBJECT || byte === CLOSE_LIST) {
        if (--depth === 1 && inList) {
          if (byte !== CLOSE_LIST) throw new SyntaxError('A list is not closed');
          inList = false;
          lastComma = -1;
          marks.push(at);
        }
      }
    }
    // A backslash at the very end hides the first byte of the next chunk.
    Object.assign(state, { depth, inText, inList, inObject, skip: at - chunk.length });
    return lastComma < 0 ? marks : [...marks, lastComma];
  };
}
