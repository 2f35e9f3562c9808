/*
 * Exercises storing, copying, previewing, printing and comparing reports through the application's
 * API instead of its pages. Each test begins with startWithExport, which creates a customer and a
 * demo export; the paths and the history entry it returns feed the later calls. File dialogs are
 * answered in advance with desktop.choose, so an answer must be queued before the call that asks.
 * Results are then read back from disk: the HTML as text, the PDF page by page.
 */
import { mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { formatDateStamp } from '../../../src/core/clock';
import { DEFAULT_PDF_SETTINGS, type PdfSettings } from '../../../src/core/settings/reportOptions';
import { alteredCopy } from '../../../src/snapshot/demo/alteredCopy';
import { saveSnapshot } from '../../../src/snapshot/files';
import { CAN_STAND_IN_FOR_DESKTOP, useDesktopStandIn } from '../../standIns/desktop';
import { pdfPages, pdfPaper } from '../../support/pdf';
import { historyEntry } from '../../support/stores/historyEntry';
import { startApp } from '../harness/app';
import { processesOf } from '../harness/processes';

const desktop = useDesktopStandIn();

const LOGO = '<svg xmlns="http://www.w3.org/2000/svg"><rect width="100%" height="100%" fill="blue"/></svg>';
/**
 * Derived from the logo and not copied from it: pure blue, #0000ff, arrives in the report as
 * #0a0af5.
 */
const LOGO_COLOUR = '--brand: #0a0af5;';

const textOf = (file: string) => readFileSync(file, 'utf8');

/** The program with a demo export of one customer, who has a blue logo and French reports. */
async function startWithExport() {
  const app = await startApp();
  const logoDataUrl = `data:image/svg+xml;base64,${btoa(LOGO)}`;
  // The accents, the space and the quotes are there to test the file names: the folder becomes
  // "Cafe_Zoe", while titles keep the name as typed.
  const customer = await app.api.upsertProfile({ name: 'Café "Zoë"', reportLanguage: 'fr', logoDataUrl });
  return { app, customer, ...(await app.api.startDemoExport(customer.id)) };
}

test.runIf(CAN_STAND_IN_FOR_DESKTOP)(
  'a demo export is stored with its report, and its files can be opened and copied',
  async () => {
    const { app, customer, history, htmlPath, jsonPath } = await startWithExport();
    // The stamp comes from the entry's own time and not from the clock, so a run around midnight
    // still expects the right folder.
    const today = formatDateStamp(history.createdAt);
    const folder = join(app.home.documents, 'Quorvane Reports', 'Cafe_Zoe', 'history', `${today}_demo`);

    expect(htmlPath).toBe(join(folder, `Quorvane_Cafe_Zoe_${today}_demo.html`));
    // Keeps just the parts that are missing, so a failure names them instead of printing the whole
    // report.
    expect(['<html lang="fr">', LOGO_COLOUR].filter((part) => !textOf(htmlPath).includes(part))).toEqual([]);
    expect(await app.api.listHistory()).toEqual([history]);
    const stored = await app.api.getProfile(customer.id);
    // A demo counts as a successful export but must not leave a tenant domain on the customer.
    expect([stored?.lastExportStatus, stored?.tenantDomain]).toEqual(['success', undefined]);
    await expect(app.api.startDemoExport('nobody')).rejects.toThrow('Customer profile not found');

    const copies = join(app.home.root, 'copies');
    mkdirSync(copies);
    // Three answers for the three dialogs below, used in this order: the HTML copy, the JSON, the
    // CSV files.
    for (const name of ['report.html', 'data.json', '']) desktop.choose(join(copies, name));
    expect(await app.api.saveHtmlCopy(htmlPath, 'Zoë.html')).toEqual({
      canceled: false,
      path: join(copies, 'report.html'),
    });
    await app.api.exportJson(jsonPath);
    expect(await app.api.exportCsv(jsonPath)).toMatchObject({ canceled: false, paths: { length: 6 } });
    // Compared as a boolean, so a difference does not print two complete reports.
    expect(textOf(join(copies, 'report.html')) === textOf(htmlPath)).toBe(true);
    expect(textOf(join(copies, 'data.json'))).toBe(textOf(jsonPath));
    expect(textOf(join(copies, 'users.csv'))).toContain('\nAn Peeters,an.peeters@');

    await app.api.openExternal(htmlPath);
    await app.api.showFolder(jsonPath);
    // Polled, because the call may be recorded only after openExternal has answered.
    await expect.poll(() => desktop.calls('xdg-open')).toEqual([[htmlPath]]);
    expect(desktop.calls('gdbus').join()).toContain('export.json');
  },
);

test.runIf(CAN_STAND_IN_FOR_DESKTOP)(
  'the chosen options reach the preview and the PDF, and closing ends the printing browser',
  async () => {
    const { app, history, htmlPath } = await startWithExport();
    // The customer's reports are French, but the language chosen here wins, as the "_en" in the
    // preview's file name shows.
    const settings: PdfSettings = {
      ...DEFAULT_PDF_SETTINGS,
      pageSize: 'Letter',
      sections: ['users'],
      includeCoverPage: false,
      maskPii: true,
      preparedBy: 'Kim',
      reportLanguage: 'en',
    };

    const preview = await app.api.previewPdf(history.id, settings);
    expect(preview).toEqual({ htmlPath: join(app.home.temp, 'quorvane', 'studio', `${history.id}_technical_en.html`) });
    expect(textOf(preview.htmlPath).includes(LOGO_COLOUR)).toBe(true);

    const path = join(app.home.root, 'new folder', 'report.pdf');
    // savePath is merely what the dialog proposes. The file lands at the path chosen there, in a
    // folder that this test has not made.
    const printing = { ...settings, customerName: 'Café "Zoë"', date: '1 May', htmlPath, savePath: 'proposed.pdf' };
    desktop.choose(path);
    expect(await app.api.exportPdf({ ...printing, historyId: history.id })).toEqual({
      canceled: false,
      success: true,
      path,
    });

    const pages = pdfPages(path);
    expect(pdfPaper(path)).toBe('letter');
    // Without a cover the first page already carries the running header and footer, and its number
    // is 1 of the total. The pattern allows for spaces around the slash, which text extraction may
    // add.
    expect(pages[0]).toMatch(
      new RegExp(`^Café "Zoë" Quorvane report · 1 May .* Kim · Confidential 1 ?/ ?${pages.length}$`),
    );
    // Masking turns a name into initials, and the surname must not turn up on any page.
    expect(pages.join()).toContain('A. P.');
    expect(pages.join()).not.toContain('Peeters');
    expect(desktop.calls('zenity')[0]).toContain('--filename=proposed.pdf');
    const [entry] = await app.api.listHistory();
    // The history keeps a PDF of its own, byte for byte equal to the one saved at the chosen path.
    expect(readFileSync(String(entry?.pdfPath)).equals(readFileSync(path))).toBe(true);

    // The printing browser is a separate process, so a clean exit status does not prove that it
    // has ended. Its processes and its temporary folders are checked as well.
    expect(await app.close()).toBe(0);
    await expect.poll(() => processesOf(app.home)).toEqual([]);
    expect(readdirSync(app.home.temp).filter((name) => name.startsWith('qua-print-'))).toEqual([]);
  },
);

test.runIf(CAN_STAND_IN_FOR_DESKTOP)('of a stored report, the printer leaves out what was not chosen', async () => {
  const { app, htmlPath } = await startWithExport();
  // Passes no history id, so the stored HTML is all there is to print from, and the printer itself
  // has to drop what was not chosen.
  const print = async (settings: Partial<PdfSettings>) => {
    const path = join(app.home.root, 'report.pdf');
    desktop.choose(path);
    await app.api.exportPdf({
      ...DEFAULT_PDF_SETTINGS,
      customerName: '',
      date: 'DATE',
      htmlPath,
      savePath: '',
      ...settings,
    });
    return pdfPages(path);
  };

  // Skips the cover; the second page is the table of contents and the rest is the chosen chapter.
  const [, contents, ...queues] = await print({ sections: ['callQueues'] });
  expect(contents).toContain("Files d'attente");
  expect([contents, ...queues].join()).not.toContain('Direct Routing');

  const bare = await print({ sections: ['callQueues'], includeToc: false, includeHeader: false, includeFooter: false });
  // The cover and the chapter remain. If the chapter took 2 pages, the first print had 4 and this
  // one has 3.
  expect(bare).toHaveLength(queues.length + 1);
  expect(bare.join()).not.toMatch(/DATE|Vertrouwelijk/);
});

test("two exports are compared in the UI's language, on a page beside the newer one", async () => {
  const { app, snapshot, history } = await startWithExport();
  const earlier = alteredCopy(snapshot);
  // Written straight to disk and into the history, since a second demo export would hold the same
  // data and show no differences.
  const older = historyEntry(earlier.id, join(app.home.root, 'older'), { createdAt: earlier.createdAt });
  saveSnapshot(older.folder, earlier);
  app.home.write('history.json', [history, older]);

  const { diff, htmlPath } = await app.api.compareExports(older.id, history.id);

  expect(diff.changes).toContainEqual(expect.objectContaining({ kind: 'added', label: 'Bart Janssens' }));
  // The name takes the first six characters of each id, the older one first, and the page is
  // stored in the newer export's folder.
  expect(htmlPath).toBe(join(history.folder, `diff_sample_${history.id.slice(0, 6)}.html`));
  // The customer's reports are French, but the comparison follows the language of the UI, while it
  // still takes its colour from the customer's logo.
  const parts = ['<html lang="en">', 'Bart Janssens', LOGO_COLOUR, ' · Demo data (not a real tenant)</span></div>'];
  expect(parts.filter((part) => !textOf(htmlPath).includes(part))).toEqual([]);
  await expect(app.api.compareExports('gone', history.id)).rejects.toThrow('Exports not found');
});
