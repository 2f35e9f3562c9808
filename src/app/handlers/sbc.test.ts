import { readFileSync, truncateSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { CAN_STAND_IN_FOR_DESKTOP, useDesktopStandIn } from '../../../tests/standIns/desktop';
import { pdfPages, pdfPaper } from '../../../tests/support/pdf';
import { importedFixture, importedText, PLANTED_SECRET, sbcFixturePath } from '../../../tests/support/sbc';
import { useUserData } from '../../../tests/support/stores/userData';
import { upsertProfile } from '../../core/profiles/store';
import { readAnswer } from '../../core/storage/unreadAnswer';
import { FiledAnswer } from '../../platform/bridge/filedAnswer';
import { endHeadlessBrowser } from '../../platform/printing/headlessBrowser';
import { shutDown } from '../../platform/shutdown';
import { loadSbc, resultPath, sbcFolder } from '../../sbc/store/resultFiles';
import { saveSbc } from '../../sbc/store/store';
import { runDemoExport } from '../export/demoExport';
import { MAX_BYTES } from '../sbc/importFile';
import { profileHandlers } from './profiles';
import { sbcHandlers } from './sbc';

const { sbcImportFile, sbcList, sbcLoad, sbcDelete, sbcAssign, sbcExportPdf } = sbcHandlers;
const userData = useUserData();

function fileOfZeros(size: number): string {
  const path = join(userData.root, 'zeros.bin');
  writeFileSync(path, '');
  // Extending an empty file fills it with zeros, so no buffer of that size is needed.
  truncateSync(path, size);
  return path;
}

function iniFile(text: string): string {
  const path = join(userData.root, 'written.ini');
  writeFileSync(path, text);
  return path;
}

test('an imported file is stored without its secrets, for a customer who exists', async () => {
  const customer = upsertProfile({ name: 'Acme' });
  const answer = await sbcImportFile(sbcFixturePath(), customer.id);
  const leaving = upsertProfile({ name: 'Deleted meanwhile' });
  // Import and deletion start together, so the customer disappears while the import is under way.
  // The import is kept, but without a link.
  await Promise.all([sbcImportFile(sbcFixturePath(), leaving.id), profileHandlers.deleteProfile(leaving.id)]);

  const id = sbcList(customer.id)[0]?.id;
  expect(answer).toMatchObject({ ok: true, entry: { id, fileName: 'sbc01.ini' }, result: await sbcLoad(id) });
  // This is the import of the deleted customer; the other one is still linked.
  expect(sbcList().filter(({ profileId }) => !profileId)).toHaveLength(1);
  expect(readFileSync(join(sbcFolder(), `${id}.json`), 'utf8')).not.toContain(PLANTED_SECRET);
  // The first line reports the link, and the second ends without one.
  expect(userData.log()).toMatch(
    /ini geïmporteerd: \d+ tabellen, .* gemaskeerd, gekoppeld aan klant\n.* gemaskeerd\n$/,
  );
});

test('closing the application lets an import finish, so that no file stays behind unlisted', async () => {
  // Without this mock, shutDown could end the test process itself.
  const exit = vi.spyOn(process, 'exit').mockReturnValue(undefined as never);
  onTestFinished(() => exit.mockRestore());
  // Not awaited, so the import is still running when the shutdown begins.
  const importing = sbcImportFile(sbcFixturePath());
  await shutDown();
  // Checked before the import is awaited, which shows that shutDown itself waited for it.
  expect(sbcList()).toHaveLength(1);
  await importing;
});

// The paths come from functions, so files are made while a test runs and not when the table is
// built. The row with a million commas is small enough to be read but describes too much, so it
// gives 'read' and not 'tooLarge'.
test.each([
  ['no path', () => '', 'notFile'],
  ['a number', () => 0, 'notFile'],
  ['a folder', () => userData.root, 'notFile'],
  ['a missing file', () => join(userData.root, 'missing.ini'), 'read'],
  ['a file that describes a huge import', () => iniFile(`[T]\nT 0 = ${','.repeat(1_000_000)};`), 'read'],
  ['a byte too many', () => fileOfZeros(MAX_BYTES + 1), 'tooLarge'],
])('%s is refused, and nothing is stored', async (_, path, error) => {
  expect(await sbcImportFile(path())).toEqual({ ok: false, error });
  expect(sbcList()).toEqual([]);
});

test('a file of the largest size is read, and stored even when it is no configuration', async () => {
  // The limit itself is still allowed; one byte more is refused above. Here ok means that the file
  // was stored, while the entry's status tells that it was not understood.
  expect(await sbcImportFile(fileOfZeros(MAX_BYTES))).toMatchObject({ ok: true });
  expect(sbcList()).toMatchObject([{ status: 'failed' }]);
});

test('a large import is answered with its stored file, which gives nothing once it is damaged', async () => {
  // Puts the answer together as the page would, from the outline and the bytes of the stored file.
  // It throws when the answer carries the import inline, since these tests are about the filed
  // form.
  const asThePageReads = (answer: unknown) => {
    if (!(answer instanceof FiledAnswer)) throw new Error('The answer holds the import itself.');
    const { path, at } = answer.file;
    return readAnswer({ answer: answer.outline, file: { at, chunks: [readFileSync(path)] } });
  };
  const answer = asThePageReads(await sbcImportFile(iniFile(`Greeting = ${'x'.repeat(600_000)}`)));
  const id = sbcList()[0]?.id ?? '';
  expect(answer).toEqual({ ok: true, entry: sbcList()[0], result: loadSbc(id) });
  expect(asThePageReads(await sbcLoad(id))).toEqual(loadSbc(id));

  // At this length the stored text is no longer complete JSON. The handler still answers with the
  // file, and the damage shows when it is read.
  truncateSync(resultPath(id), 1_100_000);
  expect(asThePageReads(await sbcLoad(id))).toBeNull();
  // This is valid JSON of a similar size but not an import, and here the handler itself answers
  // null.
  writeFileSync(resultPath(id), JSON.stringify({ other: 'x'.repeat(1_100_000) }));
  expect(await sbcLoad(id)).toBeNull();
});

test('an id that is no text finds nothing, and filters nothing', async () => {
  const entry = saveSbc(importedText('Name = 1'), 'acme');
  // An array with one id turns into that same id when used as text, so a lookup without a type
  // check would find the entry.
  const wrapped = [entry.id];
  expect([await sbcLoad(wrapped), sbcDelete(wrapped), sbcAssign(wrapped)]).toEqual([null, false, undefined]);
  // A filter that is no text is ignored, so the full list comes back.
  expect(sbcList(7)).toEqual([entry]);
});

test('a link ends with its customer, and cannot be made again', async () => {
  const customer = upsertProfile({ name: 'Acme' });
  const entry = saveSbc(importedText('Name = 1'));
  expect(sbcAssign(entry.id, customer.id)?.profileId).toBe(customer.id);

  expect(await profileHandlers.deleteProfile(customer.id)).toBe(true);
  // Deleting the customer removes the link but keeps the import, equal to what it was before it
  // was linked.
  expect(sbcList()).toEqual([entry]);
  // Linking to a deleted customer changes nothing, and the entry comes back unlinked.
  expect(sbcAssign(entry.id, customer.id)).toEqual(entry);
});

describe.runIf(CAN_STAND_IN_FOR_DESKTOP)('the overview PDF', () => {
  const desktop = useDesktopStandIn();
  afterEach(endHeadlessBrowser);

  // Prints the overview to a path of its own, checks the answer and the paper size, and returns
  // the text of the pages as one string. The path is chosen beforehand because the handler opens
  // the dialog itself.
  async function printedText(id: string, lang: string): Promise<string> {
    const path = join(userData.root, `${id}.pdf`);
    desktop.choose(path);
    expect(await sbcExportPdf(id, lang)).toEqual({ canceled: false, success: true, path });
    expect(pdfPaper(path)).toBe('A4');
    // Polled, since the PDF may be opened only after the answer has come.
    await expect.poll(() => desktop.calls('xdg-open')).toContainEqual([path]);
    return pdfPages(path).join(' ');
  }

  test("of a linked import names the customer and is aligned with the customer's export", async () => {
    const customer = upsertProfile({ name: 'Zoë & Co' });
    // Gives the customer an export for the SBC configuration to be aligned with.
    await runDemoExport(customer.id);

    expect(await printedText(saveSbc(importedFixture(), customer.id).id, 'fr')).toMatch(
      /Configuration SBC Client : Zoë & Co .* Teams ↔ SBC Données de démonstration .* Quorvane \d/,
    );
    // Without a customer the Teams section is absent and the file is named instead. 'EN' in
    // capitals gives the Dutch text.
    const unlinked = await printedText(saveSbc(importedFixture()).id, 'EN');
    expect(unlinked).toContain('SBC-configuratie Bestand: sbc01.ini');
    expect(unlinked).not.toContain('Teams ↔ SBC');
  }, 60_000);

  // Only the last extension is dropped, so "backup.2024.ini" keeps its "2024", and a name without
  // an extension is kept whole.
  test.each([
    ['backup.2024.ini', 'backup.2024-sbc-overzicht.pdf'],
    ['config', 'config-sbc-overzicht.pdf'],
  ])('of %s is proposed as %s, and may be cancelled', async (fileName, proposed) => {
    desktop.cancel();
    expect(await sbcExportPdf(saveSbc(importedText('Name = 1', fileName)).id, 'en')).toEqual({ canceled: true });
    expect(desktop.calls('zenity')).toEqual([expect.arrayContaining([`--filename=${proposed}`])]);
  });

  test('fails when it cannot be written', async () => {
    // The parent of this path is a file and not a folder, so nothing can be written there.
    const path = join(fileOfZeros(0), 'overview.pdf');
    desktop.choose(path);
    const answer = await sbcExportPdf(saveSbc(importedText('Name = 1')).id, 'en');

    expect(answer).toEqual({ canceled: false, success: false, path, error: 'pdf' });
    expect(userData.log()).toContain('[ERROR] [sbc-prototype] PDF mislukt');
  }, 60_000);

  test('fails without a dialog for an import that is listed but does not load', async () => {
    const { id } = saveSbc(importedText('Name = 1'));
    // Breaks the stored result but leaves the entry in the list.
    writeFileSync(join(sbcFolder(), `${id}.json`), '{');

    expect(await sbcExportPdf(id, 'en')).toEqual({ canceled: false, success: false, error: 'pdf' });
    // An unknown id counts as cancelled, while a listed import that does not load counts as
    // failed. Neither opens a dialog.
    expect(await sbcExportPdf('unknown', 'en')).toEqual({ canceled: true });
    expect(desktop.calls('zenity')).toEqual([]);
  });
});
