import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { createHome } from '../e2e/harness/home';
import { launchApp } from '../e2e/harness/launch';
import { seedPortfolio } from '../e2e/harness/portfolio';
import { sidebarEntry, uiReady } from '../e2e/harness/ui';
import { createTeamsStandIn } from '../standIns/teams';
import { median, report } from './timing/measure';

const CUSTOMERS = 200;
const EXPORTS_EACH = 20;
const RUNS = 7;
/** Lets the entrance of the page before come to rest. */
const REST_MS = 1500;
/** A quick typist. */
const KEY_GAP_MS = 80;
const QUERY = 'zorggroep de';
const A_CUSTOMER = /(Bakkerij|Zorggroep|Notariaat|Advocaten) .*\d/;

/** From the click in the sidebar until a frame with customers is drawn. The old page's exit takes 140 ms of it. */
async function openingMs(page: Page, entry: string): Promise<number> {
  await sidebarEntry(page, 'Settings').click();
  await page.waitForTimeout(REST_MS);
  return sidebarEntry(page, entry).evaluate(async (button: HTMLElement, customer) => {
    const start = performance.now();
    button.click();
    do await new Promise(requestAnimationFrame);
    while (!customer.test(document.querySelector('main')?.textContent ?? ''));
    await new Promise((drawn) => setTimeout(drawn));
    return performance.now() - start;
  }, A_CUSTOMER);
}

/** Types the query and takes it back; a key lasts from its press until the frame after it is drawn. */
async function slowestKeyMs(page: Page): Promise<number> {
  const search = page.getByRole('searchbox');
  const watch = await search.evaluateHandle((input) => {
    const times: number[] = [];
    const time = ({ timeStamp }: Event) =>
      requestAnimationFrame(() => setTimeout(() => times.push(performance.now() - timeStamp)));
    // The key's own input event follows in the same turn, before any frame.
    input.addEventListener('keydown', time);
    return { times, stop: () => input.removeEventListener('keydown', time) };
  });
  await search.pressSequentially(QUERY, { delay: KEY_GAP_MS });
  if ((await page.getByRole('main').getByText('Bakkerij').filter({ visible: true }).count()) > 0) {
    throw new Error('The search did not narrow the list.');
  }
  for (const _ of QUERY) await page.keyboard.press('Backspace', { delay: KEY_GAP_MS });
  return watch.evaluate(({ times, stop }) => {
    stop();
    return Math.max(...times);
  });
}

async function medianOf(measure: () => Promise<number>): Promise<number> {
  const times: number[] = [];
  for (let run = 0; run < RUNS; run++) times.push(await measure());
  return median(times);
}

async function measureOpening(page: Page, label: string, entry: string): Promise<void> {
  report(`${label}: opening`, await medianOf(() => openingMs(page, entry)), 'ms', { atMost: 300 });
  await page.waitForTimeout(REST_MS);
}

async function measureList(page: Page, label: string, entry: string): Promise<void> {
  await measureOpening(page, label, entry);
  report(`${label}: slowest key in the search`, await medianOf(() => slowestKeyMs(page)), 'ms', { atMost: 100 });
}

const home = createHome();
seedPortfolio(home, CUSTOMERS, EXPORTS_EACH);
const { page, close } = await launchApp(home, { env: createTeamsStandIn(join(home.root, 'teams')).env });
try {
  await uiReady(page);
  await measureOpening(page, `dashboard of ${CUSTOMERS} customers, ${CUSTOMERS * EXPORTS_EACH} exports`, 'Portfolio');
  await measureList(page, 'customers as a list', 'Customers');
  await page.getByRole('tab', { name: 'Grid' }).click();
  await measureList(page, 'customers as a grid', 'Customers');
  await measureList(page, 'history', 'Exports');
} finally {
  await close();
  home.remove();
}
