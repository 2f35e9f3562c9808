import { existsSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { CAN_STAND_IN_FOR_WINDOWS, useWindowsStandIn } from '../../../tests/standIns/windows';
import { useUserData } from '../../../tests/support/stores/userData';
import { formatDateStamp } from '../../core/clock';
import { listHistory } from '../../core/history/store';
import { explained } from '../../core/messages/explain';
import { mainT } from '../../core/messages/main';
import { deleteProfile, getProfile, listProfiles, upsertProfile } from '../../core/profiles/store';
import { updateSettings } from '../../core/settings/store';
import { notify } from '../../platform/desktop/notifications';
import type { ExportProgress } from '../../snapshot/collection/progress';
import { loadSnapshot } from '../../snapshot/files';
import { runExport } from './runExport';
import { takeUntoldExports } from './unsavedExports';

// Replaces the module's functions by mocks, so no real notification appears and calls to `notify`
// can be counted.
vi.mock('../../platform/desktop/notifications');

describe.runIf(CAN_STAND_IN_FOR_WINDOWS)('an export', () => {
  const userData = useUserData();
  const windows = useWindowsStandIn();
  let id = '';
  let records: ExportProgress[] = [];

  beforeEach(() => {
    id = upsertProfile({ name: 'Café Zoë', tenantDomain: 'zoe.example', tenantId: 'stored-tenant' }).id;
    records = [];
    // The mock is shared by all tests here, and calls left over from an earlier one would spoil
    // the counts.
    vi.mocked(notify).mockClear();
    windows.act({ log: '##OK##connected\n', collected: { 'users.json': [] } });
  });

  /** `meanwhile` is what the user does while the console runs. */
  function exportWhile(meanwhile: () => unknown = () => {}, signal?: AbortSignal) {
    // Everything that is not progress sets off `meanwhile`, so it can run more than once in one
    // export and has to bear repetition.
    return runExport(id, (stream, payload) => (stream === 'progress' ? records.push(payload) : meanwhile()), signal);
  }

  test('that breaks off after the sign-in is stored as partial', async () => {
    // The exit code says failure, but the log shows a sign-in and one finished file. That makes
    // the export partial instead of failed.
    windows.act({
      collected: { 'tenant.json': [{ TenantId: 'found-tenant' }], 'users.json': [{ DisplayName: 'An' }] },
      log: '##OK##connected\n##OK##users.json##1\n',
      exitCode: 1,
    });

    const { snapshot, history, partial } = await exportWhile();

    const today = formatDateStamp(snapshot.createdAt);
    // The folder carries the day of the snapshot and the first eight characters of its id. The
    // customer's name loses its accents and its space.
    const folder = join(userData.documents, 'Quorvane Reports/Cafe_Zoe/history', `${today}_${snapshot.id.slice(0, 8)}`);
    expect(partial).toBe(true);
    expect(history).toMatchObject({
      id: snapshot.id,
      profileId: id,
      partial: true,
      folder,
      htmlPath: join(folder, `Quorvane_Cafe_Zoe_${today}.html`),
      counts: { users: 1 },
    });
    expect(listHistory()).toEqual([history]);
    expect(loadSnapshot(history.jsonPath)).toEqual(snapshot);
    // The script was given the tenant id known beforehand, whereas the profile ends up with the
    // one the collection found. The domain stays as it was entered.
    expect(windows.calls('powershell.exe')[0]?.script).toContain("'stored-tenant'");
    expect(getProfile(id)).toMatchObject({
      tenantId: 'found-tenant',
      tenantDomain: 'zoe.example',
      lastExportStatus: 'partial',
    });
    // The phase may go back to connecting after a file came in, but the percentage never falls.
    expect(records.map(({ phase, percent }) => `${phase} ${percent}`)).toEqual([
      'connecting 0',
      'collecting 11',
      'connecting 22',
      'generating 22',
      'generating 33',
      'done 100',
    ]);
    expect(windows.tempFiles()).toEqual([]);
  });

  // The language is switched to French halfway, yet the notification is still in English. The
  // customer's new name does show in it, so the profile is read again at the end.
  test('keeps its language, and what was edited meanwhile', async () => {
    const { history } = await exportWhile(() => {
      updateSettings({ language: 'fr' });
      upsertProfile({ id, name: 'Zoë NV', tenantDomain: 'new.example' });
    });

    expect(history.customerName).toBe('Zoë NV');
    expect(getProfile(id)).toMatchObject({ name: 'Zoë NV', tenantDomain: 'new.example' });
    expect(notify).toHaveBeenCalledExactlyOnceWith('Quorvane', 'Export for Zoë NV has finished.');
  });

  // The report is kept and its history entry holds the name from before the deletion, but updating
  // the profile afterwards must not create it anew.
  test('does not bring back a customer that was deleted meanwhile', async () => {
    const { snapshot, jsonPath } = await exportWhile(() => deleteProfile(id));

    expect(listProfiles()).toEqual([]);
    expect(listHistory()).toMatchObject([{ profileId: id, customerName: 'Café Zoë' }]);
    expect(loadSnapshot(jsonPath).id).toBe(snapshot.id);
  });

  test('tells that the import folder is missing, and has its snapshot on disk while calls are gathered', async () => {
    upsertProfile({ id, callImport: { path: join(userData.root, 'gone'), tenantConfirmed: true } });
    const unsaved = join(userData.folder, 'unsaved-exports');
    const kept: string[] = [];

    // Calls `runExport` directly, because the test needs the text of the terminal line: the
    // message about the missing folder marks the moment to look at the disk.
    await runExport(id, (stream, payload) => {
      if (stream === 'terminal' && payload === mainT().callsFolderScan(0, 0, true))
        kept.push(...readdirSync(unsaved).filter((stamp) => existsSync(join(unsaved, stamp, 'export.json'))));
    });

    expect(kept).toHaveLength(1);
    // The early copy serves only until the export is stored, and is gone by the end.
    expect(readdirSync(unsaved)).toEqual([]);
  });

  test('follows the settings for its time-out and its notification', async () => {
    updateSettings({ powershellTimeoutSeconds: 100, desktopNotification: false });
    // The spy lets the real timer through. A setting of 100 seconds has to give one of 800,000 ms,
    // eight times as long.
    const setTimer = vi.spyOn(globalThis, 'setTimeout');

    await exportWhile();

    expect(setTimer).toHaveBeenCalledWith(expect.anything(), 800_000);
    expect(notify).not.toHaveBeenCalled();
  });

  test('that is stopped after the sign-in does not pass for a partial one', async () => {
    // This console does not end by itself, so the abort is what stops it. By then the sign-in is
    // logged and a file exists, which would otherwise pass for a partial export.
    windows.act({ log: '##OK##connected\n', collected: { 'users.json': [] }, hangs: true });
    const closing = new AbortController();

    await expect(exportWhile(() => closing.abort(), closing.signal)).rejects.toThrow('aborted');
    expect(listHistory()).toEqual([]);
    expect(windows.tempFiles()).toEqual([]);
  });

  test('is stored when the program closes right after the console has ended', async () => {
    // Without its line break a line is only read then.
    windows.act({ log: '##OK##connected', collected: { 'users.json': [{ DisplayName: 'An' }] } });
    // The unfinished line is handed on only once the console has ended, so the abort it sets off
    // comes too late to cost the export.
    const closing = new AbortController();

    const { history } = await exportWhile(() => closing.abort(), closing.signal);
    // Without this check the test would also pass if the abort had never taken place.
    expect(closing.signal.aborted).toBe(true);
    expect(listHistory()).toEqual([history]);
  });

  // The exit code is reported only if it is known and the sign-in was still going on. In the other
  // three cases the message is that nothing was collected.
  test.each([
    ['at the sign-in', 1, false, '##STEP##connecting\n', mainT('en').connectFailed('1', '')],
    ['at the sign-in, its code lost', 1, true, '##STEP##connecting\n', mainT('en').nothingCollected],
    ['right after the sign-in', 1, false, '##OK##connected\n', mainT('en').nothingCollected],
    ['right after the sign-in, its code lost', 1, true, '##OK##connected\n', mainT('en').nothingCollected],
  ])('whose console is closed %s is none', async (_, exitCode, codeIsLost, log, failure) => {
    // An empty tenant.json does not count as something collected.
    windows.act({ exitCode, codeIsLost, log, collected: { 'tenant.json': [] } });

    await expect(exportWhile()).rejects.toThrow(failure);
    expect(records.at(-1)?.steps[0]).toMatchObject({ status: 'error', error: failure });
    expect(listHistory()).toEqual([]);
  });

  // The same explanation must appear whether or not an exit code comes back, so it cannot rest on
  // that code alone.
  test.each([true, false])(
    'on a computer that refuses our scripts says so (exit code lost: %s)',
    async (codeIsLost) => {
      windows.act({ groupPolicy: 'AllSigned', codeIsLost });
      await expect(exportWhile()).rejects.toThrow(mainT('en').unsignedScripts);
    },
  );

  test('on a computer without PowerShell says so', async () => {
    // Keeps one expected error out of the test output.
    vi.spyOn(console, 'error').mockImplementationOnce(() => {});
    windows.remove('powershell.exe');
    await expect(exportWhile()).rejects.toThrow(mainT('en').powershellMissing);
  });

  test('for a folder that cannot be written fails before the console opens', async () => {
    // With a file where the documents folder should be, no folder can be made beneath it.
    writeFileSync(userData.documents, 'a file in the way');

    // The `catch` turns the failure into the explained error as a plain value, which is why the
    // expectation is on `resolves`.
    await expect(exportWhile().catch(explained)).resolves.toHaveProperty(
      'message',
      mainT('en').folderNotWritable(join(userData.documents, 'Quorvane Reports/Cafe_Zoe/history')),
    );
    expect(windows.calls('cmd.exe')).toEqual([]);
  });

  test('that can no longer be stored keeps its snapshot, and leaves the profile as it was', async () => {
    const before = getProfile(id);
    const folder = join(userData.documents, 'Quorvane Reports');
    // The reports folder gives way to a file only after the export has begun, so the check made
    // before the console opens has already passed.
    const exporting = exportWhile(() => {
      rmSync(folder, { recursive: true });
      writeFileSync(folder, 'a file in the way');
    });

    // Both expectations await the same promise: one run, whose message must name the cause as well
    // as the place of the snapshot.
    await expect(exporting).rejects.toThrow(`Cannot write to the folder ${folder}`);
    const [stamp = ''] = readdirSync(join(userData.folder, 'unsaved-exports'));
    const kept = join(userData.folder, 'unsaved-exports', stamp, 'export.json');
    await expect(exporting).rejects.toThrow(`The collected data is in ${kept}.`);
    // What was never collected is recorded in the snapshot as an error, here for the call queues.
    expect(loadSnapshot(kept)).toMatchObject({ profileId: id, errors: { callQueues: expect.anything() } });
    // A kept export is told once: the first call hands over its path, and the second finds none.
    expect([takeUntoldExports(), takeUntoldExports()]).toEqual([[kept], []]);
    expect(getProfile(id)).toEqual(before);
    expect(windows.tempFiles()).toEqual([]);
  });

  test('of an unknown customer starts nothing', async () => {
    deleteProfile(id);

    await expect(exportWhile()).rejects.toThrow('Customer profile not found');
    // Neither a progress record nor a console may come before the customer is looked up.
    expect([...records, ...windows.calls('cmd.exe')]).toEqual([]);
  });
});
