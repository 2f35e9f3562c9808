import { exportsThatCount, type HistoryEntry } from '../../../../core/history/record';
import { sum } from '../../../../core/numbers';
import type { CustomerProfile } from '../../../../core/profiles/record';
import type { LatestExports } from '../../customers/status/useLatestExports';
import { knownHealth } from '../../health/useHealth';

/** Ranks after a perfect score. */
const UNSCORED = 101;

export interface RankedCustomer {
  readonly profile: CustomerProfile;
  readonly entry: HistoryEntry;
  readonly score: number | null;
}

/** The customers that have an export, the lowest score first. */
export function healthRanking(profiles: readonly CustomerProfile[], latest: LatestExports): RankedCustomer[] {
  return profiles
    .flatMap((profile) => {
      const entry = latest.get(profile.id);
      return entry ? { profile, entry, score: knownHealth(entry).score } : [];
    })
    .sort((left, right) => (left.score ?? UNSCORED) - (right.score ?? UNSCORED));
}

/** Demos count only while no customer has a real export. */
export function averageScore(ranking: readonly RankedCustomer[]): number | null {
  const exports = exportsThatCount(ranking.map(({ entry }) => entry));
  const scores = exports.flatMap((entry) => knownHealth(entry).score ?? []);
  return scores.length > 0 ? Math.round(sum(scores) / scores.length) : null;
}
