/*
 * Makes masked copies of legs and journeys and leaves the originals as they were. Parties are
 * masked by kind, applications lose just the address of their account, and route labels are
 * replaced through a table built from the clear legs. Fields not named here are copied unchanged,
 * so a new field that holds a person needs its own step.
 */
import { maskEmail } from '../../../markup/masking';
import type { CallJourney } from '../correlation/record';
import type { CallAnswer, CallLeg, CallParty, VoiceAppRef } from '../legs/record';
import type { JourneyRoute } from '../routes/record';
import { maskIdentity } from './maskIdentity';
import { maskUsername } from './textRules';

export function maskLeg(leg: CallLeg, on: boolean): CallLeg {
  if (!on) return leg;
  const masked = withMaskedParties(leg, ['from', 'to', 'party']);
  masked.voiceApps = leg.voiceApps.map(maskApp);
  masked.answers = leg.answers.map(maskAnswer);
  if (leg.pstnNumbers) masked.pstnNumbers = withMaskedParties(leg.pstnNumbers, ['callerId', 'destination']);
  return masked;
}

export function maskJourney(journey: CallJourney, on: boolean): CallJourney {
  if (!on) return journey;
  return {
    ...withMaskedParties(journey, ['caller', 'dialed']),
    legs: journey.legs.map((leg) => maskLeg(leg, true)),
    voiceApps: journey.voiceApps.map(maskApp),
    answers: journey.answers.map(maskAnswer),
    route: maskRoute(journey),
  };
}

/** A copy in which a party that was absent stays absent. */
function withMaskedParties<Key extends string, Holder extends Partial<Record<Key, CallParty>>>(
  holder: Holder,
  keys: readonly Key[],
): { -readonly [Field in keyof Holder]: Holder[Field] } {
  const masked = { ...holder };
  // A second, looser typed name for the same copy: what is written to `parties` lands in `masked`.
  const parties: Partial<Record<Key, CallParty>> = masked;
  for (const key of keys) {
    if (parties[key]) parties[key] = maskIdentity(parties[key], true);
  }
  return masked;
}

function maskApp(app: VoiceAppRef): VoiceAppRef {
  return app.resourceAccount ? { ...app, resourceAccount: maskEmail(app.resourceAccount) } : app;
}

function maskAnswer(answer: CallAnswer): CallAnswer {
  return withMaskedParties(answer, ['who']);
}

function maskRoute({ legs, route }: CallJourney): JourneyRoute {
  // The keys are clear texts, so this needs the original legs; masked ones would no longer match
  // the labels of the nodes.
  const labels = maskedLabels(legs);
  const nodes = route.nodes.map((node) => ({
    ...node,
    label: labels.get(node.label) ?? (node.kind === 'agent' ? maskUsername(node.label) : node.label),
  }));
  return { nodes, edges: route.edges };
}

/** From every text by which a party can stand in the route to its masked form. */
function maskedLabels(legs: readonly CallLeg[]): Map<string, string> {
  const labels = new Map<string, string>();
  for (const party of legs.flatMap(partiesOf)) {
    if (!party) continue;
    const { value, display = '' } = maskIdentity(party, true);
    labels.set(party.value, value);
    if (party.display) labels.set(party.display, display);
  }
  return labels;
}

function partiesOf({ from, to, party, pstnNumbers, answers }: CallLeg): (CallParty | undefined)[] {
  return [from, to, party, pstnNumbers?.callerId, pstnNumbers?.destination, ...answers.map(({ who }) => who)];
}
