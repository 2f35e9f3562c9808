import type { ImportIssue } from '../issue';
import { decodeText, looksBinary, type TextEncoding, withoutBom } from './decode';
import { scanRows } from './scanRows';

export type CsvDelimiter = ',' | ';' | '\t';

export interface CsvTable {
  readonly delimiter: CsvDelimiter;
  readonly headers: readonly string[];
  /** Cells exactly as read. A row may have fewer or more of them than there are headers. */
  readonly rows: readonly (readonly string[])[];
  /** The line on which each row begins; a "sep=" line is not counted. */
  readonly rowNumbers: readonly number[];
  readonly issues: readonly ImportIssue[];
  readonly encoding: TextEncoding;
  readonly bom: boolean;
}

export interface CsvOptions {
  readonly maxRows?: number;
  readonly encoding?: TextEncoding;
  readonly bom?: boolean;
}

export const MAX_CSV_ROWS = 300_000;

const DELIMITER_TEST_LENGTH = 65_536;
/** A spreadsheet's way to name the separator. */
const SEPARATOR_LINE = /^sep=([,;\t])\r?\n/i;

/** The separator that the first line holds most often outside quotes. A tie goes to the comma, then the semicolon. */
export function detectDelimiter(text: string): CsvDelimiter {
  const unquoted = text.slice(0, DELIMITER_TEST_LENGTH).replace(/"[^"]*"?/g, '');
  const [firstLine = ''] = unquoted.split(/[\r\n]/, 1);
  const cellCount = (delimiter: CsvDelimiter) => firstLine.split(delimiter).length;
  const delimiters: readonly CsvDelimiter[] = [',', ';', '\t'];
  return delimiters.reduce((best, next) => (cellCount(next) > cellCount(best) ? next : best));
}

export function parseCsvBytes(bytes: Uint8Array, options: CsvOptions = {}): CsvTable {
  const { text, encoding, bom } = decodeText(bytes);
  return parseCsvText(text, { ...options, encoding, bom });
}

/** Never throws: what is wrong with the text is in the table's issues. */
export function parseCsvText(source: string, options: CsvOptions = {}): CsvTable {
  const { maxRows = MAX_CSV_ROWS, encoding = 'utf-8', bom = false } = options;
  return { ...readTable(withoutBom(source), maxRows), encoding, bom };
}

type TableContent = Omit<CsvTable, 'encoding' | 'bom'>;

function readTable(text: string, maxRows: number): TableContent {
  if (!/\S/.test(text)) return withoutRows(',', [{ level: 'error', code: 'empty-file' }]);
  if (looksBinary(text)) return withoutRows(',', [{ level: 'error', code: 'binary-file' }]);

  const [separatorLine = '', named] = SEPARATOR_LINE.exec(text) ?? [];
  const delimiter = (named as CsvDelimiter | undefined) ?? detectDelimiter(text);
  // The header, and one row more than is kept to know that there are too many.
  const scanned = scanRows(text.slice(separatorLine.length), delimiter, maxRows + 2);
  const issues: ImportIssue[] = [];
  if (scanned.openQuoteLine) {
    issues.push({ level: 'error', code: 'unterminated-quote', args: { line: scanned.openQuoteLine } });
  }

  const headers = (scanned.rows[0] ?? []).map((header) => header.trim());
  if (!headers.some(Boolean)) return withoutRows(delimiter, [...issues, { level: 'error', code: 'no-header' }]);
  if (scanned.rows.length > maxRows + 1) issues.push({ level: 'error', code: 'too-many-rows', args: { max: maxRows } });

  const rows = scanned.rows.slice(1, maxRows + 1);
  const count = rows.filter((row) => row.length !== headers.length).length;
  if (count > 0) issues.push({ level: 'warning', code: 'ragged-rows', args: { count } });
  return { delimiter, headers, rows, rowNumbers: scanned.lines.slice(1, maxRows + 1), issues };
}

function withoutRows(delimiter: CsvDelimiter, issues: readonly ImportIssue[]): TableContent {
  return { delimiter, headers: [], rows: [], rowNumbers: [], issues };
}
