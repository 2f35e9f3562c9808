// The entry of the worker.
import { messageOf } from '../../../core/text';
import { createAnalyst } from './analyst';
import type { Question, Reply } from './protocol';

/**
 * Lives as long as the worker, so the data set stays between messages.
 */
const analyst = createAnalyst();

function reply({ id, topic, query }: Question): void {
  try {
    // Sending is inside the `try` as well, so an answer that cannot be copied to the page is
    // reported as a failure.
    postMessage({ id, answer: Reflect.apply(analyst[topic], analyst, [query]) } satisfies Reply);
  } catch (error) {
    postMessage({ id, failure: messageOf(error) } satisfies Reply);
  }
}

addEventListener('message', ({ data }: MessageEvent<Question>) => reply(data));
