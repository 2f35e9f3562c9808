/*
 * Measures the finished report in a real browser: opening, sorting, clearing a filter and
 * printing. Reading costs are differences of a running counter of main-thread work, while printing
 * is timed by the clock and, on Linux, watched for memory. Both parts share one temporary folder,
 * which is removed at the end even after a failure.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { BrowserContext, CDPSession, Page } from 'playwright-core';
import { launchBrowser } from '../../src/platform/browser/launchBrowser';
import { HEADLESS } from '../../src/platform/browser/switches';
import { endHeadlessBrowser } from '../../src/platform/printing/headlessBrowser';
import { printToPdf } from '../../src/platform/printing/printToPdf';
import { generateReportHtml } from '../../src/report/assemble';
import { largeTenant } from './data/largeTenant';
import { median, report, reportRatio } from './timing/measure';

const RUNS = 5;
const OPENING_LIMIT_MS = 300_000;
const MEMORY_CHECK_MS = 250;

interface OpenPage {
  readonly page: Page;
  readonly session: CDPSession;
}

/** What the page's main thread has worked so far; waiting for a busy machine does not count. */
async function workedMs({ session }: OpenPage): Promise<number> {
  const { metrics } = await session.send('Performance.getMetrics');
  // The metric is in seconds. If it is missing, NaN runs through to the result instead of passing
  // for zero work.
  return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN);
}

/** The work until the next frame is drawn. */
async function costMs(opened: OpenPage, action: (page: Page) => Promise<unknown>): Promise<number> {
  const before = await workedMs(opened);
  await action(opened.page);
  // A frame callback runs before painting; the timeout set inside it runs in a later task, so the
  // style and layout work of that frame is counted.
  await opened.page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn))));
  return (await workedMs(opened)) - before;
}

async function openPage(context: BrowserContext): Promise<OpenPage> {
  const page = await context.newPage();
  await page.setViewportSize({ width: 1440, height: 900 });
  const session = await context.newCDPSession(page);
  // Thread ticks count processor time of the thread, not time on the clock. The domain must be
  // enabled before the first metrics are read.
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  return { page, session };
}

/**
 * Index 1 is the second column heading of the users' table.
 */
const sortByNumber = () => document.querySelectorAll<HTMLElement>('#tbl-users th')[1]?.click();

function search(text: string): void {
  const field = document.querySelector<HTMLInputElement>('#q-users');
  if (field) field.value = text;
  // Setting a value from a script fires no input event, so the page's filter has to be told.
  field?.dispatchEvent(new Event('input'));
}

async function measureReading(folder: string): Promise<void> {
  const html = generateReportHtml(largeTenant());
  const write = (name: string, text: string) => {
    writeFileSync(join(folder, name), text);
    return pathToFileURL(join(folder, name)).href;
  };
  // The hidden copy is parsed in full but needs no layout, so comparing the two shows what layout
  // and drawing add.
  const addresses = {
    parsing: write('parsing.html', html.replace('<html', '<html style="display: none"')),
    opening: write('report.html', html),
  };
  const times = { parsing: [], opening: [], sorting: [], clearing: [] } as Record<string, number[]>;
  const { context, close } = await launchBrowser(join(folder, 'profile'), HEADLESS);
  // Both variants take turns in each run, and each gets a new page, so no sorting or filter
  // carries over.
  for (let run = 0; run < RUNS; run++) {
    for (const [name, address] of Object.entries(addresses)) {
      const opened = await openPage(context);
      times[name]?.push(await costMs(opened, (page) => page.goto(address, { timeout: OPENING_LIMIT_MS })));
      if (name === 'opening') {
        times.sorting?.push(await costMs(opened, (page) => page.evaluate(sortByNumber)));
        // Filtering is left out of the timing; it only sets the stage for clearing, which has to
        // bring back all the rows.
        await opened.page.evaluate(search, 'peeters');
        times.clearing?.push(await costMs(opened, (page) => page.evaluate(search, '')));
      }
      await opened.page.close();
    }
  }
  await close();
  const { parsing = [], opening = [], sorting = [], clearing = [] } = times;
  reportRatio('20,000 users: opening / only parsing, ms', median(opening), median(parsing), { atMost: 1.5 });
  report('20,000 users: sorting a column', median(sorting), 'ms', { atMost: 500 });
  report('20,000 users: clearing a filter', median(clearing), 'ms', { atMost: 500 });
}

/** Linux only: the peak of the largest process of the browser that prints. */
function printingPeakGib(): number {
  // Entries of /proc that are no processes, and processes that end between listing and reading,
  // throw and count as 0.
  const peaks = readdirSync('/proc').map((id) => {
    try {
      if (!readFileSync(`/proc/${id}/cmdline`, 'utf8').includes('qua-print-')) return 0;
      return Number(/VmHWM:\s*(\d+)/.exec(readFileSync(`/proc/${id}/status`, 'utf8'))?.[1] ?? 0);
    } catch {
      return 0;
    }
  });
  // The kernel gives the peak in kB, so dividing by 1024² makes GiB: 3,145,728 becomes 3.
  return Math.max(...peaks) / 1024 ** 2;
}

async function measurePrinting(): Promise<void> {
  const html = generateReportHtml(largeTenant(0.5));
  let peak = 0;
  // False on other systems, where neither the timer nor the memory report exists.
  const watch =
    process.platform === 'linux' &&
    setInterval(() => {
      // Keeps the highest value seen, since a process takes its own peak with it when it ends.
      peak = Math.max(peak, printingPeakGib());
    }, MEMORY_CHECK_MS);
  const start = performance.now();
  await printToPdf(html);
  report('10,000 users: printing', (performance.now() - start) / 1000, 's');
  if (watch) {
    clearInterval(watch);
    report('10,000 users: largest process while printing', peak, 'GiB', { atMost: 3 });
  }
  await endHeadlessBrowser();
}

const folder = mkdtempSync(join(tmpdir(), 'qua-report-page-'));
try {
  await measureReading(folder);
  await measurePrinting();
} finally {
  rmSync(folder, { recursive: true, force: true, maxRetries: 5 });
}
