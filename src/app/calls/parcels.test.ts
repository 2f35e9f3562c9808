/*
 * Takes a chapter through packing, a structured clone and unpacking. Lists of 1201 items need
 * three parcels, of 500, 500 and 201, so lost or swapped parcels would show.
 */
import { expect, it } from 'vitest';
import type { CallsChapterInput } from '../../report/calls/input';
import { packChapter, unpackChapter } from './parcels';

it('brings long lists over whole and in order, and lets other work run meanwhile', async () => {
  const items = (prefix: string) => Array.from({ length: 1201 }, (_, at) => ({ id: `${prefix}${at}` }));
  const input = {
    analysis: { journeys: items('j'), demo: false },
    dataset: { records: items('r'), runs: [] },
  } as unknown as CallsChapterInput;
  let otherWorkRan = false;
  // Queued before unpacking starts: if that never gave up the thread to the event loop, the flag
  // would still be false.
  setImmediate(() => {
    otherWorkRan = true;
  });
  expect(await unpackChapter(structuredClone(packChapter(input)))).toStrictEqual(input);
  expect(otherWorkRan).toBe(true);
});
