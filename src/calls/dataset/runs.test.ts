/*
 * Checks what happens to calls when runs are merged, removed and pruned. Most tests build small
 * exports with importFile, fold them into a dataset with datasetOf or mergeRun, and look at which
 * run owns each record afterwards. That ownership matters because removeRun hands a record to
 * another run that brought it, or drops it. The last tests cover rows stored under other keys and
 * the list of remembered layouts.
 */
import { describe, expect, it } from 'vitest';
import { csvFile, datasetOf, graphFile, importFile } from '../../../tests/support/calls/calls';
import { layoutKey, savePreset } from './presets';
import { type CallDataset, type CallRecord, emptyDataset } from './record';
import { keptNothing, mergeKept, pruneDataset } from './retention';
import { describeRunForLog, mergeRun, removeRun } from './runs';

const at = (day: string) => `2024-${day}T10:00:00.000Z`;
const usage = (...rows: string[]) => csvFile('id,Duration,Start Time', ...rows);
/**
 * Each row has the same start time, so two versions of a row differ only in duration, and `taken`
 * decides which export is the later one.
 */
const usageRun = (runId: string, taken: string, ...rows: string[]) =>
  importFile(usage(...rows.map((row) => `${row},${at('05-01')}`)), { runId, extractedAt: at(taken) });

it.each([
  [
    '05-03',
    'new',
    { updated: 1, olderIgnored: 0 },
    '1 bijgewerkt, 1 dubbel, 0 overgeslagen [duplicates-skipped,records-updated]',
  ],
  [
    '05-02',
    'old',
    { updated: 0, olderIgnored: 1 },
    '0 bijgewerkt, 1 dubbel, 0 overgeslagen [duplicates-skipped,older-version-ignored]',
  ],
])('merges an export taken on %s over one of 05-03', (taken, owner, outcome, logged) => {
  // Row a changes from 1 to 2, b stays equal and c is new, so one import gives one update or
  // ignored version, one duplicate and one new row.
  const before = datasetOf(usageRun('old', '05-03', 'a,1', 'b,1'));
  const { run, records } = usageRun('new', taken, 'c,1', 'b,1', 'a,2');
  const { dataset, counts } = mergeRun(before, run, records);
  expect(counts).toEqual({ imported: 1, duplicates: 1, ...outcome });
  // An updated row keeps its place and changes owner, while a duplicate keeps the owner it had.
  expect(dataset.records.map(({ values, runId }) => `${values.rowId} ${runId}`)).toEqual([
    `a ${owner}`,
    'b old',
    'c new',
  ]);
  expect(dataset.runs.map(describeRunForLog)[1]).toBe(`manual: 3 rijen, 1 nieuw, ${logged}`);
  const { runs, records: rest } = removeRun(dataset, 'new');
  expect(runs).toEqual(before.runs);
  // An update does not remember the run it replaced, so a disappears together with 'new' instead
  // of returning to its old value. The slice skips a in that case; when the older version was
  // ignored, nothing is skipped.
  expect(rest).toMatchObject(before.records.slice(outcome.updated));
});

it('leaves the calls of a deleted run that another one brought too, as rows of that one', () => {
  // The second run replaces c with a longer duration, and the third repeats that version. Its rows
  // stand in another order, so a wrong row number in the locator would show.
  const dataset = datasetOf(
    usageRun('first', '05-02', 'a,1', 'b,1', 'c,1'),
    usageRun('second', '05-03', 'c,2', 'b,1'),
    importFile(
      { ...usage(`c,2,${at('05-01')}`, `a,1,${at('05-01')}`, `b,1,${at('05-01')}`), fileName: 'third.csv' },
      {
        runId: 'third',
        extractedAt: at('05-04'),
      },
    ),
  );
  const left = (...runIds: string[]) =>
    runIds
      .reduce(removeRun, dataset)
      .records.map(({ values, runId, locator }) => `${values.rowId}${values.durationSec} ${runId} ${locator.row}`);
  // Each entry gives id with duration, owner and row; the header is row 1. Without 'first', b goes
  // to 'second' rather than 'third' because that run comes earlier.
  expect(left('first')).toEqual(['a1 third 3', 'b1 second 3', 'c2 second 2']);
  expect(left('first', 'second')).toEqual(['a1 third 3', 'b1 third 4', 'c2 third 2']);
  // Here c is gone: its duration of 2 came from the two removed runs, and the version of 'first'
  // had been replaced.
  expect(left('third', 'second')).toEqual(['a1 first 2', 'b1 first 3']);
  expect(removeRun(dataset, 'first').records[0]?.locator.file).toBe('third.csv');
});

it('lets the version of a Graph item decide, whenever it was exported', () => {
  const item = (version: number, end: string, taken: string) =>
    importFile(graphFile({ id: 'a', version, startDateTime: at('05-01'), endDateTime: at(end) }), {
      runId: taken,
      extractedAt: at(taken),
    });
  // Version 2 replaces version 1 although it was exported a day earlier. The last item has the
  // same version and another end, and being exported later does not let it win.
  const { records } = datasetOf(item(1, '05-01', '05-05'), item(2, '05-02', '05-04'), item(2, '05-03', '05-06'));
  expect(records).toMatchObject([{ version: 2, runId: '05-04' }]);
});

it('lets a call record with its sessions take the place of one without, and never the reverse', () => {
  const item = (runId: string, version: number, sessions?: object[]) =>
    importFile(graphFile({ id: 'a', version, startDateTime: at('05-01'), sessions }), { runId });
  const [bare, whole, newerBare] = [item('bare', 1), item('whole', 1, [{}]), item('newer bare', 2)];
  for (const imports of [
    [bare, whole],
    [whole, bare, newerBare],
  ])
    expect(datasetOf(...imports).records).toMatchObject([{ runId: 'whole' }]);
  // The bare record was counted as a duplicate but not noted as another source of the call, so
  // nothing is left to inherit it.
  expect(removeRun(datasetOf(whole, bare), 'whole').records).toEqual([]);
});

it('prunes old records, and a run once it has neither records nor a recent period', () => {
  const requested = { fromUtc: at('04-01'), toUtc: at('05-02') };
  const dataset = datasetOf(
    importFile(usage(`a,1,${at('05-01')}`, `b,1,${at('05-02')}`), { runId: 'owner' }),
    importFile(usage(`c,1,${at('05-01')}`), { runId: 'recent period', requested }),
    importFile(usage(), { runId: 'recent import', now: at('05-02') }),
    importFile(usage(), { runId: 'old import' }),
  );
  // Ten days before 12 May 10:00 is 2 May 10:00. Row b starts exactly then and stays, while a and
  // c are a day older and go. The second run has lost its only record and stays for its requested
  // period.
  const { dataset: pruned, removed } = pruneDataset(dataset, Date.parse(at('05-12')), 10);
  expect([removed, pruned.records.length]).toEqual([2, 1]);
  expect(pruned.runs.map(({ id }) => id)).toEqual(['owner', 'recent period', 'recent import']);
});

it('merges no row that has aged out, counts it apart, and tells when none was left', () => {
  // On 15 June the first row is 46 days old and the second 45, which is just within the limit.
  const [old, recent] = [`a,1,${at('04-30')}`, `b,1,${at('05-01')}`];
  const merged = (...rows: string[]) => {
    const { run, records } = importFile(usage(...rows));
    return mergeKept(emptyDataset('p1'), run, records, Date.parse(at('06-15')));
  };
  const { dataset, run } = merged(old, recent);
  expect(run).toMatchObject({
    counts: { imported: 1, tooOld: 1 },
    issues: [{ level: 'warning', code: 'rows-outside-retention', args: { count: 1 } }],
  });
  expect(dataset).toMatchObject({ runs: [run], records: [{ values: { rowId: 'b' } }] });
  // An empty file is not reported as having kept nothing: that holds only when rows were there and
  // all were too old.
  expect([[old, recent], [old], []].map((rows) => keptNothing(merged(...rows).run))).toEqual([false, true, false]);
});

describe('the same calls in an export of another offset and notation', () => {
  const winter = { runId: 'winter', time: { zone: '+01:00', dateFormat: 'iso', basis: 'user-confirmed' } } as const;
  const summer = { runId: 'summer', time: { zone: '+02:00', dateFormat: 'dmy', basis: 'user-confirmed' } } as const;
  // 11:00 at +01:00 and 12:00 at +02:00 are both 10:00 UTC. Each file holds its row twice, so the
  // tests also show that two like calls in one file stay two.
  const pair = (header: string, rest: string) =>
    [
      importFile(csvFile(header, ...Array(2).fill(`2024-05-01 11:00,${rest}`)), winter),
      importFile(csvFile(header, ...Array(2).fill(`01/05/2024 12:00:00,${rest}`)), summer),
    ] as const;
  const told = ({ records }: CallDataset) => records.map(({ times, runId }) => `${times.start.slice(11, 16)} ${runId}`);

  it.each([
    ['without identifier', 'Start Time,Leg,Agent Username', '1,an'],
    ['with a Conference ID', 'Start Time,Leg,Agent Username,Conference ID', '1,an,c'],
    ['mapped by hand', 'Start Time,Caller Number', '+3225550100'],
  ])('are duplicates, whichever import goes: %s', (_, header, rest) => {
    const [first, second] = pair(header, rest);
    const dataset = datasetOf(first, second);
    expect(dataset.runs[1]?.counts).toMatchObject({ imported: 0, updated: 0, duplicates: 2 });
    expect(told(removeRun(dataset, 'summer'))).toEqual(['10:00 winter', '10:00 winter']);
    const left = removeRun(dataset, 'winter');
    expect(told(left)).toEqual(['10:00 summer', '10:00 summer']);
    // The text of the other export would be read in this one's offset.
    expect(left.records[0]?.values.startTime).toBe('2024-05-01T10:00:00.000Z');
  });

  it('become one when they were stored apart, at the next import', () => {
    const [first, second] = pair('Start Time,Leg,Agent Username', '1,an');
    // Builds a key from the text of the values, sorted by field name, with #2 for the second like
    // row. The two exports write their times differently, so the same two calls get four keys.
    const asStoredBefore = (record: CallRecord, at: number): CallRecord => {
      const pairs = Object.entries(record.values).sort(([left], [right]) => (left < right ? -1 : 1));
      const key = `vaac-row|${JSON.stringify(pairs)}`.toLowerCase() + (at > 0 ? `#${at + 1}` : '');
      return { ...record, id: `r${key}`, naturalKey: key };
    };
    const before: CallDataset = {
      ...datasetOf(first, second),
      records: [first, second].flatMap(({ records }) => records.map(asStoredBefore)),
    };
    expect(told(before)).toHaveLength(4);
    // The merge first keys the stored rows by UTC, which brings the four back to two. Only then
    // are the two new rows compared, and both are duplicates.
    const { dataset, counts } = mergeRun(before, { ...second.run, id: 'again' }, second.records);
    expect(counts).toMatchObject({ imported: 0, duplicates: 2 });
    expect(dataset.records.map(({ id }) => id)).toEqual(first.records.map(({ id }) => id));
    expect(told(removeRun(dataset, 'winter'))).toEqual(['10:00 summer', '10:00 summer']);
  });
});

it('remembers the thirty newest layouts, each once', () => {
  const time = { zone: 'UTC', dateFormat: 'iso', basis: 'user-confirmed' } as const;
  // The last layout equals Column 5 with Leg once case, order and underscore are ignored, so it
  // replaces the one saved at 5. That leaves 31 different layouts, and the oldest, saved at 0,
  // falls off.
  const layouts = [...Array.from({ length: 31 }, (_, n) => [`Column ${n}`, 'Leg']), ['LEG', 'column_5']];
  const { presets = [] } = layouts.reduce(
    (dataset, headers, n) =>
      savePreset(dataset, { source: 'manual', headerKey: layoutKey(headers), mapping: {}, time }, `${n}`),
    emptyDataset('p1'),
  );
  const savedAt = presets.map((preset) => preset.savedAt);
  expect([savedAt.length, savedAt[0], savedAt.at(-1), savedAt.includes('5')]).toEqual([30, '31', '1', false]);
});
