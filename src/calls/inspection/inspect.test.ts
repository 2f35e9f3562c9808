/*
 * Checks what `inspect` tells about small CSV tables: their date orders, whether they need a zone,
 * the suggested source, the tenants, the mapping and the issues. The lines are joined into bytes
 * and go through `tableFromCsv`, so parsing and inspection are tested together.
 */
import { expect, it } from 'vitest';
import { tableFromCsv } from './csvTable';
import { inspect } from './inspect';

const FILE = { fileName: 'calls.csv', sha256: '', size: 0 };
const inspectLines = (...lines: string[]) => inspect(tableFromCsv(Buffer.from(lines.join('\n'))), FILE);
/**
 * An empty start still makes a row, `,1,`, which is judged differently from a table without rows.
 */
const callFlow = (...starts: string[]) =>
  inspectLines('Start Time,Leg,Agent Username', ...starts.map((start) => `${start},1,`));

// A 13 in one row settles the order for the whole column, while 13/14 fits no order at all. Rows
// with only bare dates or blank starts are refused as totals; a table without rows is not.
it.each([
  [['2024-05-01 10:15'], ['iso'], true, []],
  [['2024-05-01T10:15:00+02:00', ''], ['iso'], false, []],
  [['01/02/2024 10:00', '13/02/2024 09:00'], ['dmy'], true, []],
  [['01/02/2024 10:00'], ['dmy', 'mdy'], true, ['ambiguous-date-format']],
  [['13/14/2024 10:00'], [], true, []],
  [['2024-05-01', '05-01'], ['iso'], true, ['aggregate-refused']],
  [['', ''], ['iso'], true, ['aggregate-refused']],
  [[], ['iso'], true, []],
])('judges the start times %j', (starts, dateFormats, needsZone, codes) => {
  expect(callFlow(...starts)).toMatchObject({ dateFormats, needsZone, issues: codes.map((code) => ({ code })) });
});

it('takes the date order and the range from all rows, by time and not by text', () => {
  // The 500 equal dates fill the sample and fit both orders, so only the 31 in row 501 shows that
  // the day comes first. Sorted as text, 01/03 would come before 31/01.
  const { startRange, timeColumns, sample, rowCount } = callFlow(
    ...Array(500).fill('10/02/2024 10:00'),
    '31/01/2024 09:00',
    '01/03/2024 08:00',
    'never',
  );
  expect(startRange).toEqual({ min: '31/01/2024 09:00', max: '01/03/2024 08:00' });
  expect(timeColumns).toEqual({ 'Start Time': { formats: ['dmy'], zoned: false, range: startRange } });
  expect([sample.length, rowCount]).toEqual([6, 503]);
});

it('judges an export of only failed calls by its invite times', () => {
  const inspection = inspectLines(
    'CorrelationId,SBC FQDN,Final SIP code,Invite time,Start time',
    'c1,sbc,503,13/05/2024 10:00,',
  );
  // The start time is blank, so the 13 of the invite time decides the date order.
  expect(inspection).toMatchObject({
    suggested: 'tac-direct-routing',
    issues: [],
    dateFormats: ['dmy'],
    needsZone: false,
  });
});

it('names the aggregate headers and the tenants of a table of no known kind', () => {
  expect(inspectLines('Tenant_ID,Call Count,Avg wait', ' T1 ,1,2', 't1,1,2', ',1,2', 'T2,1,2')).toMatchObject({
    suggested: 'manual',
    fileTenants: ['t1', 't2'],
    issues: [{ level: 'error', code: 'aggregate-refused', args: { columns: 'Call Count, Avg wait' } }],
  });
});

it.each([
  ['up', ['1', '2', '3'], false],
  ['up from 0', ['0', '1'], false],
  ['down, above the empty rows of a spreadsheet', ['3', '2', '1', '', ''], false],
  ['from 1, in a file with one call', ['1'], false],
  ['with a gap', ['1', '2', '4'], true],
  ['from where another file ended', ['4', '5'], true],
  ['from 4711, in a file with one call', ['4711'], true],
  ['no rows', [], true],
])('takes a column of ids for the identity of the rows unless it only numbers them: %s', (_, ids, isIdentity) => {
  // The leg column holds the same cells as the id column, yet stays mapped: numbering only
  // disqualifies columns that promise ids.
  const mapped = (headers: string) => inspectLines(headers, ...ids.map((id) => `${id},${id},+32,u-${id}`)).mapping;
  expect(mapped('Id,Leg,Caller Number,Note')).toEqual({
    leg: 'Leg',
    callerNumber: 'Caller Number',
    ...(isIdentity && { rowId: 'Id' }),
  });
  expect('usageId' in mapped('Usage ID,Leg,Caller ID,Note')).toBe(isIdentity);
});
