import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { BrowserContext, Page } from 'playwright-core';
import { cleanupTemp } from '../../core/storage/tempFolder';
import { launchBrowser } from '../browser/launchBrowser';
import { HEADLESS } from '../browser/switches';
import { unlessRefused } from '../browser/unlessRefused';
import { onShutdown } from '../shutdown';
import { printingT } from './messages';

/** Long enough to serve a preview and the PDF that follows it. */
const IDLE_MS = 30_000;

/** One run of the browser, shared by the jobs that come while it lasts. */
interface Run {
  readonly context: Promise<BrowserContext>;
  readonly end: () => Promise<void>;
  jobs: number;
  idleTimer?: NodeJS.Timeout;
}

let current: Run | undefined;

/**
 * Gives `work` an empty page of its own in a browser without a window, which starts on demand and ends when idle.
 * Fails when the work takes longer than `limitMs`.
 */
export async function withHeadlessPage<Result>(
  limitMs: number,
  work: (page: Page) => Promise<Result>,
): Promise<Result> {
  current ??= startRun();
  const run = current;
  run.jobs++;
  clearTimeout(run.idleTimer);
  try {
    return await withinLimit(limitMs, onNewPage(run, work));
  } catch (error) {
    // The browser may hang or be gone; the next job gets a new one.
    retire(run);
    throw error;
  } finally {
    await release(run);
  }
}

/** Completes when the browser has ended and its folder is gone. */
export async function endHeadlessBrowser(): Promise<void> {
  await current?.end();
}

function startRun(): Run {
  // A profile serves one browser at a time, and a sample report may be printed while the application runs.
  const folder = mkdtempSync(join(tmpdir(), 'qua-print-'));
  const launching = launchBrowser(folder, HEADLESS);
  const end = async () => {
    retire(run);
    clearTimeout(run.idleTimer);
    await launching.then(
      (browser) => browser.close(),
      () => {},
    );
    cleanupTemp(folder);
    withdraw();
  };
  const withdraw = onShutdown(end);
  const run: Run = { context: launching.then(({ context }) => context.once('close', () => retire(run))), end, jobs: 0 };
  return run;
}

function retire(run: Run): void {
  if (current === run) current = undefined;
}

async function release(run: Run): Promise<void> {
  if (--run.jobs > 0) return;
  if (current === run) run.idleTimer = setTimeout(run.end, IDLE_MS);
  else await run.end();
}

async function onNewPage<Result>(run: Run, work: (page: Page) => Promise<Result>): Promise<Result> {
  const context = await run.context;
  const page = await unlessRefused(context.newPage());
  // The job's limit stands for the driver's own.
  page.setDefaultTimeout(0);
  try {
    return await work(page);
  } finally {
    await page.close();
  }
}

function withinLimit<Result>(limitMs: number, work: Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(printingT().pageHangs(Math.round(limitMs / 1000)))), limitMs);
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
