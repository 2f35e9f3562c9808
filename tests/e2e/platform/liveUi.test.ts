import { statSync, utimesSync } from 'node:fs';
import { expect, test } from 'vitest';
import { inProject } from '../../../scripts/setup/project.mjs';
import { startApp } from '../harness/app';

test('the window of "npm run dev" follows a saved source without losing its place', async () => {
  const { page, api } = await startApp({ live: true });
  await page.getByRole('button', { name: 'Settings' }).click({ timeout: 0 });
  const source = inProject('src/ui/export/settings/SavedPill.tsx');
  const { atime, mtime } = statSync(source);
  const followed = page.waitForEvent('console', {
    predicate: (message) => message.text().includes('hot updated') && message.text().includes('SavedPill.tsx'),
    timeout: 0,
  });
  utimesSync(source, new Date(), new Date());
  await followed.finally(() => utimesSync(source, atime, mtime));
  await page.getByRole('heading', { name: 'Settings' }).waitFor();
  expect(await api.getVersion()).toMatch(/^\d/);
});
