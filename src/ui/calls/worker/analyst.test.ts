/*
 * Checks the analyst from the outside: the filtering and searching of rows, data sets read from an
 * answer or from a handed file, the callback list, damaged files and demo data. Every test makes
 * an analyst of its own, lets it read records and then asks it questions as the worker would.
 * Inside a test the order of calls matters, because the analyst keeps its data set and its last
 * results from one question to the next.
 */
import { describe, expect, it } from 'vitest';
import { at, callDataset, callRecord, importRun } from '../../../../tests/support/calls/callRecords';
import type { CallRecord } from '../../../calls/dataset/record';
import { instantOf } from '../../../calls/time/instants';
import { rollingWindow } from '../../../calls/time/windows';
import { createAnalyst } from './analyst';
import { type JourneyFilter, NO_FILTER } from './journeyFilter';

/**
 * All three records below fall into this window, as the case with the empty filter shows.
 */
const window = rollingWindow(instantOf(at('18:00')), 'UTC');
/**
 * The id `dr` is the one that the direct routing records name as their `runId`, so the two must be
 * changed together.
 */
const RUNS = [importRun(), importRun({ id: 'dr', source: 'tac-direct-routing' })];

function queueCall(time: string, values: CallRecord['values']): CallRecord {
  return callRecord('vaac-call-flow', values, { times: { start: at(time) } });
}

/**
 * The values differ so that one filter picks out one record. The order counts too: the test of the
 * handed file takes the first record alone and expects it to be the one of 09:00.
 */
const RECORDS = [
  queueCall('09:00', { cqResourceAccount: 'cq-sales', cqResult: 'Agent Answered', agentUsername: 'an.peeters' }),
  queueCall('10:00', { cqResourceAccount: 'cq-desk', cqResult: 'Abandoned' }),
  callRecord(
    'tac-direct-routing',
    { callType: 'dr_in', callerNumber: '+32470123456', correlationId: 'c0ffee', finalSipCode: '503', success: 'No' },
    { runId: 'dr', times: { start: at('11:00') } },
  ),
];

function analystOf(records: readonly CallRecord[]) {
  const analyst = createAnalyst();
  analyst.read({ answer: callDataset(records, RUNS) });
  return analyst;
}

describe('the rows', () => {
  // The columns are the filter, the masking and the start hours expected. The query `  CQ-
  // abandoned ` is split into two words that must both be found: `cq-` fits 09 and 10, and
  // `abandoned` leaves 10. Under masking, the number, the id and the agent's name are no longer
  // found by search, while `+32` and the SIP code still are. The agent filter compares the real
  // value, so it works masked as well.
  it.each<[Partial<JourneyFilter>, boolean, string[]]>([
    [{}, false, ['09', '10', '11']],
    [{ outcome: 'abandoned' }, false, ['10']],
    [{ evidence: 'unknown' }, false, []],
    [{ source: 'tac-direct-routing' }, false, ['11']],
    [{ app: 'cq-sales' }, false, ['09']],
    [{ agent: 'an.peeters' }, true, ['09']],
    [{ flagged: true }, false, ['11']],
    [{ query: '  CQ-  abandoned ' }, false, ['10']],
    [{ query: '470123456 c0ffee 503' }, false, ['11']],
    [{ query: '470123456' }, true, []],
    [{ query: 'c0ffee' }, true, []],
    [{ query: 'peeters' }, true, []],
    [{ query: '+32 503' }, true, ['11']],
  ])('for %j with masking %s start at %j', (filter, mask, hours) => {
    const analyst = analystOf(RECORDS);
    const query = { window, filter: { ...NO_FILTER, ...filter }, lang: 'en', limit: 10 } as const;
    // What was searched before the switch must not be found after it.
    analyst.rows({ ...query, mask: !mask });
    // Characters 11 and 12 of an ISO time are the hour, so a start at 09:00 gives `09`.
    expect(analyst.rows({ ...query, mask }).rows.map(({ startUtc }) => startUtc?.slice(11, 13))).toEqual(hours);
  });
});

it('keeps the records of a handed file, and follows a new data set', () => {
  const analyst = analystOf(RECORDS.slice(0, 1));
  // Asking here fills the analyst's stored results, so the second overview below also proves that
  // they are renewed.
  expect(analyst.overview(window)).toMatchObject({ stats: { journeys: 1 }, apps: ['cq-sales'] });

  const { records, ...outline } = callDataset(RECORDS, RUNS);
  // The answer itself carries an empty data set, so a count of 3 can come from the file alone.
  // `at` names the field of the answer that the file fills.
  const file = { at: 'dataset', chunks: [Buffer.from(JSON.stringify({ ...outline, records }))] };
  expect(analyst.read({ answer: { ok: true, dataset: callDataset([], []) }, file })).toEqual({
    ok: true,
    dataset: { ...outline, recordCount: 3 },
  });
  // An answer without a data set is passed through and leaves the kept one in place, which the
  // next line confirms.
  expect(analyst.read({ answer: null })).toBeNull();
  expect(analyst.overview(window)).toMatchObject({ apps: ['cq-desk', 'cq-sales'], agents: ['an.peeters'] });

  const { rows, total } = analyst.rows({ window, filter: NO_FILTER, mask: false, lang: 'en', limit: 1 });
  // The limit cuts the rows to 1, while the total still counts all 3 that pass.
  expect([rows.length, total]).toEqual([1, 3]);
  const id = rows[0]?.id ?? '';
  expect(analyst.journey({ window, id })?.dataset.records).toEqual(RECORDS.slice(0, 1));
  // The journey starts at 09:00, so a window anchored at 08:00 does not know its id.
  expect(analyst.journey({ window: rollingWindow(instantOf(at('08:00')), 'UTC'), id })).toBeUndefined();
});

it('lists nobody to call back who was in touch after the window', () => {
  const trunkCall = (time: string, values: CallRecord['values']) =>
    callRecord('tac-direct-routing', values, { runId: 'dr', times: { start: at(time) } });
  const callerNumber = '+3225550001';
  const missed = trunkCall('09:00', { callerNumber, success: 'No', finalSipCode: '480' });
  const analyst = analystOf([missed, trunkCall('11:00', { calleeNumber: callerNumber, success: 'Yes' })]);
  // Anchored at 10:00, the window holds the missed call of 09:00 but not the call of 11:00 to the
  // same number. That later contact is seen only because the callbacks are also given the journeys
  // outside the window.
  const { callbacks } = analyst.overview(rollingWindow(instantOf(at('10:00')), 'UTC'));
  expect(callbacks).toMatchObject({ candidates: [], excluded: { contactedLater: 1 } });
});

// The first text breaks off and is no valid JSON. The second can be parsed, but its one record has
// no fields.
it.each(['{"version":1,"runs":[],"records":[{', '{"version":1,"runs":[],"records":[{}]}'])(
  'takes the damaged file %s for an empty data set',
  (text) => {
    const unread = { answer: callDataset([], []), file: { chunks: [Buffer.from(text)] } };
    expect(analystOf(RECORDS).read(unread)).toMatchObject({ runs: [], recordCount: 0 });
  },
);

it('tells of demo data beside real calls, for the windows that show some', () => {
  const demo = callRecord('tac-pstn', {}, { runId: 'demo', times: { start: at('11:00') } });
  const analyst = createAnalyst();
  analyst.read({
    answer: callDataset([...RECORDS, demo], [...RUNS, importRun({ id: 'demo', source: 'tac-pstn', demo: true })]),
  });
  // The demo call starts at 11:00, so the window anchored at 18:00 shows it and the one anchored
  // at 10:30 does not.
  const marked = ['18:00', '10:30'].map((time) => analyst.overview(rollingWindow(instantOf(at(time)), 'UTC')).demo);
  expect(marked).toEqual([true, false]);
});
