import { mapQueueAction } from './parsing/codes';
import type { CallQueue } from './record';

/** The rules by which a call leaves a queue unanswered. */
export const QUEUE_RULES = ['timeout', 'overflow', 'noAgent'] as const;

export type QueueRule = (typeof QUEUE_RULES)[number];

/** "Queue" keeps the call waiting. */
export type QueueOutcome = 'Disconnect' | 'Queue' | 'Forward' | 'Voicemail' | 'SharedVoicemail';

/** What an action does with the call. Without one the queue hangs up, unless it still names a destination. */
export function queueOutcome(action: string | undefined, destination: string | undefined): QueueOutcome {
  const canonical = mapQueueAction(action).toLowerCase();
  if (canonical.includes('disconnect')) return 'Disconnect';
  if (canonical.includes('sharedvoicemail')) return 'SharedVoicemail';
  if (canonical.includes('voicemail')) return 'Voicemail';
  if (canonical === 'queue') return 'Queue';
  return canonical || destination ? 'Forward' : 'Disconnect';
}

export function ruleOutcome(queue: CallQueue, rule: QueueRule): QueueOutcome {
  return queueOutcome(queue[`${rule}Action`], queue[`${rule}Destination`]);
}

/** Whether the configuration says what the rule does. */
export function isSet(queue: CallQueue, rule: QueueRule): boolean {
  return Boolean(queue[`${rule}Action`] || queue[`${rule}Destination`].trim());
}

/** The rule that takes every call, so that none reaches an agent: the queue has no room, no time to wait, or no agents. */
export function ruleForAll(queue: CallQueue): QueueRule | undefined {
  if (queue.overflowThreshold === 0) return 'overflow';
  if (queue.timeoutSeconds === 0) return 'timeout';
  // Calls that are kept waiting meet the other rules.
  const letsWait = ruleOutcome(queue, 'noAgent') === 'Queue';
  return queue.agents.length === 0 && isSet(queue, 'noAgent') && !letsWait ? 'noAgent' : undefined;
}

/** Those that a call can meet. */
export function rulesInForce(queue: CallQueue): readonly QueueRule[] {
  const only = ruleForAll(queue);
  return only ? [only] : QUEUE_RULES;
}

/** The rule that decides in the end: a call that is kept waiting runs into the time-out. */
export function decidingRule(queue: CallQueue, rule: QueueRule): QueueRule {
  return ruleOutcome(queue, rule) === 'Queue' ? 'timeout' : rule;
}
