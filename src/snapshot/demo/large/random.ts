/** A linear congruential generator of fractions in [0, 1): one seed, one series. */
export function rng(seed: number): () => number {
  let state = seed >>> 0;
  return () => {
    state = (state * 1664525 + 1013904223) % 2 ** 32;
    return state / 2 ** 32;
  };
}

export function itemAt<Item>(items: readonly Item[], index: number): Item {
  const item = items[index];
  if (item === undefined) throw new RangeError(`No item at index ${index}`);
  return item;
}

export function draw<Item>(rand: () => number, items: readonly Item[]): Item {
  return itemAt(items, Math.floor(rand() * items.length));
}
