/*
 * Derives what the numbers tab shows from a snapshot: the split, the counts per location and a
 * search function. The three are bundled in one cached model.
 */
import { groupBy } from '../../../core/collections';
import { norm, phoneText } from '../../../core/text';
import { cachedModel } from '../../../models/modelCache';
import { locationOf, splitNumbers } from '../../../models/numberPlan';
import type { PhoneNumber } from '../../../snapshot/record';

export interface LocationCount {
  /** Empty for the numbers without a location. */
  readonly location: string;
  readonly count: number;
}

/** The largest first. */
export function perLocation(numbers: readonly PhoneNumber[]): LocationCount[] {
  // The sort is stable, so locations with equal counts keep the order in which the groups came.
  return [...groupBy(numbers, locationOf)]
    .map(([location, { length }]) => ({ location, count: length }))
    .sort((a, b) => b.count - a.count);
}

/** Joins each number's texts once, so that a keystroke is one pass over them. */
export function numberSearch(numbers: readonly PhoneNumber[]): (query: string) => PhoneNumber[] {
  // A missing field joins as an empty text. Each text shares its position with its number, so the
  // list must not be reordered while the search function is in use.
  const texts = numbers.map(({ telephoneNumber, assignedDisplayName, assignedTo, locationName }) =>
    [phoneText(telephoneNumber), assignedDisplayName, assignedTo, locationName].join(' ').toLowerCase(),
  );
  return (query) => {
    // Brings the query to the same lower case as the texts.
    const wanted = norm(query);
    return numbers.filter((_, position) => texts[position]?.includes(wanted));
  };
}

export const numberListOf = cachedModel((snapshot) => ({
  split: splitNumbers(snapshot),
  locations: perLocation(snapshot.phoneNumbers),
  search: numberSearch(snapshot.phoneNumbers),
}));
