import type { Locator } from 'playwright-core';

/** From the press until the frame that shows the result has been drawn, by the page's own clock. */
export function pressMs(button: Locator, shows: string, within = 'main'): Promise<number> {
  return button.evaluate(async (element: HTMLElement, selector) => {
    const start = performance.now();
    element.click();
    do await new Promise(requestAnimationFrame);
    while (!document.querySelector(selector));
    await new Promise((drawn) => setTimeout(drawn));
    return performance.now() - start;
  }, `${within} ${shows}`);
}
