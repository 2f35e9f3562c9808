import type { AppWindow } from '../../platform/window/appWindow';
import type { StreamName, Streams } from './contract';

/** Pushes to the page of that window only; without a window, or for one that is gone, the push is dropped. */
export function sendTo<Name extends StreamName>(
  window: AppWindow | undefined,
  stream: Name,
  payload: Streams[Name],
): void {
  window?.push(stream, payload);
}
