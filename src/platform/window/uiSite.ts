import { REPORT_ORIGIN } from '../../core/constants';
import type { ParkedAnswers } from '../bridge/parkedAnswers';
import { readFromFolder, readPageFile } from '../pages/files';
import type { Site } from '../pages/sites';

/** Nobody can register a name under ".invalid". */
export const UI_ORIGIN = 'https://app.quorvane.invalid';

export const UI_POLICY = [
  "default-src 'none'",
  "script-src 'self'",
  "style-src 'self' 'unsafe-inline'",
  "img-src 'self' data: blob:",
  "font-src 'self'",
  "connect-src 'self'",
  `frame-src ${REPORT_ORIGIN}`,
  "base-uri 'none'",
  "form-action 'none'",
  "frame-ancestors 'none'",
  // What is left out here is refused: pop-ups and downloads.
  'sandbox allow-scripts allow-same-origin allow-forms allow-modals',
].join('; ');

export interface UiFiles {
  /** Holds "index.html" and what it loads. */
  readonly folder: string;
  readonly icon: string | undefined;
}

export function uiSite({ folder, icon }: UiFiles, parked: ParkedAnswers): Site {
  return {
    origin: UI_ORIGIN,
    policy: UI_POLICY,
    async read(path) {
      // The browser gives the window the icon of its page. The driver drops every request for "/favicon.ico".
      if (path === '/icon.ico' && icon) return readPageFile(icon);
      return parked.take(path) ?? readFromFolder(folder, path);
    },
  };
}
