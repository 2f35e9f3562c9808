/** The one empty list that legs and journeys share. Nothing is ever added to it. */
export const NO_ITEMS: never[] = [];

/** A copy without spare room: V8 reserves 17 slots for a list that grew, and journeys keep millions of short ones. */
export function fitted<Item>(items: readonly Item[]): Item[] {
  return items.length === 0 ? NO_ITEMS : items.slice();
}
