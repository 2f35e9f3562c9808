/*
 * Prints a report to PDF once its HTML path is accepted and a destination is chosen; preview and
 * comparison go straight to their own functions.
 */
import type { Handlers } from '../bridge/handlers';
import { compareExports } from '../reports/compareExports';
import { printReport } from '../reports/printReport';
import { renderStudioHtml } from '../reports/studio';
import { requireReportPath } from './acceptedPaths';
import { choosePdfSavePath } from './choosers';

export const reportHandlers: Handlers<'exportPdf' | 'previewPdf' | 'compareExports'> = {
  async exportPdf(options) {
    requireReportPath(options.htmlPath);
    const savePath = await choosePdfSavePath(options.savePath);
    if (!savePath) return { canceled: true };
    // The page's savePath served only as the suggested name, and the chosen path replaces it here.
    return { canceled: false, ...(await printReport({ ...options, savePath })) };
  },

  previewPdf: renderStudioHtml,
  compareExports,
};
