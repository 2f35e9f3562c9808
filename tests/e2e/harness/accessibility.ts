import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from 'playwright-core';

const SETTLING_FRAMES = 12;
const LATEST_ENTRANCE_MS = 5000;

/** What would seriously hinder someone on the screen as it stands, a line per element. Expect it to be empty. */
export async function accessibilityFaults(page: Page): Promise<string[]> {
  await settled(page);
  // Its usual mode sums up in a second page, which our window does not allow.
  const { violations } = await new AxeBuilder({ page }).setLegacyMode().analyze();
  const serious = violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`));
  return [...serious, ...(await neverFadedIn(page))];
}

/** An item that is drawn after its list's entrance has begun can stay transparent, which a locator takes for visible. */
function neverFadedIn(page: Page): Promise<string[]> {
  return page.evaluate(async (waitMs) => {
    const unseen = () =>
      [...document.querySelectorAll<HTMLElement>('main [style*=opacity]')]
        .filter(({ style, textContent }) => textContent && Number.parseFloat(style.opacity) < 0.01)
        // What lies at the window's lower edge or beyond may wait until it is scrolled to.
        .filter((element) => element.getBoundingClientRect().top < innerHeight - 100)
        .map(({ textContent }) => `unseen: ${textContent}`);
    const end = performance.now() + waitMs;
    while (unseen().length > 0 && performance.now() < end) await new Promise(requestAnimationFrame);
    return unseen();
  }, LATEST_ENTRANCE_MS);
}

/** Waits until nothing fades any more: half-faded text has too little contrast. */
export async function settled(page: Page): Promise<void> {
  await page.evaluate(async (frames) => {
    const look = () =>
      [...document.querySelectorAll('body, body *')]
        .filter((element) => element.textContent)
        .map((element) => getComputedStyle(element))
        .map(({ opacity, color, backgroundColor }) => opacity + color + backgroundColor)
        .join();
    for (let still = 0, before = look(); still < frames; ) {
      await new Promise(requestAnimationFrame);
      const now = look();
      still = now === before ? still + 1 : 0;
      before = now;
    }
  }, SETTLING_FRAMES);
}
