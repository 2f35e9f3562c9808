/*
 * Checks when a customer's SBC import shows up as a chapter, both in an export and in the studio.
 * Each test makes a customer, stores imports under an id, renders real HTML and reads the chapter
 * ids back from it. `chaptersOf` also compares the menus with the page, so every render tests that
 * too.
 */
import { readFileSync } from 'node:fs';
import { beforeEach, expect, test, vi } from 'vitest';
import { captures } from '../../../tests/support/fragments';
import { importedFixture } from '../../../tests/support/sbc';
import { useUserData } from '../../../tests/support/stores/userData';
import { upsertProfile } from '../../core/profiles/store';
import { DEFAULT_PDF_SETTINGS } from '../../core/settings/reportOptions';
import { updateSettings } from '../../core/settings/store';
import type { SbcImport } from '../../sbc/record';
import { saveSbc } from '../../sbc/store/store';
import { runDemoExport } from '../export/demoExport';
import { renderStudioHtml } from '../reports/studio';

const userData = useUserData();

// Node takes its temporary folder from TMPDIR on POSIX and from TEMP on Windows, so both point
// into the test's own folder.
beforeEach(() => {
  for (const name of ['TMPDIR', 'TEMP']) vi.stubEnv(name, userData.root);
});

/** The chapters as sidebar, contents and page have them, which must be the same. */
function chaptersOf({ htmlPath }: { readonly htmlPath: string }) {
  const html = readFileSync(htmlPath, 'utf8');
  // The sections in page order are the measure: a link that is missing or out of order fails the
  // test.
  const chapters = captures(html, /<section [^>]*\bid="([^"]+)"/g);
  expect(captures(html, /<a href="#([^"]+)"><span class="n">/g)).toEqual(chapters);
  expect(captures(html, /<li data-section="([^"]+)"/g)).toEqual(chapters);
  return chapters;
}

test("an export has the chapter of the customer's own import, unless the settings switch it off", async () => {
  const { id } = upsertProfile({ name: 'Acme' });
  // Another customer's import is stored first, so a lookup that ignored the owner would show the
  // chapter here.
  saveSbc(importedFixture(), 'someone-else');
  expect(chaptersOf(await runDemoExport(id))).not.toContain('sbc');

  saveSbc(importedFixture(), id);
  expect(chaptersOf(await runDemoExport(id)).slice(-2)).toEqual(['health', 'sbc']);

  // The linked import is still stored, so only the setting can take the chapter away.
  updateSettings({ defaultPdf: { ...DEFAULT_PDF_SETTINGS, includeSbc: false } });
  expect(chaptersOf(await runDemoExport(id))).not.toContain('sbc');
});

test('the studio takes an import that was linked after the export, unless its options switch it off', async () => {
  const { id } = upsertProfile({ name: 'Acme' });
  // Exported before the import is saved, so the chapter can only come from a lookup while the
  // studio renders.
  const { history } = await runDemoExport(id);
  saveSbc(importedFixture(), id);
  const render = (includeSbc?: boolean) => renderStudioHtml(history.id, { sections: ['users'], includeSbc });

  expect(chaptersOf(await render())).toEqual(['dashboard', 'users', 'sbc', 'appendix']);
  expect(chaptersOf(await render(false))).toEqual(['dashboard', 'users', 'appendix']);
});

// Each damage is meant for the step in its title: a null table for the alignment, null issues for
// the rendering. Either way the export must finish and leave a warning.
test.each([
  ['aligned', { tables: [null] }],
  ['rendered', { issues: null }],
])('an export does without an import that cannot be %s', async (_, damage) => {
  const { id } = upsertProfile({ name: 'Acme' });
  saveSbc({ ...importedFixture(), ...damage } as unknown as SbcImport, id);

  expect(chaptersOf(await runDemoExport(id))).not.toContain('sbc');
  expect(userData.log()).toContain('[WARN] [sbc] SBC-hoofdstuk overgeslagen');
});
