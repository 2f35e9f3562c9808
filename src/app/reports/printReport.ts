import { join } from 'node:path';
import { getHistoryEntry, updateHistoryEntry } from '../../core/history/store';
import { logger } from '../../core/log';
import type { PdfPrintOptions } from '../../core/settings/reportOptions';
import { copyFile } from '../../core/storage/storeFile';
import { generatePdf, writePdf } from '../../report/pdf/generatePdf';
import type { PdfResult } from '../../report/pdf/result';
import { reportBaseName } from '../export/names';
import { buildStudioReport } from './studio';

/** Prints the given file or, for an export in the history, its report with these options, and keeps a copy there. */
export async function printReport(options: PdfPrintOptions): Promise<PdfResult> {
  const { historyId, savePath } = options;
  if (!historyId) return generatePdf(options);

  // Straight from the build: the page in the studio folder is the preview's, which may be masked otherwise.
  const result = await writePdf(options, async () => (await buildStudioReport(historyId, options)).html);
  if (result.success) keepCopy(historyId, savePath);
  return result;
}

function keepCopy(historyId: string, pdf: string): void {
  try {
    const entry = getHistoryEntry(historyId);
    if (!entry) return;
    const pdfPath = join(entry.folder, `${reportBaseName(entry.customerName)}.pdf`);
    copyFile(pdf, pdfPath);
    updateHistoryEntry(historyId, { pdfPath });
  } catch (error) {
    logger.warn('Kon PDF niet naar history kopiëren', error);
  }
}
