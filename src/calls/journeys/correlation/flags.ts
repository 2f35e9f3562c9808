/*
 * Decides a journey's flags by asking one rule for each flag, with the journey and its family as
 * input. The result follows the order of JOURNEY_FLAGS, not that of the rules.
 */
import type { CallLeg } from '../legs/record';
import { sharedList } from '../sharing';
import { followsGap, overlaps } from './legTimes';
import { failedOnSip } from './outcome';
import { type CallJourney, JOURNEY_FLAGS, type JourneyFlag, type SourceFamily } from './record';

type FlagRule = (journey: CallJourney, family: SourceFamily) => boolean;

/**
 * The Record type makes a flag without a rule fail to compile. A journey with no answers does not
 * get no-human-proof, since every() alone would hold for an empty list.
 */
const RULES: Readonly<Record<JourneyFlag, FlagRule>> = {
  'missing-leg': ({ legs }, family) => family === 'voice-app' && legs.some((_, at) => followsGap(legs, at)),
  'ambiguous-group': ({ grouping }) => grouping.ambiguous === true,
  'unknown-agent': ({ answers }) => answers.some(({ kind, who }) => kind === 'human' && !who),
  'no-human-proof': ({ answers }) => answers.length > 0 && answers.every(({ kind }) => kind !== 'human'),
  'technical-failure': ({ legs }) => legs.some(failedTechnically),
  'unknown-voice-app': ({ voiceApps }) => voiceApps.some(({ kind }) => kind === 'unknownApp'),
  provisional: ({ provisional }) => provisional,
  'pstn-roles-ambiguous': (_, family) => family === 'pstn',
  'concurrent-legs': ({ legs }) => overlaps(legs),
  'caller-unknown': ({ caller }, family) => !caller && family !== 'pstn',
  'caller-masked': ({ caller }) => caller?.sourceMasked === true,
};

export function flagsOf(journey: CallJourney, family: SourceFamily): JourneyFlag[] {
  return sharedList(JOURNEY_FLAGS.filter((flag) => RULES[flag](journey, family)));
}

/**
 * One failed leg is enough, so a call that gets 503 and connects on a retry is still flagged.
 */
function failedTechnically(leg: CallLeg): boolean {
  return failedOnSip(leg) || leg.outcomes.some(({ cls }) => cls === 'failed');
}
