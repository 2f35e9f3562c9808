/*
 * Picks and orders the customers for a page. listedCustomers keeps the profiles that pass both the
 * filter and the query, then sorts favorites to the front and the rest of the way by the chosen
 * order. The user counts for sorting by size come from the export map that the caller passes in,
 * not from the profiles.
 */
import { latestFirst } from '../../../core/clock';
import type { Lang } from '../../../core/languages';
import type { CustomerProfile } from '../../../core/profiles/record';
import { norm } from '../../../core/text';
import { daysSince, STALE_DAYS } from '../../shell/store/history';
import type { LatestExports } from './status/useLatestExports';

export type CustomerFilter = 'all' | 'favorites' | 'attention' | 'never';
export type CustomerSort = 'name' | 'recent' | 'size';

export interface Listing {
  readonly query: string;
  readonly filter: CustomerFilter;
  readonly sort: CustomerSort;
}

type Order = (left: CustomerProfile, right: CustomerProfile) => number;

const FILTERS: Readonly<Record<CustomerFilter, (profile: CustomerProfile) => boolean>> = {
  all: () => true,
  favorites: ({ favorite }) => Boolean(favorite),
  // Not the dashboard's rule: an unknown status counts here, and never exported is a filter of its own.
  attention: ({ lastExportAt, lastExportStatus }) =>
    Boolean(lastExportAt) && (lastExportStatus !== 'success' || daysSince(lastExportAt) > STALE_DAYS),
  never: ({ lastExportAt }) => !lastExportAt,
};

/**
 * A favorite on the right against a plain customer on the left gives 1 - 0 = 1, which moves the
 * right one forward; two alike give 0 and leave the choice to the next order.
 */
const favoritesFirst: Order = (left, right) => Number(Boolean(right.favorite)) - Number(Boolean(left.favorite));

const lastExportedFirst: Order = (left, right) => latestFirst(left.lastExportAt ?? '', right.lastExportAt ?? '');

/** The customers that the user most likely wants: favourites, then those exported last. */
export const likeliestFirst: Order = (left, right) => favoritesFirst(left, right) || lastExportedFirst(left, right);

export function countOf(profiles: readonly CustomerProfile[], filter: CustomerFilter): number {
  // The same rule as in the list, but without the query, so the count can exceed the number of
  // rows listed.
  return profiles.filter(FILTERS[filter]).length;
}

export function listedCustomers(
  profiles: readonly CustomerProfile[],
  latest: LatestExports,
  { query, filter, sort }: Listing,
  lang: Lang,
): CustomerProfile[] {
  const wanted = norm(query);
  const order = orderOf(sort, latest, lang);
  // filter makes a new array, so the sort does not reorder the caller's profiles. An empty query
  // is part of any text and hides nothing.
  return profiles
    .filter((profile) => FILTERS[filter](profile) && searchText(profile).includes(wanted))
    .sort((left, right) => favoritesFirst(left, right) || order(left, right));
}

function searchText({ name, tenantDomain, contactName, contactEmail, tags }: CustomerProfile): string {
  // join writes a missing field as an empty text, not as "undefined". Because it is one string, a
  // query can run from one field into the next.
  return [name, tenantDomain, contactName, contactEmail, tags?.join(' ')].join(' ').toLowerCase();
}

function orderOf(sort: CustomerSort, latest: LatestExports, lang: Lang): Order {
  const { compare } = new Intl.Collator(lang);
  // -1 keeps a customer without a known export behind one whose export counted 0 users.
  const usersOf = ({ id }: CustomerProfile) => latest.get(id)?.counts.users ?? -1;
  const orders: Record<CustomerSort, Order> = {
    name: (left, right) => compare(left.name, right.name),
    recent: lastExportedFirst,
    size: (left, right) => usersOf(right) - usersOf(left),
  };
  return orders[sort];
}
