/*
 * Times the Calls tab in the running app with 300,000 imported records, once per kind of data.
 * Each round seeds a home folder, imports the CSV from this process, and only then launches the
 * app on it. The measurements build on each other in one window: opening the tab, changing the
 * time window, then typing a search. Most figures have a limit; those without one are only
 * reported.
 */
import { ok } from 'node:assert';
import { join } from 'node:path';
import type { Locator, Page } from 'playwright-core';
import { sampleSnapshot } from '../../src/snapshot/demo/samples';
import { settled } from '../e2e/harness/accessibility';
import { createHome } from '../e2e/harness/home';
import { launchApp } from '../e2e/harness/launch';
import { seedStores, writeExport } from '../e2e/harness/seed';
import { sidebarEntry, uiReady } from '../e2e/harness/ui';
import { customer } from '../support/stores/customers';
import { BUSY_ZONE, callFlowCsv, directRoutingCsv } from './data/callExports';
import { prepareImport } from './data/wizardImport';
import { median, report } from './timing/measure';
import { pressMs } from './timing/pressMs';

const ROWS = 300_000;
const PAGE_ROWS = 150;
/**
 * Rows count only inside a container that is no longer busy, so rows left standing during a reload
 * don't end a measurement early.
 */
const ROWS_SHOWN = '[aria-busy="false"] tr[data-clickable]';
const profile = customer('Busy', { id: 'acme', favorite: true, timeZone: BUSY_ZONE });

async function importCsv(path: string, csv: string): Promise<void> {
  const importInto = await prepareImport(path, csv);
  await importInto(profile.id);
}

/** Watches every frame from the press until a whole page of journeys stands. */
function open(tab: Locator) {
  // The function runs inside the page and cannot see the constants of this module, so the selector
  // and row count go in as an argument.
  return tab.evaluate(
    async (button: HTMLElement, { rows, wanted }) => {
      const start = performance.now();
      let [last, stallMs, silentMs, loadingMs] = [start, 0, 0, 0];
      button.click();
      for (let shown = 0; shown < wanted; ) {
        // Taken before the new count, so the frame in which the first rows appear still belongs to
        // the wait.
        const hadRows = shown > 0;
        shown = document.querySelectorAll(rows).length;
        await new Promise(requestAnimationFrame);
        const now = performance.now();
        // The longest gap between two frames: a main thread blocked for 180 ms shows up as a gap
        // of at least that.
        stallMs = Math.max(stallMs, now - last);
        const status = document.querySelector('main [role="status"]')?.textContent;
        // Time is silent while there is neither a status text nor a row. A status that doesn't
        // start with “Loading” adds to neither sum.
        if (!status && !hadRows) silentMs += now - last;
        else if (status?.startsWith('Loading')) loadingMs += now - last;
        last = now;
      }
      return { ms: last - start, stallMs, silentMs, loadingMs };
    },
    { rows: `main ${ROWS_SHOWN}`, wanted: PAGE_ROWS },
  );
}

/** From a keystroke until the frame that shows its letter, and until the one that shows its rows. */
function keystroke(search: Locator, letter: string) {
  return search.evaluate(async (input: HTMLElement, text) => {
    // A frame callback runs before the browser paints; the timeout set inside it lets that frame
    // go first.
    const drawn = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)));
    const start = performance.now();
    input.focus();
    document.execCommand('insertText', false, text);
    await drawn();
    const letterMs = performance.now() - start;
    while (input.closest('[aria-busy="true"]')) await drawn();
    return { letterMs, rowsMs: performance.now() - start };
  }, letter);
}

async function measure(page: Page, query: string): Promise<void> {
  await sidebarEntry(page, profile.name).click();
  await settled(page);
  const opening = await open(sidebarEntry(page, 'Calls'));
  report('journeys shown after', opening.ms, 'ms', { atMost: 15_000 });
  report('of which for bringing the records to the worker', opening.loadingMs, 'ms');
  report('of which without a sign of progress', opening.silentMs, 'ms', { atMost: 500 });
  report('longest stall of the window meanwhile', opening.stallMs, 'ms', { atMost: 200 });

  // Ends on “All”, so the search below covers every record. Without `exact`, “All” would also
  // match a name such as “Calls”, which contains those letters.
  for (const name of ['Calendar day', 'All']) {
    await settled(page);
    const ms = await pressMs(page.getByRole('tab', { name, exact: true }), ROWS_SHOWN);
    report(`change of window to "${name}"`, ms, 'ms', { atMost: 1000 });
  }
  const keys = [];
  for (const letter of query) {
    await settled(page);
    keys.push(await keystroke(page.getByRole('searchbox'), letter));
  }
  // A query without matches would make the last timings meaningless, so some rows must be left.
  ok(await page.locator(ROWS_SHOWN).count());
  report('slowest keystroke in the search', Math.max(...keys.map(({ letterMs }) => letterMs)), 'ms', { atMost: 100 });
  report('its rows follow after (median)', median(keys.map(({ rowsMs }) => rowsMs)), 'ms');
}

// The queries fit the generated data: row 252 has queue `cq-team12` and `agent.number52`, and row
// 12,345 has caller `+32470012345`.
for (const [kind, csvOf, query] of [
  ['call flows', callFlowCsv, 'team12 number52'],
  ['Direct Routing', directRoutingCsv, '+32470012345'],
] as const) {
  const home = createHome();
  try {
    const history = [writeExport(join(home.documents, 'export'), sampleSnapshot(profile))];
    seedStores(home, { profiles: [profile], history, settings: { logLevel: 'warn' } });
    // The import runs in this process, so its stores must point at the app's data folder before
    // the launch.
    process.env.QUA_USER_DATA_DIR = home.userData;
    await importCsv(join(home.documents, 'calls.csv'), csvOf(ROWS, Date.now()));
    const { page, close } = await launchApp(home);
    console.log(`  300,000 records of ${kind}`);
    await uiReady(page)
      .then(() => measure(page, query))
      .finally(close);
  } finally {
    home.remove();
  }
}
