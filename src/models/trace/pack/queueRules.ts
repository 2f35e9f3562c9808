/*
 * Turns the overflow, timeout and no-agent rules of a queue into edges to where the call goes
 * next. For each rule in force it finds the rule that decides, words the conditions, picks or
 * creates the target node, and records the result as both an edge and a fact. Targets that are
 * voice applications are looked up in the draft, so attendants and queues must be added before
 * their rules.
 */
import { distinct } from '../../../core/collections';
import {
  decidingRule,
  isSet,
  type QueueRule,
  ruleForAll,
  ruleOutcome,
  rulesInForce,
} from '../../../snapshot/queueRules';
import type { CallQueue } from '../../../snapshot/record';
import { readableTarget } from '../../../snapshot/targetText';
import { ruleTarget, type TargetResolver } from '../../circuit/targets';
import { seconds } from '../../duration';
import { DIALLABLE } from '../../phoneNumbers';
import { destinationRef, targetRef } from '../../refs';
import { count, fmt } from '../texts';
import {
  externalNode,
  hangUpNode,
  ownVoicemailNode,
  personOrUser,
  unknownNode,
  unlinkedNode,
  voicemailNode,
} from './destinations';
import { addEdge, addFact, type NodeDraft, type PackDraft } from './draft';

/** An edge and a fact for each rule by which a call leaves the queue unanswered. */
export function addQueueRules(draft: PackDraft, node: NodeDraft, queue: CallQueue, resolver: TargetResolver): void {
  // The role is the rule that the call meets, and decidingRule names the one whose destination is
  // used. When they differ, the text joins both conditions with " · ", while the edge and the fact
  // stay under the role.
  for (const role of rulesInForce(queue)) {
    const rule = decidingRule(queue, role);
    if (!isSet(queue, rule)) continue;
    const text = distinct([role, rule])
      .map((met) => condition(draft, queue, met))
      .join(' · ');
    const target = nodeAfter(draft, queue, rule, resolver);
    addEdge(draft, { from: node.ref, to: target.ref, role, text });
    addFact(node, draft.texts.facts[role], `${text} → ${target.label || '?'}`);
  }
}

function condition({ texts: { rules }, logic }: PackDraft, queue: CallQueue, rule: QueueRule): string {
  // A rule that takes every call is worded as such instead of by its threshold or wait. The
  // no-agent rule keeps its own wording even then.
  if (rule !== 'noAgent' && rule === ruleForAll(queue)) return logic.flow.everyCall;
  if (rule === 'timeout') return fmt(rules.timeout, { d: seconds(queue.timeoutSeconds ?? 0) });
  return rule === 'overflow' ? count(rules.overflow, queue.overflowThreshold ?? '?') : rules.noAgent;
}

/**
 * The order of the checks matters: voicemail first, then everything that ends the call, then voice
 * applications, and only then what the resolver says of the destination. A plain number is tested
 * before people, or it would be taken for a name.
 */
function nodeAfter(draft: PackDraft, queue: CallQueue, rule: QueueRule, resolver: TargetResolver): NodeDraft {
  const outcome = ruleOutcome(queue, rule);
  // Trimmed, so a destination of blanks counts as empty and a forward to it ends as a hang-up.
  const destination = queue[`${rule}Destination`].trim();
  const id = queue[`${rule}DestinationId`];
  const name = readableTarget(destination);
  if (outcome === 'Voicemail' || outcome === 'SharedVoicemail') {
    const { flow, graph } = draft.logic;
    const nameless = outcome === 'Voicemail' ? flow.voicemail : graph.sharedVoicemail;
    const ref = destinationRef('voicemail', destination || nameless, id);
    // Only personal voicemail with a readable name belongs to somebody. "Ann Secret" becomes
    // "Voicemail: A." when masked; shared voicemail keeps its name as it is.
    const isOwn = outcome === 'Voicemail' && name;
    return isOwn ? ownVoicemailNode(draft, name, ref) : voicemailNode(draft, name || nameless, ref);
  }
  if (outcome !== 'Forward' || !destination) return hangUpNode(draft);
  const target = ruleTarget(queue, rule, resolver);
  const voiceApp = target && draft.nodes.get(targetRef(target));
  // A voice application without a node in the draft falls through to the resolver below.
  if (voiceApp) return voiceApp;
  const end = resolver.endOf({ destination, destinationId: id });
  if (end === 'unlinked') return unlinkedNode(draft);
  if (end === 'unknown' || end === 'uncollected') return unknownNode(draft, end);
  if (DIALLABLE.test(destination)) return externalNode(draft, destination);
  return personOrUser(draft, name, undefined, destinationRef('user', name, id));
}
