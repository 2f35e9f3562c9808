import { latestFirst } from '../../../core/clock';
import type { CustomerProfile } from '../../../core/profiles/record';
import { norm } from '../../../core/text';

/** The customers that match the query, likeliest first: favourites, then those exported last. */
export function quickExportList(profiles: readonly CustomerProfile[], query: string): CustomerProfile[] {
  const wanted = norm(query);
  return profiles
    .filter(({ name, tenantDomain }) => norm(`${name} ${tenantDomain ?? ''}`).includes(wanted))
    .sort(
      (left, right) =>
        Number(Boolean(right.favorite)) - Number(Boolean(left.favorite)) ||
        latestFirst(left.lastExportAt ?? '', right.lastExportAt ?? ''),
    );
}
