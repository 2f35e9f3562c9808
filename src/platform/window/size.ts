import type { CDPSession } from 'playwright-core';
import type { Size } from './frameProtocol';

export const WINDOW_SIZE: Size = { width: 1440, height: 920 };
export const MINIMUM_SIZE: Size = { width: 1100, height: 720 };

/** A browser window has no minimum size, so one that was made too small is set back, as far as the screen allows. */
export async function keepMinimumSize(session: CDPSession, screen: Size): Promise<void> {
  const { windowId, bounds } = await session.send('Browser.getWindowForTarget');
  if (bounds.windowState !== 'normal') return;
  const atLeast = (side: keyof Size) => Math.max(bounds[side] ?? 0, Math.min(MINIMUM_SIZE[side], screen[side]));
  const size = { width: atLeast('width'), height: atLeast('height') };
  if (size.width === bounds.width && size.height === bounds.height) return;
  await session.send('Browser.setWindowBounds', { windowId, bounds: size });
}
