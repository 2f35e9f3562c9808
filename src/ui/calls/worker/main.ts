// The entry of the worker.
import { messageOf } from '../../../core/text';
import { createAnalyst } from './analyst';
import type { Question, Reply } from './protocol';

const analyst = createAnalyst();
let queue = Promise.resolve();

async function reply({ id, topic, query }: Question): Promise<void> {
  try {
    postMessage({ id, answer: await Reflect.apply(analyst[topic], analyst, [query]) } satisfies Reply);
  } catch (error) {
    postMessage({ id, failure: messageOf(error) } satisfies Reply);
  }
}

// In turn, or a large data set that is still being read would replace a later, smaller one.
addEventListener('message', ({ data }: MessageEvent<Question>) => {
  queue = queue.then(() => reply(data));
});
