/*
 * Puts a plain object in the place of the browser's `Worker`, so that the test can raise the error
 * by hand.
 */
import { expect, test, vi } from 'vitest';
import { startCallWorker } from './callWorker';

test('a breakdown of the worker fails its open questions and every later one', async () => {
  // It never replies, so the first two questions are still open when the error comes.
  const thread: Partial<Worker> = { postMessage: () => {} };
  vi.stubGlobal('Worker', function Worker() {
    return thread;
  });
  const worker = startCallWorker();
  const failures: string[] = [];
  const ask = () => worker.ask('setSnapshot', undefined).catch(({ message }) => failures.push(message));
  void ask();
  void ask();
  thread.onerror?.call(thread as Worker, { message: 'Out of memory' } as ErrorEvent);
  void ask();
  await expect.poll(() => failures).toEqual(Array(3).fill('Out of memory'));
});
