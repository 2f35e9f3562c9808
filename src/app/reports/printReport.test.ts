import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { beforeEach, expect, test, vi } from 'vitest';
import { snapshot } from '../../../tests/support/records';
import { STORED_REPORT, storedExport } from '../../../tests/support/stores/storedExport';
import { useUserData } from '../../../tests/support/stores/userData';
import { formatDateStamp } from '../../core/clock';
import { getHistoryEntry } from '../../core/history/store';
import { DEFAULT_PDF_SETTINGS, type PdfPrintOptions } from '../../core/settings/reportOptions';
import { printReport } from './printReport';

// The "PDF" is the page that was to be printed.
vi.mock('../../platform/printing/printToPdf', () => ({ printToPdf: async (html: string) => Buffer.from(html) }));

const userData = useUserData();
let options: PdfPrintOptions;
let copy: string;

// An export whose studio render fails.
beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { htmlPath, jsonPath, folder } = storedExport(userData.documents, snapshot({ id: 'a' }));
  rmSync(jsonPath);
  const savePath = join(userData.root, 'out.pdf');
  options = { ...DEFAULT_PDF_SETTINGS, customerName: 'Acme', date: '', historyId: 'a', htmlPath, savePath };
  copy = join(folder, `Quorvane_Acme_${formatDateStamp()}.pdf`);
});

test('without masking, the stored report stands in for a render that fails', async () => {
  expect(await printReport({ ...options, profile: 'privacy' })).toEqual({ success: true, path: options.savePath });
  expect(getHistoryEntry('a')?.pdfPath).toBe(copy);
  expect(readFileSync(copy, 'utf8')).toBe(STORED_REPORT);
});

test.each([{ maskPii: true }, { maskPii: undefined, profile: 'privacy' } as const])(
  'with %j the stored report is never printed',
  async (masking) => {
    expect(await printReport(Object.assign({ ...options }, masking))).toEqual({
      success: false,
      path: options.savePath,
      error: 'The snapshot data of this export is no longer available',
    });
    expect([options.savePath, copy].filter(existsSync)).toEqual([]);
  },
);

test('a PDF that cannot be copied into the history is a success all the same', async () => {
  mkdirSync(copy);
  expect(await printReport(options)).toMatchObject({ success: true });
  expect(getHistoryEntry('a')?.pdfPath).toBeUndefined();
  expect(userData.log()).toContain('Kon PDF niet naar history kopiëren');
});

test('a PDF that cannot be written is a result, and leaves no copy', async () => {
  mkdirSync(options.savePath);
  expect(await printReport(options)).toEqual({ success: false, path: options.savePath, error: expect.any(String) });
  expect(existsSync(copy)).toBe(false);
});
