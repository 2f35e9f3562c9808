/*
 * Decides which journeys pass a filter, builds the text that a search looks through and lists the
 * apps and agents to choose from. The test gets its search texts from the caller, by journey and
 * position, so that they can be stored between searches. Choices and filter name an app by the
 * same key, so a choice finds the journey it came from.
 */
import type { CallJourney, JourneyFlag } from '../../../calls/journeys/correlation/record';
import type { CallParty, VoiceAppRef } from '../../../calls/journeys/legs/record';
import { maskIdentityValue } from '../../../calls/journeys/masking/maskIdentity';
import type { Evidence, OutcomeClass } from '../../../calls/journeys/vocabulary';
import type { CallTexts } from '../../../calls/texts/callTexts';

/** An empty text filters nothing. */
export interface JourneyFilter {
  readonly query: string;
  readonly outcome: OutcomeClass | '';
  readonly evidence: Evidence | '';
  readonly source: CallJourney['sources'][number] | '';
  readonly app: string;
  readonly agent: string;
  readonly flagged: boolean;
}

export const NO_FILTER: JourneyFilter = {
  query: '',
  outcome: '',
  evidence: '',
  source: '',
  app: '',
  agent: '',
  flagged: false,
};

/** Too common to deserve attention. */
const ORDINARY_FLAGS: ReadonlySet<JourneyFlag> = new Set(['caller-unknown', 'provisional']);

export function journeyTest(
  { query, outcome, evidence, source, app, agent, flagged }: JourneyFilter,
  textOf: (journey: CallJourney, position: number) => string,
): (journey: CallJourney, position: number) => boolean {
  // Blanks around and between words leave empty pieces, which are dropped. A blank query gives no
  // words and so passes everything.
  const words = query.toLowerCase().split(/\s+/).filter(Boolean);
  // All conditions must hold. The search comes last, so no text is made for a journey that another
  // condition has already ruled out.
  return (journey, position) =>
    (!outcome || journey.outcome.cls === outcome) &&
    (!evidence || journey.grouping.evidence === evidence) &&
    (!source || journey.sources.includes(source)) &&
    (!app || journey.voiceApps.some((voiceApp) => appKey(voiceApp) === app)) &&
    (!agent || journey.answers.some(({ who }) => who?.value === agent)) &&
    (!flagged || journey.flags.some((flag) => !ORDINARY_FLAGS.has(flag))) &&
    words.every((word) => textOf(journey, position).includes(word));
}

/** While masking is on, the search cannot be used to confirm a hidden name, number or id. */
export function searchText(journey: CallJourney, mask: boolean, texts: CallTexts): string {
  const shown = (party?: CallParty) => maskIdentityValue(party, mask);
  const parts: (string | number | undefined)[] = [shown(journey.caller), shown(journey.dialed)];
  // App names, accounts and ids go in unmasked, so they can be found with masking on or off.
  for (const { name, resourceAccount, guid } of journey.voiceApps) parts.push(name, resourceAccount, guid);
  for (const { who } of journey.answers) parts.push(shown(who));
  for (const { technical, callType, operator, party, ids } of journey.legs) {
    parts.push(technical?.sbcFqdn, technical?.finalSipCode, callType, operator, shown(party));
    // The ids of a leg have no masked form here and are left out altogether.
    if (!mask) for (const { value } of ids) parts.push(value);
  }
  parts.push(texts.outcome[journey.outcome.cls]);
  // Missing parts turn into empty text when joined. The blank between parts keeps a word from
  // matching across two of them, and the lower case fits the words of the query.
  return parts.join(' ').toLowerCase();
}

export function filterChoices(journeys: readonly CallJourney[]): Record<'apps' | 'agents', string[]> {
  const apps = new Set<string>();
  const agents = new Set<string>();
  for (const { voiceApps, answers } of journeys) {
    for (const voiceApp of voiceApps) apps.add(appKey(voiceApp));
    // Answers of other kinds are not offered as agents, nor are those that do not say who
    // answered.
    for (const { kind, who } of answers) if (kind === 'human' && who) agents.add(who.value);
  }
  // An app without name, account or id has the empty key, which as a filter would mean every app.
  apps.delete('');
  return { apps: [...apps].sort(), agents: [...agents].sort() };
}

function appKey({ name, resourceAccount, guid }: VoiceAppRef): string {
  return name || resourceAccount || guid || '';
}
