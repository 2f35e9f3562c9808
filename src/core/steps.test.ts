/*
 * Checks that gradual work over a list visits the items in order and gives way to other tasks
 * before it ends.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { eachInSteps, gradually } from './steps';

afterEach(() => vi.restoreAllMocks());

it('lets other tasks run in the middle of long work', async () => {
  const items = Array.from({ length: 1000 }, (_, at) => at);
  const seen: number[] = [];
  // Each item takes a millisecond.
  vi.spyOn(performance, 'now').mockImplementation(() => seen.length);
  const seenByOtherTask = new Promise<number>((resolve) => setImmediate(() => resolve(seen.length)));

  // A step is 200 items, so the mocked clock reads 200 at the first yield. That is past the 20 ms
  // slice, and the loop waits for a new task.
  await gradually(eachInSteps(items, (item) => seen.push(item)));
  expect(seen).toEqual(items);
  expect(await seenByOtherTask).toBeLessThan(items.length);
});
