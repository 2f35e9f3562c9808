/*
 * Turns a file's bytes into text and tells which encoding did it. A byte-order mark decides at
 * once; without one, strict UTF-8 is tried and windows-1252 takes what that refuses. `looksBinary`
 * judges text that is already decoded, by its first 4096 code units.
 */
import { BYTE_ORDER_MARK } from '../../core/csvText';
import { decodeStrictUtf8, decodeWindows1252 } from '../../core/encodings';

export type TextEncoding = 'utf-8' | 'utf-16le' | 'utf-16be' | 'windows-1252';

export interface DecodedText {
  readonly text: string;
  readonly encoding: TextEncoding;
  /** The bytes began with a byte-order mark. */
  readonly bom: boolean;
}

const MARKS = [
  { encoding: 'utf-8', mark: [0xef, 0xbb, 0xbf] },
  { encoding: 'utf-16le', mark: [0xff, 0xfe] },
  { encoding: 'utf-16be', mark: [0xfe, 0xff] },
] as const;

const BINARY_TEST_LENGTH = 4096;

export function decodeText(bytes: Uint8Array): DecodedText {
  // Bytes shorter than a mark cannot match it, since reading past their end gives undefined.
  const encoding = MARKS.find(({ mark }) => mark.every((byte, at) => bytes[at] === byte))?.encoding;
  // `TextDecoder` drops the mark itself and puts U+FFFD for malformed bytes instead of throwing.
  if (encoding) return { text: new TextDecoder(encoding).decode(bytes), encoding, bom: true };
  const text = decodeStrictUtf8(bytes);
  return text === undefined
    ? { text: decodeWindows1252(bytes), encoding: 'windows-1252', bom: false }
    : { text, encoding: 'utf-8', bom: false };
}

export function withoutBom(text: string): string {
  return text.startsWith(BYTE_ORDER_MARK) ? text.slice(1) : text;
}

/** The head holds a NUL, or is for over a tenth control characters other than tabs and line ends. */
export function looksBinary(text: string): boolean {
  const head = text.slice(0, BINARY_TEST_LENGTH);
  // Codes 9 to 13 do not count, so vertical tabs and form feeds pass too.
  const controls = [...head].filter((character) => character < '\t' || (character > '\r' && character < ' '));
  return head.includes('\0') || controls.length * 10 > head.length;
}
