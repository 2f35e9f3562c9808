/*
 * Checks the program's own window: errors and cleared fields across the bridge, navigation, size
 * and colours. The first four tests share one running program, so customers, errors and the window
 * size carry over from one to the next. The last needs settings stored before the start and
 * therefore launches a program of its own.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { UI_ORIGIN } from '../../../src/platform/window/uiSite';
import { startApp, testHome } from '../harness/app';
import { createHome } from '../harness/home';
import { type App, launchApp } from '../harness/launch';

let app: App;

beforeAll(async () => {
  app = await launchApp(createHome());
});

afterAll(async () => {
  await app.close();
  app.home.remove();
});

it('clears a stored field that is given without a value', async () => {
  const { id } = await app.api.upsertProfile({ name: 'Acme', notes: 'old', contactName: 'An' });
  // The key is present with the value undefined, which means "clear"; a key left out, like `name`
  // here, keeps its stored value.
  await app.api.upsertProfile({ id, notes: undefined });
  const saved = await app.api.getProfile(id);
  expect(saved).toMatchObject({ name: 'Acme', contactName: 'An' });
  expect(saved).not.toHaveProperty('notes');
});

it('delivers a failure of the back end behind the prefix', async () => {
  await expect(app.api.startExport('nobody')).rejects.toThrow(
    new Error("Error invoking remote method 'startExport': Error: Customer profile not found"),
  );
  // The failure also marks the window title, possibly a moment after the call was rejected, hence
  // the polling.
  await expect.poll(() => app.page.title()).toContain('⚠ Quorvane');
});

it('stays on its page, alone, and loads nothing from outside', async () => {
  const outcome = await app.page.evaluate(async () => {
    const popUp = window.open('/');
    // With `no-cors` a reachable site would give an opaque response instead of an error, so a
    // missing CORS header cannot be the cause of "refused".
    const outside = await fetch('https://example.com/', { mode: 'no-cors' }).catch(() => 'refused');
    // A mark that a newly loaded document would not have. Together with a history length of 1 it
    // shows that the page was not replaced.
    document.body.dataset.kept = 'yes';
    return { popUp, outside };
  });
  expect(outcome).toEqual({ popUp: null, outside: 'refused' });

  for (const address of ['https://example.com/', '/icon.ico', '/missing.html']) {
    // The wait begins before the navigation, as the failure may come at once. Paths of the
    // window's own origin are refused as well.
    const refused = app.page.waitForEvent('requestfailed', (request) => request.isNavigationRequest());
    await app.page.evaluate((url) => location.assign(url), address);
    await refused;
  }
  expect(app.page.url()).toBe(`${UI_ORIGIN}/`);
  expect(await app.page.evaluate(() => [document.body.dataset.kept, history.length])).toEqual(['yes', 1]);
  // The blocked request leaves its message among the errors, so this test expects an entry there.
  expect(await app.errors()).toContainEqual(expect.stringContaining('Content Security Policy'));
});

it('opens at its size and comes back from below its minimum', async () => {
  const session = await app.page.context().newCDPSession(app.page);
  const { windowId, bounds } = await session.send('Browser.getWindowForTarget');
  expect(bounds).toMatchObject({ width: 1440, height: 920 });
  // Just the width is below the minimum: 600 has to become 1100, while the height of 800 is
  // accepted as given.
  await session.send('Browser.setWindowBounds', { windowId, bounds: { width: 600, height: 800 } });
  await expect
    .poll(async () => (await session.send('Browser.getWindowBounds', { windowId })).bounds)
    .toMatchObject({ width: 1100, height: 800 });
});

it('opens in the stored colour scheme and follows a change of theme', async () => {
  const home = testHome();
  home.write('settings.json', { theme: 'dark' });
  const { page, api } = await startApp({ home });
  const colors = () =>
    page.evaluate(() => [
      matchMedia('(prefers-color-scheme: dark)').matches,
      document.querySelector('meta[name=theme-color]')?.getAttribute('content'),
      getComputedStyle(document.documentElement).backgroundColor,
    ]);
  // Three things must agree: the media query, the theme colour of the title bar and the background
  // as drawn.
  await expect.poll(colors).toEqual([true, '#141517', 'rgb(15, 16, 18)']);
  await api.updateSettings({ theme: 'light' });
  await expect.poll(colors).toEqual([false, '#ffffff', 'rgb(246, 246, 244)']);

  // Under 'system' the window has to follow the media feature, which the test then switches to
  // dark.
  await api.updateSettings({ theme: 'system' });
  // To the page this is the system going dark.
  await page.emulateMedia({ colorScheme: 'dark' });
  await expect.poll(colors).toEqual([true, '#141517', 'rgb(15, 16, 18)']);
});
