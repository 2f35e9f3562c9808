import { inChunks, oncePer } from '../collections';

export const ITEMS_PER_SLICE = 5000;

/** A list that no longer changes, as JSON lists in UTF-8. One that is first saved and then answered is written once. */
export const jsonSlicesOf = oncePer((list: readonly unknown[]): readonly Uint8Array<ArrayBuffer>[] => {
  const encoder = new TextEncoder();
  return inChunks(list, ITEMS_PER_SLICE).map((items) => encoder.encode(JSON.stringify(items)));
});
