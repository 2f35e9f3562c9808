import { mapQueueAction } from '../../../snapshot/parsing/codes';
import type { CallQueue } from '../../../snapshot/record';
import type { TargetResolver } from '../../circuit/targets';
import { seconds } from '../../duration';
import { GUID } from '../../guid';
import { targetRef } from '../../refs';
import { fmt } from '../texts';
import { externalNode, hangUpNode, personOrUser, unknownNode, voicemailNode } from './destinations';
import { addEdge, addFact, type NodeDraft, type PackDraft } from './draft';
import type { QueueRuleRole } from './record';

const DIALLABLE = /^(?:\+|tel:|\d{6,}$)/i;

/** An edge and a fact for each rule by which a call leaves the queue unanswered. */
export function addQueueRules(draft: PackDraft, node: NodeDraft, queue: CallQueue, resolver: TargetResolver): void {
  const { rules, facts } = draft.texts;

  function addRule(role: QueueRuleRole, text: string): void {
    const action = mapQueueAction(queue[`${role}Action`]);
    const destination = queue[`${role}Destination`].trim();
    if (!action && !destination) return;
    const target = ruleTarget(draft, action, destination, resolver);
    addEdge(draft, { from: node.ref, to: target.ref, role, text });
    addFact(node, facts[role], `${text} → ${target.label || '?'}`);
  }

  if (queue.timeoutSeconds !== undefined || queue.timeoutAction) {
    addRule('timeout', fmt(rules.timeout, { d: seconds(queue.timeoutSeconds ?? 0) }));
  }
  if (queue.overflowThreshold !== undefined || queue.overflowAction) {
    addRule('overflow', fmt(rules.overflow, { n: queue.overflowThreshold ?? '?' }));
  }
  if (queue.noAgentAction) addRule('noAgent', rules.noAgent);
}

function ruleTarget(draft: PackDraft, action: string, destination: string, { lookup }: TargetResolver): NodeDraft {
  if (/disconnect/i.test(action)) return hangUpNode(draft);
  if (/voicemail/i.test(action)) return voicemailNode(draft, destination || draft.logic.flow.voicemail);
  if (!destination) return hangUpNode(draft);
  const target = lookup(destination);
  const voiceApp = target && draft.nodes.get(targetRef(target));
  if (voiceApp) return voiceApp;
  if (DIALLABLE.test(destination)) return externalNode(draft, destination);
  return GUID.test(destination) ? unknownNode(draft) : personOrUser(draft, destination);
}
