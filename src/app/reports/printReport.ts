import { join } from 'node:path';
import { getHistoryEntry, updateHistoryEntry } from '../../core/history/store';
import { logger } from '../../core/log';
import type { PdfPrintOptions } from '../../core/settings/reportOptions';
import { copyFile } from '../../core/storage/storeFile';
import { messageOf } from '../../core/text';
import { generatePdf } from '../../report/pdf/generatePdf';
import type { PdfResult } from '../../report/pdf/result';
import { reportBaseName } from '../export/names';
import { asksForMasking, renderStudioHtml } from './studio';

/** Prints the given file or, for an export in the history, its report with these options, and keeps a copy there. */
export async function printReport(options: PdfPrintOptions): Promise<PdfResult> {
  const { historyId, savePath } = options;
  if (!historyId) return generatePdf(options);

  let { htmlPath } = options;
  try {
    ({ htmlPath } = await renderStudioHtml(historyId, options));
  } catch (error) {
    // The stored report is never masked.
    if (asksForMasking(options)) {
      logger.error('Studio-render mislukt, geen gemaskeerde PDF', error);
      return { success: false, path: savePath, error: messageOf(error) };
    }
    logger.warn('Studio-render mislukt, val terug op opgeslagen HTML', error);
  }

  const result = await generatePdf({ ...options, htmlPath });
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
