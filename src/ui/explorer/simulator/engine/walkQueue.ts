import type { LogicTexts } from '../../../../core/messages/logic';
import { normalizePhone } from '../../../../core/text';
import { transferKind } from '../../../../models/circuit/targets';
import { type CallTarget, queueRef } from '../../../../models/refs';
import type { CallQueue, Snapshot } from '../../../../snapshot/record';
import { routingName } from '../../graph/callGraph';
import type { SimInput, SimStep } from './record';
import { resolveTarget } from './resolveTarget';

/** One visit: adds its steps and answers where the call goes. An overflow is told of, but never followed. */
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
  const add = (step: SimStep) => steps.push({ ...step, nodeId });

  function follow(rule: 'timeout' | 'noAgent', title: string): CallTarget | undefined {
    const action = queue[`${rule}Action`];
    const destination = queue[`${rule}Destination`];
    add({ kind: 'rule', title, detail: ruleText(texts, action, destination) });
    return afterRule(snapshot, texts, action, destination, steps, nodeId);
  }

  const optedIn = queue.agents.filter(({ optIn }) => optIn !== false).length;
  const routing = routingName(queue, lang);
  const detail = sim.queueDetail(queue.agents.length, optedIn, routing || sim.routingUnknown);
  add({ kind: 'queue', title: sim.queueTitle(queue.name), detail });

  if (optedIn === 0) return follow('noAgent', sim.noAgentsAvailable);
  if (assume?.agentsAvailable === false) return follow('timeout', sim.noAnswerWithin(queue.timeoutSeconds ?? '?'));
  if (assume) {
    add({ kind: 'end', title: sim.answered, detail: sim.answeredDetail(optedIn) });
  } else {
    assumptions.push(sim.assumeAgent(queue.name));
    for (const step of bothOutcomes(queue, routing, texts)) add(step);
  }
  return undefined;
}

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

export function ruleText({ sim, unknownDestination }: LogicTexts, action = '', destination = ''): string {
  if (hangsUp(action)) return sim.ruleHangUp;
  if (/sharedvoicemail/i.test(action)) return sim.ruleSharedVoicemail(destination);
  if (/voicemail/i.test(action)) return sim.ruleVoicemail(destination);
  return sim.ruleForward(normalizePhone(destination) || unknownDestination);
}

/** Answers the attendant or queue that a rule sends the call to; otherwise it adds the step in which the call ends. */
export function afterRule(
  snapshot: Snapshot,
  { sim }: LogicTexts,
  action = '',
  destination: string,
  steps: SimStep[],
  nodeId: string,
): CallTarget | undefined {
  function end(title: string, detail: string): undefined {
    steps.push({ kind: 'end', title, detail, nodeId });
  }
  if (hangsUp(action)) return end(sim.callEnded, sim.queueHangsUp);
  if (/voicemail/i.test(action)) {
    return end(sim.voicemail, destination ? sim.voicemailAt(destination) : sim.voicemailDetail);
  }
  const detail = transferKind(destination) === 'external' ? sim.viaPstn : sim.userOrUnknown;
  const title = sim.forwardedTo(normalizePhone(destination) || sim.unknown);
  return resolveTarget(snapshot, { destination }) ?? end(title, detail);
}

function hangsUp(action: string): boolean {
  return !action || /disconnect/i.test(action);
}
