// The source lines that are kept with an import. Replacements are gathered first, so that every column stays valid.

import { appendTo } from '../../core/collections';
import { scrubSecrets } from './secrets';
import type { Place } from './statement';

interface Replacement {
  readonly start: number;
  readonly end: number;
  readonly text: string;
}

/** By line. */
export type Replacements = Map<number, Replacement[]>;

/** The text takes the range's place on its first line; the lines after it stay, so that line numbers hold. */
export function maskRange(replacements: Replacements, from: Place, to: Place, text: string): void {
  for (let line = from.line; line <= to.line; line++) {
    const first = line === from.line;
    const end = line === to.line ? to.column : Infinity;
    appendTo(replacements, line, { start: first ? from.column : 0, end, text: first ? text : '' });
  }
}

export function keptLines(lines: readonly string[], replacements: Replacements): string[] {
  return lines.map((source, at) => {
    const ofLine = replacements.get(at + 1);
    return scrubSecrets(ofLine ? replaced(source, ofLine) : source);
  });
}

function replaced(source: string, replacements: readonly Replacement[]): string {
  let result = '';
  let done = 0;
  for (const { start, end, text } of replacements.toSorted((a, b) => a.start - b.start)) {
    // A range that begins within another one only lengthens it.
    if (start >= done) result += source.slice(done, start) + text;
    done = Math.max(done, end);
  }
  return result + source.slice(done);
}
