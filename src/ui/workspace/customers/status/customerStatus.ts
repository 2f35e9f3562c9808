/*
 * Turns a customer's last export into the tone and label of a badge. The checks run from strongest
 * to weakest and the first match wins: demo data, no export at all, an unlisted status, an
 * outdated success, and then the status itself.
 */
import { type HistoryEntry, isDemoExport } from '../../../../core/history/record';
import type { CustomerProfile } from '../../../../core/profiles/record';
import { entryOf } from '../../../../core/values';
import type { Tone } from '../../../shell/kit/tone';
import { tr } from '../../../shell/language/useT';
import { daysSince, STALE_DAYS } from '../../../shell/store/history';
import { exportStatus } from './exportStatus';

export interface CustomerStatus {
  readonly tone: Tone;
  readonly label: string;
}

/** Only a successful export grows outdated; a partial or failed one keeps its own badge. */
export function customerStatus(
  { lastExportAt, lastExportStatus }: CustomerProfile,
  latest?: HistoryEntry,
): CustomerStatus {
  const { customer, profiles } = tr();
  const { status } = profiles;
  if (latest && isDemoExport(latest)) return { tone: 'warn', label: customer.demoData };
  // Tested before the status, so a profile with status "failed" but no export date still reads as
  // not exported.
  if (!lastExportAt) return { tone: 'neutral', label: status.noExport };
  const known = entryOf(exportStatus, lastExportStatus);
  if (!known) return { tone: 'neutral', label: status.unknown };
  if (known.tone === 'ok' && daysSince(lastExportAt) > STALE_DAYS) return { tone: 'warn', label: status.stale };
  return { tone: known.tone, label: status[known.key] };
}
