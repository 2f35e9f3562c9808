/*
 * Answers the page's requests about imported SBC files: importing, listing, loading, deleting,
 * assigning to a customer and exporting as PDF. The handlers narrow their unknown arguments first
 * and then pass the work to the SBC store, the importer or the PDF export. The PDF also draws on
 * the customer's newest counted snapshot, against which the SBC result is aligned. Registration
 * hands the whole object to the bridge in one call.
 */
import { exportsThatCount, isDemoExport } from '../../core/history/record';
import { getHistoryEntry, listHistory } from '../../core/history/store';
import { normaliseLang } from '../../core/languages';
import { getProfile } from '../../core/profiles/store';
import { isText } from '../../core/values';
import { alignTeamsSbc } from '../../sbc/alignment/align';
import { loadSbc } from '../../sbc/store/resultFiles';
import { assignSbc, deleteSbc, listSbc } from '../../sbc/store/store';
import { newestPreviousSnapshot } from '../../snapshot/files';
import type { Snapshot } from '../../snapshot/record';
import { type FilingHandlers, registerHandlers } from '../bridge/handlers';
import { loadAnswer } from '../sbc/importAnswers';
import { importSbcFile } from '../sbc/importFile';
import { exportSbcPdf } from '../sbc/overviewPdf';

/** The arguments come from the page, so none is taken to have its type. */
export const sbcHandlers = {
  async sbcImportFile(path: unknown, profileId?: unknown) {
    if (!isText(path) || !path) return { ok: false, error: 'notFile' };
    // The customer lookup goes along as a callback, so it runs when the importer asks for it.
    return importSbcFile(path, () => validProfile(profileId));
  },

  sbcList: (profileId?: unknown) => listSbc(isText(profileId) ? profileId : undefined),
  sbcLoad: async (id: unknown) => (isText(id) ? loadAnswer(id) : null),
  sbcDelete: (id: unknown) => isText(id) && deleteSbc(id),
  // An id that names no existing customer reaches the store as undefined, just as an omitted one
  // does.
  sbcAssign: (id: unknown, profileId?: unknown) => (isText(id) ? assignSbc(id, validProfile(profileId)) : undefined),

  async sbcExportPdf(id: unknown, lang: unknown) {
    const entry = listSbc().find((listed) => listed.id === id);
    const result = isText(id) ? loadSbc(id) : null;
    // A listed import whose stored result does not load is reported as a failure; an id that is
    // not listed counts as cancelled.
    if (!result) return entry ? { canceled: false, success: false, error: 'pdf' } : { canceled: true };
    const snapshot = latestSnapshotFor(entry?.profileId);
    // Without a snapshot, both the alignment and the demo flag stay undefined.
    const exported = snapshot && getHistoryEntry(snapshot.id);
    return exportSbcPdf(result, normaliseLang(lang), {
      customer: entry?.profileId && getProfile(entry.profileId)?.name,
      alignment: snapshot && alignTeamsSbc(result, snapshot),
      isDemo: exported && isDemoExport(exported),
    });
  },
} satisfies FilingHandlers<'sbcImportFile' | 'sbcList' | 'sbcLoad' | 'sbcDelete' | 'sbcAssign' | 'sbcExportPdf'>;

export const registerSbcHandlers = () => registerHandlers(sbcHandlers);

/** The id, when it names an existing customer. */
export function validProfile(id: unknown): string | undefined {
  return isText(id) ? getProfile(id)?.id : undefined;
}

/** The snapshot that the customer's pages show too. */
export function latestSnapshotFor(profileId: string | undefined): Snapshot | undefined {
  if (!profileId) return undefined;
  // The filter goes by id: a snapshot qualifies when its export is among those that count for this
  // customer.
  const shown = new Set(exportsThatCount(listHistory(profileId)).map(({ id }) => id));
  return newestPreviousSnapshot(profileId, undefined, ({ id }) => shown.has(id));
}
