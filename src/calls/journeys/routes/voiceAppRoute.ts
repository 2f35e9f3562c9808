/*
 * Draws the route of one call as a single chain of nodes, each linked to the one before. The chain
 * starts at the caller, and `voiceAppRoute` then walks the legs in order, while `stopsOf` reduces
 * a leg to its attendant, queue, answering agent and ending, each with the link that the leg's own
 * row supports. The first stop of a leg drops that link for one that tells how the leg was
 * reached. Leg numbers that are skipped become a node of their own, behind an unknown link.
 */
import type { CallJourney, GroupingBasis } from '../correlation/record';
import type { CallLeg, CallParty, VoiceAppRef } from '../legs/record';
import { classifyAaResult } from '../results/voiceAppResults';
import type { CallOutcome, OutcomeClass } from '../vocabulary';
import { appLabel } from './appLabel';
import type { EdgeBasis, JourneyEdge, JourneyNode, JourneyRoute } from './record';
import { RouteBuilder } from './routeBuilder';

/** The outcomes after which a call goes nowhere else. */
export const TERMINAL: ReadonlySet<OutcomeClass> = new Set([
  'abandoned',
  'timeout',
  'no-agents',
  'overflow',
  'voicemail',
  'failed',
  'ended-in-aa',
  'other',
]);

type Hop = Pick<JourneyEdge, 'evidence' | 'basis'>;

/** A place that a leg passed, with the link to it that the leg's own row proves. */
interface Stop extends Omit<JourneyNode, 'id' | 'legIndex'> {
  readonly hop: Hop;
}

const SAME_ROW: Hop = { evidence: 'observed', basis: 'same-row' };
const FROM_NOBODY: Hop = { evidence: 'unknown', basis: 'caller-unknown' };
const ACROSS_GAP: Hop = { evidence: 'unknown', basis: 'leg-order' };

/**
 * A grouping basis without an entry here falls back to 'leg-order'.
 */
const BASIS_BETWEEN_LEGS: Partial<Record<GroupingBasis, EdgeBasis>> = {
  'call-identifier': 'call-identifier',
  'start-time': 'start-time-group',
};

export function voiceAppRoute({
  legs,
  caller,
  grouping,
}: Pick<CallJourney, 'legs' | 'caller' | 'grouping'>): JourneyRoute {
  const route = new RouteBuilder();
  let current = callerNode(route, caller);
  // Leg numbers count from 1, so a first leg numbered 3 gives the note "legs 1–2".
  let expected = 1;

  // The edge starts from the old end of the chain, so it must be drawn before `current` moves on.
  function goTo(node: string, { evidence, basis }: Hop, legIndex?: number): void {
    route.edge(current, node, evidence, basis, { legIndex });
    current = node;
  }

  const betweenLegs: Hop = { evidence: grouping.evidence, basis: BASIS_BETWEEN_LEGS[grouping.basis] ?? 'leg-order' };
  let opening = caller ? SAME_ROW : FROM_NOBODY;
  legs.forEach((leg, position) => {
    const legIndex = leg.index;
    if (legIndex !== undefined) {
      if (legIndex > expected) {
        goTo(route.node('unknown', 'missing-leg', 'unknown', { note: `legs ${expected}–${legIndex - 1}` }), ACROSS_GAP);
        // Read only by the first leg: behind a gap, its row no longer shows that the caller came
        // straight to it.
        opening = ACROSS_GAP;
      }
      // A repeated or lower number opens no gap, and counting goes on from it.
      expected = legIndex + 1;
    }
    const entry = position === 0 ? opening : betweenLegs;
    stopsOf(leg, position === legs.length - 1).forEach(({ kind, label, evidence, note, configRef, hop }, at) => {
      goTo(route.node(kind, label, evidence, { note, configRef, legIndex }), at === 0 ? entry : hop, legIndex);
    });
  });
  return route.done();
}

function callerNode(route: RouteBuilder, caller: CallParty | undefined): string {
  if (!caller) return route.node('unknown', 'caller', 'unknown', { note: 'caller-unknown' });
  return route.node('caller', caller.value, 'observed', { note: caller.sourceMasked ? 'masked' : undefined });
}

function stopsOf(leg: CallLeg, isLast: boolean): Stop[] {
  const attendant = appOf(leg, 'aa');
  const queue = appOf(leg, 'cq');
  const aaOutcome = leg.outcomes.find(({ scope }) => scope === 'aa');
  const cqOutcome = leg.outcomes.find(({ scope }) => scope === 'cq');
  const human = leg.answers.find(({ kind }) => kind === 'human');

  const stops: Stop[] = [];
  if (attendant) stops.push(appStop('aa', attendant, aaOutcome, SAME_ROW));
  if (queue) {
    // The link is observed only when the attendant's result says that the call went to a queue.
    // Otherwise the two apps merely stand in one row, and the link is inferred.
    const announced = attendant && classifyAaResult(aaOutcome?.raw)?.target === 'cq';
    const hop: Hop = announced
      ? { evidence: 'observed', basis: 'aa-result' }
      : { evidence: 'inferred', basis: 'same-row' };
    stops.push(appStop('cq', queue, cqOutcome, hop));
  }
  if (human) stops.push(agentStop(human.who));

  // Only the last leg can end the route. There the queue's outcome counts before the attendant's.
  const deciding = isLast ? (cqOutcome ?? aaOutcome) : undefined;
  // An answer by a person rules out an ending such as 'timeout', but not a transfer: 'transferred'
  // is not in `TERMINAL`, so it reaches the second test even after an agent.
  if (deciding && !human && TERMINAL.has(deciding.cls)) stops.push(endStop(deciding));
  else if (deciding?.cls === 'transferred') stops.push(transferStop(deciding));
  return stops;
}

/** An app known only by its GUID plays the role of the column that named it. */
function appOf(leg: CallLeg, role: 'aa' | 'cq'): VoiceAppRef | undefined {
  return leg.voiceApps.find(({ kind, field }) => kind === role || (kind === 'unknownApp' && field.startsWith(role)));
}

function appStop(role: 'aa' | 'cq', app: VoiceAppRef, outcome: CallOutcome | undefined, hop: Hop): Stop {
  const kind = app.kind === 'unknownApp' ? 'unknown' : role;
  return { kind, label: appLabel(app), evidence: 'observed', note: outcome?.cls, configRef: app.configRef, hop };
}

function agentStop(agent: CallParty | undefined): Stop {
  if (!agent) return { kind: 'unknown', label: 'agent', evidence: 'unknown', note: 'unknown-agent', hop: SAME_ROW };
  const hop: Hop = { evidence: 'observed', basis: 'agent-username' };
  return { kind: 'agent', label: agent.value, evidence: 'observed', note: 'answered', hop };
}

function endStop({ cls, raw }: CallOutcome): Stop {
  return {
    kind: cls === 'voicemail' ? 'voicemail' : 'end',
    label: cls,
    evidence: 'observed',
    note: raw,
    hop: SAME_ROW,
  };
}

function transferStop({ raw }: CallOutcome): Stop {
  // A raw value that yields no target gives the label "transfer:unknown".
  const target = classifyAaResult(raw)?.target ?? 'unknown';
  const kind = target === 'external' ? 'external' : 'unknown';
  const hop: Hop = { evidence: 'unknown', basis: 'aa-result' };
  return { kind, label: `transfer:${target}`, evidence: 'unknown', note: raw, hop };
}
