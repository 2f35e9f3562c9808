/*
 * Follows a configuration file from choosing or dropping it to linking, comparing, printing and
 * deleting it. The first test starts without a file and picks one through the file chooser; the
 * others begin with one already imported. Where the screen cannot bring about a state, the tests
 * change files on disk: a snapshot is overwritten, a stored configuration removed. What the page
 * shows is then held against the api, the printed PDF or the report.
 */
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { CAN_STAND_IN_FOR_DESKTOP, useDesktopStandIn } from '../../standIns/desktop';
import { pdfPages } from '../../support/pdf';
import { PLANTED_SECRET, sbcFixturePath } from '../../support/sbc';
import { accessibilityFaults } from '../harness/accessibility';
import { buttonOf, crumbsOf, focusLost, reloadUi } from '../harness/ui';
import { startWithCustomers } from '../harness/withCustomers';
import { importFile, startWithSbc } from '../harness/withSbc';

const desktop = useDesktopStandIn();

const GATEWAY = 'sbc01.demoklant.example';
/**
 * Left open after the id, so that further attributes do not matter. It serves both to test for the
 * chapter and to cut the report at its start.
 */
const CHAPTER = '<section id="sbc"';

/**
 * More than one tab can be selected on a page; the first in the document is the one meant here.
 */
const activeTab = (page: Page) => page.getByRole('tab', { selected: true }).first().innerText();

test.runIf(CAN_STAND_IN_FOR_DESKTOP)(
  'a chosen file is linked, held against Teams, printed, and a chapter of the next report',
  async () => {
    const { page, api, anna, home, errors } = await startWithCustomers();
    const main = page.getByRole('main');
    await buttonOf(page, 'SBC configuration').click();
    await main.getByText('Nothing saved yet.').waitFor();
    expect(await crumbsOf(page)).toEqual(['SBC configuration']);
    expect(await accessibilityFaults(page)).toEqual([]);

    // Listening starts before the click, as the event could otherwise pass before anyone waits for
    // it.
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), buttonOf(main, 'Choose a file').click()]);
    await chooser.setFiles(sbcFixturePath());
    const panel = main.getByRole('tabpanel');
    await panel.getByText(/talk to Microsoft Direct Routing\. Link to a customer/).waitFor();

    await panel.getByRole('combobox').selectOption({ label: 'Anna Bakery · bread.example' });
    await page.getByText('Linked to Anna Bakery').waitFor();
    // The digit after the dot must be 1 to 9, so a count of zero differences does not pass.
    await panel.getByText(/^Difference\s*· [1-9]/).waitFor();
    await panel.getByText('Demo data').waitFor();
    expect(await accessibilityFaults(page)).toEqual([]);
    await buttonOf(panel, 'View alignment').click();
    await panel.getByText('Demo data').waitFor();
    // The comparison rests on demo data, which must not be presented as a real Teams export.
    expect(await panel.innerText()).not.toMatch(/latest Teams export|Teams export of/);
    expect(await panel.innerText()).toContain(GATEWAY);

    const pdf = join(home.root, 'overview.pdf');
    // Set before the click, so that the path is ready when the app asks where to save.
    desktop.choose(pdf);
    await buttonOf(main, 'Overview as PDF').click();
    await page.getByText('PDF saved').waitFor({ timeout: 60_000 });
    const printed = pdfPages(pdf).join(' ');
    for (const words of ['sbc01.ini', 'Anna Bakery', GATEWAY, 'Difference', 'Demo data'])
      expect(printed).toContain(words);

    // Reads the list anew at each call and takes its first entry as the newest, so the same call
    // answers the old report before the export and the new one after it.
    const newestReport = async () => readFileSync(String((await api.listHistory())[0]?.htmlPath), 'utf8');
    expect(await newestReport()).not.toContain(CHAPTER);
    await api.startDemoExport(anna.id);
    const next = await newestReport();
    // Without the chapter the split has no second part and the check fails. With it, the file name
    // has to stand after the chapter's start, not just somewhere in the report.
    expect(next.split(CHAPTER)[1]).toContain('sbc01.ini');
    expect(`${printed}${next}`).not.toContain(PLANTED_SECRET);
    expect(await errors()).toEqual([]);
  },
);

test('the overview leads on, and the page keeps its place', async () => {
  const { page, panel, openTab, errors } = await startWithSbc({ settings: { theme: 'dark' } });
  const dialog = page.getByRole('dialog');
  // Waits until the dialog is gone, so that the next click does not meet it and the next wait does
  // not find the old one.
  const closeDialog = async () => {
    await page.keyboard.press('Escape');
    await dialog.waitFor({ state: 'detached' });
  };

  await panel
    .getByRole('button', { name: /^line \d+$/ })
    .first()
    .click();
  await dialog.getByRole('heading', { name: /^sbc01\.ini · line \d+$/ }).waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);
  await closeDialog();
  await panel
    .getByRole('button', { name: /sip\.pstnhub\.microsoft\.com.*↓/ })
    .first()
    .click();
  await dialog.getByText('Refers to').waitFor();
  await closeDialog();

  await panel.getByRole('button', { name: /^Media Realms/ }).click();
  await panel.getByText('[ CpMediaRealm ]').waitFor();
  // A link from the overview takes the focus along to the tab it opens.
  await page.locator('[role=tab]:focus', { hasText: 'All tables' }).waitFor();
  await page.keyboard.press('Control+1');
  // The old panel has to be gone before coming back; otherwise the selected tab could be read from
  // the page being left.
  await panel.waitFor({ state: 'detached' });
  await page.keyboard.press('Control+4');
  expect(await activeTab(page)).toMatch(/^All tables/);

  // In a low window the panel must still begin within 150 pixels of the top, and the tabs must
  // stay in view after scrolling.
  await page.setViewportSize({ width: 1100, height: 720 });
  await openTab('Connections');
  await expect.poll(async () => (await panel.boundingBox())?.y).toBeLessThan(150);
  // Hovering scrolls the button into view, which is the scrolling the next check depends on.
  await panel.getByRole('button', { name: 'Underlying tables' }).hover();
  expect((await page.getByRole('tablist').first().boundingBox())?.y).toBeGreaterThan(0);

  await openTab('Teams ↔ SBC');
  // The customer is changed on one tab and the result read on another, so the new link has to
  // reach both.
  await panel.getByRole('combobox').selectOption({ label: 'Bravo' });
  await openTab('Overview');
  await panel.getByText('This customer has no Teams export yet.').waitFor();
  expect(await errors()).toEqual([]);
});

test('the Teams card tells failed gateways and an unreadable snapshot from an export without gateways', async () => {
  const { page, panel, api } = await startWithSbc({ linked: true });
  const path = String((await api.listHistory())[0]?.jsonPath);
  // A valid snapshot with an empty gateway list. The second case differs from it only by a
  // recorded error, which has to change the message from "contains no" to "could not collect".
  const bare = { ...(await api.loadSnapshot(path)), gateways: [] };
  for (const [stored, words] of [
    [JSON.stringify(bare), 'contains no Direct Routing gateways'],
    [JSON.stringify({ ...bare, errors: { gateways: 'Access denied' } }), 'could not collect the gateways'],
    ['{', 'The export data (export.json) was not found.'],
  ] as const) {
    // Written behind the app's back, so the page is reloaded and the file opened again before the
    // message is read.
    writeFileSync(path, stored);
    await reloadUi(page);
    await page.keyboard.press('Control+4');
    await page.getByRole('button', { name: /^sbc01\.ini Anna Bakery · .* · 7\.40A/ }).click();
    await panel.getByText(words).waitFor();
  }
});

test('files are dropped, picked twice, lost and deleted', async () => {
  const { page, home, api, errors } = await startWithSbc({ linked: true });
  const main = page.getByRole('main');
  // An import opens a little after it is stored, and then says so.
  const toast = page.getByRole('status');
  // The message of the first import has to go first, or the wait after the second import would be
  // met by the old one.
  await toast.waitFor({ state: 'detached' });
  await importFile(page, sbcFixturePath());
  await toast.waitFor();
  // The same file picked twice gives two entries; it does not replace the first.
  expect(await api.sbcList()).toHaveLength(2);
  await buttonOf(main, 'Close').click();

  const empty = join(home.root, 'empty.ini');
  writeFileSync(empty, '');
  await dropFile(page, main.getByText('Drop an AudioCodes .ini file here'), empty);
  await main.getByText('The file is empty.').waitFor();
  expect(await main.getByRole('tab').count()).toBe(0);
  expect(await main.innerText()).not.toContain('not in file');
  expect(await buttonOf(main, 'Overview as PDF').isDisabled()).toBe(true);
  await buttonOf(main, 'Close').click();

  const rows = main.getByRole('listitem');
  // Three entries: the same configuration twice, and the empty file.
  await expect.poll(() => rows.count()).toBe(3);
  const [lost] = await api.sbcList();
  // Removes the stored content while the list on screen still has its entry, so opening that entry
  // has to fail with a message.
  rmSync(join(home.userData, 'sbc-configs', `${lost?.id}.json`));
  await rows.getByText('empty.ini').click();
  await page.getByText('The file could not be read.').waitFor();

  // Both answers go to the first row. Starting from three, two must remain: if Cancel deleted as
  // well, only one would.
  for (const answer of ['Cancel', 'Delete']) {
    await buttonOf(rows.first(), 'Delete').click();
    await buttonOf(page.getByRole('dialog'), answer).click();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  }
  await expect
    .poll(() => rows.allInnerTexts())
    .toEqual(Array(2).fill(expect.stringMatching(/sbc01\.ini\s+Anna Bakery/)));
  // The button that was pressed disappears with its row, so the focus needs a new place.
  expect(await focusLost(page)).toBe(false);
  expect(await errors()).toEqual([]);
});

/** A drop from the desktop: the file has a path on disk, which one made by a script has not. */
async function dropFile(page: Page, target: Locator, file: string): Promise<void> {
  // Hovering brings the target into view first; the box is then measured in window coordinates,
  // which the drag events use.
  await target.hover();
  const { x = 0, y = 0 } = (await target.boundingBox()) ?? {};
  const session = await page.context().newCDPSession(page);
  const data = { items: [], files: [file], dragOperationsMask: 1 };
  // A drop counts only after the drag has entered and passed over the target, so the order is
  // fixed.
  for (const type of ['dragEnter', 'dragOver', 'drop'] as const) {
    await session.send('Input.dispatchDragEvent', { type, x, y, data });
  }
}
