import type { CustomerProfile } from '../../../core/profiles/record';

/** The customers that match the query, likeliest first: favourites, then those exported last. */
export function quickExportList(profiles: readonly CustomerProfile[], query: string): CustomerProfile[] {
  const wanted = query.trim().toLowerCase();
  return profiles
    .filter(({ name, tenantDomain }) => `${name} ${tenantDomain ?? ''}`.toLowerCase().includes(wanted))
    .sort(
      (left, right) => Number(Boolean(right.favorite)) - Number(Boolean(left.favorite)) || byLastExport(left, right),
    );
}

function byLastExport(left: CustomerProfile, right: CustomerProfile): number {
  const leftAt = left.lastExportAt ?? '';
  const rightAt = right.lastExportAt ?? '';
  return Number(leftAt < rightAt) - Number(leftAt > rightAt);
}
