import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { beforeEach, describe, expect, test } from 'vitest';
import { directRoutingCsv } from '../../../tests/bench/data/callExports';
import { prepareImport } from '../../../tests/bench/data/wizardImport';
import { CAN_STAND_IN_FOR_DESKTOP, useDesktopStandIn } from '../../../tests/standIns/desktop';
import { callFixture, yesterday } from '../../../tests/support/calls/calls';
import { useUserData } from '../../../tests/support/stores/userData';
import { fileOf, loadDataset } from '../../calls/dataset/store';
import { formatDateStamp } from '../../core/clock';
import { explained } from '../../core/messages/explain';
import { mainT } from '../../core/messages/main';
import { getProfile, upsertProfile } from '../../core/profiles/store';
import { DEFAULT_PDF_SETTINGS } from '../../core/settings/reportOptions';
import { updateSettings } from '../../core/settings/store';
import { takeUntoldStores } from '../../core/storage/unreadStores';
import { runDemoExport } from '../export/demoExport';
import { renderStudioHtml } from '../reports/studio';
import { callHandlers as api } from './calls';
import { profileHandlers } from './profiles';
import { reportFileHandlers } from './reportFiles';

const userData = useUserData();
/**
 * Its presence in the HTML tells whether a report has the calls chapter.
 */
const CHAPTER = 'id="calls"';
let id = '';

beforeEach(() => {
  id = upsertProfile({ name: 'Café Zoë' }).id;
});

/**
 * The default lets optional values such as `history.calls?.jsonPath` be passed as they are.
 */
const textOf = (path = '') => readFileSync(path, 'utf8');

/** With one export in it. */
function linkFolder(): void {
  const path = join(userData.root, 'inbox');
  // Fails when the folder exists, so a test can link it just once.
  mkdirSync(path);
  writeFileSync(join(path, 'pstn.csv'), callFixture('tac-pstn', yesterday()).bytes);
  // Comes after the folder is made, as a path that is not a folder is refused.
  api.callsFolderSet(id, { path, tenantConfirmed: true });
}

test('operations that are asked at once lose nothing of each other', async () => {
  linkFolder();
  // None has finished when the next is asked. Without a queue, the second demo could save a data
  // set that it read before the scan, and lose the scanned run.
  const answers = await Promise.all([api.callsDemo(id), api.callsFolderScan(id), api.callsDemo(id)]);

  const dataset = loadDataset(id);
  // A demo brings three runs, and a second demo leaves three, not six. The run without the flag is
  // the scanned one.
  expect(dataset.runs.map(({ demo }) => demo)).toEqual([undefined, true, true, true]);
  expect(dataset.records).toHaveLength(25);
  // The last job asked is the last to run, so its answer already holds the work of the others.
  expect(answers[2]).toEqual(dataset);
});

test('a run is confirmed as empty, unconfirmed and deleted', async () => {
  linkFolder();
  // The file still waits here, and the scan that follows turns it into a run.
  expect(await api.callsFolderStatus(id)).toEqual({ exists: true, files: 1, waiting: 1 });
  await api.callsFolderScan(id);
  const [run] = loadDataset(id).runs;

  expect(await api.callsConfirmZero(id, run?.id, true)).toMatchObject({ runs: [{ zeroConfirmed: true }] });
  // The text 'true' is not the boolean, so it takes the confirmation off again, and the run equals
  // the one first read.
  await api.callsConfirmZero(id, run?.id, 'true');
  expect(loadDataset(id).runs).toEqual([run]);
  // The records of a run go with it.
  await api.callsDeleteRun(id, run?.id);
  expect(await api.callsDataset(id)).toMatchObject({ runs: [], records: [] });
});

test('a large data set is left in its file, unless that is not as we write it', async () => {
  const importInto = await prepareImport(join(userData.root, 'large.csv'), directRoutingCsv(2500, Date.now()));
  const [path, standIn] = [fileOf(id), { profileId: id, records: [] }];
  expect(await importInto(id)).toMatchObject({
    outline: { ok: true, dataset: standIn },
    file: { path, at: 'dataset' },
  });
  expect(await api.callsDataset(id)).toMatchObject({ outline: standIn, file: { path } });

  const whole = textOf(path);
  // One copy claims another version, and the other misses its last three characters, so its JSON
  // does not close. Both times the answer is a plain empty data set, without `outline` or `file`.
  for (const damaged of [whole.replace('"version":1', '"version":2'), whole.slice(0, -3)]) {
    writeFileSync(path, damaged);
    expect(await api.callsDataset(id)).toMatchObject(standIn);
  }
  // The file was found damaged twice but is listed once.
  expect(takeUntoldStores()).toEqual([path]);
});

test('deleting a customer waits for running work, and later work brings nothing back', async () => {
  // The first demo still finishes, the deletion waits for it, and the last two find no customer.
  // Hence null for the second demo and the error `profile` for the import.
  const answers = await Promise.all([
    api.callsDemo(id),
    profileHandlers.deleteProfile(id),
    api.callsDemo(id),
    api.callsImport('calls.csv', id, '', []),
  ]);
  expect(answers).toMatchObject([{ profileId: id }, true, null, { ok: false, error: 'profile' }]);
  // Had a later job saved anything, the file would be back.
  expect(existsSync(fileOf(id))).toBe(false);
});

test('a job that fails says why, and holds up no other', async () => {
  // A file with the folder's name keeps the folder from being made, so saving call data fails.
  userData.write('call-data', 'a file where the folder should be');
  linkFolder();
  await expect(api.callsDemo(id)).rejects.toThrow('call-data');
  // The catch turns the rejection into a value, the explained error, which is why the test expects
  // `resolves`.
  await expect(api.callsFolderScan(id).catch(explained)).resolves.toHaveProperty(
    'message',
    mainT('en').folderNotWritable(join(userData.folder, 'call-data')),
  );
  // The failed jobs do not block the customer's later ones: reading answers with no runs, and an
  // export succeeds.
  expect(await api.callsDataset(id)).toMatchObject({ runs: [] });
  expect(await runDemoExport(id)).toMatchObject({ success: true });
});

test('only a folder can be linked, and null unlinks it', () => {
  linkFolder();
  const file = join(userData.root, 'inbox', 'pstn.csv');
  // A missing setting is not taken for null. It is refused like a file, and the link stays, as the
  // check on `callImport` shows.
  for (const setting of [{ path: file }, undefined]) {
    expect(api.callsFolderSet(id, setting)).toEqual({ ok: false, error: 'notFolder' });
  }
  // An unknown customer is refused even when there is nothing to link.
  expect(api.callsFolderSet('deleted', null)).toEqual({ ok: false, error: 'profile' });
  expect(getProfile(id)).toHaveProperty('callImport');
  api.callsFolderSet(id, null);
  expect(getProfile(id)).not.toHaveProperty('callImport');
});

test('an export scans the folder and gains chapter and call files; the studio can leave the chapter out', async () => {
  linkFolder();
  await api.callsDemo(id);
  updateSettings({ defaultPdf: { ...DEFAULT_PDF_SETTINGS, maskPii: true } });
  const { history, htmlPath } = await runDemoExport(id);

  // Three runs come from the demo, and the fourth from the scan that the export does itself.
  expect(loadDataset(id).runs).toHaveLength(4);
  expect(textOf(htmlPath)).toContain(CHAPTER);
  // Matching on `length` compares the number of journeys in the file with the number in the
  // history entry.
  expect(JSON.parse(textOf(history.calls?.jsonPath))).toMatchObject({
    masked: true,
    journeys: { length: history.calls?.journeys },
  });
  expect(textOf(join(history.folder, 'oproepen-24u-legs.csv'))).toContain('DEMO_CallFlowDetails.csv');

  // Without `includeCalls` the chapter stays, and an explicit false drops it.
  const studioPage = async (includeCalls?: boolean) =>
    textOf((await renderStudioHtml(history.id, { sections: [], includeCalls })).htmlPath);
  expect(await studioPage()).toContain(CHAPTER);
  expect(await studioPage(false)).not.toContain(CHAPTER);
});

test('with calls switched off, an export neither scans nor writes them', async () => {
  linkFolder();
  await api.callsDemo(id);
  updateSettings({ defaultPdf: { ...DEFAULT_PDF_SETTINGS, includeCalls: false } });
  const { history, htmlPath } = await runDemoExport(id);

  // A scan of the linked folder would have added a fourth run.
  expect(loadDataset(id).runs).toHaveLength(3);
  expect(history.calls).toBeUndefined();
  expect(textOf(htmlPath)).not.toContain(CHAPTER);
});

describe.runIf(CAN_STAND_IN_FOR_DESKTOP)('files that the user asks for', () => {
  const desktop = useDesktopStandIn();
  // Runs after the outer hook, which makes the customer. Returning the promise makes the test wait
  // for the demo data.
  beforeEach(() => api.callsDemo(id));

  test('journeys as a pair of CSV files, masked on request', async () => {
    // The user chooses just a folder. The file names come from the customer's name in plain
    // letters and the date of the day.
    const paths = ['journeys', 'legs'].map((of) =>
      join(userData.root, `calls_Cafe_Zoe_${formatDateStamp()}_${of}.csv`),
    );
    // Both rounds use the same two paths, so the masked files must replace the readable ones.
    for (const mask of [false, true]) {
      desktop.choose(userData.root);
      expect(await api.callsExport(id, { kind: 'csv', mask })).toEqual({ canceled: false, paths });
      expect(paths.map((path) => textOf(path).includes('an.peeters'))).toEqual([!mask, !mask]);
    }
  });

  test('journeys as JSON, and one as a case when the window holds it', async () => {
    const path = join(userData.root, 'calls.json');
    desktop.choose(path);
    await api.callsExport(id, { kind: 'json' });
    const journeyId = JSON.parse(textOf(path)).journeys[0].id;

    desktop.choose(path);
    // The demo journey falls outside a window around this moment, so asking for it as a case
    // answers as if cancelled. Without a window the same journey is found.
    const earlier = { anchorUtc: '2024-05-01T00:00:00Z' };
    expect(await api.callsExport(id, { kind: 'case', journeyId, window: earlier })).toEqual({ canceled: true });
    await api.callsExport(id, { kind: 'case', journeyId });
    expect(JSON.parse(textOf(path))).toMatchObject({ customer: 'Café Zoë', journey: { id: journeyId } });
  });

  test('the CSV files of a snapshot end with its calls', async () => {
    const { jsonPath } = await runDemoExport(id);
    desktop.choose(userData.root);
    const answer = await reportFileHandlers.exportCsv(jsonPath);
    // Paths that were named but not written are dropped, so the names below belong to files that
    // exist.
    const names = answer.canceled ? [] : answer.paths.filter(existsSync).map((path) => basename(path));
    // The first six files hold the snapshot itself, and the calls follow.
    expect(names.slice(6)).toEqual(['call-journeys.csv', 'call-legs.csv']);
  });
});
