import { logger } from '../../core/log';
import type { SbcReportInput } from '../../report/sbc/options';
import { alignTeamsSbc } from '../../sbc/alignment/align';
import type { SbcImport } from '../../sbc/record';
import { latestSbcFor } from '../../sbc/store/store';
import type { Snapshot } from '../../snapshot/record';

export function sbcReportInput(result: SbcImport, snapshot: Snapshot): SbcReportInput {
  return { result, alignment: alignTeamsSbc(result, snapshot) };
}

/** What the SBC chapter of a customer's report is made of. Never fails: the report can do without the chapter. */
export function sbcReportOption(profileId: string | undefined, snapshot: Snapshot): SbcReportInput | undefined {
  try {
    const stored = profileId ? latestSbcFor(profileId) : undefined;
    return stored && sbcReportInput(stored.result, snapshot);
  } catch (error) {
    logger.warn('[sbc] SBC-hoofdstuk overgeslagen', error);
    return undefined;
  }
}
