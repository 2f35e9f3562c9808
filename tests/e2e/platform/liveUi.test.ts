/*
 * Touches a source file while the live window is open and checks that the page takes the update in
 * place, with its tab still selected and its connection to the back end working.
 */
import { statSync, utimesSync } from 'node:fs';
import { expect, test } from 'vitest';
import { inProject } from '../../../scripts/setup/project.mjs';
import { startApp } from '../harness/app';

/** Longer than React's refresh waits for further changes. */
const REFRESHED_MS = 500;

test('the window of "npm run dev" follows a saved text without losing its place', async () => {
  const { page, api } = await startApp({ live: true });
  await page.getByRole('button', { name: 'Settings' }).click({ timeout: 0 });
  const tab = page.getByRole('tab', { name: 'Keyboard shortcuts' });
  await tab.click();
  // Every screen reads its texts through one table, so no other change reaches further.
  const source = inProject('src/ui/export/texts/settings/controls.ts');
  const { atime, mtime } = statSync(source);
  // Listening starts before the file is touched, or the message could pass unheard.
  const followed = page.waitForEvent('console', {
    predicate: (message) => message.text().includes('hot updated') && message.text().includes('Screens.tsx'),
    timeout: 0,
  });
  // A new modification time is enough to set off the update, so the content stays as it is. The
  // old times are put back even if the wait fails.
  utimesSync(source, new Date(), new Date());
  await followed.finally(() => utimesSync(source, atime, mtime));
  await page.waitForTimeout(REFRESHED_MS);
  expect(await tab.getAttribute('aria-selected')).toBe('true');
  expect(await api.getVersion()).toMatch(/^\d/);
});
