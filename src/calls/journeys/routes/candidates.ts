import { appendTo, groupBy } from '../../../core/collections';
import type { SourceId } from '../../sources/profile';
import { instantOf } from '../../time/instants';
import { usernameOf } from '../configIndex';
import { DR_SOURCES, PSTN_SOURCES, VOICE_APP_SOURCES } from '../correlation/families';
import type { CallJourney } from '../correlation/record';
import type { JourneyCandidate } from './record';

export const CANDIDATE_WINDOW_SEC = 180;

/** A trunk's view of a call to a resource account; `position` is the journey's place in the list being linked. */
interface Arrival {
  readonly journey: CallJourney;
  readonly startMs: number;
  readonly position: number;
}

/** Fills, in place and both ways, the `candidates` of journeys that may be two views of one call. */
export function linkCandidates(journeys: readonly CallJourney[]): void {
  const callFlows = journeys.filter((journey) => isFrom(journey, VOICE_APP_SOURCES));
  const arrivals = callFlows.length > 0 ? arrivalsByAccount(journeys) : undefined;
  if (arrivals?.size) for (const journey of callFlows) linkByAccount(journey, arrivals);
  const ambiguous = groupBy(journeys, ({ grouping, legs, startUtc }) =>
    grouping.ambiguous ? `${legs[0]?.runId}|${startUtc}` : undefined,
  );
  for (const group of ambiguous.values()) linkSameStart(group);
}

function isFrom(journey: CallJourney, sources: readonly SourceId[]): boolean {
  return journey.sources.some((source) => sources.includes(source));
}

/** Each account's list is sorted by start. */
function arrivalsByAccount(journeys: readonly CallJourney[]): Map<string, Arrival[]> {
  const byAccount = new Map<string, Arrival[]>();
  journeys.forEach((journey, position) => {
    if (!isFrom(journey, DR_SOURCES) && !isFrom(journey, PSTN_SOURCES)) return;
    for (const { party } of journey.legs) {
      if (party?.kind !== 'resourceAccount') continue;
      const startMs = instantOf(journey.startUtc);
      if (!Number.isNaN(startMs)) appendTo(byAccount, usernameOf(party.value), { journey, startMs, position });
    }
  });
  for (const arrivals of byAccount.values()) arrivals.sort((left, right) => left.startMs - right.startMs);
  return byAccount;
}

function linkByAccount(journey: CallJourney, byAccount: ReadonlyMap<string, readonly Arrival[]>): void {
  const startMs = instantOf(journey.startUtc);
  if (Number.isNaN(startMs)) return;
  const basis = 'time-and-resource-account';
  const listed = listedBy(journey);
  for (const app of journey.voiceApps) {
    const account = usernameOf(app.resourceAccount ?? app.name);
    const arrivals = account && byAccount.get(account);
    if (!arrivals) continue;
    for (const { journey: other, startMs: otherMs } of arrivalsAround(arrivals, startMs)) {
      if (listed.has(other.id)) continue;
      listed.add(other.id);
      const deltaSec = secondsBetween(startMs, otherMs);
      journey.candidates.push({ journeyId: other.id, basis, deltaSec, evidence: 'inferred' });
      other.candidates.push({ journeyId: journey.id, basis, deltaSec: 0 - deltaSec, evidence: 'inferred' });
    }
  }
}

function listedBy(journey: CallJourney): Set<string> {
  return new Set(journey.candidates.map(({ journeyId }) => journeyId));
}

/** Never negative zero. */
function secondsBetween(fromMs: number, toMs: number): number {
  return Math.round((toMs - fromMs) / 1000) || 0;
}

/** The arrivals within reach of an instant, back in the order of their journeys. */
function arrivalsAround(arrivals: readonly Arrival[], instant: number): Arrival[] {
  const first = firstFrom(arrivals, instant, -CANDIDATE_WINDOW_SEC);
  const end = firstFrom(arrivals, instant, CANDIDATE_WINDOW_SEC + 1);
  return arrivals.slice(first, end).sort((left, right) => left.position - right.position);
}

/** The place of the first arrival that lies at least `seconds` after the instant. */
function firstFrom(arrivals: readonly Arrival[], instant: number, seconds: number): number {
  let low = 0;
  let high = arrivals.length;
  while (low < high) {
    const middle = (low + high) >>> 1;
    const arrival = arrivals[middle];
    if (arrival && secondsBetween(instant, arrival.startMs) < seconds) low = middle + 1;
    else high = middle;
  }
  return low;
}

function linkSameStart(group: readonly CallJourney[]): void {
  // Every member lists all others, so they share one record per member.
  const members = group.map(
    ({ id }): JourneyCandidate => ({ journeyId: id, basis: 'same-start-time', deltaSec: 0, evidence: 'inferred' }),
  );
  for (const journey of group) {
    const listed = listedBy(journey).add(journey.id);
    for (const member of members) {
      if (!listed.has(member.journeyId)) journey.candidates.push(member);
    }
  }
}
