/*
 * Turns the bytes of a file into lines, with its size, encoding and line endings. A binary file
 * gives no lines and an error, instead of an exception; a text of nothing but white space keeps
 * its lines and gets an error too.
 */
import { decodeStrictUtf8, decodeWindows1252 } from '../../core/encodings';
import type { SbcEncoding, SbcFileFacts, SbcIssue, SbcLineEndings } from '../record';

export interface SbcFileRead {
  readonly file: SbcFileFacts & { readonly lines: readonly string[] };
  readonly issues: readonly SbcIssue[];
}

const BINARY_TEST_BYTES = 8192;

/**
 * The lookarounds keep the two halves of a CR LF from counting as a lone CR and a lone LF.
 */
const LINE_ENDINGS: readonly (readonly [SbcLineEndings, RegExp])[] = [
  ['crlf', /\r\n/],
  ['cr', /\r(?!\n)/],
  ['lf', /(?<!\r)\n/],
];

export function readSbcFile(bytes: Uint8Array, fileName: string): SbcFileRead {
  const facts = { fileName, size: bytes.length };
  const decoded = decode(bytes);
  if (!decoded) {
    return {
      file: { ...facts, encoding: 'utf-8', lineEndings: 'none', lines: [] },
      issues: [{ level: 'error', code: 'binary-file' }],
    };
  }
  const text = decoded.text.replace(/^\ufeff/, '');
  return {
    file: { ...facts, encoding: decoded.encoding, lineEndings: lineEndingsOf(text), lines: linesOf(text) },
    issues: text.trim() ? [] : [{ level: 'error', code: 'empty-file' }],
  };
}

/** Nothing for a file that is no text. */
function decode(bytes: Uint8Array): { encoding: SbcEncoding; text: string } | undefined {
  // Comes before the search for zero bytes, since plain letters in UTF-16 hold one each.
  if (bytes[0] === 0xff && bytes[1] === 0xfe) {
    return { encoding: 'utf-16le', text: new TextDecoder('utf-16le').decode(bytes) };
  }
  if (bytes.subarray(0, BINARY_TEST_BYTES).includes(0)) return undefined;
  const text = decodeStrictUtf8(bytes);
  return text === undefined ? { encoding: 'latin1', text: decodeWindows1252(bytes) } : { encoding: 'utf-8', text };
}

function lineEndingsOf(text: string): SbcLineEndings {
  const [first, second] = LINE_ENDINGS.filter(([, ending]) => ending.test(text));
  return second ? 'mixed' : (first?.[0] ?? 'none');
}

function linesOf(text: string): string[] {
  const lines = text.split(/\r\n?|\n/);
  // A final line break ends a line and begins none: "a\n\n" gives "a" and "". An empty text keeps
  // its one empty line.
  if (lines.length > 1 && lines.at(-1) === '') lines.pop();
  return lines;
}
