/*
 * Measures in the running program how long a huge file takes to appear, first when it is imported
 * and then when it is opened again from the list. While that happens, one loop in the page times
 * the frames and another times small requests to the back end. Each kind of file gets its own home
 * and its own start of the program, so that no kind profits from an earlier one.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { settled } from '../e2e/harness/accessibility';
import { createHome } from '../e2e/harness/home';
import { launchApp } from '../e2e/harness/launch';
import { uiReady } from '../e2e/harness/ui';
import { HUGE_FILES } from './data/sbcFiles';
import { report, type Target } from './timing/measure';

/** Watches every frame, and asks the back end again and again, until an import has been on screen for a moment. */
function watchOpening(page: Page) {
  return page.evaluate(async () => {
    const start = performance.now();
    // As long as no panel has been seen, shownAt is infinite and the watch ends 60 seconds after
    // its start. The time reported is then infinite too, which misses its target.
    let [last, shownAt, stallMs, waitMs] = [start, Number.POSITIVE_INFINITY, 0, 0];
    // With a panel first seen 2,000 ms after the start, the watch ends at the first frame later
    // than 2,500 ms, so work that follows the first display still counts. Both loops use this
    // test, but only the frame loop moves `last`.
    const isOver = () => last > Math.min(shownAt + 500, start + 60_000);
    const asking = (async () => {
      while (!isOver()) {
        const asked = performance.now();
        await window.api.sbcList();
        waitMs = Math.max(waitMs, performance.now() - asked);
        await new Promise((later) => setTimeout(later, 20));
      }
    })();
    while (!isOver()) {
      await new Promise(requestAnimationFrame);
      const now = performance.now();
      stallMs = Math.max(stallMs, now - last);
      // The minimum keeps the first sighting, since the panel is found again in each later frame.
      if (document.querySelector('[role="tabpanel"]')) shownAt = Math.min(shownAt, now);
      last = now;
    }
    await asking;
    return { ms: shownAt - start, stallMs, waitMs };
  });
}

async function measure(page: Page, label: string, begin: () => Promise<void>, stall?: Target): Promise<void> {
  await settled(page);
  // The watch is sent to the page before the action begins, so the start of the work falls within
  // it.
  const [{ ms, stallMs, waitMs }] = await Promise.all([watchOpening(page), begin()]);
  report(`${label}: shown after`, ms, 'ms', { atMost: 60_000 });
  report(`${label}: longest stall of the window`, stallMs, 'ms', stall);
  report(`${label}: longest wait of a request, with such stalls`, waitMs, 'ms', stall);
  // A panel that stayed on screen would make the next watch see a result in its very first frame.
  await page.getByRole('main').getByRole('button', { name: 'Close' }).click();
}

for (const [kind, textOf] of Object.entries(HUGE_FILES)) {
  const home = createHome();
  const file = join(home.userData, 'huge.ini');
  // No device writes such a row, and its stall is one call of the browser's own parser.
  const stall = kind === 'one row of 300,000 values' ? undefined : { atMost: 500 };
  const { page, close } = await launchApp(home);
  try {
    console.log(`  ${kind}`);
    writeFileSync(file, textOf());
    await uiReady(page);
    await page.keyboard.press('Control+4');
    const main = page.getByRole('main');
    await measure(page, 'imported', () => page.locator('input[type=file][accept^=".ini"]').setInputFiles(file), stall);
    await measure(page, 'opened again', () => main.getByRole('button', { name: 'huge.ini' }).click(), stall);
  } finally {
    await close();
    home.remove();
  }
}
