/*
 * Makes a PDF of one configuration at a path the user picks. The path is asked for first, so a
 * cancel costs no rendering. A failure while building, printing or writing the report is logged
 * and answered with the path, not thrown.
 */
import type { Lang } from '../../core/languages';
import { logger } from '../../core/log';
import { replaceFile } from '../../core/storage/storeFile';
import { messageOf } from '../../core/text';
import { openPath } from '../../platform/desktop/openPath';
import { printWithoutScripts } from '../../platform/printing/printToPdf';
import type { SbcChapterOptions } from '../../report/sbc/options';
import { sbcReportHtml } from '../../report/sbc/overviewPage';
import type { SbcImport } from '../../sbc/record';
import type { Cancelable } from '../bridge/contract';
import type { SbcPdfResult } from '../bridge/sbcAnswers';
import { isSafeToOpen } from '../handlers/acceptedPaths';
import { choosePdfSavePath } from '../handlers/choosers';

/** Asks where to save, prints one configuration there and opens the PDF. */
export async function exportSbcPdf(
  result: SbcImport,
  lang: Lang,
  options: SbcChapterOptions = {},
): Promise<Cancelable<SbcPdfResult>> {
  // Only the last extension goes: `site.backup.ini` suggests `site.backup-sbc-overzicht.pdf`.
  const path = await choosePdfSavePath(`${result.file.fileName.replace(/\.[^.]+$/, '')}-sbc-overzicht.pdf`);
  if (!path) return { canceled: true };
  try {
    // Printing is awaited before `replaceFile` is called, so a failed print leaves a file already
    // at that path as it was.
    replaceFile(path, [await printWithoutScripts(sbcReportHtml(result, lang, options))]);
  } catch (error) {
    logger.error('[sbc-prototype] PDF mislukt', messageOf(error));
    return { canceled: false, success: false, path, error: 'pdf' };
  }
  logger.info('[sbc-prototype] PDF geschreven');
  // Not awaited: the answer does not wait for the opening.
  if (isSafeToOpen(path)) void openPath(path);
  return { canceled: false, success: true, path };
}
