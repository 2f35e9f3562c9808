import { readComment, readCommentRest, readParam } from './assignments';
import { keptLines } from './keptLines';
import type { SbcRawParse } from './raw';
import { type Reading, sourceLine, startReading } from './reading';
import { foldTableName, isBlankOrComment, startsFormat, startsRowOf } from './syntax';
import { closeTable, openTable, readEndMark, readTableStatement } from './tables/tables';

/** Reads what the syntax alone says, and masks every secret. Whatever is irregular becomes an issue. */
export function parseIniSyntax(lines: readonly string[]): SbcRawParse {
  const reading = startReading(lines);
  for (let line = 1; line <= lines.length; ) line = readFrom(reading, line) + 1;
  closeTable(reading, lines.length, false);
  for (const mask of reading.afterwards) mask();

  const { header, sections, tables, issues, commentLines } = reading;
  const isPage = tables.length === 0 && beginsWithTag(lines);
  const { params, maskedCount } = isPage ? { params: [], maskedCount: 0 } : reading;
  if (sections.length + tables.length + params.length === 0 && lines.some((line) => line.trim() !== '')) {
    issues.push({ level: 'error', code: 'no-ini-content' });
  }
  const maskedLines = keptLines(lines, reading.replacements);
  return { header, sections, params, tables, issues, commentLines, maskedLines, maskedCount };
}

/** As a web page does, which a browser may save in place of the file. Its attributes read like parameters. */
function beginsWithTag(lines: readonly string[]): boolean {
  return /^\s*</.test(lines.find((line) => line.trim() !== '') ?? '');
}

/** Reads whatever begins on a line, and gives the last line that it took. */
function readFrom(reading: Reading, line: number): number {
  const text = sourceLine(reading, line).trim();
  if (text === '') return line;
  if (text.startsWith(';')) {
    readComment(reading, line);
    return reading.structureSeen ? line : readCommentRest(reading, line);
  }

  reading.structureSeen = true;
  if (text.startsWith('[') && text.endsWith(']')) readTitle(reading, text.slice(1, -1).trim(), line);
  else if (reading.openTable) return readTableStatement(reading, reading.openTable, line);
  else readParam(reading, line);
  return line;
}

function readTitle(reading: Reading, title: string, line: number): void {
  reading.understood[line] = 1;
  if (title.startsWith('\\')) {
    readEndMark(reading, title.slice(1).trim(), line);
    return;
  }
  closeTable(reading, line - 1, false);
  reading.budget.spend(1);
  if (opensTable(title, nextSignificant(reading, line))) openTable(reading, title, line);
  else reading.sections.push({ name: title, line, paramCount: 0 });
}

/** Sections and tables have the same kind of title: only what follows tells them apart. */
function opensTable(title: string, next: string): boolean {
  return startsFormat(next) || startsRowOf(next, title) || foldTableName(next) === foldTableName(`[\\${title}]`);
}

function nextSignificant(reading: Reading, after: number): string {
  for (let line = after + 1; line <= reading.lines.length; line++) {
    const text = sourceLine(reading, line).trim();
    if (!isBlankOrComment(text)) return text;
  }
  return '';
}
