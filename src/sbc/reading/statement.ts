import { isBlankOrComment, startsFormat, startsRowOf } from './syntax';

/** A FORMAT or a row of a table, which may run over several lines. */
export interface SbcStatement {
  /** Its lines as written, joined by line feeds, up to the closing ";". */
  readonly text: string;
  readonly line: number;
  readonly endLine: number;
  /** Where in the text each line begins. */
  readonly lineStarts: readonly number[];
  readonly terminated: boolean;
}

/** A spot in the file. Lines count from 1, columns from 0. */
export interface Place {
  readonly line: number;
  readonly column: number;
}

export function readStatement(lines: readonly string[], line: number, table: string): SbcStatement {
  const lineStarts: number[] = [];
  let text = '';
  let inQuote = false;
  for (let endLine = line; ; endLine++) {
    const source = lines[endLine - 1] ?? '';
    lineStarts.push(text.length);
    for (let column = 0; column < source.length; column++) {
      if (source[column] === '"') inQuote = !inQuote;
      else if (source[column] === ';' && !inQuote) {
        return { text: text + source.slice(0, column), line, endLine, lineStarts, terminated: true };
      }
    }
    text += source;
    if (!goesOn(lines[endLine]?.trim() ?? '', table)) return { text, line, endLine, lineStarts, terminated: false };
    text += '\n';
  }
}

function goesOn(next: string, table: string): boolean {
  return !(isBlankOrComment(next) || next.startsWith('[') || startsFormat(next) || startsRowOf(next, table));
}

/** Where an offset of the statement's text stands in the file. */
export function placeOf({ line, lineStarts }: SbcStatement, offset: number): Place {
  let [low, high] = [0, lineStarts.length - 1];
  while (low < high) {
    const middle = Math.ceil((low + high) / 2);
    if ((lineStarts[middle] ?? 0) <= offset) low = middle;
    else high = middle - 1;
  }
  return { line: line + low, column: offset - (lineStarts[low] ?? 0) };
}

/** Where the text after the closing ";" begins. It is no part of any statement. */
export function placeAfter(statement: SbcStatement): Place {
  return placeOf(statement, statement.text.length + 1);
}
