/*
 * Pins what `analyze` makes of a dataset and a window: the journey counts, the coverage by import
 * runs, and what the data can support. Times are offsets in hours from `NOON`, and the usual
 * window runs from hour 0 to hour 24. The coverage tests pass no records at all, so their results
 * come from the runs alone. The capability tests keep one record fixed and vary the runs and the
 * snapshot.
 */
import { describe, expect, it } from 'vitest';
import { callDataset } from '../../../../tests/support/calls/callRecords';
import { NOON, rowOf, runOf } from '../../../../tests/support/calls/journeys';
import { gateway, phoneNumber, snapshot } from '../../../../tests/support/records';
import type { Snapshot } from '../../../snapshot/record';
import type { ImportRun } from '../../dataset/record';
import { HOUR, utcText } from '../../time/instants';
import { rollingWindow } from '../../time/windows';
import { analyze, showsDemoData } from './analyze';

const at = (hours: number) => utcText(NOON + hours * HOUR);
const hours = (from: number, to: number) => ({ fromUtc: at(from), toUtc: at(to) });
const window = rollingWindow(NOON + 24 * HOUR, 'UTC');
const counts = (rows: number, rejected = 0) => ({ ...runOf('demo').counts, rows, rejected });
const mapping = { leg: 'Leg', agentUsername: 'Agent', callerNumber: 'From' };
/**
 * The default period reaches an hour past the window on both sides, so a case has no gap unless it
 * changes the times. An explicit `requested: undefined` overrides that default and leaves the run
 * without a period.
 */
const whole = (fields: Partial<ImportRun> = {}) =>
  runOf('vaac-call-flow', { requested: hours(-1, 25), mapping, ...fields });
const zero = { source: 'tac-pstn', counts: counts(0), zeroConfirmed: true } as const;

it('keeps and counts the journeys that start in the window, and notices demo calls among them', () => {
  const call = (seconds: number, cqResult: string, agentUsername?: string) =>
    rowOf('vaac-call-flow', { cqResult, agentUsername }, seconds);
  // The window includes its start and excludes its end: the calls at 0, 0, 5 and 6 seconds count,
  // those at -1 and 86,400 do not.
  const records = [
    call(-1, 'error'),
    call(0, 'Abandoned'),
    call(0, 'error'),
    call(5, 'Agent Answered'),
    call(6, 'Other', 'ann'),
    call(86_400, 'error'),
    rowOf('demo', {}, 86_401),
  ];
  // Hour 6.001 less the delay of six hours is 3.6 seconds after the window opens, so the calls at
  // 5 and 6 seconds are provisional.
  const dataset = callDataset(records, [whole({ extractedAt: at(6.001) }), runOf('demo', { demo: true })]);
  const analysis = analyze(dataset, { window });
  expect(analysis.stats).toEqual({
    journeys: 4,
    legs: 4,
    byOutcome: { abandoned: 1, failed: 1, 'agent-answered': 2 },
    answeredByKnownAgent: 1,
    technicalFailures: 1,
    provisional: 2,
    ambiguous: 2,
  });
  // The observed period spans the records of the source outside the window too, from -1 second to
  // hour 24, although only four of them are counted.
  expect(analysis.coverage.sources).toMatchObject([
    { source: 'demo', recordsInWindow: 0 },
    { recordsInWindow: 4, observed: { fromUtc: utcText(NOON - 1000), toUtc: at(24) } },
  ]);
  // The next window holds the real call at 86,400 seconds and the demo call one second later. One
  // demo call is enough for `showsDemoData`, but does not make the whole analysis a demo. In the
  // first window the demo run alone does not count, as its call lies outside.
  const nextDay = analyze(dataset, { window: rollingWindow(NOON + 48 * HOUR, 'UTC') });
  expect([showsDemoData(analysis), showsDemoData(nextDay), nextDay.demo]).toEqual([false, true, false]);
});

describe('coverage', () => {
  // Hour 29 less the six hours of delay is 23, so the last hour of the window may still lack
  // calls. A run with only rejected rows covers nothing, while one accepted row is enough. A zero
  // counts as confirmed only if the period has no gap and no other run leaves its own zero
  // unconfirmed.
  it.each<[string, ImportRun[], status: string, missing: string[]]>([
    ['no run', [], 'no-data', ['no-source']],
    [
      'two runs that touch',
      [whole({ requested: hours(0, 9) }), whole({ requested: hours(9, 24) })],
      'complete-for-period',
      [],
    ],
    ['a run taken within the delay', [whole({ extractedAt: at(29) })], 'partial', ['latency']],
    ['no period', [whole({ requested: undefined })], 'partial', ['period-unconfirmed', 'window-gap']],
    [
      'a cut export',
      [whole({ issues: [{ level: 'warning', code: 'possible-truncation', args: {} }] })],
      'partial',
      ['possible-truncation'],
    ],
    ['an old run', [whole({ extractedAt: at(-1) })], 'stale', ['stale', 'window-gap']],
    ['an unreadable import time', [whole({ importedAt: 'never' })], 'stale', ['stale', 'window-gap']],
    ['only rejected rows', [whole({ counts: counts(5, 5) })], 'partial', ['window-gap']],
    ['some rejected rows', [whole({ counts: counts(5, 4) })], 'complete-for-period', []],
    ['a confirmed zero', [whole(zero)], 'confirmed-zero', []],
    ['a confirmed zero with a gap', [whole({ ...zero, requested: hours(1, 24) })], 'empty-source', ['window-gap']],
    ['a confirmed and an unconfirmed zero', [whole(zero), whole({ counts: counts(0) })], 'empty-source', []],
    ['a confirmed zero beside calls', [whole(zero), whole()], 'complete-for-period', []],
    [
      'a bare manual table',
      [whole({ source: 'manual', mapping: {} })],
      'complete-for-period',
      ['no-agent-data', 'no-legs'],
    ],
    [
      'a call-flow table without numbers',
      [whole({ mapping: { agentUsername: 'A' } })],
      'complete-for-period',
      ['no-caller-numbers'],
    ],
  ])('with %s', (_, runs, status, missing) => {
    // The plain snapshot makes the tenant known, which keeps `no-dr-technical` out of the missing
    // list.
    expect(analyze(callDataset([], runs), { window, snapshot: snapshot() }).coverage).toMatchObject({
      status,
      missing,
    });
  });

  it('ends where the export was taken, and asks for trunk data while the tenant is unknown', () => {
    // The requested period runs to hour 25 but is cut at 22, when the export was taken. That
    // leaves a gap from 22 to 24, and the six hours before 22 may still be incomplete.
    expect(analyze(callDataset([], [whole({ extractedAt: at(22) })]), { window }).coverage).toMatchObject({
      sources: [
        { extractedAt: at(22), requested: [hours(-1, 22)], gaps: [hours(22, 24)], latencyTails: [hours(16, 22)] },
      ],
      missing: ['window-gap', 'latency', 'no-dr-technical'],
    });
  });

  it.each([
    ['from where the last one ended', 0, 'partial', [hours(2, 8), hours(10, 16)]],
    ['with the last hours again', 6, 'complete-for-period', []],
  ])('knows what exports that are each taken %s could not hold yet', (_, overlap, status, latencyTails) => {
    const taken = [8, 16, 100];
    // Without overlap the periods are -1 to 8, 8 to 16 and 16 to 100, so no later export looks
    // again at hours 2 to 8 or 10 to 16. With six hours of overlap the second starts at 2 and the
    // third at 10, which covers both tails. The tail of the last one, 94 to 100, lies beyond the
    // window.
    const runs = taken.map((hour, place) =>
      whole({ requested: hours((taken[place - 1] ?? -1) - overlap, hour), extractedAt: at(hour) }),
    );
    expect(analyze(callDataset([], runs), { window }).coverage).toMatchObject({ status, sources: [{ latencyTails }] });
  });
});

describe('capability', () => {
  // The gateway and the Calling Plan number make absent trunk and PSTN data `missing`; with the
  // plain snapshot the same absence is `not-applicable`, and without any snapshot it is
  // `not-checked`.
  const trunked = snapshot({
    partial: true,
    gateways: [gateway()],
    phoneNumbers: [phoneNumber({ numberType: 'Calling Plan' })],
  });
  const withheld = whole({
    issues: [{ level: 'warning', code: 'agent-data-withheld', args: {} }],
    demo: true,
    requested: undefined,
  });

  it.each<[ImportRun[], Snapshot | undefined, string]>([
    [
      [],
      undefined,
      'missing:config-none missing:history-none missing:agent-needs-vaac missing:legs-none not-checked:dr-unknown not-checked:pstn-unknown',
    ],
    [
      [whole()],
      snapshot(),
      'available:config-ok available:history-ok available:agent-ok available:legs-ok not-applicable:dr-not-configured not-applicable:pstn-not-configured',
    ],
    [
      [whole({ mapping: {}, extractedAt: at(-1) })],
      trunked,
      'partial:config-partial stale:history-stale missing:agent-no-column missing:legs-none missing:dr-missing missing:pstn-missing',
    ],
    [
      [withheld, runOf('tac-direct-routing', { demo: true }), runOf('graph-pstn', { demo: true })],
      undefined,
      'missing:config-none partial:history-demo partial:agent-withheld available:legs-ok available:dr-ok available:pstn-ok',
    ],
  ])('tells what the data can support (%#)', (runs, tenant, expected) => {
    // The record names an agent in every case, yet agent data is reported missing when no run maps
    // that column: the runs decide, not the rows.
    const { capability } = analyze(callDataset([rowOf('vaac-call-flow', { agentUsername: 'ann' })], runs), {
      window,
      snapshot: tenant,
    });
    // The expected text lists state and detail in order, so moving one of the first six
    // capabilities breaks these cases.
    expect(capability.slice(0, 6).map(({ state, detail }) => `${state}:${detail}`)).toEqual(expected.split(' '));
  });
});
