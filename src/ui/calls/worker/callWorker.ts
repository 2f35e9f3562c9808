/*
 * Turns messages to and from the worker thread into promises. Each question gets a running number
 * under which its resolver waits, and the reply with that number settles it. Once the worker
 * raises an error event, open and later questions fail with its message.
 */
import { tr } from '../../shell/language/useT';
import type { AnswerOf, QueryOf, Question, Reply, Topic } from './protocol';

export interface CallWorker {
  /** The buffers in `moved` go to the worker without a copy. */
  ask<Name extends Topic>(topic: Name, query: QueryOf<Name>, moved?: ArrayBuffer[]): Promise<AnswerOf<Name>>;
  /** Frees its memory. Open questions get no answer. */
  close(): void;
}

export function startCallWorker(): CallWorker {
  const worker = new Worker(new URL('./main.ts', import.meta.url), { type: 'module' });
  const waiting = new Map<number, (reply: Reply) => void>();
  let lastId = 0;
  let breakdown: string | undefined;

  function settle(reply: Reply): void {
    waiting.get(reply.id)?.(reply);
    waiting.delete(reply.id);
  }

  worker.onmessage = ({ data }) => settle(data);
  worker.onerror = ({ message }) => {
    // The text must not be empty, because `ask` takes an empty one for a working thread.
    breakdown = message || tr().common.actionFailed;
    // Removing entries while walking the keys of a `Map` is allowed and skips none.
    for (const id of waiting.keys()) settle({ id, failure: breakdown });
  };

  return {
    async ask<Name extends Topic>(
      topic: Name,
      query: QueryOf<Name>,
      moved: ArrayBuffer[] = [],
    ): Promise<AnswerOf<Name>> {
      if (breakdown) throw new Error(breakdown);
      const id = ++lastId;
      worker.postMessage({ id, topic, query } satisfies Question, moved);
      // The reply arrives in a later task, so the resolver is in place before it can come.
      const reply = await new Promise<Reply>((resolve) => waiting.set(id, resolve));
      if ('failure' in reply) throw new Error(reply.failure);
      return reply.answer as AnswerOf<Name>;
    },
    close: () => worker.terminate(),
  };
}
