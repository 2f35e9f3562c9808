/*
 * Checks the actions for the import folder against a mocked bridge and the real store. The mocked
 * save feeds the mocked profile list, so a test sees a change in the store only after the code has
 * read the profiles again. The cases cover the confirmation, overlapping saves, failures and the
 * parsing of the period.
 */
import { beforeEach, expect, it } from 'vitest';
import { customer } from '../../../../tests/support/stores/customers';
import { bridgeFailure, useUiPage } from '../../../../tests/support/uiPage';
import type { CallImportFolder } from '../../../core/profiles/record';
import { store, useStore } from '../../shell/store/useStore';
import { amendFolder, chooseImportFolder, periodHoursOf, scanImportFolder } from './folderActions';

const { api } = useUiPage();
const stored = () => store().profiles[0]?.callImport;
const FOLDER = { path: 'exports', tenantConfirmed: true, periodHours: 24 };

beforeEach(() => {
  const profiles = (callImport: CallImportFolder) => [customer('Acme', { id: 'acme', callImport })];
  useStore.setState({ profiles: profiles(FOLDER) });
  // Stands in for saving and for reading back: a folder handed over here turns up in the next
  // listing of profiles.
  api.callsFolderSet.mockImplementation(async (_, folder) => {
    api.listProfiles.mockResolvedValue(profiles(folder));
    return { ok: true };
  });
});

it('keeps the confirmation for the same folder only', async () => {
  api.callsFolderChoose.mockResolvedValueOnce('exports').mockResolvedValueOnce('other');
  await chooseImportFolder('acme');
  expect(stored()).toEqual(FOLDER);
  await chooseImportFolder('acme');
  expect(stored()).toEqual({ path: 'other', tenantConfirmed: false, periodHours: 24 });
});

it('loses neither of two changes made at once, also after a failure', async () => {
  // Rejects the first save only. The two that follow must still run, which shows that a failure
  // does not block the queue.
  api.callsFolderSet.mockRejectedValueOnce(bridgeFailure('The disk is full'));
  await amendFolder('acme', { periodHours: 1 });
  expect(store().toasts).toMatchObject([{ tone: 'fail', body: 'The disk is full' }]);
  // The second change starts before the first has ended. Built on the folder as it stood at the
  // start, it would put the period back to 24.
  await Promise.all([amendFolder('acme', { periodHours: 48 }), amendFolder('acme', { tenantConfirmed: false })]);
  expect(stored()).toEqual({ path: 'exports', tenantConfirmed: false, periodHours: 48 });
});

it('tells of a missing folder and of a scan that failed', async () => {
  api.callsFolderScan.mockResolvedValueOnce({ summary: { folderMissing: true } });
  api.callsFolderScan.mockRejectedValueOnce(bridgeFailure('The disk is full'));
  await scanImportFolder(api.callsFolderScan, 'acme');
  expect(await scanImportFolder(api.callsFolderScan, 'acme')).toBeUndefined();
  expect(store().toasts).toMatchObject([
    { tone: 'warn', body: 'Folder not found.' },
    { tone: 'fail', body: 'The disk is full' },
  ]);
});

it('reads a period in whole hours, of at most sixty days', () => {
  // 24.5 rounds up to 25, and 2000 is cut to 1440, which is 60 days of 24 hours.
  expect(['24.5', '2000'].map(periodHoursOf)).toEqual([25, 1440]);
  expect(['', '0', '0.9', 'x'].filter(periodHoursOf)).toEqual([]);
});
