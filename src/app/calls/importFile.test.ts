/*
 * Runs call files through inspection and import against a store in a temporary user folder, then
 * looks at the answer and at what was stored. `inspected` plays the user: it writes a file,
 * inspects it, and returns a `send` that imports it as often as a test likes, with changes to the
 * suggested request. Many cases depend on the clock, since calls older than 45 days are not kept;
 * they use yesterday's date or set the time themselves.
 */
import { existsSync, mkdirSync, truncateSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import {
  type CallFixture,
  callFixture,
  csvFile,
  FIXTURE_DAY,
  FIXTURE_ZONE,
  yesterday,
} from '../../../tests/support/calls/calls';
import { useUserData } from '../../../tests/support/stores/userData';
import { fileOf, loadDataset } from '../../calls/dataset/store';
import { MAX_FILE_BYTES } from '../../calls/files/callFile';
import { analyze } from '../../calls/journeys/analysis/analyze';
import { allTimeWindow } from '../../calls/time/windows';
import { deleteRun } from './changeRuns';
import { importCallFile, inspectCallFile } from './importFile';

const userData = useUserData();
const PROFILE = { id: 'p1', name: 'Acme', createdAt: '', updatedAt: '' };

/**
 * A `size` beyond the content fills the file up with zero bytes, which makes a file that is too
 * large without building its content first. The default counts characters for a string, so a text
 * with characters of several bytes would be cut short.
 */
function put(name: string, content: string | Buffer, size = content.length): string {
  const path = join(userData.root, name);
  writeFileSync(path, content);
  truncateSync(path, size);
  return path;
}

/** As a user who accepts what the inspection suggests. */
function inspected({ fileName, bytes }: CallFixture) {
  const answer = inspectCallFile(put(fileName, bytes));
  const part = answer.ok && answer.inspection.parts[0];
  if (!answer.ok || !part) throw new Error(`${fileName} was not read`);
  const time = { zone: part.needsZone ? FIXTURE_ZONE : 'UTC', dateFormat: 'iso' };
  const request = { index: 0, source: part.suggested, mapping: part.mapping, time, tenantConfirmed: true };
  // Each argument becomes one requested part, and its fields override the accepted suggestion.
  // `send({})` thus imports the first table unchanged, and two arguments ask for that same table
  // twice.
  const send = (...changes: object[]) =>
    importCallFile(
      PROFILE,
      answer.path,
      answer.inspection.sha256,
      changes.map((change) => ({ ...request, ...change })),
    );
  return { path: answer.path, send };
}

test.each([
  ['vaac-call-flow', ['08:00 1 agent-answered', '08:20 2 agent-answered', '09:05 1 abandoned']],
  ['tac-direct-routing', ['09:30 2 connected', '10:00 1 failed']],
  ['tac-pstn', ['11:00 1 connected', '11:30 1 not-connected']],
  ['graph-direct-routing', ['12:00 1 connected', '12:10 1 not-connected']],
  ['graph-pstn', ['12:30 1 connected']],
  ['graph-call-record', ['13:00 2 unknown']],
  ['manual', ['14:00 1 connected', '14:30 1 not-connected']],
] as const)('a %s file becomes journeys', (source, expected) => {
  // On the evening of the fixture's own day its calls are recent, so none is dropped for its age.
  vi.spyOn(Date, 'now').mockReturnValue(Date.parse(`${FIXTURE_DAY}T20:00:00Z`));
  inspected(callFixture(source)).send({});

  const dataset = loadDataset('p1');
  const { journeys } = analyze(dataset, { window: allTimeWindow(Date.now(), 'UTC') });
  expect(dataset).toMatchObject({ runs: [{ source }], presets: [{ source }] });
  // Written as start, number of legs and outcome: a start of 08:20 with two legs reads `08:20 2
  // agent-answered`.
  const told = journeys.map(
    ({ startUtc, legs, outcome }) => `${startUtc?.slice(11, 16)} ${legs.length} ${outcome.cls}`,
  );
  expect(told).toEqual(expected);
});

// The paths are functions, so that the files are made when the case runs and the user folder
// exists. `mkdirSync` with `recursive` answers the first folder that it made, which here is
// `calls.csv` itself.
test.each([
  ['no text', () => 7, 'notFile'],
  ['a workbook', () => put('calls.xlsx', ''), 'unsupported'],
  ['a folder', () => mkdirSync(join(userData.root, 'calls.csv'), { recursive: true }), 'notFile'],
  ['a missing file', () => join(userData.root, 'gone.csv'), 'read'],
  ['a byte too many', () => put('calls.csv', '', MAX_FILE_BYTES + 1), 'tooLarge'],
  ['JSON that holds no calls', () => put('calls.json', '{"value":[null]}'), 'read'],
])('%s cannot be inspected', (_, path, error) => {
  expect(inspectCallFile(path())).toEqual({ ok: false, error });
});

// The new content would fail with `read` if it were parsed. The answer `changed` shows that the
// hash is compared before that.
test('a file that changed after the inspection is refused, even when it no longer loads', () => {
  const { path, send } = inspected(callFixture('graph-pstn', yesterday()));
  writeFileSync(path, '{"value":[null]}');
  expect(send({})).toEqual({ ok: false, error: 'changed' });
  expect(existsSync(fileOf('p1'))).toBe(false);
});

test('senseless requests are skipped, and a refused part leaves no run or preset', () => {
  const answer = inspected(callFixture('tac-pstn', yesterday())).send(
    { index: 1.5 },
    { index: '0' },
    { source: 'demo' },
    { time: { zone: 'Mars/Olympus', dateFormat: 'iso' } },
    { tenantConfirmed: 'true' },
  );
  // The array must match in length too, so the first four requests leave no result at all. The
  // fifth is answered, but the string `'true'` does not count as a confirmation.
  expect(answer).toMatchObject({ results: [{ ok: false, run: { issues: [{ code: 'tenant-unknown' }] } }] });
  expect(loadDataset('p1')).toEqual({ version: 1, profileId: 'p1', runs: [], records: [] });
});

test('a file that is read otherwise the second time replaces its first reading, but one without rows does not', () => {
  const day = yesterday();
  const starts = () => loadDataset('p1').records.map(({ times }) => times.start);
  const { fileName, bytes } = callFixture('vaac-call-flow', day);
  // Without conference ids, the rows have no id that would tie a second reading to the first.
  const withoutIds = Buffer.from(bytes.toString().replaceAll(/,conf-\d/g, ','));
  const { send } = inspected({ fileName, bytes: withoutIds });
  for (const zone of ['+01:00', '+02:00', '+02:00']) send({ time: { zone, dateFormat: 'iso' } });
  expect(starts()).toEqual(['08:00:05', '08:20:00', '08:20:00', '09:05:00'].map((time) => `${day}T${time}.000Z`));
  // Three imports leave two runs: the one at +02:00 replaced the one at +01:00, and its repetition
  // is kept with all four rows counted as duplicates.
  expect(loadDataset('p1').runs.map(({ counts }) => counts.duplicates)).toEqual([0, 4]);
  // An agent's name is no start time, so no row can be read and the part is refused. The four
  // records of the good reading must survive that.
  expect(send({ mapping: { startTime: 'Agent Username' } })).toMatchObject({ results: [{ ok: false }] });
  expect(starts()).toHaveLength(4);

  // Cut before the first line break, the file is a header without rows. Its two readings both
  // stay, beside the two runs from above.
  const quiet = inspected({ fileName, bytes: bytes.subarray(0, bytes.indexOf('\n')) });
  for (const zone of ['+01:00', '+02:00']) quiet.send({ time: { zone, dateFormat: 'iso' } });
  expect(loadDataset('p1').runs).toHaveLength(4);
});

describe('a file that is imported again', () => {
  beforeEach(() => void vi.useFakeTimers({ now: Date.parse('2026-12-10T12:00Z'), toFake: ['Date'] }));
  afterEach(() => void vi.useRealTimers());

  const callsAt = (...starts: string[]) =>
    csvFile('Start Time,Leg,Conference ID', ...starts.map((start, at) => `${start},1,c${at}`));
  const read = (dateFormat: string, zone = '+00:00') => ({ time: { zone, dateFormat } });

  // Read month first, 01/12, 02/12 and 07/12 become 12 January, February and July, all over 45
  // days before 10 December. In the second case 01/03 becomes 3 January and 07/03 becomes 3 July,
  // while 3 February would still fit on 10 March. In the third, 11/12 becomes 12 November 09:15,
  // and the limit on 27 December at noon is 12 November 12:00.
  test.each([
    ['all calls would be too old', '2026-12-10', ['01/12/2026 09:00', '02/12/2026 09:00', '07/12/2026 09:00']],
    ['most would lie months ago or ahead', '2026-03-10', ['01/03/2026 09:00', '02/03/2026 09:00', '07/03/2026 09:00']],
    ['they would be too old by some hours', '2026-12-27T12:00Z', ['11/12/2026 09:15']],
  ])('in the wrong date order changes nothing until its first import is deleted: %s', (_, now, starts) => {
    vi.setSystemTime(Date.parse(now));
    const file = callsAt(...starts);
    const { send } = inspected(file);
    send(read('dmy'));
    // Its calls stay its own when a later export brings them anew.
    const withAgents = file.bytes.toString().replace('ID', 'ID,Agent Username').replaceAll(/c\d/g, '$&,an');
    // Brings the same calls under another file name and with an agent added, so the first run now
    // shares them with a later one.
    inspected({ fileName: 'later.csv', bytes: Buffer.from(withAgents) }).send(read('dmy'));
    const before = loadDataset('p1');

    expect(send(read('mdy'))).toMatchObject({
      results: [{ ok: false, run: { issues: [{ code: 'earlier-import-stays' }] } }],
    });
    expect(loadDataset('p1')).toEqual(before);

    // The first run is the day-first import of this file. Once it is gone, the other date order
    // has nothing left to contradict.
    deleteRun('p1', before.runs[0]?.id ?? '');
    expect(send(read('mdy'))).toMatchObject({ results: [{ ok: true }] });
  });

  test('in the wrong date order changes nothing either when another file has its calls to the second', () => {
    const header = 'Start Time,Leg,Agent Username';
    const { send } = inspected(csvFile(header, '01/12/2026 09:00,1,an', '02/12/2026 09:00,1,an'));
    send(read('dmy'));
    // The same two calls, now with seconds. They merge with those known to the minute, which is
    // why two records remain and not four.
    const whole = csvFile(header, '2026-12-01 09:00:05,1,an', '2026-12-02 09:00:05,1,an');
    inspected({ ...whole, fileName: 'whole.csv' }).send(read('iso'));
    expect(loadDataset('p1').records).toHaveLength(2);
    expect(send(read('mdy'))).toMatchObject({ results: [{ ok: false }] });
  });

  // The limit is 26 October 12:00 UTC. At +00:00 the first call starts at 12:30 and is kept; at
  // +01:00 it moves to 11:30 and falls out. At -01:00 the second call moves to 12:30, half an hour
  // after the present. Neither stops the new reading from replacing the old one.
  test.each(['+01:00', '-01:00'])(
    'in another offset takes its place, also when a call then leaves the 45 days: %s',
    (zone) => {
      const { send } = inspected(callsAt('26/10/2026 12:30', '10/12/2026 11:30'));
      send(read('dmy'));
      expect(send(read('dmy', zone))).toMatchObject({
        results: [{ ok: true }],
        dataset: { runs: [{ time: { zone } }] },
      });
    },
  );
});

// The fixture keeps its own day here, which is long past. The import still succeeds: both rows are
// dropped, and the run stays as the record of that.
test('rows older than the retention are warned of, in the answer and in the stored run', () => {
  const answer = inspected(callFixture('tac-pstn')).send({});

  const { runs, records } = loadDataset('p1');
  expect(records).toEqual([]);
  expect(runs[0]?.issues).toContainEqual({ level: 'warning', code: 'rows-outside-retention', args: { count: 2 } });
  expect(answer).toMatchObject({ results: [{ ok: true, run: runs[0] }] });
});
