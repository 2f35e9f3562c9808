/*
 * Checks that an export and the copy of it that Excel saved count as one set of calls, for each
 * language in the list. The fixtures are imported both as they are and as savedByExcel gives them,
 * merged through datasetOf in several orders, and compared again once a run is removed. The other
 * tests take what Excel loses for good, long numbers and long ids, and a copy whose times were
 * rewritten in UTC.
 */
import { describe, expect, it } from 'vitest';
import { type CallFixture, csvFile, datasetOf, importFile } from '../../../../tests/support/calls/calls';
import { SPREADSHEET_LANGUAGES, savedByExcel } from '../../../../tests/support/calls/spreadsheet';
import { buildJourneys } from '../../journeys/correlation/buildJourneys';
import type { CallDataset } from '../record';
import { mergeRun, removeRun } from '../runs';
import { withUtcTimes } from './rowIdentity';

/**
 * The first two rows differ only in their seconds, 05 and 40. Without seconds they read the same,
 * yet they must stay two calls, since two like rows of one file are never joined.
 */
const FLOW = csvFile(
  'Start Time,Leg,Call Queue,Call Queue Call Result,Agent Username',
  '2024-05-13 10:00:05,1,Sales,Abandoned,',
  '2024-05-13 10:00:40,1,Sales,Abandoned,',
  '2024-05-13 10:07:00,1,Sales,Agent Answered,an',
);
const trunk = (time: (clock: string) => string) =>
  csvFile(
    'CorrelationId,Invite time,Start time,Failure time,Success,Caller Number,Callee Number,Final SIP code,SBC FQDN',
    `a,${time('10:00:05')},,${time('10:00:07')},False,+352621123456,+3220000010,503,sbc`,
    `a,${time('10:00:09')},,${time('10:00:11')},False,+352621123456,+3220000010,503,sbc`,
    `b,${time('10:05:05')},${time('10:05:08')},,True,+32470000001,+4930123456789,0,sbc`,
  );
const TRUNK = trunk((clock) => `2024-05-13 ${clock}`);
const PLAN = csvFile(
  'UsageId,Call ID,Caller ID,Destination Number,Start Time,Duration Seconds,Operator',
  'u1,c1,+352621123456,+3220000010,2024-05-13 10:00:05,75,Microsoft',
  'u2,c2,+3220000010,+32470000***,2024-05-13 10:00:40,0,Microsoft',
);
const EXPORTS: readonly (readonly [string, CallFixture])[] = [
  ['call flows', FLOW],
  ['Direct Routing', TRUNK],
  ['Direct Routing with zoned times', trunk((clock) => `2024-05-13T${clock}Z`)],
  ['Calling Plans', PLAN],
];

/**
 * Times are compared in UTC, because the copy writes them in another notation. The owning run is
 * left out, as it depends on the order of the imports.
 */
const told = ({ records }: CallDataset) => records.map(({ values, times }) => withUtcTimes(values, times));
const owners = ({ records }: CallDataset) => new Set(records.map(({ runId }) => runId));

describe.each(SPREADSHEET_LANGUAGES)('an export and its copy from a %s Excel', (language) => {
  it.each(EXPORTS)('hold each call once, as the export has it: %s', (_, file) => {
    const untouched = importFile(file, { runId: 'untouched', extractedAt: '2024-05-14T08:00:00.000Z' });
    const savedOn = (day: string) =>
      importFile(savedByExcel(file, language), {
        runId: `copy of ${day}`,
        extractedAt: `2024-05-${day}T08:00:00.000Z`,
      });
    const copy = savedOn('15');
    expect(copy.records).toHaveLength(untouched.records.length);
    const wanted = told(datasetOf(untouched));
    // The copy may come second, first, or twice around its original; the values of the untouched
    // export must win each time.
    for (const imports of [
      [untouched, copy],
      [copy, untouched],
      [copy, untouched, savedOn('16')],
    ]) {
      const dataset = datasetOf(...imports);
      expect(told(dataset)).toEqual(wanted);
      expect(dataset.runs[1]?.counts).toMatchObject({ imported: 0, updated: 0, duplicates: wanted.length });
      // With two copies the rows pass to the one that stands first among the runs left, so a
      // single owner remains.
      expect(owners(removeRun(dataset, 'untouched'))).toEqual(new Set([copy.run.id]));
      expect(told(removeRun(dataset, copy.run.id))).toEqual(wanted);
    }
  });

  it('tells the same outcomes, and names no caller by rounded digits', () => {
    const journeys = buildJourneys(datasetOf(importFile(savedByExcel(TRUNK, language))));
    // The number 352621123456 has twelve digits, one more than Excel shows, so its caller is lost.
    // 32470000001 has eleven and survives without its plus.
    expect(journeys.map(({ outcome, caller }) => [outcome.cls, caller?.value])).toEqual([
      ['failed', undefined],
      ['connected', '32470000001'],
    ]);
  });

  it('keeps the calls of a list apart whose long ids became one', () => {
    const week = (day: string, ...ids: string[]) => {
      const rows = ids.map((id) => `${id},2024-05-${day} 10:00:00,+3220000010`);
      return importFile(savedByExcel(csvFile('id,Start Time,Caller Number', ...rows), language), { runId: day });
    };
    // Rounding makes the three ids alike. The first two stay apart because they share a file, the
    // third because it starts a week later.
    const calls = datasetOf(week('13', '20240513000000017', '20240513000000018'), week('20', '20240513000000019'));
    expect(calls.records).toHaveLength(3);
    expect(calls.runs[1]?.counts).toMatchObject({ imported: 1, updated: 0 });
  });
});

it('holds a call once, also when its copy passed to an import that was read in another zone', () => {
  const readIn = (zone: string, file = savedByExcel(FLOW, 'nl'), dateFormat: 'dmy' | 'iso' = 'dmy') =>
    importFile(file, { runId: zone, time: { zone, dateFormat, basis: 'user-confirmed' } });
  // The zones are compared as text, so 'UTC' and '+00:00' differ and the rows that pass on get
  // their times as UTC text. That text ends in :00.000Z although the seconds were lost, and the
  // rows must still be recognised as copies.
  const left = removeRun(datasetOf(readIn('UTC'), readIn('+00:00')), 'UTC');
  const { run, records } = readIn('UTC', FLOW, 'iso');
  expect(mergeRun(left, run, records).dataset.records).toHaveLength(3);
});
