/*
 * Measures how soon the program paints and can be used, set against a bare browser window of the
 * same size, and then how long a small and a very large request from the page take. The starts
 * share one home, so all but the first find what an earlier start left there. The large answer
 * comes from a generated export that is stored before the program is launched.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { launchBrowser } from '../../src/platform/browser/launchBrowser';
import { WINDOW_SIZE } from '../../src/platform/window/size';
import { SHORTEST_SPLASH_MS } from '../../src/ui/shell/boot/boot';
import { createHome, type Home } from '../e2e/harness/home';
import { launchApp } from '../e2e/harness/launch';
import { uiReady } from '../e2e/harness/ui';
import { median, medianMs, report, reportRatio } from './timing/measure';

const STARTS = 7;
const SMALL_REQUESTS = 300;
const LARGE_ANSWER_BYTES = 20_000_000;

/** By the page's own clock, so that attaching to it does not count. */
function firstPaintAt(page: Page): Promise<number> {
  return page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        // The paint has often happened before this observer exists. The buffered option delivers
        // such earlier entries too; without it the promise might never settle.
        new PerformanceObserver((paints) => {
          const [paint] = paints.getEntriesByName('first-contentful-paint');
          // The start time counts from the page's own time origin. Adding that origin gives
          // milliseconds since the epoch, which can be compared with the Date.now() taken in the
          // test process.
          if (paint) resolve(performance.timeOrigin + paint.startTime);
        }).observe({ type: 'paint', buffered: true });
      }),
  );
}

async function bareStartMs(home: Home): Promise<number> {
  const start = Date.now();
  // One character, or there is nothing to paint.
  const switches = ['--app=data:text/html,x', `--window-size=${WINDOW_SIZE.width},${WINDOW_SIZE.height}`];
  const { context, close } = await launchBrowser(join(home.root, 'bare'), switches);
  const page = context.pages()[0] ?? (await context.waitForEvent('page'));
  // A new window can still hold its blank first document, whose paint is not the one to be
  // measured.
  await page.waitForURL(/^data:/);
  const paintedAt = await firstPaintAt(page);
  await close();
  return paintedAt - start;
}

async function programStart(home: Home): Promise<{ paintMs: number; usableMs: number }> {
  const start = Date.now();
  const app = await launchApp(home);
  await uiReady(app.page);
  // Taken before the paint is asked for, so that the extra question to the page does not add to
  // the figure.
  const usableMs = Date.now() - start;
  const paintedAt = await firstPaintAt(app.page);
  await app.close();
  return { paintMs: paintedAt - start, usableMs };
}

async function measureStart(home: Home): Promise<void> {
  const bare: number[] = [];
  const paints: number[] = [];
  const usable: number[] = [];
  // The bound is inclusive, so this makes eight rounds. The medians leave out the first, a cold
  // start, and rest on the other seven. Bare and full starts alternate, so a slow spell of the
  // machine touches both.
  for (let run = 0; run <= STARTS; run++) {
    bare.push(await bareStartMs(home));
    const { paintMs, usableMs } = await programStart(home);
    paints.push(paintMs);
    usable.push(usableMs);
  }
  reportRatio('second start / bare browser, ms', median(paints.slice(1)), median(bare.slice(1)), { atMost: 2 });
  report('second start until the first page can be used', median(usable.slice(1)), 'ms');
  report('of which the splash stays up in any case', SHORTEST_SPLASH_MS, 'ms');
}

function storeLargeSnapshot(home: Home): string {
  const user = (index: number) => ({
    identity: crypto.randomUUID(),
    displayName: `Zoë Peeters ${index}`,
    userPrincipalName: `zoe.peeters${index}@example.com`,
    lineUri: `tel:+3292${index}`,
    enterpriseVoiceEnabled: true,
  });
  // A user with a five-digit index takes about 193 characters, so 20,000,000 / 193 gives roughly
  // 103,600 users. The index 50,000 stands for the usual length, as most of the indexes have five
  // or six digits.
  const length = Math.ceil(LARGE_ANSWER_BYTES / JSON.stringify(user(50_000)).length);
  const jsonPath = join(home.documents, 'export.json');
  writeFileSync(jsonPath, JSON.stringify({ users: Array.from({ length }, (_, index) => user(index)) }));
  home.write('history.json', [{ id: 'large', profileId: 'p', createdAt: new Date().toISOString(), jsonPath }]);
  return jsonPath;
}

async function measureRequests(home: Home): Promise<void> {
  const jsonPath = storeLargeSnapshot(home);
  const { page, close } = await launchApp(home);
  try {
    const smallRequests = () =>
      page.evaluate(async (count) => {
        // The loop runs inside the page, so the way from the test to the page is travelled once
        // per 300 requests and hardly weighs on the average.
        for (let request = 0; request < count; request++) await window.api.getSettings();
      }, SMALL_REQUESTS);
    report('small request (getSettings)', (await medianMs(smallRequests)) / SMALL_REQUESTS, 'ms', { atMost: 5 });

    const largeRequest = () =>
      page.evaluate(async (path) => {
        // The check is made in the page and nothing is returned, because handing the snapshot on
        // to the test would add a second transfer of 20 MB to the time.
        if (!(await window.api.loadSnapshot(path))?.users.length) throw new Error('The snapshot did not arrive.');
      }, jsonPath);
    report('answer of 20 MB (loadSnapshot, reading included)', await medianMs(largeRequest), 'ms', { atMost: 1250 });
  } finally {
    await close();
  }
}

const home = createHome();
try {
  await measureStart(home);
  await measureRequests(home);
} finally {
  home.remove();
}
