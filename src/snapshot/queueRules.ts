import { mapQueueAction } from './parsing/codes';
import type { CallQueue } from './record';

/** The rules by which a call leaves a queue unanswered. */
export const QUEUE_RULES = ['timeout', 'overflow', 'noAgent'] as const;

export type QueueRule = (typeof QUEUE_RULES)[number];

/** "Queue" keeps the call waiting. */
export type QueueOutcome = 'Disconnect' | 'Queue' | 'Forward' | 'Voicemail' | 'SharedVoicemail';

/** What an action does with the call. Without one the queue hangs up, unless it still names a destination. */
export function queueOutcome(action = '', destination = ''): QueueOutcome {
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

/** With room for no call at all, Teams sends every call to the overflow rule. */
export function alwaysOverflows({ overflowThreshold }: CallQueue): boolean {
  return overflowThreshold === 0;
}

/** Those that a call can meet. */
export function rulesInForce(queue: CallQueue): readonly QueueRule[] {
  return alwaysOverflows(queue) ? ['overflow'] : QUEUE_RULES;
}

/** The rule that decides in the end: a call that is kept waiting runs into the time-out. */
export function decidingRule(queue: CallQueue, rule: QueueRule): QueueRule {
  return ruleOutcome(queue, rule) === 'Queue' ? 'timeout' : rule;
}
