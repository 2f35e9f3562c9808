/*
 * Feeds made-up call records through the real analysis and checks the calls chapter that comes
 * out. `inputOf` turns records into the chapter's input, and `block` cuts one part out of the
 * rendered HTML for the tests to read. Records are placed inside or outside a fixed window by
 * their start time, and by their ids they join into one journey or stay apart. The last group
 * looks at the chapter's place in a whole report.
 */
import { describe, expect, it, vi } from 'vitest';
import { at, callDataset, callRecord, importRun } from '../../../tests/support/calls/callRecords';
import { captures, figuresOf, rowsOf, wordsOf, writeInEnglish } from '../../../tests/support/fragments';
import { snapshot } from '../../../tests/support/records';
import type { CallRecord, ImportRun } from '../../calls/dataset/record';
import { analyze } from '../../calls/journeys/analysis/analyze';
import { callbackCandidates } from '../../calls/journeys/analysis/callbacks';
import type { NodeKind } from '../../calls/journeys/routes/record';
import { rollingWindow } from '../../calls/time/windows';
import { logger } from '../../core/log';
import { setMasking } from '../../markup/masking';
import { compareSnapshots } from '../../snapshot/comparison/compare';
import { generateReportHtml } from '../assemble';
import { renderCalls } from './chapter';
import { flowHtml, nodeLabel } from './flows';
import type { CallsChapterInput } from './input';

writeInEnglish();

function inputOf(records: readonly CallRecord[], runs?: readonly ImportRun[]): CallsChapterInput {
  const dataset = callDataset(records, runs);
  // The window is the 24 hours up to 12:00 UTC, which is 13:00 in Brussels. A call at 10:00 is
  // therefore inside it and shown as 11:00, while one at 13:00 is outside.
  const analysis = analyze(dataset, { window: rollingWindow(Date.parse(at('12:00')), 'Europe/Brussels') });
  return { analysis, dataset, callbacks: callbackCandidates(analysis.journeys) };
}

/** What follows a sub-heading, up to the next one. */
function block(input: CallsChapterInput, title: string): string {
  const blocks = renderCalls(input).split('<h3 class="sub-title">');
  // Answers an empty string when there is no such heading, which lets a test ask for a block that
  // must be absent.
  return blocks.find((html) => html.startsWith(title)) ?? '';
}

/**
 * Records with the same `conferenceId` form one journey. The given values are spread last, so a
 * test can replace the leg or the queue.
 */
function queued(conferenceId: string, values: CallRecord['values'], start = '10:00'): CallRecord {
  return callRecord(
    'vaac-call-flow',
    { conferenceId, leg: '1', cqName: 'Sales', ...values },
    { times: { start: at(start) } },
  );
}

/**
 * By default the code doubles as correlation id, so calls with different codes are separate
 * journeys. Passing another call's id makes the record a further leg of that call.
 */
function missed(finalSipCode: string, correlationId = finalSipCode): CallRecord {
  const numbers = { callerNumber: '+32470111222', calleeNumber: '+3220000100' };
  return callRecord('tac-direct-routing', {
    ...numbers,
    correlationId,
    callType: 'ByotIn',
    success: 'No',
    finalSipCode,
  });
}

describe('a window without journeys', () => {
  it('warns that this proves nothing, and has no outcomes, examples or table', () => {
    const html = renderCalls(inputOf([]));
    // Zeros alone could also mean that the data was never imported, so the text has to say which
    // it is.
    expect(figuresOf(html)).toEqual(['0', '0', '0', '0', '0', '0']);
    expect(wordsOf(html)).toContain('No journeys in this window. | That does not prove');
    expect(wordsOf(html)).toContain('2026-03-09 13:00 (UTC+01:00) | → | 2026-03-10 13:00 (UTC+01:00)');
    expect(wordsOf(html)).toContain('Partial: 1 import, last taken from the source on 2026-03-20 01:00 (UTC+01:00)');
    expect(html).not.toMatch(/Definitions|Call flow examples|<table/);
  });

  it('is a finding once the user confirmed it', () => {
    // The import covers 1 to 15 March and so the whole window, from 9 to 10 March. Together with
    // the user's confirmation, that turns the absence of calls into a result.
    const requested = { fromUtc: '2026-03-01T00:00:00.000Z', toUtc: '2026-03-15T00:00:00.000Z' };
    const run = importRun({ requested, zeroConfirmed: true, counts: { ...importRun().counts, rows: 0 } });
    const html = renderCalls(inputOf([], [run]));
    expect(html).toContain('0 calls — the user confirmed');
    expect(html).toContain('<span class="badge pass">Confirmed 0 calls');
    expect(html).not.toContain('That does not prove');
  });
});

it.each([
  ['10:00', true],
  ['13:00', false],
])('a demo call at %s among real ones raises the banner: %s', (start, shown) => {
  const demo = callRecord('demo', { cqName: 'Demo' }, { runId: 'demo', times: { start: at(start) } });
  const input = inputOf([queued('a', {}), demo], [importRun(), importRun({ id: 'demo', source: 'demo', demo: true })]);
  // The banner depends on the calls inside the window, whereas the list of sources names both
  // imports in either case.
  expect(renderCalls(input).includes('synthetic DEMO data')).toBe(shown);
  expect(captures(block(input, 'Sources'), /<\/b><div>(\w+)/g)).toEqual(['Demo', 'imported']);
});

// The same call can be recorded by the queue and by the line, under ids that do not match. The
// remark is therefore needed only where both kinds fall within the window; the third case puts the
// line's call at 13:00, an hour too late.
it.each([
  ['one kind of source', [queued('a', {}), queued('b', {})], false],
  ['a queue and a line, whose calls may be the same', [queued('a', {}), missed('486')], true],
  ['a line too, but not in this window', [queued('a', {}), { ...missed('486'), times: { start: at('13:00') } }], false],
])('says below the figures that a call can count twice: %s', (_, records, said) => {
  expect(wordsOf(renderCalls(inputOf(records))).includes('counts more than once')).toBe(said);
});

it('counts outcomes in report order, and an agent once per journey', () => {
  const input = inputOf([
    queued('a', { cqResult: 'Timed Out' }, '08:00'),
    queued('b', { agentUsername: 'ann' }, '09:00'),
    queued('b', { agentUsername: 'ann', leg: '2' }, '09:00'),
    queued('c', { agentUsername: 'abe' }, '10:00'),
    queued('d', { agentUsername: 'abe' }, '11:00'),
  ]);
  // Five records make four journeys, as the two legs of "b" belong together. Three were answered
  // and one timed out.
  expect(figuresOf(renderCalls(input))).toEqual(['4', '5', '3', '0', '1', '0']);
  // The timeout came first in time but is listed last, so the order does not follow the calls.
  expect(captures(renderCalls(input), /<dt>(.*?)</g)).toEqual(['Answered by agent · 3', 'Timeout · 1']);
  expect(rowsOf(block(input, 'Known answering'))).toEqual(['abe | 2', 'ann | 1']);
  setMasking(true);
  // Both names are masked to "a***", and their rows are merged: 2 + 1 = 3.
  expect(rowsOf(block(input, 'Known answering'))).toEqual(['a*** | 3']);
});

// A queue's own failure says nothing about the trunk, so the block reports a lack of trunk calls.
// With a 486, the SIP code for busy, there is a trunk call, but no technical failure.
it('tells of trunk failures only what the trunk calls of the window tell', () => {
  const failures = (record: CallRecord) => wordsOf(block(inputOf([record]), 'Technical failures'));
  expect(failures(queued('a', { cqResult: 'Failed' }))).toMatch(/holds no Direct Routing calls in this window/);
  expect(failures(missed('486'))).toMatch(/No technical failures recorded/);
});

it('lists every failed leg of a technical failure, and the callers to ring back', () => {
  // The first two records share the id "503" and form one journey. Its 503 makes the failure
  // technical, so its leg with 486 is listed too, although a 486 alone would not be. The separate
  // 487 stays out.
  const input = inputOf([missed('503'), missed('486', '503'), missed('487')]);
  // Sorted, because both legs start at the same moment and the test does not fix their order.
  expect(rowsOf(block(input, 'Technical failures')).sort()).toEqual([
    '2026-03-10 11:00 (UTC+01:00) | — | 486 | — | — | +3220000100',
    '2026-03-10 11:00 (UTC+01:00) | — | 503 | — | — | +3220000100',
  ]);
  expect(block(input, 'Callback')).toContain('2026-03-10 11:00 (UTC+01:00) — +32470111222 (Not connected)');
  setMasking(true);
  // Neither the caller's nor the called number may be left in full anywhere in the chapter, not
  // just in the blocks read above.
  expect(renderCalls(input)).not.toMatch(/470111222|20000100/);
  expect(block(input, 'Callback')).toContain('+32470111*** (Not connected)');
});

// The limit itself is the edge: 400 journeys fit without a remark, and with 401 the table still
// has 400 rows but says that it was cut.
it.each([
  [400, false],
  [401, true],
])('of %i journeys the appendix lists 400', (count, isCut) => {
  const appendix = block(inputOf(Array.from({ length: count }, (_, call) => queued(`c${call}`, {}))), 'Appendix');
  expect(rowsOf(appendix)).toHaveLength(400);
  expect(rowsOf(appendix)[0]).toMatch(/^2026-03-10 11:00:00 \| Caller unknown \| — \| — \| Sales \| — \| Unknown/);
  expect(appendix.includes(`First 400 of ${count} journeys`)).toBe(isCut);
});

describe('drawn routes', () => {
  it('are the five longest, and none of two nodes', () => {
    // These calls start at 01:00 to 05:00 UTC and are shown as 02 to 06. The longer one, at 06:00,
    // is shown as 07 and comes first. Among equals the earlier go first, so 06 is the one that
    // drops out.
    const calls = ['01', '02', '03', '04', '05'].map((hour) => queued(hour, { cqResult: 'Abandoned' }, `${hour}:00`));
    const longest = queued('long', { aaName: 'Main', cqResult: 'Abandoned' }, '06:00');
    const examples = block(inputOf([...calls, longest]), 'Call flow examples');
    expect(captures(examples, /<b>\S+ (\d\d)/g)).toEqual(['07', '02', '03', '04', '05']);
    expect(block(inputOf([queued('short', {})]), 'Call flow examples')).toBe('');
  });

  it('mark a node that does not follow from its neighbour', () => {
    const values = { userUpn: 'ann@acme.example', pstnCallerId: '+3220000100', pstnDestinationNumber: '+32470111222' };
    const [words] = inputOf([callRecord('tac-pstn', values)])
      .analysis.journeys.map(flowHtml)
      .map(wordsOf);
    // The `↳` names the user as the origin of a step, because the node drawn just before it is a
    // different one.
    expect(words).toBe(
      'User | ann@acme.example | Unknown | Number | +3220000100 | ↳ ann@acme.example | Number | +32470111222',
    );
  });

  // A label is worded by the kind of its node: "failed" at the end of a route is an outcome, but
  // on a queue it is kept as a name. "constructor" must come back unchanged and not as something
  // found on an object's prototype.
  it.each<[string, NodeKind, string]>([
    ['failed', 'end', 'Failure'],
    ['failed', 'cq', 'failed'],
    ['missing-leg', 'unknown', 'Missing leg'],
    ['transfer:external', 'external', 'Transferred: external'],
    ['constructor', 'external', 'constructor'],
  ])('show the label %s of a node of kind %s as %s', (label, kind, shown) => {
    expect(nodeLabel(label, kind)).toBe(shown);
  });
});

describe('in the report', () => {
  const calls = inputOf([queued('a', {})]);
  const tenant = snapshot();
  const reportWith = (input: CallsChapterInput) =>
    generateReportHtml(tenant, {
      lang: 'fr',
      sections: ['users'],
      calls: input,
      diff: compareSnapshots(tenant, tenant, 'fr'),
    });

  it('stands before the changes, with its count', () => {
    const html = reportWith(calls);
    // Only `users` was asked for as a section; the calls and the changes come in through their own
    // options.
    expect(captures(html, /<section[^>]* id="([^"]+)"/g)).toEqual(['dashboard', 'users', 'calls', 'changes']);
    expect(captures(html, /href="#calls"[^>]*>(.*?)<\/a>/g).map((link) => wordsOf(link ?? ''))).toEqual([
      '03 | Analyse des appels, dernières 24 heures | 1',
    ]);
  });

  it('is dropped with a warning when it fails', () => {
    const warn = vi.spyOn(logger, 'warn').mockImplementation(() => {});
    // An empty object passes the type check as `any` and makes the chapter throw while rendering.
    // The rest of the report must survive, which the changes after it prove.
    const html = reportWith({ ...calls, dataset: JSON.parse('{}') });
    expect(html).not.toMatch(/"#?calls"/);
    expect(html).toContain('id="changes"');
    // The log gets the name of the error and not its message.
    expect(warn).toHaveBeenCalledWith(expect.stringMatching(/^\[calls\] /), 'TypeError');
    warn.mockRestore();
  });
});
