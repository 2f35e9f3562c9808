/*
 * Runs the customer, export, file and module actions against a mocked bridge and checks what they
 * send, what ends up in the store and which toast tells of it. A test usually sets the answers of
 * the api, starts an action and then reads the store. Deletions wait for a question to be settled,
 * which answering does for them.
 */
import { expect, test } from 'vitest';
import { historyEntry } from '../../../../tests/support/stores/historyEntry';
import { bridgeFailure, useUiPage } from '../../../../tests/support/uiPage';
import type { CustomerProfile } from '../../../core/profiles/record';
import type { ExportResult } from '../../../snapshot/collection/progress';
import { store, useStore } from '../../shell/store/useStore';
import { compareExports, deleteExport } from './exports';
import { openOutside, showInFolder } from './files';
import { deleteProfile, duplicateProfile, exportProfiles, importProfiles, toggleFavorite } from './profiles';
import { recheckModule } from './recheckModule';

const { api } = useUiPage();

const ACME: CustomerProfile = {
  id: 'acme',
  name: 'Acme',
  notes: 'Old notes',
  favorite: true,
  lastExportAt: '2025-03-01',
  lastExportStatus: 'success',
  createdAt: '2025-01-01',
  updatedAt: '2025-03-01',
};
const OLDER = historyEntry('older', 'a');
/**
 * OLDER takes its time from the helper, and that must lie before this one for the test of the
 * order to hold.
 */
const NEWER = historyEntry('newer', 'b', { createdAt: '2025-04-01T10:00:00.000Z' });

/**
 * The action has already started when it arrives as an argument, and its question must be open by
 * then. An action that awaited something before asking would miss this answer and hang.
 */
function answering<Result>(confirmed: boolean, action: Promise<Result>): Promise<Result> {
  store().settleConfirm(confirmed);
  return action;
}

test.each([
  { imported: 1, skipped: 0, tone: 'ok', title: '1 customer imported', body: undefined },
  {
    imported: 0,
    skipped: 2,
    tone: 'info',
    title: 'Nothing new imported',
    body: '2 existing or invalid profiles skipped',
  },
])('an import reloads and says "$title"', async ({ imported, skipped, ...toast }) => {
  api.importProfiles.mockResolvedValue({ canceled: false, imported, skipped });
  api.listProfiles.mockResolvedValue([ACME]);
  await importProfiles();
  // An array must match in length too, so this also proves that there is exactly one toast.
  expect(store()).toMatchObject({ profiles: [ACME], toasts: [toast] });
});

test('a cancelled dialog or a declined question does nothing', async () => {
  api.importProfiles.mockResolvedValue({ canceled: true });
  api.exportProfiles.mockResolvedValue({ canceled: true });
  await importProfiles();
  await exportProfiles();
  expect(await answering(false, deleteProfile(ACME))).toBe(false);
  expect(await answering(false, deleteExport(OLDER))).toBe(false);
  // A reload would call listProfiles, so this shows both that nothing was deleted and that nothing
  // was refreshed.
  for (const operation of [api.listProfiles, api.deleteProfile, api.deleteHistory]) {
    expect(operation).not.toHaveBeenCalled();
  }
  expect(store().toasts).toEqual([]);
});

test('the toast of exported profiles leads to the file', async () => {
  api.exportProfiles.mockResolvedValue({ canceled: false, path: 'profiles.json' });
  await exportProfiles();
  // Does what a click on the toast's button would do.
  store().toasts[0]?.onAction?.();
  expect(api.showFolder).toHaveBeenCalledWith('profiles.json');
});

test('a favourite is flipped without writing old values back', async () => {
  api.listProfiles.mockResolvedValue([{ id: 'acme', favorite: false }]);
  await toggleFavorite(ACME);
  // The call holds the id, the name and the flipped flag. The notes and export times of ACME are
  // not sent, since the copy on screen may be older than what is stored.
  expect(api.upsertProfile).toHaveBeenCalledWith({ id: 'acme', name: 'Acme', favorite: false });
  expect(store()).toMatchObject({ profiles: [{ favorite: false }], toasts: [] });
});

test('a duplicate has no past, and its toast opens it in the editor', async () => {
  // A profile with an id of its own would override "new" here, so the id expected below shows that
  // the copy is sent without one.
  api.upsertProfile.mockImplementation(async (profile) => ({ id: 'new', ...profile }));
  await duplicateProfile(ACME);
  store().toasts[0]?.onAction?.();
  expect(store().editorProfile).toEqual({ id: 'new', name: 'Acme (copy)', notes: 'Old notes', favorite: false });
});

test('confirmed deletions answer once the lists are fresh', async () => {
  store().setProfiles([ACME]);
  api.listProfiles.mockResolvedValue([]);
  api.listHistory.mockResolvedValue([NEWER]);
  expect(await answering(true, deleteProfile(ACME))).toBe(true);
  // Read straight after the answer: the reload must be over by the time the action resolves.
  expect(store().profiles).toEqual([]);
  expect(await answering(true, deleteExport(OLDER))).toBe(true);
  expect(store()).toMatchObject({
    history: [NEWER],
    toasts: [{ title: 'Customer deleted' }, { title: 'Export deleted' }],
  });
  // Each deletion is sent once, with just the id.
  expect([api.deleteProfile.mock.calls, api.deleteHistory.mock.calls]).toEqual([[['acme']], [['older']]]);
});

test('a deleted export whose files stay is gone all the same, and the toast names their folder', async () => {
  // Files left behind turn the toast into a warning, but the action still answers true and the
  // entry leaves the list.
  api.deleteHistory.mockResolvedValue('filesLeft');
  api.listHistory.mockResolvedValue([]);
  expect(await answering(true, deleteExport({ ...OLDER, folder: 'D:\\exports' }))).toBe(true);
  expect(store()).toMatchObject({
    history: [],
    toasts: [{ tone: 'warn', body: expect.stringContaining('D:\\exports') }],
  });
});

test('a deleted export leaves nothing on its export page, and another one does not matter there', async () => {
  // The finished export is NEWER, so deleting OLDER leaves the result alone, while deleting NEWER
  // clears it together with the customer of the export.
  const lastResult = { history: NEWER } as ExportResult;
  useStore.setState({ exportProfileId: 'acme', lastResult });
  await answering(true, deleteExport(OLDER));
  expect(store()).toMatchObject({ exportProfileId: 'acme', lastResult });
  await answering(true, deleteExport(NEWER));
  expect(store()).toMatchObject({ exportProfileId: null, lastResult: null });
});

test('the older export goes left in either order', async () => {
  // The path is built from the arguments as they come, so it shows the order in which the bridge
  // was called.
  api.compareExports.mockImplementation(async (left, right) => ({ htmlPath: `${left}-${right}` }));
  for (const [one, other] of [[OLDER, NEWER] as const, [NEWER, OLDER] as const]) {
    await compareExports(one, other);
    expect(store()).toMatchObject({
      view: 'diff',
      diff: { htmlPath: 'older-newer', leftId: 'older', rightId: 'newer' },
    });
  }
});

// Each row names the operation that fails and an action that calls it. Actions with arguments are
// wrapped in functions so that they start within the test, after the failure has been set up.
test.each([
  ['importProfiles', importProfiles],
  ['exportProfiles', exportProfiles],
  ['upsertProfile', () => toggleFavorite(ACME)],
  ['upsertProfile', () => duplicateProfile(ACME)],
  ['deleteProfile', () => answering(true, deleteProfile(ACME))],
  ['deleteHistory', () => answering(true, deleteExport(OLDER))],
  ['compareExports', () => compareExports(OLDER, NEWER)],
  ['checkModule', recheckModule],
  ['showFolder', () => showInFolder('report.html')],
  ['openExternal', () => openOutside('report.html')],
] as const)('a failing %s is told in one toast, and is no success', async (operation, action) => {
  api[operation].mockRejectedValue(bridgeFailure('Disk full'));
  // Covers the actions that answer false as well as those that answer nothing.
  expect(await action()).toBeFalsy();
  // The view is checked because a failed comparison must not open its page.
  expect(store()).toMatchObject({ view: 'dashboard', toasts: [{ tone: 'fail', body: 'Disk full' }] });
});

test('a module check starts blank and always ends in a verdict', async () => {
  api.checkModule.mockRejectedValueOnce(bridgeFailure('No PowerShell'));
  // A check that fails ends as not installed instead of staying at null, which stands for a check
  // in progress.
  await recheckModule();
  expect(store()).toMatchObject({ moduleInstalled: false, moduleError: 'No PowerShell' });

  // Answers two checks in turn: the first leads to the warning, the second to the success, whose
  // missing version becomes the text of its toast.
  api.checkModule.mockResolvedValueOnce({ installed: false }).mockResolvedValueOnce({ installed: true });
  const check = recheckModule();
  // The check is not awaited yet, so this sees the state in between: the verdict is blank and the
  // error of the check before is gone.
  expect(store()).toMatchObject({ moduleInstalled: null, moduleError: undefined });
  await check;
  await recheckModule();
  expect(store()).toMatchObject({
    moduleInstalled: true,
    toasts: [{ tone: 'fail' }, { tone: 'warn' }, { tone: 'ok', body: 'Version unknown' }],
  });

  // With an error the toast says that the module was not checked, and gives that error as its
  // body.
  api.checkModule.mockResolvedValueOnce({ installed: false, error: 'Blocked' });
  await recheckModule();
  expect(store().toasts.at(-1)).toMatchObject({ title: 'Teams module not checked', body: 'Blocked' });
});
