/*
 * Compares two exports from the history and writes the differences as an HTML page. Both entries
 * are looked up first, then their snapshots are loaded and compared, and the result goes back
 * together with the path of the page.
 */
import { join } from 'node:path';
import { type HistoryEntry, isDemoExport } from '../../core/history/record';
import { getHistoryEntry } from '../../core/history/store';
import { appLang, mainT } from '../../core/messages/main';
import { getProfile } from '../../core/profiles/store';
import { fmtDateTime, R } from '../../markup/language';
import { generateDiffHtml } from '../../report/comparison/page';
import { writeReportFile } from '../../report/reportFile';
import { withLogoColours } from '../../report/theme/withLogoColours';
import { compareSnapshots } from '../../snapshot/comparison/compare';
import { loadSnapshot } from '../../snapshot/files';
import type { ComparisonResult } from './results';

/** Compares in the language of the UI, and writes the comparison page beside the newer export. */
export async function compareExports(olderId: string, newerId: string): Promise<ComparisonResult> {
  const older = getHistoryEntry(olderId);
  const newer = getHistoryEntry(newerId);
  // One missing entry is enough to stop, before any snapshot is read or page written.
  if (!older || !newer) throw new Error(mainT().exportsNotFound);
  const logo = getProfile(newer.profileId)?.logoDataUrl;
  // The page takes the logo of the newer export's customer, and is built inside the callback so
  // that the logo's colours apply to it.
  return withLogoColours(logo, () => compare(older, newer, logo));
}

function compare(older: HistoryEntry, newer: HistoryEntry, logo: string | undefined): ComparisonResult {
  const lang = appLang();
  const diff = compareSnapshots(loadSnapshot(older.jsonPath), loadSnapshot(newer.jsonPath), lang);
  // Gives the date in the report language, followed by a demo label after a dot if the export
  // holds demo data.
  const momentOf = (entry: HistoryEntry, date: string) =>
    [fmtDateTime(date, lang), ...(isDemoExport(entry) ? [R(lang).appendix.demoSource] : [])].join(' · ');
  const html = generateDiffHtml(diff, momentOf(older, diff.leftDate), momentOf(newer, diff.rightDate), logo, lang);
  // Ids "a1b2c3d4" and "e5f6a7b8" give "diff_a1b2c3_e5f6a7.html", so comparing the same pair again
  // yields the same path.
  const htmlPath = join(newer.folder, `diff_${older.id.slice(0, 6)}_${newer.id.slice(0, 6)}.html`);
  writeReportFile(htmlPath, html);
  return { diff, htmlPath };
}
