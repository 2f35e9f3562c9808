/*
 * Changes settings through the settings page and checks that they reach the store, the look of the
 * window, or both. Each test starts with startOnSettings, which writes known settings before the
 * program starts and then opens the page with its shortcut. There is no save button: a choice is
 * saved when clicked, and a text field when Enter is pressed or the page is left. The last test
 * makes saving impossible and expects every control it touched to return to the stored value.
 */
import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { CAN_STAND_IN_FOR_DESKTOP, useDesktopStandIn } from '../../standIns/desktop';
import { STAND_IN_TENANT } from '../../standIns/teams';
import { snapshot } from '../../support/records';
import { historyEntry } from '../../support/stores/historyEntry';
import { STORED_REPORT } from '../../support/stores/storedExport';
import { accessibilityFaults } from '../harness/accessibility';
import { startWithTeams, testHome } from '../harness/app';
import { writeExport } from '../harness/seed';
import { reloadUi, uiReady } from '../harness/ui';
import { shownReport } from '../harness/withReports';

const desktop = useDesktopStandIn();

async function startOnSettings() {
  const home = testHome();
  const defaultExportFolder = home.documents;
  // Written before the start, so the program reads it at once and the English names used to find
  // the controls are right on any machine.
  home.write('settings.json', { language: 'en', theme: 'light', defaultExportFolder });
  const app = await startWithTeams(home);
  // A shortcut pressed before the UI listens would be lost.
  await uiReady(app.page);
  await app.page.keyboard.press('Control+,');
  const main = app.page.getByRole('main');
  return {
    ...app,
    main,
    // Names match in part, so several controls can fit; the first one is taken.
    click: (role: 'tab' | 'button' | 'switch', name: string) => main.getByRole(role, { name }).first().click(),
    // Reads the three marks on the root element that carry the look. A mark that is absent comes
    // back as undefined, which is what normal motion gives.
    look: () =>
      app.page.evaluate(() => {
        const { classList, dataset } = document.documentElement;
        return [classList.contains('dark'), dataset.accent, dataset.motion];
      }),
  };
}

test('every tab saves what is changed on it', async () => {
  const { page, main, api, click, look, errors } = await startOnSettings();
  const type = async (name: string, text: string) => {
    await main.getByRole('textbox', { name }).fill(text);
    await page.keyboard.press('Enter');
  };
  // Checks the tab being left, with everything changed on it, and then moves to the next one.
  const leaveFor = async (tab: string) => {
    // The word "Saved" goes by itself after a while, and would fade in the middle of the look.
    await main.getByText('Changes are saved automatically').waitFor();
    expect(await accessibilityFaults(page)).toEqual([]);
    await click('tab', tab);
  };

  await click('button', 'Dark');
  await click('button', 'Cobalt');
  await click('switch', 'Reduce animations');
  await main.getByText('Saved', { exact: true }).waitFor();
  // The button says "Cobalt", but the value stored and set on the page is "ocean".
  expect(await look()).toEqual([true, 'ocean', 'reduce']);
  await main.getByText('Changes are saved automatically').waitFor();

  await leaveFor('Export & notifications');
  // One above the limit: 501 is stored as 500.
  await type('Exports kept', '501');
  await click('switch', 'Sound after export');

  await leaveFor('PowerShell & logging');
  await main.getByText(`Version ${STAND_IN_TENANT.moduleVersion}`).waitFor();
  await type('Timeout per step', '45');
  // The choices within a setting have the role of tabs too, so the same helper clicks them.
  await click('tab', 'Warn');

  await leaveFor('PDF defaults');
  await click('tab', 'Français');
  // Waits until French is really stored. Otherwise "Same as the app" could be clicked with nothing
  // stored to take away, and its check at the end would prove nothing.
  await expect.poll(async () => (await api.getSettings()).defaultPdf.reportLanguage).toBe('fr');
  await click('tab', 'Same as the app');
  // Stored without the outer spaces and with the inner run of three reduced to one.
  await type('Prepared by', '  Zoë   Peeters ');
  // All in one task, so that no answer comes between them.
  await main.getByRole('switch', { name: /Mask|Cover|accounts|queues|users|Routing/ }).evaluateAll((switches) => {
    // All these switches change the same group of PDF settings. A change built on an old copy of
    // the group would undo the one before it, so the sections, the cover and the masking must all
    // show up in the stored result.
    for (const control of switches) (control as HTMLElement).click();
  });

  await leaveFor('Keyboard shortcuts');
  await leaveFor('About');
  await leaveFor('Appearance & language');
  await click('button', 'Nederlands');
  // The page's own heading changes at once, without a reload.
  await main.getByRole('heading', { level: 1, name: 'Instellingen' }).waitFor();

  const stored = await api.getSettings();
  expect(stored).toMatchObject({
    language: 'nl',
    theme: 'dark',
    accent: 'ocean',
    reduceMotion: true,
    dataRetentionCount: 500,
    playSoundOnComplete: true,
    powershellTimeoutSeconds: 45,
    logLevel: 'warn',
    defaultPdf: {
      preparedBy: 'Zoë Peeters',
      maskPii: true,
      includeCoverPage: false,
      sections: ['autoAttendants', 'emergencyLocations', 'phoneNumbers', 'healthChecks'],
    },
  });
  // "Same as the app" is stored as the absence of a language, not as the app's current one.
  expect(stored.defaultPdf).not.toHaveProperty('reportLanguage');
  expect(await errors()).toEqual([]);
});

test('what was typed is saved when a shortcut leaves the page', async () => {
  const { page, main, api, click } = await startOnSettings();
  await click('tab', 'Export & notifications');
  // Enter is not pressed, so leaving the page is what has to save the number.
  await main.getByRole('textbox', { name: 'Exports kept' }).fill('30');
  await page.keyboard.press('Control+1');
  await expect.poll(() => api.getSettings()).toMatchObject({ dataRetentionCount: 30 });
});

test.runIf(CAN_STAND_IN_FOR_DESKTOP)('exports that were moved open once their new folder is chosen', async () => {
  const { page, main, home, click } = await startOnSettings();
  const folder = join('Acme', 'history', '20250301_moved');
  // The files lie under "moved" while the history entry still points into the documents folder.
  // The part below the export folder is the same in both, which is what lets the export be found
  // once the new folder is chosen.
  const entry = writeExport(join(home.root, 'moved', folder), snapshot({ id: 'moved' }));
  home.write('history.json', [historyEntry(entry.id, join(home.documents, folder))]);
  await reloadUi(page);
  await page.keyboard.press('Control+,');
  await click('tab', 'Export & notifications');
  desktop.choose(join(home.root, 'moved'));
  await click('button', 'Change');
  await main.getByText('Saved', { exact: true }).waitFor();

  await page.keyboard.press('Control+3');
  await main.getByRole('listitem').getByRole('button', { name: /^Acme/ }).click();
  expect(await (await shownReport(page)).content()).toContain(STORED_REPORT);
});

test.runIf(CAN_STAND_IN_FOR_DESKTOP)('a chosen folder is saved; a refused save says so and is taken back', async () => {
  const { page, main, home, click, look } = await startOnSettings();
  const folder = join(home.root, 'chosen');
  await click('tab', 'Export & notifications');
  desktop.choose(folder);
  await click('button', 'Change');
  await expect.poll(() => main.getByRole('textbox', { name: 'Export folder' }).inputValue()).toBe(folder);

  rmSync(join(home.userData, 'settings.json'));
  // A folder with something in it now has the name of the settings file, so no file can be put in
  // its place and each save fails from here on.
  mkdirSync(join(home.userData, 'settings.json', 'in the way'), { recursive: true });
  await click('tab', 'Appearance & language');
  await click('button', 'Dark');
  await click('button', 'Iris');
  await click('switch', 'Reduce animations');
  // One message for each of the three changes, so no failure hides another.
  await expect.poll(() => page.getByText('Settings not saved').count()).toBe(3);
  // Back to light, the accent from before and normal motion: the look follows the stored settings
  // again.
  expect(await look()).toEqual([false, 'aurora', undefined]);

  for (const [tab, name] of [
    ['Export & notifications', 'Exports kept'],
    ['PDF defaults', 'Prepared by'],
  ] as const) {
    await click('tab', tab);
    const field = main.getByRole('textbox', { name });
    // Read before typing, since the field must return to exactly this value after the refused
    // save.
    const stored = await field.inputValue();
    await field.fill('7');
    await field.press('Enter');
    await expect.poll(() => field.inputValue()).toBe(stored);
  }
});
