import { appendTo, groupBy, inChunks } from '../../../core/collections';
import { sum } from '../../../core/numbers';
import type { SourceId } from '../../sources/profile';
import { instantOf } from '../../time/instants';
import { usernameOf } from '../configIndex';
import { DR_SOURCES, PSTN_SOURCES, VOICE_APP_SOURCES } from '../correlation/families';
import type { CallJourney } from '../correlation/record';
import type { JourneyCandidate } from './record';

export const CANDIDATE_WINDOW_SEC = 180;

/**
 * Journeys that start together all name each other, so a file full of them would fill the memory. Up to this many
 * candidates of one basis, all are listed; beyond it, every journey gets an equal share.
 */
const MOST_CANDIDATES = 2_000_000;

/** A trunk's view of a call to a resource account; `position` is the journey's place in the list being linked. */
interface Arrival {
  readonly journey: CallJourney;
  readonly startMs: number;
  readonly position: number;
}

/** The arrivals at one account, of which those from `first` up to `end` lie within reach of a journey. */
interface Reach {
  readonly arrivals: readonly Arrival[];
  readonly first: number;
  readonly end: number;
}

/** Fills, in place and both ways, the `candidates` of journeys that may be two views of one call. */
export function linkCandidates(journeys: readonly CallJourney[]): void {
  const callFlows = journeys.filter((journey) => isFrom(journey, VOICE_APP_SOURCES));
  const arrivals = callFlows.length > 0 ? arrivalsByAccount(journeys) : undefined;
  if (arrivals?.size) linkByAccounts(callFlows, arrivals);
  const ambiguous = groupBy(journeys, ({ grouping, legs, startUtc }) =>
    grouping.ambiguous ? `${legs[0]?.runId}|${startUtc}` : undefined,
  );
  linkSameStarts([...ambiguous.values()]);
}

/** How many each may have, of those who want these numbers of candidates. */
function shareOf(wanted: readonly number[]): number {
  if (sum(wanted) <= MOST_CANDIDATES) return MOST_CANDIDATES;
  return Math.ceil(MOST_CANDIDATES / wanted.filter((count) => count > 0).length);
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

function linkByAccounts(journeys: readonly CallJourney[], byAccount: ReadonlyMap<string, readonly Arrival[]>): void {
  const reaches = journeys.map((journey) => reachesOf(journey, byAccount));
  const share = shareOf(reaches.flat().map(({ first, end }) => end - first));
  journeys.forEach((journey, at) => {
    const startMs = instantOf(journey.startUtc);
    linkArrivals(journey, startMs, reaches[at]?.flatMap((reach) => arrivalsAround(reach, startMs, share)) ?? []);
  });
}

function reachesOf(journey: CallJourney, byAccount: ReadonlyMap<string, readonly Arrival[]>): Reach[] {
  const startMs = instantOf(journey.startUtc);
  if (Number.isNaN(startMs)) return [];
  return journey.voiceApps.flatMap((app) => {
    const account = usernameOf(app.resourceAccount ?? app.name);
    const arrivals = account && byAccount.get(account);
    if (!arrivals) return [];
    const first = firstFrom(arrivals, startMs, -CANDIDATE_WINDOW_SEC);
    return { arrivals, first, end: firstFrom(arrivals, startMs, CANDIDATE_WINDOW_SEC + 1) };
  });
}

function linkArrivals(journey: CallJourney, startMs: number, arrivals: readonly Arrival[]): void {
  const basis = 'time-and-resource-account';
  const listed = listedBy(journey);
  for (const { journey: other, startMs: otherMs } of arrivals) {
    if (listed.has(other.id)) continue;
    listed.add(other.id);
    const deltaSec = secondsBetween(startMs, otherMs);
    journey.candidates.push({ journeyId: other.id, basis, deltaSec, evidence: 'inferred' });
    other.candidates.push({ journeyId: journey.id, basis, deltaSec: 0 - deltaSec, evidence: 'inferred' });
  }
}

function listedBy(journey: CallJourney): Set<string> {
  return new Set(journey.candidates.map(({ journeyId }) => journeyId));
}

/** Never negative zero. */
function secondsBetween(fromMs: number, toMs: number): number {
  return Math.round((toMs - fromMs) / 1000) || 0;
}

/** At most `most` of the arrivals within reach, those around the instant, back in the order of their journeys. */
function arrivalsAround({ arrivals, first, end }: Reach, instant: number, most: number): Arrival[] {
  const centred = firstFrom(arrivals, instant, 0) - Math.floor(most / 2);
  const from = Math.max(first, Math.min(centred, end - most));
  return arrivals.slice(from, Math.min(end, from + most)).sort((left, right) => left.position - right.position);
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

/** A group that is too large is cut into smaller ones, so that links still go both ways. */
function linkSameStarts(groups: readonly (readonly CallJourney[])[]): void {
  const share = shareOf(groups.flatMap((group) => group.map(() => group.length - 1)));
  for (const group of groups) inChunks(group, share + 1).forEach(linkSameStart);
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
