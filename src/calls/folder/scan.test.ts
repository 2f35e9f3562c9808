/*
 * Runs whole scans over real files in a temporary inbox, with the data set stored on disk between
 * them. Most tests put files in the folder, scan, and compare the log, the runs and the records; a
 * second scan then shows what was remembered. Confirmations by the user are imitated by saving a
 * preset or a finished import before the scan.
 */
import { existsSync, mkdirSync, symlinkSync, truncateSync, utimesSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { beforeEach, expect, test } from 'vitest';
import { callFixture, csvFile, datasetOf, importFile, yesterday } from '../../../tests/support/calls/calls';
import { savedByExcel } from '../../../tests/support/calls/spreadsheet';
import { zipOf } from '../../../tests/support/calls/zip';
import { useUserData } from '../../../tests/support/stores/userData';
import type { CallImportFolder, CustomerProfile } from '../../core/profiles/record';
import { layoutKey, savePreset } from '../dataset/presets';
import { emptyDataset, type TimeBasis } from '../dataset/record';
import { fileOf, loadDataset, saveDataset } from '../dataset/store';
import { MAX_FILE_BYTES } from '../files/callFile';
import type { FileSourceId } from '../sources/profile';
import { DAY, HOUR, MINUTE, utcText } from '../time/instants';
import { pendingInFolder } from './newFiles';
import { previewScan, scanForProfile } from './scan';

const userData = useUserData();
/**
 * Calls of yesterday stay within the retention period whenever the tests run.
 */
const DAY_OF_CALLS = yesterday();
let path = '';

beforeEach(() => {
  path = join(userData.root, 'inbox');
  // This throws if the folder exists, so each test must start with a fresh root.
  mkdirSync(path);
});

const exportOf = (source: FileSourceId) => callFixture(source, DAY_OF_CALLS).bytes.toString();

/** Answers the file's time, in whole seconds. */
function put(name: string, content: string | Buffer, ageMs = MINUTE): number {
  const seconds = Math.floor((Date.now() - ageMs) / 1000);
  writeFileSync(join(path, name), content);
  // Set after writing, because writing gives the file the current time. Whole seconds come back
  // unchanged from file systems that keep no finer times.
  utimesSync(join(path, name), seconds, seconds);
  return seconds * 1000;
}

const customer = (setting: Partial<CallImportFolder> = {}): CustomerProfile => {
  const callImport = { path, tenantConfirmed: true, ...setting };
  return { id: 'p1', name: 'Acme', createdAt: '', updatedAt: '', callImport };
};

/**
 * Puts summary, data set and log in one object, so that a single match can cover all three. A scan
 * that gives nothing fails with the application's log as its message.
 */
function scan(setting?: Partial<CallImportFolder>) {
  const result = scanForProfile(customer(setting));
  if (!result) throw new Error(userData.log());
  return { ...result.summary, ...result.dataset, log: result.dataset.autoImport?.processed ?? [] };
}

function confirmByHand(time: Partial<TimeBasis>): void {
  const basis = { zone: '+02:00', dateFormat: 'iso', basis: 'user-confirmed', ...time } as const;
  // No file has this header key, so the preset is found by its source alone. It then lends its
  // time, and its empty mapping is never used.
  const preset = { source: 'vaac-call-flow', headerKey: 'another layout', mapping: {}, time: basis } as const;
  saveDataset(savePreset(loadDataset('p1'), preset, utcText(Date.now())));
}

test('a new file is imported once, whatever its name, and a changed one again', () => {
  const saved = put('pstn.csv', exportOf('tac-pstn'));
  const first = scan({ periodHours: 24 });
  expect(first.log).toMatchObject([{ fileName: 'pstn.csv', status: 'imported', rows: 2, runIds: [first.runs[0]?.id] }]);
  expect(first.runs).toMatchObject([
    {
      auto: true,
      extractedAt: utcText(saved),
      requested: { fromUtc: utcText(saved - DAY), toUtc: utcText(saved) },
      requestedBasis: 'folder-convention',
    },
  ]);

  // The same bytes under another name have a digest that is already logged, so not even the time
  // of the last scan changes.
  put('copy.CSV', exportOf('tac-pstn'));
  expect(scan()).toMatchObject({ scanned: 0, autoImport: first.autoImport });

  // One more line break gives a new digest, so the file is read in full, but its calls are known
  // and no rows are added.
  put('pstn.csv', `${exportOf('tac-pstn')}\n`);
  expect(scan()).toMatchObject({ scanned: 1, unchanged: 1, rows: 0, records: { length: 2 } });
});

test('the period of an archive goes before the convention, and its waiting part is not tried again', () => {
  const period = { fromUtc: `${DAY_OF_CALLS}T00:00:00.000Z`, toUtc: `${DAY_OF_CALLS}T23:00:00.000Z` };
  const entries = {
    'parameters.json': JSON.stringify({ startDate: period.fromUtc, endDate: period.toUtc }),
    'pstn.csv': exportOf('tac-pstn'),
    'flows.csv': exportOf('vaac-call-flow'),
  };
  put('export.zip', zipOf(Object.entries(entries).map(([name, content]) => ({ name, content }))));

  // One part is imported and the other lacks a time zone. A single run is enough to call the file
  // imported, with the open question kept as a reason; its digest then counts as handled, and the
  // next scan skips it.
  expect(scan({ periodHours: 24 })).toMatchObject({
    runs: [{ requested: period, requestedBasis: 'parameters.json' }],
    log: [{ status: 'imported', reasons: ['time-zone-unconfirmed'] }],
  });
  expect(scan().scanned).toBe(0);
});

test('a file waits until tenant and zone are confirmed', () => {
  put('flows.csv', exportOf('vaac-call-flow'));
  const waiting = () => pendingInFolder({ path, tenantConfirmed: true }, loadDataset('p1'), 45).waiting;

  // The preview saves nothing, so the scan after it meets the same file as new.
  expect(previewScan(customer())).toMatchObject({ imported: 0, needsReview: 1 });
  expect(scan({ tenantConfirmed: false }).log).toMatchObject([
    { status: 'needs-review', reasons: ['time-zone-unconfirmed', 'tenant-unconfirmed'] },
  ]);
  expect(waiting()).toBe(1);

  confirmByHand({});
  expect(previewScan(customer())).toMatchObject({ imported: 1, needsReview: 0 });
  const { log, records } = scan();
  expect(log).toMatchObject([{ status: 'imported' }]);
  // The export says 10:00:05 without a zone, which at the confirmed +02:00 is 08:00:05 in UTC.
  expect(records[0]?.times.start).toBe(`${DAY_OF_CALLS}T08:00:05.000Z`);
  expect(waiting()).toBe(0);
});

test('a file that was imported by hand is read as it was then', () => {
  put('flows.csv', exportOf('vaac-call-flow'));
  const time = { zone: '+01:00', dateFormat: 'iso', basis: 'user-confirmed' } as const;
  const origin = {
    requested: { fromUtc: `${DAY_OF_CALLS}T00:00:00.000Z`, toUtc: `${DAY_OF_CALLS}T20:00:00.000Z` },
    extractedAt: `${DAY_OF_CALLS}T21:00:00.000Z`,
  };
  const byHand = saveDataset(datasetOf(importFile(callFixture('vaac-call-flow', DAY_OF_CALLS), { time, ...origin })));
  // The later preset says +02:00 and the folder's tenant is not confirmed. The import by hand
  // outweighs both: its zone, its period and its extraction time return in the automatic run, and
  // the records stay as they were.
  confirmByHand({ zone: '+02:00' });
  const { log, runs, records } = scan({ tenantConfirmed: false });
  expect(log).toMatchObject([{ status: 'unchanged' }]);
  expect(runs).toMatchObject([{ time }, { time, auto: true, ...origin }]);
  expect(records.map(({ times }) => times)).toEqual(byHand.records.map(({ times }) => times));
});

test.each([
  ['after it', 'calls.csv', 1],
  ['before it', 'copy.csv', 2],
])('an export that was saved in Excel and is read %s is as old as the original', (_, copyName, filesAtOnce) => {
  const file = callFixture('vaac-call-flow', DAY_OF_CALLS);
  confirmByHand({ dateFormat: 'dmy' });
  const taken = utcText(put('calls.csv', file.bytes, 2 * HOUR));
  // In the first case the original is scanned alone and then overwritten by the copy. In the
  // second both lie in the folder, and the copy is read first because it is an hour and 59 minutes
  // newer.
  if (filesAtOnce === 1) scan();
  put(copyName, savedByExcel(file, 'nl').bytes);
  // Both runs carry the time of the original, and the calls are stored once: 4 records, not 8.
  expect(scan()).toMatchObject({ runs: [{ extractedAt: taken }, { extractedAt: taken }], records: { length: 4 } });
});

test.each(['twice', 'once, in the first'])(
  'a file that an earlier version read in a wrong zone and then in the right one, and has %s, gives its calls once',
  (stored) => {
    const file = callFixture('vaac-call-flow', DAY_OF_CALLS);
    const readIn = (zone: string) =>
      importFile(file, {
        runId: zone,
        time: { zone, dateFormat: 'iso', basis: 'user-confirmed' },
        now: utcText(Date.now()),
      });
    const [wrong, right] = [readIn('+02:00'), readIn('+01:00')];
    const both = datasetOf(wrong, right);
    // Here the records exist only as the first run read them, with a note that the second run had
    // them in the same row.
    const first = wrong.records.map((record) => ({ ...record, alsoIn: { [right.run.id]: record.locator.row } }));
    saveDataset(stored === 'twice' ? both : { ...both, records: first });
    put(file.fileName, file.bytes);
    const { log, records } = scan();
    // The last reading decides, so the scan uses +01:00. All 4 rows count as added or updated, and
    // no record keeps a time from the wrong zone.
    expect(log).toMatchObject([{ status: 'imported', rows: 4 }]);
    expect(records.map(({ times }) => times)).toEqual(right.records.map(({ times }) => times));
  },
);

test('lists that each begin at 1 all bring their calls, also when the number was remembered as an id', () => {
  const list = (day: string) =>
    csvFile('Id,Start Time,Caller Number', ...[1, 2].map((at) => `${at},${day}T1${at}:00Z,+32`));
  const time = { zone: 'UTC', dateFormat: 'iso', basis: 'source-documented' } as const;
  const mapping = { startTime: 'Start Time', callerNumber: 'Caller Number', rowId: 'Id' };
  const byHand = importFile(list(DAY_OF_CALLS), { time, mapping });
  // The preset still maps Id as the row id, and is found by its exact headers.
  const preset = { source: 'manual', headerKey: layoutKey(byHand.run.headers), mapping, time } as const;
  saveDataset(savePreset(datasetOf(byHand), preset, byHand.run.importedAt));

  for (const age of [2, 3]) put(`${age}.csv`, list(utcText(Date.now() - age * DAY).slice(0, 10)).bytes);
  // Three lists of two rows make 6 records. The ids 1 and 2 occur in each list, so they must not
  // be what tells calls apart.
  expect(scan()).toMatchObject({ imported: 2, records: { length: 6 } });
});

test('an ambiguous date takes the confirmed order only, and rows that are too old are warned of', () => {
  // The date can be read as 1 February or as 2 January. A confirmed iso is neither, so the file
  // keeps waiting; a confirmed mdy makes it 2 January.
  put('flows.csv', exportOf('vaac-call-flow').replaceAll(DAY_OF_CALLS, '01/02/2024'));
  confirmByHand({ dateFormat: 'iso' });
  expect(scan().log).toMatchObject([{ reasons: ['date-format-ambiguous'] }]);

  confirmByHand({ dateFormat: 'mdy' });
  const { log, runs, records } = scan();
  // The rows were readable but fall outside retention. The run is stored with a warning and
  // without records, and the file is settled as unchanged.
  expect(log).toMatchObject([{ status: 'unchanged', rows: 0, reasons: ['too-old'] }]);
  expect(records).toEqual([]);
  expect(runs[0]?.observed?.fromUtc).toBe('2024-01-02T08:00:05.000Z');
  expect(runs[0]?.issues).toContainEqual({ level: 'warning', code: 'rows-outside-retention', args: { count: 4 } });
});

test.each([
  ['empty.csv', '', 'refused', 'empty'],
  ['cut.zip', 'PK\x03\x04 and no more', 'refused', 'refused'],
  ['null.json', '{"value":[null]}', 'refused', 'unreadable'],
  ['no-times.csv', exportOf('tac-pstn').replaceAll(DAY_OF_CALLS, 'soon'), 'refused', 'refused'],
  ['other.csv', exportOf('manual'), 'needs-review', 'not-recognised'],
])('%s adds no run', (name, content, status, reason) => {
  put(name, content);
  expect(scan()).toMatchObject({ runs: [], records: [], log: [{ status, reasons: [reason] }] });
});

test('an export without rows is a run', () => {
  // Only the header line is left. A table without rows may give no records, whereas one with rows
  // and no records is refused.
  put('quiet.csv', exportOf('tac-pstn').replace(/\n.*/s, ''));
  expect(scan()).toMatchObject({ unchanged: 1, runs: [{ counts: { rows: 0 } }] });
});

test('a file that is too large is refused at every scan, and never waits', () => {
  put('huge.csv', '');
  // Stretches the file to one byte over the limit without writing its content.
  truncateSync(join(path, 'huge.csv'), MAX_FILE_BYTES + 1);
  scan();
  expect(scan()).toMatchObject({ refused: 1, log: [{ reasons: ['too-large'] }] });
  expect(pendingInFolder({ path, tenantConfirmed: true }, emptyDataset('p1'), 45)).toMatchObject({ waiting: 0 });
});

test('forty waiting files do not keep an older one from being seen', () => {
  // Each file has its own number in it, since equal contents would share one digest.
  for (let at = 0; at < 40; at++) put(`waits-${at}.csv`, `Note\n${at}`);
  put('pstn.csv', exportOf('tac-pstn'), HOUR);

  expect(scan()).toMatchObject({ scanned: 40, needsReview: 40 });
  // The older file was never seen and now goes first, which leaves 39 places for those that wait.
  // The log then holds these 40 and the one that was left out.
  expect(scan()).toMatchObject({ scanned: 40, imported: 1, log: { length: 41 } });
});

// Creating symbolic links on Windows usually needs extra rights.
test.skipIf(process.platform === 'win32')('links, lock files, old and other files are left alone', () => {
  const outside = join(userData.root, 'outside.csv');
  writeFileSync(outside, exportOf('tac-pstn'));
  symlinkSync(outside, join(path, 'link.csv'));
  symlinkSync(userData.root, join(path, 'linked'));
  for (const name of ['~$open.csv', '.hidden.csv', 'notes.docx']) put(name, exportOf('tac-pstn'));
  put('old.csv', exportOf('tac-pstn'), 46 * DAY);

  expect(scan()).toMatchObject({ scanned: 0, folderMissing: false });
  // A link to a folder is treated as a missing folder, even though its target exists.
  expect(scan({ path: join(path, 'linked') })).toMatchObject({ scanned: 0, folderMissing: true });
  // Neither scan looked at a file, so no data set was written.
  expect(existsSync(fileOf('p1'))).toBe(false);
});
