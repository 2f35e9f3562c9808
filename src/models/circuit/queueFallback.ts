/*
 * Puts a queue's fallback into one line of text. A rule that covers every call goes first;
 * otherwise the timeout is told, and without one there is no text. Both paths word their outcome
 * through the same helper.
 */
import type { Lang } from '../../core/languages';
import { L, type LogicTexts } from '../../core/messages/logic';
import { lc } from '../../core/text';
import { type QueueRule, ruleForAll, ruleOutcome } from '../../snapshot/queueRules';
import type { CallQueue } from '../../snapshot/record';
import { readableTarget } from '../../snapshot/targetText';
import { compactSeconds } from '../duration';

/** What happens to a call that nobody answers: "No answer after 2 min → voicemail". */
export function queueFallback(queue: CallQueue, lang: Lang = 'nl'): string | undefined {
  const texts = L(lang);
  const only = ruleForAll(queue);
  if (only) return `${texts.flow.everyCall} → ${outcomeText(queue, only, texts)}`;
  if (queue.timeoutSeconds === undefined) return undefined;
  return texts.flow.timeout(compactSeconds(queue.timeoutSeconds), outcomeText(queue, 'timeout', texts));
}

function outcomeText(queue: CallQueue, rule: QueueRule, { flow, graph, queueAction }: LogicTexts): string {
  // The rule's name is the first part of the field's: "timeout" reads `timeoutDestination`. The
  // name can be empty, which is why the entries below have wordings without it.
  const name = readableTarget(queue[`${rule}Destination`]);
  return {
    Disconnect: flow.queueHangUp,
    Queue: queueAction.Queue,
    Forward: name || flow.unknown,
    Voicemail: `${flow.queueVoicemail} ${name}`.trimEnd(),
    SharedVoicemail: name ? `${flow.queueVoicemail} ${name}` : lc(graph.sharedVoicemail),
  }[ruleOutcome(queue, rule)];
}
