import type { HistoryEntry } from '../../../core/history/record';
import { healthScore, healthTally } from '../../../snapshot/health/score';
import type { SeverityTally } from '../../../snapshot/record';
import { snapshotState, useSnapshot } from '../../shell/boot/useSnapshot';

export interface ExportHealth {
  readonly tally: SeverityTally | null;
  /** Null also when no check was assessed. */
  readonly score: number | null;
}

/** As far as it is known now: an entry without a tally of its own has one once its snapshot is loaded. */
export function knownHealth(entry?: HistoryEntry | null): ExportHealth {
  const checks = snapshotState(entry?.jsonPath).snapshot?.healthChecks;
  const tally = entry?.health ?? (checks && healthTally(checks));
  if (!tally) return { tally: null, score: null };
  const { score, coverage } = healthScore(tally);
  return { tally, score: coverage > 0 ? score : null };
}

/** Loads the snapshot only for an entry that carries no tally. */
export function useHealth(entry?: HistoryEntry | null): ExportHealth {
  useSnapshot(entry?.health ? undefined : entry?.jsonPath);
  return knownHealth(entry);
}
