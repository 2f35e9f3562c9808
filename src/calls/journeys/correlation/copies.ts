import { groupBy } from '../../../core/collections';
import { NO_ITEMS } from '../fitted';
import type { CallLeg } from '../legs/record';
import { drCallType } from '../results/telephony';
import { beganAt } from './legTimes';
import type { LegGroup } from './record';

type Merged = Pick<LegGroup, 'legs' | 'alsoFrom'>;

/** The rows of a PSTN export, each a call of its own. Without a call ID, nothing proves that two are the same. */
export function groupPstn(all: readonly CallLeg[]): LegGroup[] {
  const single = { family: 'pstn', basis: 'single-record', evidence: 'observed' } as const;
  if (fromOneSource(all)) return all.map((leg) => ({ ...single, legs: [leg] }));
  return [...groupBy(all, (leg) => planCallKey(leg) ?? leg.id).values()].flatMap((same) => {
    const { legs, alsoFrom } = withoutCopies(same, () => '');
    return legs.map((leg) => ({ ...single, legs: [leg], alsoFrom }));
  });
}

/**
 * The admin center and Graph both list the same leg; two like rows of one source are two legs. The source that is
 * through with the call speaks for it, in whatever order they were imported.
 */
export function withoutCopies(all: readonly CallLeg[], keyOf = trunkLegKey): Merged {
  if (fromOneSource(all)) return { legs: all, alsoFrom: NO_ITEMS };
  const firstSource = new Map<string, CallLeg['source']>();
  const legs: CallLeg[] = [];
  const alsoFrom: CallLeg['source'][] = [];
  for (const leg of all.toSorted((a, b) => Number(a.provisional) - Number(b.provisional))) {
    const key = keyOf(leg);
    if (!firstSource.has(key)) firstSource.set(key, leg.source);
    if (firstSource.get(key) === leg.source) legs.push(leg);
    else alsoFrom.push(leg.source);
  }
  return { legs, alsoFrom };
}

function fromOneSource(legs: readonly CallLeg[]): boolean {
  return legs.every(({ source }) => source === legs[0]?.source);
}

/** Each source has its own words for a call type, such as "dr_in" and "ByotIn". */
function trunkLegKey(leg: CallLeg): string {
  const { direction, bot } = drCallType(leg.callType);
  return [secondOf(leg), direction, bot, leg.from?.value, leg.to?.value].join('|');
}

/** The sources do not say consistently which number is which side. */
function planCallKey(leg: CallLeg): string | undefined {
  const callId = leg.ids.find(({ type }) => type === 'pstnCallId')?.value.toLowerCase();
  const { callerId, destination } = leg.pstnNumbers ?? {};
  return callId && [callId, secondOf(leg), ...[callerId?.value, destination?.value].sort()].join('|');
}

/** Only some sources write fractions of a second. */
function secondOf(leg: CallLeg): string | undefined {
  return beganAt(leg)?.slice(0, 'YYYY-MM-DDTHH:MM:SS'.length);
}
