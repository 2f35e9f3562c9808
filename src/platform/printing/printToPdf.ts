import { sleep } from '../../core/clock';
import { unlessRefused } from '../browser/unlessRefused';
import { loadFonts } from '../pages/loadFonts';
import { type Site, serveSites } from '../pages/sites';
import { withHeadlessPage } from './headlessBrowser';

const ORIGIN = 'https://print.quorvane.invalid';

/** The page may use what it carries, and nothing else. */
const POLICY = [
  "default-src 'none'",
  "style-src 'unsafe-inline'",
  'img-src data:',
  'font-src data:',
  'sandbox allow-scripts allow-same-origin',
].join('; ');
const POLICY_WITH_SCRIPTS = `${POLICY}; script-src 'unsafe-inline'`;

const VIEWPORT = { width: 1200, height: 900 };
/** The screen, and the trial of the print styles that the browser makes at the window's size before it prints. */
const NOT_ON_PAPER = `screen, (width: ${VIEWPORT.width}px) and (height: ${VIEWPORT.height}px)`;
const SETTLE_MS = 300;

// A thousand pages take minutes on a slow laptop, which must not pass for a page that hangs.
const BASE_LIMIT_MS = 30_000;
const LIMIT_MS_PER_MEGABYTE = 30_000;

/** Runs a script in the loaded page and answers its value. */
export type RunScript = (script: string) => Promise<unknown>;
type Prepare = (run: RunScript) => Promise<void>;

/**
 * Prints a self-contained HTML page. Paper size, margins, header and footer come from the page's own CSS.
 * `prepare` may change the page between loading and printing.
 */
export function printToPdf(html: string, prepare?: Prepare): Promise<Buffer> {
  return print(html, POLICY_WITH_SCRIPTS, prepare);
}

/** As `printToPdf`, for a page that has no script of its own: one that slipped into it does not run. */
export function printWithoutScripts(html: string): Promise<Buffer> {
  return print(html, POLICY);
}

function print(html: string, policy: string, prepare?: Prepare): Promise<Buffer> {
  return withHeadlessPage(BASE_LIMIT_MS + (html.length / 1e6) * LIMIT_MS_PER_MEGABYTE, async (page) => {
    await serveSites(page, [siteOf(html, policy)]);
    await page.setViewportSize(VIEWPORT);
    await page.addInitScript(hideUnder, NOT_ON_PAPER);
    await unlessRefused(page.goto(ORIGIN, { waitUntil: 'commit' }));
    await page.waitForLoadState();
    await prepare?.((script) => page.evaluate(script));
    await page.evaluate(loadFonts);
    await sleep(SETTLE_MS);
    return page.pdf({ preferCSSPageSize: true, printBackground: true });
  });
}

function siteOf(html: string, policy: string): Site {
  return {
    origin: ORIGIN,
    policy,
    read: async (path) => (path === '/' ? { contentType: 'text/html; charset=utf-8', body: html } : undefined),
  };
}

/** Runs in the page, and spares it the layouts that nobody sees. */
function hideUnder(media: string): void {
  const sheet = new CSSStyleSheet({ media });
  sheet.insertRule('body { display: none }');
  document.adoptedStyleSheets = [sheet];
}
