/*
 * Decides which customers need attention and why. attentionFor gives a profile at most one kind,
 * attentionList drops those without one and sorts the rest by URGENCY, and hasNoActions answers a
 * separate question from the health checks of the latest exports.
 */
import type { CustomerProfile } from '../../../../core/profiles/record';
import { tr } from '../../../shell/language/useT';
import { daysSince, STALE_DAYS } from '../../../shell/store/history';
import type { LatestExports } from '../../customers/status/useLatestExports';
import { knownHealth } from '../../health/useHealth';
import type { AttentionKind } from '../tables';

/**
 * The position is the sort rank. A kind left out would get -1 from indexOf and sort before failed.
 */
const URGENCY: readonly AttentionKind[] = ['failed', 'partial', 'stale', 'never'];

export interface AttentionItem {
  readonly profile: CustomerProfile;
  readonly kind: AttentionKind;
  /** In the UI language. */
  readonly detail: string;
}

/** The customers to follow up, the most urgent first. */
export function attentionList(profiles: readonly CustomerProfile[], now: number | Date = Date.now()): AttentionItem[] {
  // The sort is stable, so customers of the same kind keep the order of the profiles.
  return profiles
    .flatMap((profile) => attentionFor(profile, now) ?? [])
    .sort((left, right) => URGENCY.indexOf(left.kind) - URGENCY.indexOf(right.kind));
}

/** Whether the checks of each customer's latest export are known to ask for none. */
export function hasNoActions(latest: LatestExports): boolean {
  // An unknown tally gives undefined, which is not 0, so it counts as not known to be fine. With
  // no exports at all the answer is true.
  return [...latest.values()].every((entry) => knownHealth(entry).tally?.fail === 0);
}

function attentionFor(profile: CustomerProfile, now: number | Date): AttentionItem | undefined {
  const { attention } = tr().actions;
  const { lastExportAt, lastExportStatus: status } = profile;
  // The order of these checks sets the kind: no date outranks a status, and a bad status outranks
  // age, so a partial export of 60 days ago is partial and not stale.
  if (!lastExportAt) return { profile, kind: 'never', detail: attention.never };
  if (status === 'failed' || status === 'partial') return { profile, kind: status, detail: attention[status] };
  const days = daysSince(lastExportAt, now);
  // The limit is compared with the fraction, the text shows whole days: 30.5 days is past a limit
  // of 30 and reads as 30.
  return days > STALE_DAYS ? { profile, kind: 'stale', detail: attention.stale(Math.floor(days)) } : undefined;
}
