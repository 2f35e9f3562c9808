import type { Lang } from '../../core/languages';
import { L } from '../../core/messages/logic';
import { normalizePhone } from '../../core/text';
import { mapQueueAction } from '../../snapshot/parsing/codes';
import type { CallQueue } from '../../snapshot/record';
import { compactSeconds } from '../duration';

/** What happens to a call that nobody answers: "No answer after 2 min → voicemail". */
export function queueFallback(queue: CallQueue, lang: Lang = 'nl'): string | undefined {
  if (queue.timeoutSeconds === undefined) return undefined;
  return L(lang).flow.timeout(compactSeconds(queue.timeoutSeconds), timeoutOutcome(queue, lang));
}

function timeoutOutcome(queue: CallQueue, lang: Lang): string {
  const texts = L(lang).flow;
  const action = mapQueueAction(queue.timeoutAction);
  const destination = normalizePhone(queue.timeoutDestination);
  if (!action || /disconnect/i.test(action)) return texts.queueHangUp;
  if (/voicemail/i.test(action)) return `${texts.queueVoicemail} ${destination}`.trimEnd();
  return destination || texts.unknown;
}
