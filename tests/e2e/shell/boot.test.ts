/*
 * Starts the app from prepared home folders and checks what the first screen makes of good,
 * damaged and unloadable parts. Files are written before startApp, since they have to be there
 * when the app first reads them. The failing starts are then mended while the app runs, and the
 * retry button has to pick up the change without a restart.
 */
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { createTeamsStandIn } from '../../standIns/teams';
import { startApp, testHome } from '../harness/app';
import { reloadUi, uiReady } from '../harness/ui';

function lookOf(page: Page) {
  return page.evaluate(() => {
    // The theme is read from the root element, where the class has to be exactly "dark"; a second
    // class would make this false.
    const { className, dataset, lang } = document.documentElement;
    return { dark: className === 'dark', accent: dataset.accent, motion: dataset.motion, lang };
  });
}

/** Reloads, and answers every background and accent that was on screen until the splash had gone. */
async function looksWhileStarting(page: Page): Promise<string[]> {
  // Runs in the new document before the page's own scripts, so the earliest frames are sampled
  // too.
  await page.addInitScript(() => {
    // Keeps each look once, so a start without flicker leaves a single entry.
    const looks = new Set<string>();
    const note = () => {
      const { body, documentElement } = document;
      // As long as there is no body, the first half reads "null" instead of a colour.
      looks.add(`${body && getComputedStyle(body).backgroundColor} ${documentElement.dataset.accent}`);
      // The set lives inside the script's closure, out of reach of a later evaluate; session
      // storage is where that can read it.
      sessionStorage.looks = JSON.stringify([...looks]);
      requestAnimationFrame(note);
    };
    requestAnimationFrame(note);
  });
  await page.reload();
  // The splash must be seen before its end is awaited, or the second wait would be met before it
  // had appeared.
  await page.getByText('par Tarvelin').waitFor();
  await page.getByText('par Tarvelin').waitFor({ state: 'detached' });
  return page.evaluate(() => JSON.parse(sessionStorage.looks));
}

it('starts in the stored look without a flicker, and follows the system until a theme is chosen', async () => {
  const home = testHome();
  home.write('settings.json', { language: 'fr', theme: 'system', accent: 'ocean', reduceMotion: true });
  mkdirSync(join(home.userData, 'unsaved-exports', 'Acme'), { recursive: true });
  // An export left in this folder is what brings up the notice at the start.
  home.write('unsaved-exports/Acme/export.json', {});
  const { page, api, errors } = await startApp({ home, env: createTeamsStandIn(join(home.root, 'teams')).env });
  const isDark = async () => (await lookOf(page)).dark;
  await page.getByText("Un export précédent n'a pas été enregistré").waitFor();
  await page.getByRole('button', { name: /^Module Teams \d/ }).waitFor();
  expect(await lookOf(page)).toMatchObject({ accent: 'ocean', motion: 'reduce', lang: 'fr' });

  await page.emulateMedia({ colorScheme: 'light' });
  await expect.poll(isDark).toBe(false);
  await page.emulateMedia({ colorScheme: 'dark' });
  await expect.poll(isDark).toBe(true);

  const toggle = page.getByRole('button', { name: 'Changer de thème' });
  await toggle.click();
  // The system is dark at this point, so the toggle stores "light". After that, changes of the
  // system scheme no longer count.
  await expect.poll(async () => (await api.getSettings()).theme).toBe('light');
  await page.emulateMedia({ colorScheme: 'light' });
  await page.emulateMedia({ colorScheme: 'dark' });
  expect(await isDark()).toBe(false);
  expect(await looksWhileStarting(page)).toEqual(['rgb(246, 246, 244) ocean']);

  // A folder in the place of the temporary file makes the write fail.
  mkdirSync(join(home.userData, 'settings.json.writing'));
  await toggle.click();
  await page.getByText('Paramètres non enregistrés').waitFor();
  // With the save refused, the look stays light, in step with the stored setting.
  expect(await isDark()).toBe(false);
  expect(await errors()).toEqual([]);
});

it('says why it could not start, and starts at a later try', async () => {
  const home = testHome();
  home.write('settings.json', { language: 'nl' });
  // A name that cannot be made text fails the sorting of the list.
  home.write('profiles.json', [{ name: { toString: null } }, { name: 'Acme' }]);
  const { page, errors } = await startApp({ home, env: createTeamsStandIn(join(home.root, 'teams')).env });
  const alert = page.getByRole('alert');
  expect(await alert.innerText()).toMatch(/niet worden geladen.*\nCannot convert object/s);

  // Enter alone sets off another try. The alert goes and comes back, because the profiles still
  // cannot be sorted.
  await page.keyboard.press('Enter');
  await alert.waitFor({ state: 'detached' });
  await alert.waitFor();

  // Mended while the app runs: the retry has to read the file again.
  home.write('profiles.json', [{ id: 'acme', name: 'Acme', favorite: true }]);
  await page.getByRole('button', { name: 'Opnieuw proberen' }).click();
  await page.getByRole('button', { name: 'Acme' }).first().waitFor();
  await page.getByRole('button', { name: /^Teams-module \d/ }).waitFor();
  expect(await errors()).toEqual([]);
});

it('names a damaged store once, instead of passing it off as empty', async () => {
  const home = testHome();
  home.write('settings.json', { language: 'fr' });
  // The text breaks off inside a name, so it cannot be parsed.
  home.write('profiles.json', '[{"id": "acme", "na');
  const { page, output } = await startApp({ home });
  const path = join(home.userData, 'profiles.json');
  const notice = page.getByRole('status').filter({ hasText: "Un fichier n'a pas pu être lu" });
  expect(await notice.innerText()).toContain(path);
  expect(output()).toContain(`Bestand kon niet gelezen worden: ${path}`);

  // A reload of the page does not repeat the notice: it is given once in a run of the app.
  await reloadUi(page);
  expect(await notice.count()).toBe(0);
});

it('says so when its screens could not be loaded, and loads them at a later try', async () => {
  const { page } = await startApp();
  await uiReady(page);
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  // Blocks just the script with the screens, so the rest of the page can load and report the
  // failure. The reload after it makes the page ask for that script again.
  await session.send('Network.setBlockedURLs', { urls: ['*/Screens-*.js'] });
  await page.reload();
  expect(await page.getByRole('alert').innerText()).toMatch(/could not be loaded.*Screens-/s);

  // The block is lifted before the retry, which then has to fetch the script without another
  // reload.
  await session.send('Network.setBlockedURLs', { urls: [] });
  await page.getByRole('button', { name: 'Try again' }).click();
  await uiReady(page);
});
