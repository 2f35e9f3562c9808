import type { CDPSession } from 'playwright-core';
import type { Area, Size } from './frameProtocol';

export const WINDOW_SIZE: Size = { width: 1440, height: 920 };
export const MINIMUM_SIZE: Size = { width: 1100, height: 720 };

/** Brings the window onto its screen when it opens; after that, only its minimum size is not the user's to choose. */
export function sizeKeeper(session: CDPSession): (screen: Area) => Promise<void> {
  let opening = true;
  return async (screen) => {
    const correct = opening ? withinScreen : atLeastMinimum;
    opening = false;
    const { windowId, bounds } = await session.send('Browser.getWindowForTarget');
    const { windowState, left = 0, top = 0, width = 0, height = 0 } = bounds;
    const corrected = windowState === 'normal' && correct({ left, top, width, height }, screen);
    if (corrected) await session.send('Browser.setWindowBounds', { windowId, bounds: corrected });
  };
}

/** The browser opens at the size it is told, also on a laptop where that puts the close button out of reach. */
export function withinScreen(window: Area, screen: Area): Area | undefined {
  const spareWidth = screen.left + screen.width - window.left - window.width;
  const spareHeight = screen.top + screen.height - window.top - window.height;
  if (spareWidth >= 0 && spareHeight >= 0) return undefined;
  const width = Math.min(window.width, screen.width);
  const height = Math.min(window.height, screen.height);
  const left = screen.left + Math.floor((screen.width - width) / 2);
  const top = screen.top + Math.floor((screen.height - height) / 2);
  return { left, top, width, height };
}

/** A browser window has no minimum size, so one that was made too small is set back, as far as the screen allows. */
function atLeastMinimum(window: Size, screen: Size): Size | undefined {
  const atLeast = (side: keyof Size) => Math.max(window[side], Math.min(MINIMUM_SIZE[side], screen[side]));
  const size = { width: atLeast('width'), height: atLeast('height') };
  return size.width === window.width && size.height === window.height ? undefined : size;
}
