import type { LogicTexts } from '../core/messages/logic';
import { lc, normalizePhone } from '../core/text';
import { assertNever } from '../core/values';
import { type QueueRule, queueOutcome, ruleOutcome } from './queueRules';
import type { AutoAttendant, CallQueue, PhoneNumber } from './record';

// Groups are not collected, so the target of a shared voicemail nearly always stays an id.

/** An id, or the start of one. */
export const HOLDS_ID = /[0-9a-f]{8}-[0-9a-f]{4}/i;

/** A target's name or number; nothing for an id that was never resolved. */
export function readableTarget(target = ''): string {
  return HOLDS_ID.test(target) ? '' : normalizePhone(target);
}

/** Whoever or whatever holds a number. A policy comes as "TeamsSharedCallingRoutingPolicy|Tag:Ghent". */
export function holderName({ assignedDisplayName, assignedTo }: PhoneNumber): string | undefined {
  return (assignedDisplayName || assignedTo)?.replace(/^\w+Policy\|(?:Tag:)?/, '');
}

/** `shown` is how to write a name, in a masked report for one. */
export function operatorText(
  { operator, operatorType }: AutoAttendant,
  texts: LogicTexts,
  shown = (name: string) => name,
): string | undefined {
  const name = readableTarget(operator);
  return operator && (name ? shown(name) : optionTargetText(operator, operatorType, texts));
}

/** Where a menu option or an operator's key sends the call, in words that fit in a sentence. */
export function optionTargetText(destination: string | undefined, type = '', texts: LogicTexts): string {
  return readableTarget(destination) || (/voicemail/i.test(type) ? sharedVoicemail(texts) : texts.unknownDestination);
}

/** Where a queue's rule sends the call, likewise. */
export function ruleTargetText(action: string | undefined, destination: string | undefined, texts: LogicTexts): string {
  const outcome = queueOutcome(action, destination);
  switch (outcome) {
    case 'Disconnect':
    case 'Queue':
      return texts.queueAction[outcome];
    case 'Forward':
      return readableTarget(destination) || texts.unknownDestination;
    case 'Voicemail':
      return readableTarget(destination) || texts.flow.queueVoicemail;
    case 'SharedVoicemail':
      return readableTarget(destination) || sharedVoicemail(texts);
    default:
      return assertNever(outcome);
  }
}

/** The same for a rule that stands by itself: there a bare name would say that the person is called. */
export function ruleEndText(queue: CallQueue, rule: QueueRule, texts: LogicTexts): string {
  const destination = queue[`${rule}Destination`];
  const target = ruleTargetText(queue[`${rule}Action`], destination, texts);
  const isMailbox = ruleOutcome(queue, rule) === 'Voicemail' && readableTarget(destination);
  return isMailbox ? `${texts.flow.queueVoicemail} ${target}` : target;
}

function sharedVoicemail({ graph }: LogicTexts): string {
  return lc(graph.sharedVoicemail);
}

/** Whether a text is one of those above that stand in for a name. */
export function standsForNoName(text: string, texts: LogicTexts): boolean {
  const { queueAction, flow, unknownDestination, diff } = texts;
  const nameless = [flow.queueVoicemail, sharedVoicemail(texts), unknownDestination];
  return [queueAction.Disconnect, queueAction.Queue, ...nameless, ...nameless.map(diff.other)].includes(text);
}
