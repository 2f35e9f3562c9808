/*
 * Tests the viewer, which shows a stored report in a frame inside the window, and the PDF studio
 * opened from it. Most tests hold two ends at once: `page` for the window around the report and
 * shownReport for the frame, because keys, focus and scrolling have to cross between them. Some
 * reports are made of markup written for the test, to give search or isolation something hard. The
 * tests cover reading a report, what the frame is kept from doing, which files may be shown, and
 * the studio's form with its previews. Where order matters, the store is driven directly so that
 * two events fall in one task.
 */
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Frame, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { UI_ORIGIN } from '../../../src/platform/window/uiSite';
import { frameUrl } from '../../../src/ui/export/viewer/frame/address';
import { CAN_STAND_IN_FOR_DESKTOP, useDesktopStandIn } from '../../standIns/desktop';
import { pdfPages } from '../../support/pdf';
import { sendsDatagrams } from '../../support/webRtc';
import { accessibilityFaults } from '../harness/accessibility';
import { buttonOf, focusLost, storeOf } from '../harness/ui';
import { shownReport, startWithReports } from '../harness/withReports';

const desktop = useDesktopStandIn();

const textOf = (report: Frame) => report.locator('body').innerText();

/**
 * Finds a row of the history by its position and waits for the back button, which shows that the
 * viewer has taken over. Callers still need shownReport to reach the frame.
 */
async function openRow(page: Page, position: number): Promise<void> {
  await page
    .getByRole('button', { name: / at \d/ })
    .nth(position)
    .click();
  await buttonOf(page, 'Back (Alt ←)').waitFor();
}

async function exportAs(page: Page, name: string): Promise<void> {
  await buttonOf(page, 'Export').click();
  await page.getByRole('menuitem', { name }).click();
}

test('find, zoom and print work from inside the report, as do the keys of the shell', async () => {
  // The markup sets traps for the search. The word "zoe" occurs with an accent, broken up by
  // inline tags, in a hidden paragraph, across two blocks and inside closed details. The sections
  // claim a height of 9 pixels until they are rendered, so the place of "Far away" shifts while
  // the viewer scrolls towards it.
  const { page, errors } = await startWithReports(
    {},
    `<p>Zoë <b>one</b></p><p hidden>zoe</p><div>zo</div><div>e</div><p style="margin-top: 300vh">z<wbr>o<i>e</i> two</p>
    <details><summary>more</summary><p>Zoe three</p></details>
    <style>section { content-visibility: auto; contain-intrinsic-height: 9px }</style>
    ${'<section><p style="height: 90vh">Higher than guessed</p></section>'.repeat(9)}
    <section>Far away</section><p style="height: 900vh">The end</p>`,
  );
  await openRow(page, 1);
  const report = await shownReport(page);
  // Clicks near the corner first, so the focus is inside the frame and the key starts there
  // instead of in the window.
  const pressInReport = async (keys: string) => {
    await report.locator('body').click({ position: { x: 5, y: 5 } });
    await page.keyboard.press(keys);
  };
  const counter = () => page.locator('search output').textContent();
  const field = page.getByRole('searchbox', { name: 'Find in report' });

  await pressInReport('Control+f');
  await field.and(page.locator(':focus')).waitFor();
  await field.fill('far away');
  await expect.poll(counter).toBe('1/1');
  // Lets six frames pass, because the sections take their real height as they come into view and
  // push the match away. It must be within the window after that too.
  const isFarAwayShown = report.getByText('Far away').evaluate(async (match) => {
    for (let frame = 0; frame < 6; frame++) await new Promise(requestAnimationFrame);
    const { top } = match.getBoundingClientRect();
    return top > 0 && top < innerHeight;
  });
  expect(await isFarAwayShown).toBe(true);
  await field.clear();
  // Case and accents do not count, and inline tags do not break a word, so two places match. The
  // hidden paragraph, the two separate blocks and the closed details are left out.
  await page.keyboard.type('ZOE');
  await expect.poll(counter).toBe('1/2');
  // Going back from the first match wraps round to the last.
  await page.keyboard.press('Shift+Enter');
  await expect.poll(counter).toBe('2/2');
  // The second match lies three window heights down, so the report must have scrolled. Both
  // matches are marked through CSS highlights, which leave the report's own markup alone.
  expect(await report.evaluate(() => [scrollY > innerHeight, CSS.highlights.get('match')?.size])).toEqual([true, 2]);
  await page.getByRole('complementary', { name: 'Insights' }).getByText('users — Access denied').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);
  // Once the details are open, the text inside counts as well: two matches become three, and the
  // step forward goes from 2 to 3.
  await report.getByText('more').click();
  await buttonOf(page, 'Next (↵)').click();
  await expect.poll(counter).toBe('3/3');
  await field.fill('nothing');
  await expect.poll(counter).toBe('0/0');
  await field.press('Escape');
  await expect.poll(() => report.evaluate(() => CSS.highlights.size)).toBe(0);

  // Zoom is measured inside the report by its pixel ratio, so the check sees what the reader sees
  // and not just the number on the button.
  const scale = () => report.evaluate(() => Math.round(devicePixelRatio * 100));
  // Both ways of typing plus enlarge the report; two steps bring it to 125%.
  await pressInReport('Control+=');
  await page.keyboard.press('Control++');
  await expect.poll(scale).toBe(125);
  await buttonOf(page, '125%').click();
  await expect.poll(scale).toBe(100);
  await pressInReport('Control+-');
  await expect.poll(scale).toBe(90);
  const devTools = await page.context().newCDPSession(page);
  // On a Belgian keyboard the zero key gives "à" without Shift, so the shortcut has to go by the
  // key's position. Modifier 2 stands for Ctrl. The event is sent through the DevTools protocol,
  // where the character and the position can be set apart.
  const belgianZero = { key: 'à', code: 'Digit0', modifiers: 2 };
  await devTools.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', ...belgianZero });
  await expect.poll(scale).toBe(100);

  await report.evaluate(() => {
    // A real print dialog would block the test, so printing leaves a word on the page instead.
    window.print = () => document.body.append('printed');
  });
  await pressInReport('Control+p');
  await report.getByText('printed').waitFor();

  await buttonOf(page, 'Hide insights').click();
  await pressInReport('Alt+ArrowLeft');
  await openRow(page, 0);
  // The panel was hidden in the other report, and that choice holds for the next one opened.
  await buttonOf(page, 'Show insights').waitFor();
  const demo = await shownReport(page);
  const chapter = demo.getByRole('link', { name: 'Call queues' }).first();
  await chapter.click();
  await expect
    .poll(() => demo.locator('#call-queues').evaluate((it) => it.getBoundingClientRect().top))
    .toBeLessThan(50);
  // From here the link has nowhere to go, and must not call the reader back from what the viewer finds next.
  await chapter.click();
  await buttonOf(page, 'Find (Ctrl F)').click();
  // Not awaited yet: the listener has to be there before the search below starts to scroll.
  // Without a match, top falls back to -1 and the answer is false.
  const found = demo.evaluate(
    () =>
      new Promise<boolean>((arrived) => {
        addEventListener('scrollend', () => {
          const [match] = CSS.highlights.get('active-match') ?? [];
          const { top = -1 } = match?.startContainer.parentElement?.getBoundingClientRect() ?? {};
          arrived(top > 0 && top < innerHeight);
        });
      }),
  );
  await field.fill('SIP OPTIONS');
  expect(await found).toBe(true);
  await chapter.click();
  // Ctrl+K is the window's everywhere, so the report neither obeys nor shows it.
  expect(await demo.locator('kbd').filter({ hasText: 'Ctrl K', visible: true }).count()).toBe(0);
  await page.keyboard.press('Control+k');
  await page.getByRole('dialog').waitFor();
  expect(await demo.getByRole('dialog').count()).toBe(0);
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // The slash, by contrast, belongs to the report and opens the dialog inside the frame.
  await page.keyboard.press('/');
  await demo.getByRole('dialog').waitFor();
  expect(await errors()).toEqual([]);
});

test('a report has no bridge, opens no window, goes nowhere and loads nothing', async () => {
  // The page tries to leave by itself through a refresh, and offers links and a form that aim at
  // its own frame, the whole window and a new one.
  const { page, latest } = await startWithReports(
    {},
    `<meta http-equiv="refresh" content="0; https://example.com/">
    <a href="https://example.com/">away</a> <a href="https://example.com/" target="_top">top</a>
    <a href="https://example.com/" target="_blank">blank</a> <form action="https://example.com/"><button>send</button></form>`,
  );
  await openRow(page, 1);
  const report = await shownReport(page);
  // Kept to show at the end that the frame is still at the address where it started.
  const address = report.url();
  const otherReport = frameUrl(latest.htmlPath);
  const requests: string[] = [];
  page.context().on('request', (request) => request.isNavigationRequest() && requests.push(request.url()));

  // noWaitAfter keeps a click from waiting for a navigation that is not supposed to come.
  for (const name of ['away', 'top', 'blank', 'send']) await report.getByText(name).click({ noWaitAfter: true });
  const outcome = await report.evaluate(
    async (urls) => {
      // The attempt runs inside the promise's executor, so an error thrown at once and a promise
      // that rejects later both end as "refused".
      const refused = (attempt: () => unknown) => new Promise((done) => done(attempt())).catch(() => 'refused');
      // decode rejects when the image could not be loaded, which turns a silent failure into one
      // that can be checked.
      const loaded = (src: string) => Object.assign(new Image(), { src }).decode();
      const press = { key: 'n', ctrlKey: true };
      // Imitates Ctrl+N twice, as a message to the window and as a scripted key event. Neither may
      // work as a shortcut, which the absence of a dialog confirms further down.
      parent.postMessage({ kind: 'key', press }, '*');
      dispatchEvent(new KeyboardEvent('keydown', press));
      // Tries the outside world, the UI's own origin and another stored report, since being on the
      // same machine gives no right to be opened from here.
      for (const url of urls) location.assign(url);
      return {
        bridge: Reflect.ownKeys(window).filter((key) => /^api$|quorvane/i.test(String(key))),
        parent: await refused(() => parent.api),
        top: await refused(() => parent.location.replace('https://example.com/')),
        popUp: window.open('about:blank'),
        fetched: await Promise.all(urls.map((url) => refused(() => fetch(url, { mode: 'no-cors' })))),
        image: await refused(() => loaded(`${urls[1]}icon.ico`)),
      };
    },
    ['https://example.com/', `${UI_ORIGIN}/`, otherReport],
  );

  expect(outcome).toEqual({
    bridge: [],
    parent: 'refused',
    top: 'refused',
    popUp: null,
    fetched: ['refused', 'refused', 'refused'],
    image: 'refused',
  });
  // WebRTC does not pass through fetch or image loading, so it needs a check of its own.
  expect(await sendsDatagrams(report)).toBe(false);
  // A real key comes through, so the forged ones before it would have by now.
  await page.keyboard.press('Control+-');
  await buttonOf(page, '90%').waitFor();
  expect(await page.getByRole('dialog').count()).toBe(0);
  // Window and frame are where they were, no second page exists, and no navigation was even
  // requested.
  expect([page.url(), report.url(), page.context().pages().length, requests]).toEqual([
    `${UI_ORIGIN}/`,
    address,
    1,
    [],
  ]);
});

test('only kept pages are served, and what is missing says so', async () => {
  const { page, api, home, latest, older, orphan } = await startWithReports();
  const store = await storeOf(page);
  const open = (path: string) => store.evaluate((handle, file) => handle.getState().openViewer(file), path);
  const failure = page.getByText('The report could not be loaded');

  // The files of this entry are missing, so the viewer must say that the report and its data are
  // gone.
  await openRow(page, 2);
  await failure.waitFor();
  await page.getByText('The export data (export.json) was not found.').waitFor();
  await exportAs(page, 'CSV files');
  await page.getByText('The action could not be completed').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);
  // The report is put back while the viewer is open. Reload has to look at the disk again and not
  // repeat the earlier failure.
  mkdirSync(orphan.folder);
  writeFileSync(orphan.htmlPath, '<p>Back again</p>');
  await buttonOf(page, 'Reload').click();
  expect(await textOf(await shownReport(page))).toBe('Back again');

  const comparison = (await api.compareExports(older.id, latest.id)).htmlPath;
  const strangers = [join(latest.folder, 'other.html'), join(home.root, 'diff_a_b.html')];
  for (const path of strangers) writeFileSync(path, '<p>Private</p>');
  // Four ways to ask for something that is not a kept page: a stray file beside a report, a file
  // merely named like a comparison, the export's data, and a path that starts in the preview
  // folder and climbs out. That last one is a plain string because join would resolve the dots
  // beforehand.
  for (const path of [...strangers, latest.jsonPath, `${home.temp}/quorvane/studio/../../../diff_a_b.html`]) {
    // Shows a page that is allowed before each attempt, so the failure seen next belongs to the
    // new path and is not left over from the previous one.
    await open(comparison);
    expect(await textOf(await shownReport(page))).toContain('Bart Janssens');
    await open(path);
    await failure.waitFor();
  }
  await page.getByRole('heading', { name: 'Quorvane report' }).waitFor();
});

test.runIf(CAN_STAND_IN_FOR_DESKTOP)(
  'the studio keeps its form, shows each preview afresh under its own export, and prints',
  async () => {
    const { page, api, home, errors, latest, older } = await startWithReports();
    const store = await storeOf(page);
    const sheet = page.getByRole('dialog', { name: 'Compose PDF' });
    const inSheet = (name: string) => sheet.getByRole('button', { name, exact: true });
    const masking = sheet.getByRole('switch', { name: 'Mask personal data' });
    const openSheet = () => page.getByRole('main').getByRole('button', { name: 'Create PDF' }).click();
    // Waits for the sheet to close before reading, because the frame then shows the preview.
    const preview = async () => {
      await inSheet('Show preview').click();
      await sheet.waitFor({ state: 'detached' });
      return textOf(await shownReport(page));
    };
    await openRow(page, 0);

    await openSheet();
    await inSheet('Select none').click();
    // With nothing selected there is nothing to preview or print, so both buttons are off.
    expect([await inSheet('Show preview').isDisabled(), await inSheet('Create PDF').isDisabled()]).toEqual([
      true,
      true,
    ]);
    for (const name of ['Call queues', 'Voice-enabled users']) await inSheet(name).click();
    await inSheet('Move down').first().click();
    await masking.click();
    await sheet.getByRole('tab', { name: 'Français' }).click();
    // Fresh settings and data reach the store while the sheet is open. The form must keep what was
    // chosen so far, which the caption and the list confirm next.
    await store.evaluate(async (handle) => {
      handle.getState().setSettings(await window.api.getSettings());
      await handle.getState().refreshData();
    });
    expect(await sheet.locator('figcaption').textContent()).toBe('4 sections · A4 · FR · masked');
    // After the move, the call queues stand second. The text joins the number and the title
    // without a space.
    expect(await sheet.getByRole('listitem').nth(1).textContent()).toBe("03Files d'attente");
    expect(await accessibilityFaults(page)).toEqual([]);
    expect(await preview()).not.toContain('Peeters');
    await page.getByText('Preview Privacy · Français · masked — this is exactly the source of the PDF').waitFor();

    const copy = join(home.root, 'copy.html');
    desktop.choose(copy);
    await exportAs(page, 'HTML copy');
    await page.getByText('HTML copy saved').waitFor();
    // The copy is made of the preview on screen: it is French, as chosen in the sheet.
    expect(readFileSync(copy, 'utf8').includes('<html lang="fr">')).toBe(true);

    desktop.choose(home.documents);
    await exportAs(page, 'CSV files');
    await page.getByText('6 CSV files saved').waitFor();
    await page.getByText(home.documents, { exact: true }).waitFor();

    // Two previews differ in nothing but the name, so the second must not show the first one
    // again. The caption proves that the form also survives being closed and reopened.
    for (const name of ['Kim', 'Noor']) {
      await openSheet();
      expect(await sheet.locator('figcaption').textContent()).toBe('4 sections · A4 · FR · masked');
      await sheet.getByRole('textbox', { name: 'Prepared by' }).fill(`  ${name}   Maes `);
      expect(await preview()).toContain(`${name} Maes`);
    }

    await openSheet();
    const pdf = join(home.root, 'report.pdf');
    desktop.choose(pdf);
    await inSheet('Create PDF').click();
    await page.getByText('PDF generated').waitFor();
    expect(desktop.calls('zenity').join()).toMatch(/Quorvane_Anna_Bakery_\d{8}_privacy_FR\.pdf/);
    // The date in the PDF is written the way of the report's language, here Belgian French.
    expect(pdfPages(pdf)[1]).toContain(new Date(latest.createdAt).toLocaleString('fr-BE'));
    expect(pdfPages(pdf).join()).not.toContain('Peeters');
    await buttonOf(page, 'Show original').click();
    // The button disappears with the preview, so the focus needs a new place.
    expect(await focusLost(page)).toBe(false);
    expect(await textOf(await shownReport(page))).not.toContain('Noor Maes');

    await openSheet();
    // Going back to the original also ends the kept form: masking is off again.
    expect(await masking.isChecked()).toBe(false);
    await sheet.getByRole('tab', { name: 'Nederlands' }).click();
    // Asks for a preview and opens another report in the same task, so the preview can only be
    // ready after the reader has moved on.
    await inSheet('Show preview').evaluate(
      (request: HTMLElement, { handle, other }) => {
        request.click();
        handle.getState().openViewer(other.htmlPath, other.id);
      },
      { handle: store, other: older },
    );
    // The file shows that the preview of the first export was really made, under that export's id.
    await expect
      .poll(() => existsSync(join(home.temp, 'quorvane', 'studio', `${latest.id}_technical_nl.html`)))
      .toBe(true);
    // One more round trip to the program gives the preview's answer time to arrive. The older
    // report must still be the one on screen.
    await api.getVersion();
    expect(await textOf(await shownReport(page))).toBe('The older report');

    // Takes away the data that a new preview of this report is built from, while the report itself
    // can still be shown.
    rmSync(older.jsonPath);
    await openSheet();
    await inSheet('Select none').click();
    await inSheet('Checks').click();
    const checks = sheet.getByRole('switch', { name: /^Checks/ });
    // The checks are the sole choice here, so switching them off leaves nothing to print and
    // disables both buttons again.
    await checks.click();
    for (const name of ['Show preview', 'Create PDF']) expect(await inSheet(name).isDisabled()).toBe(true);
    await checks.click();
    expect(await sheet.getByRole('switch', { name: /^Changes/ }).isDisabled()).toBe(true);
    await inSheet('Show preview').click();
    // The sheet stays open when a preview fails and shows the error itself.
    expect(await sheet.getByRole('alert').textContent()).toMatch(/^Error invoking .* no longer available$/);
    expect(await accessibilityFaults(page)).toEqual([]);

    desktop.choose(pdf);
    // In one task, so that the sheet has closed when the failure comes.
    await sheet.getByRole('button', { name: /^(Cancel|Create PDF)$/ }).evaluateAll((buttons) => {
      // Reversed so that "Create PDF" is clicked before "Cancel" closes the sheet. The failure
      // then has no sheet to appear in and must be told on the page.
      for (const button of buttons.reverse()) (button as HTMLElement).click();
    });
    await page.getByText('PDF generation failed').waitFor();
    expect(await errors()).toEqual([]);
  },
);
