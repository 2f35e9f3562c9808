/*
 * Cuts a chapter's two long lists into serialized parcels and joins them again after the crossing.
 * The outline keeps everything else, so both ends put lists into a chapter by the same helper.
 * Unpacking is asynchronous because it pauses between parcels.
 */
import { setImmediate } from 'node:timers/promises';
import { deserialize, serialize } from 'node:v8';
import { inChunks } from '../../core/collections';
import type { CallsChapterInput } from '../../report/calls/input';

const ITEMS_PER_PARCEL = 500;

/** A thread's message is read in one go, while no request is answered. So the two long lists travel in parcels. */
export interface PackedChapter {
  /** With both lists empty. */
  readonly outline: CallsChapterInput;
  readonly journeys: readonly Uint8Array[];
  readonly records: readonly Uint8Array[];
}

export function packChapter(input: CallsChapterInput): PackedChapter {
  const { analysis, dataset } = input;
  return { outline: withLists(input, [], []), journeys: pack(analysis.journeys), records: pack(dataset.records) };
}

export async function unpackChapter({ outline, journeys, records }: PackedChapter): Promise<CallsChapterInput> {
  // Journeys are unpacked in full before the first record.
  return withLists(outline, await unpack(journeys), await unpack(records));
}

function withLists(
  input: CallsChapterInput,
  journeys: CallsChapterInput['analysis']['journeys'],
  records: CallsChapterInput['dataset']['records'],
): CallsChapterInput {
  // Copies the levels it changes, so packing leaves the caller's chapter as it was.
  return { ...input, analysis: { ...input.analysis, journeys }, dataset: { ...input.dataset, records } };
}

function pack(items: readonly unknown[]): Uint8Array[] {
  return inChunks(items, ITEMS_PER_PARCEL).map((parcel) => serialize(parcel));
}

async function unpack<Item>(parcels: readonly Uint8Array[]): Promise<Item[]> {
  const items: Item[] = [];
  for (const parcel of parcels) {
    // Waits for a turn of the event loop. An already resolved promise would not let waiting
    // requests in.
    await setImmediate();
    // Every item becomes an argument of `push`, which the parcel size keeps to a modest number.
    items.push(...deserialize(parcel));
  }
  return items;
}
