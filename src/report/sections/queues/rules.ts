/*
 * Turns the settings of a queue into up to three rules: for a wait that is too long, a line that
 * is too full and a lack of agents. Each rule pairs a condition with an action in words, and the
 * first two add a small drawing of their figure. The action text goes through destinationText,
 * which applies masking, and is escaped only when the rule is assembled. A queue without any rule
 * gives an empty string, which lets the caller leave out the heading.
 */
import { endedBy } from '../../../core/messages/table';
import { clamp } from '../../../core/numbers';
import { capitalised } from '../../../core/text';
import { durationText, dutchQueueAction } from '../../../markup/codeLabels';
import { h } from '../../../markup/escape';
import { type IconName, icon } from '../../../markup/icons';
import { R, RL } from '../../../markup/language';
import { isSet, queueOutcome } from '../../../snapshot/queueRules';
import type { CallQueue } from '../../../snapshot/record';
import { readableTarget } from '../../../snapshot/targetText';
import { destinationText } from './destinations';

/**
 * The length of the full bar, ten minutes. The labels in waitBar are fixed text, so they must
 * change along with it.
 */
const SCALE_SECONDS = 600;
const MOST_DOTS = 40;

/** What the queue does with a call that it cannot hand to an agent. */
export function rules(queue: CallQueue): string {
  const rows = timeoutRule(queue) + overflowRule(queue) + noAgentRule(queue);
  return rows && `<div class="rules">${rows}</div>`;
}

function timeoutRule({ timeoutSeconds: seconds, timeoutAction, timeoutDestination }: CallQueue): string {
  // Compared with undefined and not tested for truth, because a time-out of 0 seconds is still a
  // rule; the threshold below is treated likewise.
  if (seconds === undefined) return '';
  const { timeout, after } = R().cq;
  const action = queueActionText(timeoutAction, timeoutDestination);
  return rule('clock', timeout, after(durationText(seconds)), action, waitBar(seconds));
}

function overflowRule({ overflowThreshold: threshold, overflowAction, overflowDestination }: CallQueue): string {
  if (threshold === undefined) return '';
  const { overflow, from } = R().cq;
  const action = queueActionText(overflowAction, overflowDestination);
  return rule('layers', overflow, from(threshold), action, queueDots(threshold));
}

function noAgentRule(queue: CallQueue): string {
  // This rule has no figure of its own that could show whether it is set, so isSet decides.
  if (!isSet(queue, 'noAgent')) return '';
  const { noAgents, nobody } = R().cq;
  return rule('userx', noAgents, nobody, queueActionText(queue.noAgentAction, queue.noAgentDestination));
}

/**
 * Label, condition and action are escaped here and must arrive as plain text; figureHtml goes in
 * as it is and must already be markup.
 */
export function rule(iconName: IconName, label: string, condition: string, action: string, figureHtml = ''): string {
  return [
    `<div class="rule"><span class="rule-i">${icon(iconName)}</span>`,
    `<div class="rule-t"><b>${h(label)}</b> <span>${h(condition)}</span>${figureHtml}</div>`,
    `<span class="rule-arrow">${icon('arrow')}</span><span class="rule-a">${h(action)}</span></div>`,
  ].join('');
}

/** Plain text, still to be escaped. */
export function queueActionText(action?: string, destination?: string): string {
  const outcome = queueOutcome(action, destination);
  // Comes before any look at the destination, so one left over from another setting is not
  // mentioned.
  if (outcome === 'Disconnect') return R().cq.hangUp;
  // Without a readable target, voicemail gets a sentence that names nobody. Forwarding falls
  // through to the last line, where an id reads "Forward to unknown destination".
  if (!readableTarget(destination)) {
    const { ruleVoicemail, ruleSharedVoicemail } = RL().sim;
    if (outcome === 'Voicemail') return capitalised(ruleVoicemail(''));
    if (outcome === 'SharedVoicemail') return capitalised(ruleSharedVoicemail(''));
  }
  return capitalised(endedBy(dutchQueueAction(outcome), destinationText(destination)));
}

export function waitBar(seconds: number): string {
  // The lower bound keeps a sliver visible: 5 seconds would be 0.8% and become 2, 300 seconds give
  // 50, and anything beyond 600 stays at 100.
  const share = clamp((seconds / SCALE_SECONDS) * 100, 2, 100);
  return [
    `<span class="rv-wait"><i style="width:${share.toFixed(1)}%"></i></span>`,
    '<span class="rv-scale"><b>0 s</b><b>5 min</b><b>10 min</b></span>',
  ].join('');
}

/** One dot for each waiting caller. */
export function queueDots(threshold: number): string {
  // The lower bound matters, since repeat throws on a negative count. A threshold of 55 gives 40
  // dots and "+15", while exactly 40 gives no remainder.
  const shown = clamp(threshold, 0, MOST_DOTS);
  const rest = threshold > MOST_DOTS ? `<em>+${threshold - MOST_DOTS}</em>` : '';
  return `<span class="rv-dots">${'<i></i>'.repeat(shown)}${rest}</span>`;
}
