/*
 * Builds one journey from one group of legs: it sorts them, derives times, parties, apps, answers,
 * outcome and sources, and only then works out flags and route. Those two take the journey itself
 * as input, so the object first exists with empty ones. A journey of one leg can hold that leg's
 * own lists, not copies, so a change to a journey's answers in place would change the leg too.
 */
import { distinct, indexBy } from '../../../core/collections';
import type { SourceId } from '../../sources/profile';
import { fitted, NO_ITEMS } from '../fitted';
import { hash53 } from '../hash53';
import type { CallLeg, VoiceAppRef } from '../legs/record';
import type { JourneyRoute } from '../routes/record';
import { sessionRoute } from '../routes/sessionRoute';
import { drRoute, pstnRoute } from '../routes/telephonyRoutes';
import { voiceAppRoute } from '../routes/voiceAppRoute';
import { sharedList } from '../sharing';
import { flagsOf } from './flags';
import { legOrder, timeSpan } from './legTimes';
import { journeyOutcome } from './outcome';
import type { CallJourney, LegGroup, SourceFamily } from './record';

/**
 * Drops readonly for the time of assembly, so that flags and route can be set late; callers get it
 * back as a CallJourney.
 */
type OpenJourney = { -readonly [Field in keyof CallJourney]: CallJourney[Field] };

const ROUTES: Readonly<Record<SourceFamily, (journey: CallJourney) => JourneyRoute>> = {
  'voice-app': voiceAppRoute,
  dr: drRoute,
  pstn: pstnRoute,
  'graph-call-record': sessionRoute,
};

const NO_ROUTE: JourneyRoute = { nodes: NO_ITEMS, edges: NO_ITEMS };

export function assemble(group: LegGroup, demoRuns: ReadonlySet<string>): CallJourney {
  const { family, basis, evidence, idType, value, ambiguous, alsoFrom = NO_ITEMS } = group;
  const legs = group.legs.length === 1 ? group.legs : group.legs.toSorted(legOrder);
  const answers = gather(legs, (leg) => leg.answers);
  const { startUtc, endUtc } = timeSpan(legs);
  // The first leg in order names both parties, so the sort must come before this. PSTN journeys
  // get neither, as their rows do not settle the roles.
  const opening = family === 'pstn' ? undefined : legs[0];
  const journey: OpenJourney = {
    id: journeyId(legs),
    legs,
    grouping: { basis, evidence, idType, value, ambiguous },
    startUtc,
    endUtc,
    caller: opening?.from,
    dialed: opening?.to,
    voiceApps: distinctApps(legs),
    answers,
    outcome: journeyOutcome(family, legs, answers),
    sources: distinctSources(legs, alsoFrom),
    route: NO_ROUTE,
    flags: NO_ITEMS,
    candidates: [],
    provisional: legs.some(({ provisional }) => provisional),
    demo: legs.some(({ source, runId }) => source === 'demo' || demoRuns.has(runId)),
  };
  // The rules read caller, answers, voice apps and the provisional mark from the journey, so these
  // must be set by now.
  journey.flags = flagsOf(journey, family);
  journey.route = ROUTES[family](journey);
  return journey;
}

/** The same legs give the same id, in whatever order they were imported. */
function journeyId(legs: readonly CallLeg[]): string {
  // A new array, so the sort below leaves the legs in their order. Legs b and a hash as "a|b"; a
  // leg alone hashes its bare id.
  const ids = legs.map(({ id }) => id);
  return `j${hash53(ids.length === 1 && ids[0] ? ids[0] : ids.sort().join('|'))}`;
}

/** Most journeys have one leg, whose own list will do. */
function gather<Item>(legs: readonly CallLeg[], listOf: (leg: CallLeg) => readonly Item[]): readonly Item[] {
  return legs.length === 1 && legs[0] ? listOf(legs[0]) : fitted(legs.flatMap(listOf));
}

function distinctSources(legs: readonly CallLeg[], alsoFrom: readonly SourceId[]): SourceId[] {
  const sources = legs.map(({ source }) => source);
  return sharedList(sources.length + alsoFrom.length === 1 ? sources : distinct(sources.concat(alsoFrom)));
}

function distinctApps(legs: readonly CallLeg[]): readonly VoiceAppRef[] {
  const apps = gather(legs, (leg) => leg.voiceApps);
  // Keys begin with the kind, so apps whose kinds all differ cannot share one and need no index.
  const kindsDiffer = apps.every(({ kind }, at) => apps.findIndex((app) => app.kind === kind) === at);
  return kindsDiffer ? apps : sharedList([...indexBy(apps, appKey).values()]);
}

function appKey({ kind, resourceAccount, name, guid }: VoiceAppRef): string {
  return `${kind}|${(resourceAccount ?? name ?? guid ?? '').toLowerCase()}`;
}
