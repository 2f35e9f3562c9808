import type { Locator, Page } from 'playwright-core';
import { settled } from '../e2e/harness/accessibility';
import { createHome } from '../e2e/harness/home';
import { launchApp } from '../e2e/harness/launch';
import { navigate, storeTenants } from '../e2e/harness/tenants';
import { largeTenant } from './data/largeTenant';
import { median, report } from './timing/measure';
import { pressMs } from './timing/pressMs';

interface Tab {
  readonly title: string;
  /** A selector of what is only there once the tab shows the tenant. */
  readonly shows: string;
  /** Typed into the tab's search field, key by key. */
  readonly searches?: readonly string[];
  /** A switch inside the tab that leads to another view with the same search. */
  readonly otherView?: string;
  /** For a tab that is driven by other keys than a search's. */
  readonly measureKeys?: (page: Page, label: string) => Promise<void>;
}

const TABS: readonly Tab[] = [
  {
    title: 'Call circuit',
    shows: '[data-lane]',
    searches: ['vestiging 12', 'support', '02 500 01'],
    otherView: 'Table',
  },
  { title: 'Business hours', shows: '[aria-setsize="800"]' },
  { title: 'Numbers', shows: 'td b', searches: ['vestiging 12', 'peeters', '+3292019'] },
  { title: 'Routing', shows: 'button[aria-label^="sbc1."]' },
  { title: 'Search & trace', shows: '[role="option"]', searches: ['vestiging 12', 'lotte peeters', '09 201 99 98'] },
  { title: 'What if I call?', shows: 'ol[aria-live] li', measureKeys: measureCall },
];

const RUNS = 5;
const SEARCH_FIELD = 'main input[type="search"]';

/** For each key of the text, the time until a frame has been drawn with its results. */
function keystrokesMs(field: Locator, text: string): Promise<number[]> {
  return field.evaluate(async (input: HTMLInputElement, keys) => {
    input.focus();
    input.select();
    const times: number[] = [];
    for (const key of keys) {
      await new Promise((rested) => setTimeout(rested, 80));
      const start = performance.now();
      document.execCommand('insertText', false, key);
      do await new Promise(requestAnimationFrame);
      while (document.querySelector('main [aria-busy="true"]'));
      await new Promise((drawn) => setTimeout(drawn));
      times.push(performance.now() - start);
    }
    return times;
  }, text);
}

async function measureSearches(page: Page, label: string, searches: readonly string[]): Promise<void> {
  await settled(page);
  report(`${label}: elements drawn`, await page.locator('main *').count(), '', { atMost: 3000 });
  for (const text of searches) {
    const runs: number[][] = [];
    while (runs.length < RUNS) runs.push(await keystrokesMs(page.locator(SEARCH_FIELD), text));
    const slowest = Math.max(...[...text].map((_, key) => median(runs.map((times) => times[key] ?? Number.NaN))));
    report(`${label}: slowest keystroke of "${text}"`, slowest, 'ms', { atMost: 50 });
  }
}

async function measureCall(page: Page, label: string): Promise<void> {
  await page.getByLabel('Time of the call').fill('2026-03-03T11:00');
  const steps = page.getByRole('list', { name: 'Expected route' });
  const times: number[] = [];
  while (times.length < RUNS) {
    await settled(page);
    // Whichever key it is, its menu goes and further steps come.
    const before = await steps.getByRole('listitem').count();
    times.push(await pressMs(steps.getByRole('button').last(), `ol[aria-live] > :nth-child(${before + 1})`));
    await page.getByRole('button', { name: 'Clear choices' }).click();
  }
  report(`${label}: a menu key`, median(times), 'ms', { atMost: 50 });
}

async function measureTab(page: Page, { title, shows, searches = [], otherView, measureKeys }: Tab): Promise<void> {
  const entry = page.getByRole('navigation').getByRole('button', { name: title });
  const visits: number[] = [];
  while (visits.length <= RUNS) {
    await navigate(page, 'Reports');
    await settled(page);
    visits.push(await pressMs(entry, shows));
  }
  const [first = Number.NaN, ...later] = visits;
  report(`${title}: first visit`, first, 'ms', { atMost: 1000 });
  report(`${title}: later visit`, median(later), 'ms', { atMost: 150 });

  await measureSearches(page, title, searches);
  await measureKeys?.(page, title);
  if (!otherView) return;
  await page.locator(SEARCH_FIELD).clear();
  await page.getByRole('tab', { name: otherView }).click();
  await measureSearches(page, `${title}, ${otherView}`, searches);
}

const home = storeTenants(createHome(), { Large: largeTenant() });
const { page, close } = await launchApp(home);
try {
  await navigate(page, 'Large');
  // The overview reads the snapshot, as it does for everyone who opens a customer.
  await page.getByRole('main').getByText('score', { exact: true }).waitFor();
  for (const tab of TABS) await measureTab(page, tab);
} finally {
  await close();
  home.remove();
}
