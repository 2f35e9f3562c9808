import { inChunks } from '../collections';
import { sum } from '../numbers';
import { atOnce, type Steps } from '../steps';
import { isRecord } from '../values';

// A text holds about 500 million characters at most. These functions handle an object whose lists make it longer.

/** Few enough for a piece to stay in the processor's cache on its way to the file. */
const ITEMS_PER_PIECE = 100;

const QUOTE = 0x22;
const COMMA = 0x2c;
const BACKSLASH = 0x5c;
const OPEN_LIST = 0x5b;
const CLOSE_LIST = 0x5d;
const OPEN_OBJECT = 0x7b;
const CLOSE_OBJECT = 0x7d;

type Part = unknown[] | Record<string, unknown>;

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

/** What `JSON.parse` gives for UTF-8 that is cut anywhere, with or without a byte-order mark. */
export function parseJsonChunks(chunks: Iterable<Uint8Array>): unknown {
  return atOnce(parsingJsonChunks(chunks));
}

/**
 * One step for each chunk. The lists and records of the outer object, its parts, are parsed as their items come in;
 * the outline keeps only the number of each part.
 */
export function* parsingJsonChunks(chunks: Iterable<Uint8Array>): Steps<unknown> {
  const marksOf = partScanner();
  const parts: Part[] = [];
  let outline = '';
  let pending: Uint8Array[] = [];
  let part: Part = [];
  let afterComma = false;
  const takePending = () => {
    const text = textOf(pending);
    pending = [];
    return text;
  };

  for (const chunk of chunks) {
    let from = 0;
    for (const at of marksOf(chunk)) {
      const mark = chunk[at];
      pending.push(chunk.subarray(from, at));
      from = at + 1;
      if (mark === OPEN_LIST || mark === OPEN_OBJECT) {
        part = mark === OPEN_LIST ? [] : {};
        outline += `${takePending()}[${parts.push(part) - 1}]`;
      } else if (addItems(part, takePending()) === 0 && (afterComma || mark === COMMA)) {
        throw new SyntaxError('A comma without an item');
      }
      afterComma = mark === COMMA;
    }
    pending.push(chunk.subarray(from));
    yield;
  }

  const value: unknown = JSON.parse((outline + takePending()).replace(/^\uFEFF/, ''));
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, member]) => [key, Array.isArray(member) ? parts[member[0]] : member]),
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

/** Answers how many the text held. */
function addItems(part: Part, text: string): number {
  if (Array.isArray(part)) {
    const items: unknown[] = JSON.parse(`[${text}]`);
    for (const item of items) part.push(item);
    return items.length;
  }
  const members = Object.entries(JSON.parse(`{${text}}`));
  // An assignment would take "__proto__" for the prototype.
  for (const [key, value] of members) {
    Object.defineProperty(part, key, { value, enumerable: true, writable: true, configurable: true });
  }
  return members.length;
}

/** The position of the closing quote, or beyond the chunk when the text goes on. */
function endOfText(chunk: Uint8Array, from: number): number {
  let at = from;
  while (at < chunk.length && chunk[at] !== QUOTE) at += chunk[at] === BACKSLASH ? 2 : 1;
  return at;
}

/** Finds in each chunk the brackets of the outer object's parts, and the last comma of a part that goes on. */
function partScanner(): (chunk: Uint8Array) => number[] {
  const state = { depth: 0, inText: false, partEnd: 0, inObject: false, skip: 0 };
  return (chunk) => {
    let { depth, inText, partEnd, inObject, skip: at } = state;
    const marks: number[] = [];
    let lastComma = -1;
    for (; at < chunk.length; at++) {
      const byte = chunk[at];
      if (inText || byte === QUOTE) {
        at = endOfText(chunk, inText ? at : at + 1);
        inText = at >= chunk.length;
        if (inText) break;
      } else if (byte === COMMA) {
        if (inObject && depth === 2) lastComma = at;
      } else if (byte === OPEN_OBJECT || byte === OPEN_LIST) {
        if (++depth === 1) inObject = byte === OPEN_OBJECT;
        if (depth === 2 && inObject) {
          partEnd = byte === OPEN_LIST ? CLOSE_LIST : CLOSE_OBJECT;
          marks.push(at);
        }
      } else if (byte === CLOSE_OBJECT || byte === CLOSE_LIST) {
        if (--depth === 1 && inObject) {
          if (byte !== partEnd) throw new SyntaxError('A list or record is not closed');
          lastComma = -1;
          marks.push(at);
        }
      }
    }
    // A backslash at the very end hides the first byte of the next chunk.
    Object.assign(state, { depth, inText, partEnd, inObject, skip: at - chunk.length });
    return lastComma < 0 ? marks : [...marks, lastComma];
  };
}
