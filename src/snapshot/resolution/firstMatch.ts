type Key = string | undefined;

/**
 * Stands in for `items.find(item => a(item) === x || b(item) === y)` without going through the list for each search:
 * `firstMatchBy(items, a, b)(x, y)`. An empty key matches nothing.
 */
export function firstMatchBy<Item>(
  items: readonly Item[],
  ...keysOf: ((item: Item) => Key)[]
): (...keys: Key[]) => Item | undefined {
  const indexes = keysOf.map((keyOf) => firstPositions(items, keyOf));
  return (...keys) => {
    let first: number | undefined;
    for (let column = 0; column < indexes.length; column++) {
      const position = indexes[column]?.get(keys[column]);
      if (position !== undefined) first = Math.min(first ?? position, position);
    }
    return first === undefined ? undefined : items[first];
  };
}

function firstPositions<Item>(items: readonly Item[], keyOf: (item: Item) => Key): Map<Key, number> {
  const positions = new Map<Key, number>();
  const keys = items.map(keyOf);
  // Backwards, so that the first position of a key is the one that stays.
  for (let position = keys.length - 1; position >= 0; position--) {
    const key = keys[position];
    if (key) positions.set(key, position);
  }
  return positions;
}
