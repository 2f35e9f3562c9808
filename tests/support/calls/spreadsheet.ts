import { parseCsvBytes } from '../../../src/calls/csv/read';
import type { CallFixture } from './calls';

/** How Excel writes a CSV file on a computer of that language, in Belgium and in Great Britain. */
const HABITS = {
  nl: { separator: ';', date: 'd/MM/yyyy', decimal: ',', words: ['WAAR', 'ONWAAR'] },
  fr: { separator: ';', date: 'dd/MM/yyyy', decimal: ',', words: ['VRAI', 'FAUX'] },
  en: { separator: ',', date: 'dd/MM/yyyy', decimal: '.', words: ['TRUE', 'FALSE'] },
} as const;

export type SpreadsheetLanguage = keyof typeof HABITS;

export const SPREADSHEET_LANGUAGES = Object.keys(HABITS) as SpreadsheetLanguage[];

/** The file after Excel has opened it cell by cell and saved it as CSV again. */
export function savedByExcel({ fileName, bytes }: CallFixture, language: SpreadsheetLanguage): CallFixture {
  const { headers, rows } = parseCsvBytes(bytes);
  const { separator } = HABITS[language];
  const written = (cell: string) => (/[";,\n]/.test(cell) ? `"${cell.replaceAll('"', '""')}"` : cell);
  const lines = [headers, ...rows.map((row) => row.map((cell) => shown(cell, language)))];
  const text = lines.map((line) => `${line.map(written).join(separator)}\r\n`).join('');
  return { fileName: `Excel ${language} ${fileName}`, bytes: Buffer.from(`\ufeff${text}`) };
}

/** Excel saves what its cells show: times to the minute, and no more than eleven digits. Times with a zone stay texts. */
function shown(cell: string, language: SpreadsheetLanguage): string {
  const { date, decimal, words } = HABITS[language];
  const time = /^(\d{4})-(\d\d)-0?(\d+) 0?(\d+:\d\d)(?::\d\d)?$/.exec(cell);
  if (time) {
    const [, year = '', month = '', day = '', clock = ''] = time;
    return `${date
      .replace('yyyy', year)
      .replace('MM', month)
      .replace(/d+/, ({ length }) => day.padStart(length, '0'))} ${clock}`;
  }
  if (/^(?:true|false)$/i.test(cell)) return words[/^t/i.test(cell) ? 0 : 1];
  if (!/^\+?\d+$/.test(cell)) return cell;
  const digits = `${Number(cell)}`;
  if (digits.length <= 11) return digits;
  const [factor = '', exponent = ''] = Number(cell).toExponential(5).split('e+');
  return `${String(Number(factor)).replace('.', decimal)}E+${exponent}`;
}
