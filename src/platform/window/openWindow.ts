import type { BrowserContext, Page } from 'playwright-core';
import { APP_NAME } from '../../core/constants';
import { logger } from '../../core/log';
import { watchOwnPage } from '../bridge/channel';
import { openBridge } from '../bridge/openBridge';
import { createParkedAnswers } from '../bridge/parkedAnswers';
import type { BridgeMembers } from '../bridge/protocol';
import { launchBrowser, PAGE_LIMIT_MS } from '../browser/launchBrowser';
import { unlessRefused } from '../browser/unlessRefused';
import { startT } from '../messages';
import { serveSites } from '../pages/sites';
import { reportSite } from '../reportView/reportSite';
import type { AppWindow } from './appWindow';
import { CHROME, forcedColorScheme } from './colorScheme';
import { manageFrame } from './frame';
import { prepareProfile } from './profile';
import { WINDOW_SIZE } from './size';
import { UI_ORIGIN, type UiFiles, uiSite } from './uiSite';

export interface WindowOptions {
  readonly ui: UiFiles;
  readonly members: BridgeMembers;
  /** Such as "nl-BE". Date fields are written in the browser's locale, whatever the page's `lang`. */
  readonly locale: string;
  /** Whether a file may be shown in a report frame. */
  isKeptPage(file: string): boolean;
  handle(window: AppWindow, name: string, args: readonly unknown[]): unknown;
}

/** Opens a browser in app mode on the UI's start page. */
export async function openWindow({ ui, members, locale, isKeptPage, handle }: WindowOptions): Promise<AppWindow> {
  if (!hasDisplay()) throw new Error(startT().noDisplay);
  const switches = [
    `--app=${waitingPage()}`,
    `--window-size=${WINDOW_SIZE.width},${WINDOW_SIZE.height}`,
    `--class=${APP_NAME}`,
    `--lang=${locale}`,
  ];
  // On Linux the browser ignores `--lang`.
  const env = { ...process.env, LANGUAGE: locale.replace('-', '_') };
  const { context } = await launchBrowser(prepareProfile(), switches, env);
  const page = context.pages()[0] ?? (await unlessRefused(context.waitForEvent('page', { timeout: PAGE_LIMIT_MS })));
  const closed = endOf(page);
  closeOtherWindows(context);
  if (import.meta.env.MODE === 'dev') await (await import('../liveUi/serve')).serveLiveUi(page);

  const own = await watchOwnPage(await context.newCDPSession(page), UI_ORIGIN);
  const parked = createParkedAnswers();
  const [push, frame] = await Promise.all([
    openBridge(own, { members, parked, handle: (name, args) => handle(window, name, args) }),
    manageFrame(page, own),
    serveSites(context, [uiSite(ui, parked), reportSite(isKeptPage)]),
  ]);
  const window: AppWindow = { closed, push, ...frame };

  await unlessRefused(page.goto(UI_ORIGIN));
  // Or the mouse's back button would lead to the waiting page.
  await own.session.send('Page.resetNavigationHistory');
  return window;
}

function hasDisplay(): boolean {
  return process.platform !== 'linux' || Boolean(process.env.DISPLAY || process.env.WAYLAND_DISPLAY);
}

/** The browser shows its window at once, before our origin can be served: this page gives it our title and colour. */
function waitingPage(): string {
  const scheme = forcedColorScheme() ?? 'light dark';
  const style = `color-scheme:${scheme};background:light-dark(${CHROME.light.bg},${CHROME.dark.bg})`;
  // The taskbar knows the window by the address up to its "?", which HTML reads here as an empty comment.
  return `data:text/html,<title>${APP_NAME}</title><?>${encodeURIComponent(`<html style="${style}">`)}`;
}

/** A page whose process has crashed cannot be driven any more, so it counts as closed. */
function endOf(page: Page): Promise<void> {
  return new Promise((resolve) => {
    page.once('close', () => resolve());
    page.once('crash', () => {
      logger.error('De pagina van het venster is gecrasht');
      resolve();
    });
  });
}

function closeOtherWindows(context: BrowserContext): void {
  context.on('page', (other) => other.close().catch(() => {}));
}
