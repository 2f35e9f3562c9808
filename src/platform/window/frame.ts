/*
 * Runs the channel between the program and the script that plays the window's frame inside the
 * page. Reports from the page set its scheme, refresh the title bar and let the size keeper
 * correct the window; orders go the other way, with title, colours and attention. The current
 * title is kept here, because the page's script forgets it on loading.
 */
import type { Page } from 'playwright-core';
import { APP_NAME } from '../../core/constants';
import { type OwnPage, openChannel } from '../bridge/channel';
import type { AppWindow } from './appWindow';
import {
  type ColorScheme,
  forcedColorScheme,
  notePageScheme,
  onRefresh,
  refreshTitleBarOverlay,
  titleBarOverlayColors,
  windowBackground,
} from './colorScheme';
import type { FrameOrder, FrameReport } from './frameProtocol';
import script from './page/frame?script';
import { sizeKeeper } from './size';
import { titleWith } from './taskbar';

/** The driver fakes each preference that isn't null. */
const SYSTEM_PREFERENCES = { reducedMotion: null, forcedColors: null, contrast: null };

/** Looks after the window around the page: its title, its colours and its size. */
export async function manageFrame(
  page: Page,
  own: OwnPage,
): Promise<Pick<AppWindow, 'showProgress' | 'drawAttention'>> {
  let title: string = APP_NAME;
  const keepSize = sizeKeeper(own.session);

  const send = await openChannel<FrameReport, FrameOrder>(own, {
    name: 'quorvaneFrame',
    script,
    config: undefined,
    async receive({ dark, screen }, sender) {
      // A script that has just loaded starts with an empty title, so its report is answered with
      // the current one, progress included.
      sender.send({ kind: 'title', title });
      notePageScheme(dark ? 'dark' : 'light');
      refreshTitleBarOverlay();
      await keepSize(screen);
    },
  });

  const forceScheme = schemeForcer(page);
  const stopPainting = onRefresh(() => {
    send({ kind: 'colors', titleBar: titleBarOverlayColors().color, background: windowBackground() });
    return forceScheme();
  });
  page.once('close', stopPainting);
  await forceScheme();

  return {
    showProgress(progress) {
      title = titleWith(progress);
      send({ kind: 'title', title });
    },
    drawAttention: () => send({ kind: 'attention' }),
  };
}

/** Makes the page see the forced scheme as the system's. */
function schemeForcer(page: Page): () => Promise<void> {
  let applied: ColorScheme | undefined;
  return async () => {
    // With nothing forced at the start, both sides are undefined and the page is left alone.
    // `null` is sent only once a forced scheme is dropped.
    if (applied === forcedColorScheme()) return;
    applied = forcedColorScheme();
    await page.emulateMedia({ colorScheme: applied ?? null, ...SYSTEM_PREFERENCES });
  };
}
