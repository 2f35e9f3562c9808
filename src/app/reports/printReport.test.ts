/*
 * Tests printing a report from the history, with the PDF printer replaced by one that returns the
 * HTML as the file's bytes. That lets the tests read a "PDF" as text and see which page was
 * printed. Before each test a fresh export with id "a" is stored, along with the options and the
 * two paths where a PDF may appear: the chosen one and the copy in the export's folder.
 */
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { basename, join } from 'node:path';
import { beforeEach, expect, test, vi } from 'vitest';
import { snapshot, user } from '../../../tests/support/records';
import { STORED_REPORT, storedExport } from '../../../tests/support/stores/storedExport';
import { useUserData } from '../../../tests/support/stores/userData';
import { formatDateStamp } from '../../core/clock';
import { getHistoryEntry } from '../../core/history/store';
import { studioFolder } from '../../core/history/studioPages';
import { DEFAULT_PDF_SETTINGS, type PdfPrintOptions } from '../../core/settings/reportOptions';
import { printReport } from './printReport';
import { renderStudioHtml } from './studio';

// The "PDF" is the page that was to be printed.
vi.mock('../../platform/printing/printToPdf', () => ({ printToPdf: async (html: string) => Buffer.from(html) }));

const userData = useUserData();
let options: PdfPrintOptions;
let snapshotFile: string;
let copy: string;

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Node takes its temporary folder from TMPDIR on POSIX and from TEMP on Windows, so both are set
  // to keep the studio pages inside the test's own folder.
  for (const name of ['TMPDIR', 'TEMP']) vi.stubEnv(name, userData.root);
  const users = [user({ displayName: 'Lotte Maes' })];
  const { htmlPath, jsonPath, folder } = storedExport(userData.documents, snapshot({ id: 'a', users }));
  const savePath = join(userData.root, 'out.pdf');
  options = { ...DEFAULT_PDF_SETTINGS, customerName: 'Acme', date: '', historyId: 'a', htmlPath, savePath };
  snapshotFile = jsonPath;
  copy = join(folder, `Quorvane_Acme_${formatDateStamp()}.pdf`);
});

test('a print has its own options, and leaves the preview that is shown as it was', async () => {
  // The preview is masked while the print below is not, so a mix-up of the two would show in the
  // user's name.
  const preview = await renderStudioHtml('a', { ...options, maskPii: true });
  expect(await printReport(options)).toEqual({ success: true, path: options.savePath });

  expect(getHistoryEntry('a')?.pdfPath).toBe(copy);
  expect(readFileSync(copy, 'utf8')).toContain('Lotte Maes');
  expect(readFileSync(preview.htmlPath, 'utf8')).not.toContain('Lotte Maes');
  // Printing added no page of its own to the studio folder.
  expect(readdirSync(studioFolder())).toEqual([basename(preview.htmlPath)]);
});

test('the stored report never stands in for one that cannot be built', async () => {
  // The stored HTML report is still there; only the data to build it anew is gone.
  rmSync(snapshotFile);
  expect(await printReport(options)).toEqual({
    success: false,
    path: options.savePath,
    error: 'The snapshot data of this export is no longer available',
  });
  expect([options.savePath, copy].filter(existsSync)).toEqual([]);

  // Without a history id the given HTML file itself is printed, so the missing snapshot does not
  // matter.
  expect(await printReport({ ...options, historyId: undefined })).toMatchObject({ success: true });
  expect(readFileSync(options.savePath, 'utf8')).toBe(STORED_REPORT);
});

test('a PDF that cannot be copied into the history is a success all the same', async () => {
  // A folder in the place of the copy makes the copying fail, while the chosen path stays
  // writable.
  mkdirSync(copy);
  expect(await printReport(options)).toMatchObject({ success: true });
  // The path is recorded after the copy, so a failed copy leaves the entry without one.
  expect(getHistoryEntry('a')?.pdfPath).toBeUndefined();
  expect(userData.log()).toContain('Kon PDF niet naar history kopiëren');
});

test('a PDF that cannot be written is a result, and leaves no copy', async () => {
  // Here the folder blocks the chosen path itself, so the write fails and no copy is attempted.
  mkdirSync(options.savePath);
  expect(await printReport(options)).toEqual({ success: false, path: options.savePath, error: expect.any(String) });
  expect(existsSync(copy)).toBe(false);
});
