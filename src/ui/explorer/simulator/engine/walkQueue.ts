/*
 * Simulates a call's stay in one call queue. walkQueue records the queue itself first, then lets a
 * rule decide the call or, when agents are present, records an answer or both possible outcomes.
 * Steps and assumptions are appended to the caller's arrays, so the order of the pushes is the
 * order in which the call is told. The returned target is where the call goes next; undefined
 * means that it ends or stays here. ruleText puts a rule's action into words, and afterRule turns
 * that same action into a target or a closing step.
 */
import type { LogicTexts } from '../../../../core/messages/logic';
import { entryOf } from '../../../../core/values';
import { targetResolver } from '../../../../models/circuit/targets';
import { type CallTarget, queueRef } from '../../../../models/refs';
import { decidingRule, type QueueRule, queueOutcome, ruleForAll } from '../../../../snapshot/queueRules';
import type { CallQueue, Snapshot } from '../../../../snapshot/record';
import { readableTarget } from '../../../../snapshot/targetText';
import { routingName } from '../../graph/callGraph';
import type { SimInput, SimStep } from './record';
import { resolveTarget } from './resolveTarget';

/** One visit: adds its steps and answers where the call goes. An overflow is followed only when every call meets it. */
export function walkQueue(
  snapshot: Snapshot,
  queue: CallQueue,
  { assume, lang = 'nl' }: SimInput,
  steps: SimStep[],
  assumptions: string[],
  texts: LogicTexts,
): CallTarget | undefined {
  const { sim } = texts;
  const nodeId = queueRef(queue.identity);
  // The spread comes first, so the id of this queue wins over any nodeId already in the step.
  const add = (step: SimStep) => steps.push({ ...step, nodeId });
  // A timeout of 0 seconds gets a title of its own, 20 seconds gives noAnswerWithin(20), and an
  // unset timeout shows '?'.
  const titles: Readonly<Record<QueueRule, string>> = {
    timeout: queue.timeoutSeconds === 0 ? sim.timeoutAlways : sim.noAnswerWithin(queue.timeoutSeconds ?? '?'),
    overflow: sim.overflowAlways,
    noAgent: sim.noAgentsAvailable,
  };

  // Records the rule before asking decidingRule whether another one takes over, so a chain of
  // rules shows up as one step for each. The recursion stops when a rule decides for itself, and
  // only that last rule's action moves the call.
  function follow(rule: QueueRule): CallTarget | undefined {
    const action = queue[`${rule}Action`];
    const destination = queue[`${rule}Destination`];
    add({ kind: 'rule', title: titles[rule], detail: ruleText(texts, action, destination) });
    const next = decidingRule(queue, rule);
    if (next !== rule) return follow(next);
    return afterRule(snapshot, texts, action, destination, steps, nodeId, queue[`${rule}DestinationId`]);
  }

  // Only an explicit false counts as signed out: of three agents with optIn true, false and
  // undefined, two are opted in.
  const optedIn = queue.agents.filter(({ optIn }) => optIn !== false).length;
  const routing = routingName(queue, lang);
  const detail = sim.queueDetail(queue.agents.length, optedIn, routing || sim.routingUnknown);
  add({ kind: 'queue', title: sim.queueTitle(queue.name), detail });

  // The order matters: a rule that holds for all calls goes before the look at the agents, and an
  // empty queue goes before the assumptions, which make sense only when there are agents.
  const only = ruleForAll(queue);
  if (only) return follow(only);
  if (queue.agents.length === 0) return follow('noAgent');
  // This does not divert the call: agents who are all signed out only add an assumption, and the
  // walk goes on below.
  if (optedIn === 0) assumptions.push(sim.allSignedOut(queue.name));
  if (assume?.agentsAvailable === false) return follow('timeout');
  if (assume) {
    add({ kind: 'end', title: sim.answered, detail: sim.answeredDetail(optedIn) });
  } else {
    assumptions.push(sim.assumeAgent(queue.name));
    for (const step of bothOutcomes(queue, routing, texts)) add(step);
  }
  return undefined;
}

/**
 * Gives one step for answered or timed out, plus a second for the overflow when a threshold is
 * set. A threshold of 0 still counts as set, because only undefined is left out.
 */
function bothOutcomes(queue: CallQueue, routing: string | undefined, texts: LogicTexts): SimStep[] {
  const { sim } = texts;
  const who = queue.routingMethod === 'Attendant' ? sim.firstToAnswer : sim.agentPer(routing || sim.theRouting);
  const unanswered = ruleText(texts, queue.timeoutAction, queue.timeoutDestination);
  const detail = sim.twoOutcomesDetail(who, queue.timeoutSeconds ?? '?', unanswered);
  const outcomes: SimStep = { kind: 'assumption', title: sim.twoOutcomes, detail };
  if (queue.overflowThreshold === undefined) return [outcomes];
  const overflow = ruleText(texts, queue.overflowAction, queue.overflowDestination);
  return [outcomes, { kind: 'rule', title: sim.overflowFrom(queue.overflowThreshold), detail: overflow }];
}

export function ruleText(texts: LogicTexts, action?: string, destination?: string): string {
  const { sim, queueAction, unknownDestination } = texts;
  const name = readableTarget(destination);
  const outcome = queueOutcome(action, destination);
  return {
    Disconnect: sim.ruleHangUp,
    Queue: queueAction.Queue,
    SharedVoicemail: sim.ruleSharedVoicemail(name),
    Voicemail: sim.ruleVoicemail(name),
    Forward: sim.ruleForward(name || unknownDestination),
  }[outcome];
}

/** Answers the attendant or queue that a rule sends the call to; otherwise it adds the step in which the call ends. */
export function afterRule(
  snapshot: Snapshot,
  { sim, graph }: LogicTexts,
  action: string | undefined,
  destination: string,
  steps: SimStep[],
  nodeId: string,
  destinationId?: string,
): CallTarget | undefined {
  // Returns undefined so that afterRule can add the closing step and leave in one statement.
  function end(title: string, detail: string): undefined {
    steps.push({ kind: 'end', title, detail, nodeId });
  }
  const name = readableTarget(destination);
  const outcome = queueOutcome(action, destination);
  if (outcome === 'Disconnect') return end(sim.callEnded, sim.queueHangsUp);
  if (outcome === 'Voicemail' || outcome === 'SharedVoicemail') {
    return end(sim.voicemail, name ? sim.voicemailAt(name) : sim.voicemailDetail);
  }
  const target = resolveTarget(snapshot, { destination, destinationId });
  if (target) return target;
  // Reached only when no attendant or queue was found, to tell why the call leaves the circuit.
  // Kinds without a text of their own fall back to userOrUnknown.
  const kind = targetResolver(snapshot).endOf({ destination, destinationId });
  if (kind === 'unlinked') return end(sim.deadEnd, sim.deadEndDetail);
  const detail = entryOf({ external: sim.viaPstn, uncollected: graph.notCollected }, kind) ?? sim.userOrUnknown;
  return end(sim.forwardedTo(name || sim.unknown), detail);
}
