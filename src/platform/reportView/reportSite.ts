import { readFile } from 'node:fs/promises';
import { REPORT_ORIGIN } from '../../core/constants';
import type { Site } from '../pages/sites';
import { UI_ORIGIN } from '../window/uiSite';
import script from './page/main?script';
import type { Greeting } from './protocol';

const POLICY = [
  "default-src 'none'",
  "script-src 'unsafe-inline'",
  "style-src 'unsafe-inline'",
  'img-src data:',
  'font-src data:',
  "base-uri 'none'",
  "form-action 'none'",
  `frame-ancestors ${UI_ORIGIN}`,
  // The print dialog counts as a modal, and only a page with an origin of its own can cancel its navigations.
  'sandbox allow-scripts allow-same-origin allow-modals',
].join('; ');

const MISSING: Greeting = 'missing';

/** Serves the files that `isKept` accepts, under the path of their "file:" address, each with the viewer's script. */
export function reportSite(isKept: (file: string) => boolean): Site {
  return {
    origin: REPORT_ORIGIN,
    policy: POLICY,
    async read(path) {
      const file = fileAt(path);
      const html = file && isKept(file) ? await readFile(file).catch(() => undefined) : undefined;
      // A frame tells nothing of a failed load, so the page in its place has to.
      const body = html
        ? pageStart(script) + new TextDecoder().decode(html)
        : pageStart(`parent.postMessage('${MISSING}', '*')`);
      return { contentType: 'text/html; charset=utf-8', body };
    },
  };
}

/** "/C:/a%20b" and "///server/share" on Windows, "/home/a%20b" elsewhere. */
export function fileAt(path: string, platform = process.platform): string | undefined {
  try {
    return decodeURIComponent(platform === 'win32' ? path.slice(1) : path);
  } catch {
    return undefined;
  }
}

/** A parser passes over the second doctype, and adds the attributes of a later <html> to the element. */
function pageStart(code: string): string {
  return `<!DOCTYPE html><script>${code}</script>`;
}
