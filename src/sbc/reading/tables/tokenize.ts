/** One value of a row. `start` and `end` are offsets in the statement's text, and take in the quotes. */
export interface SbcValueToken {
  readonly text: string;
  readonly quoted: boolean;
  readonly start: number;
  readonly end: number;
  readonly unclosed: boolean;
}

const NOT_BLANK = /\S/g;
/** The syntax has no escapes: a quote closes its value only when a comma or the end follows. */
const CLOSING_QUOTE = /"\s*(?:,|$)/g;

/** Splits the value part of a row, which stands at `offset` in its statement. There is always at least one token. */
export function tokenize(values: string, offset: number): SbcValueToken[] {
  const tokens: SbcValueToken[] = [];
  for (let from = 0; ; ) {
    const start = find(NOT_BLANK, values, from) ?? values.length;
    const token = values[start] === '"' ? quotedToken(values, start, offset) : plainToken(values, start, offset);
    tokens.push(token);
    from = values.indexOf(',', token.end - offset) + 1;
    if (from === 0) return tokens;
  }
}

function quotedToken(values: string, start: number, offset: number): SbcValueToken {
  const closing = find(CLOSING_QUOTE, values, start + 1);
  const unclosed = closing === undefined;
  const end = unclosed ? values.length : closing + 1;
  return { text: values.slice(start + 1, closing), quoted: true, start: offset + start, end: offset + end, unclosed };
}

function plainToken(values: string, start: number, offset: number): SbcValueToken {
  const comma = values.indexOf(',', start);
  const text = values.slice(start, comma < 0 ? undefined : comma).trimEnd();
  return { text, quoted: false, start: offset + start, end: offset + start + text.length, unclosed: false };
}

function find(pattern: RegExp, text: string, from: number): number | undefined {
  pattern.lastIndex = from;
  return pattern.exec(text)?.index;
}
