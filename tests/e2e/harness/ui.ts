import type { JSHandle, Locator, Page } from 'playwright-core';
import type { StoreApi } from 'zustand';
import type { StoreState } from '../../../src/ui/shell/store/state';

/** While a large input is read, an action may wait as long as the test itself may take. */
export const WHILE_READING = { timeout: 0 };

/** Waits until the frame stands and the splash has gone. */
export async function uiReady(page: Page): Promise<void> {
  await page.getByRole('banner').waitFor();
  await page.getByText('Tarvelin').waitFor({ state: 'detached' });
}

/** Starts the page again, so that it shows what was changed through `api`. */
export async function reloadUi(page: Page): Promise<void> {
  await page.reload();
  await uiReady(page);
}

export function buttonOf(within: Page | Locator, name: string): Locator {
  return within.getByRole('button', { name, exact: true });
}

export function sidebarOf(page: Page): Locator {
  return page.getByRole('complementary').first();
}

export function sidebarEntry(page: Page, name: string): Locator {
  return buttonOf(sidebarOf(page), name);
}

/** Whether the focused control went without handing the focus on, so that the keyboard and a screen reader start anew. */
export function focusLost(page: Page): Promise<boolean> {
  return page.evaluate(() => document.activeElement === document.body);
}

/** What a part of the screen says, on one line. */
export async function wordsOf(part: Locator): Promise<string> {
  return (await part.innerText()).replace(/\s+/g, ' ');
}

export function crumbsOf(page: Page): Promise<string[]> {
  return page.locator('header nav li').allTextContents();
}

/** The page's store, for a state that is hard to reach by hand. The page does not publish it: React's hooks hold it. */
export function storeOf(page: Page): Promise<JSHandle<StoreApi<StoreState>>> {
  return page.getByRole('banner').evaluateHandle((titleBar): StoreApi<StoreState> => {
    const fiber = Object.entries(titleBar).find(([key]) => key.startsWith('__reactFiber'))?.[1];
    for (let hook = fiber.return.memoizedState; hook; hook = hook.next) {
      const [dependency] = hook.memoizedState?.[1] ?? [];
      if (dependency?.getState) return dependency;
    }
    throw new Error('The title bar does not read the store.');
  });
}
