/*
 * Tests the headless browser that reads logo colours and prints pages to PDF. The temporary folder
 * is moved into the user data of the test, where each running browser shows as a folder, so
 * counting folders tells how many there are. The tests cover logos, what a printed page may run
 * and load, the sharing of one browser and its end after idling or a hang. The browser is shared
 * state, so it is ended after each test.
 */
import { readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DEFAULT_THEME } from '../../src/core/settings/reportThemes';
import { endHeadlessBrowser, withHeadlessPage } from '../../src/platform/printing/headlessBrowser';
import { printToPdf, printWithoutScripts } from '../../src/platform/printing/printToPdf';
import { brandFromLogo } from '../../src/report/theme/brand';
import { renderLogoHtml } from '../../src/report/theme/logo';
import { withLogoColours } from '../../src/report/theme/withLogoColours';
import { pdfPages } from '../support/pdf';
import { useUserData } from '../support/stores/userData';
import { sendsDatagrams } from '../support/webRtc';

const userData = useUserData();

beforeEach(() => {
  // Node takes its temporary folder from TMPDIR, or from TEMP on Windows; both are set so that
  // other browsers on the machine are not counted.
  for (const name of ['TMPDIR', 'TEMP']) vi.stubEnv(name, userData.root);
});

afterEach(async () => {
  // Real timers come back first, as ending the browser may have to wait on one.
  vi.useRealTimers();
  await endHeadlessBrowser();
});

const runningBrowsers = () => readdirSync(userData.root).filter((name) => name.startsWith('qua-print-'));
const themeOf = (logo: string) => withLogoColours(logo, () => brandFromLogo(logo));

async function printedText(html: string, print = printToPdf): Promise<string> {
  const file = join(userData.root, 'page.pdf');
  writeFileSync(file, await print(html));
  // Pages are joined with a comma, so an unexpected second page would break the exact comparisons
  // below.
  return pdfPages(file).join();
}

function blueLogo(type: string): Promise<string> {
  return withHeadlessPage(30_000, (page) =>
    page.evaluate((type) => {
      const canvas = document.createElement('canvas');
      const pen = Object.assign(canvas.getContext('2d') as CanvasRenderingContext2D, { fillStyle: '#0000ff' });
      pen.fillRect(0, 0, canvas.width, canvas.height);
      return canvas.toDataURL(type);
    }, type),
  );
}

test('a PNG, JPEG or SVG logo gives its colours, for the time of the build', async () => {
  const svg = '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 2"><path d="M0 0h8v2H0z" fill="blue"/></svg>';
  const png = await blueLogo('image/png');
  const logos = [png, await blueLogo('image/jpeg'), `data:image/svg+xml;base64,${btoa(svg)}`];

  // JPEG rounds a little.
  for (const theme of await Promise.all(logos.map(themeOf))) expect(theme.css).toMatch(/--brand: #0a0af[45];/);
  // Outside withLogoColours the same logo gives the default theme again, even though its colours
  // were read just before.
  expect(brandFromLogo(png)).toMatchObject(DEFAULT_THEME);
});

test('a logo that is no image, or that no browser is there to read, leaves the house colours', async () => {
  const png = await blueLogo('image/png');
  const broken = 'data:image/png;base64,AAAA';
  expect(await themeOf(broken)).toMatchObject(DEFAULT_THEME);
  expect(await withLogoColours(broken, () => renderLogoHtml(broken))).not.toContain('<img');

  // A browser that still runs would be used again, and the missing path would go unnoticed.
  await endHeadlessBrowser();
  vi.stubEnv('QUA_BROWSER', join(userData.root, 'missing'));
  expect(await themeOf(png)).toMatchObject(DEFAULT_THEME);
  expect(runningBrowsers()).toEqual([]);
});

test('a printed page runs its own scripts, loads nothing else and sends nothing', async () => {
  // The file really exists, so a frame that did load it would print its text.
  const secret = join(userData.root, 'secret.txt');
  writeFileSync(secret, 'secret');
  const html = `<script>document.write('own')</script><iframe src="${pathToFileURL(secret)}"></iframe>
    <script src="data:text/javascript,document.write('foreign')"></script>`;

  expect(await printedText(html)).toBe('own');
  expect(await withHeadlessPage(30_000, sendsDatagrams)).toBe(false);
});

test('a page that is printed without scripts runs none', async () => {
  // Two ways to run code: a script element, and a handler that fires because the image cannot be
  // loaded.
  const html = `text<script>document.write('script')</script><img alt="" src="x" onerror="document.body.append('handler')">`;

  expect(await printedText(html, printWithoutScripts)).toBe('text');
});

test('jobs share one browser, which ends when it is idle', async () => {
  // Just the two timeout functions are faked, and their clock also moves along with real time, so
  // waits inside the printing still end.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  expect(
    await Promise.all(['one', 'two'].map((text) => withHeadlessPage(30_000, (page) => page.evaluate(`'${text}'`)))),
  ).toEqual(['one', 'two']);
  expect(runningBrowsers()).toHaveLength(1);

  // A minute passes at once for the idle timer; closing the browser takes real time, hence the
  // polling.
  vi.advanceTimersByTime(60_000);
  await expect.poll(runningBrowsers).toEqual([]);
});

test('a page that hangs fails in the end, and the next one is printed', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  const printing = printToPdf('<p>', async (run) => {
    // Started but not awaited: the loop never ends, so the clock has to pass the limit of 30
    // seconds first.
    const hanging = run('for (;;);');
    vi.advanceTimersByTime(31_000);
    await hanging;
  });

  await expect(printing).rejects.toThrow('The page was still not ready after 30 seconds.');
  // The browser that hung is gone with its folder, so the next print has to start a new one.
  expect(runningBrowsers()).toEqual([]);
  expect(await printedText('next')).toBe('next');
});
