/*
 * Compares the app's CSV parser with papaparse on the same bytes, in three styles of quoting. For
 * each style the rows must first be equal, and then the app's median time may not exceed
 * papaparse's.
 */
import { deepStrictEqual } from 'node:assert';
import Papa from 'papaparse';
import { MAX_CSV_ROWS, parseCsvBytes } from '../../src/calls/csv/read';
import { medianMs, reportRatio } from './timing/measure';

const HEADERS = [
  'Id',
  'Start',
  'End',
  'User',
  'Name',
  'Caller',
  'Callee',
  'Type',
  'Duration',
  'Code',
  'Reason',
  'Trunk',
];

function callRow(at: number): string[] {
  const start = Date.UTC(2024, 4, 1) + at * 7000;
  return [
    `${at.toString(16).padStart(8, '0')}-7c1e-4b0a-9d55-3f2a6c8e1b47`,
    new Date(start).toISOString(),
    new Date(start + 95_000).toISOString(),
    `user${at % 900}@demoklant.example`,
    `Renée Peeters ${at % 900}`,
    `+3247${1_000_000 + at}`,
    `+323${2_000_000 + (at % 900)}`,
    at % 3 ? 'ByotIn' : 'ByotOut',
    String(at % 600),
    '200',
    at % 10 ? 'BYE' : '',
    'sbc.demoklant.example',
  ];
}

const lines = [HEADERS, ...Array.from({ length: MAX_CSV_ROWS }, (_, at) => callRow(at))];
const fileOf = (cell: (text: string) => string) =>
  Buffer.from(lines.map((line) => line.map(cell).join(',')).join('\r\n'));
/**
 * Only the names contain a space, so “some quotes” wraps one cell per row, adding a comma and
 * doubled quotes to it.
 */
const files = {
  'no quotes': fileOf((text) => text),
  'some quotes': fileOf((text) => (text.includes(' ') ? `"${text}, ""Sales"""` : text)),
  'all quoted': fileOf((text) => `"${text}"`),
};
// Drops the cell texts once the buffers exist, so they don't take up memory during the timing.
lines.length = 0;

for (const [label, bytes] of Object.entries(files)) {
  const ours = () => parseCsvBytes(bytes).rows;
  const theirs = () => Papa.parse<string[]>(bytes.toString(), { delimiter: ',' }).data;
  // papaparse returns the header as its first row, while `rows` leaves it out.
  deepStrictEqual(ours(), theirs().slice(1));
  reportRatio(`300,000 rows, ${label}, against papaparse`, await medianMs(ours), await medianMs(theirs), { atMost: 1 });
}
