/*
 * Finds the customers whose name and tenant domain, read as one text, contain the query, and puts
 * the likeliest first. Filtering makes a new array, so the sort leaves the caller's list as it
 * was.
 */
import type { CustomerProfile } from '../../../core/profiles/record';
import { norm } from '../../../core/text';
import { likeliestFirst } from '../../workspace/customers/listing';

export function quickExportList(profiles: readonly CustomerProfile[], query: string): CustomerProfile[] {
  const wanted = norm(query);
  return profiles
    .filter(({ name, tenantDomain }) => norm(`${name} ${tenantDomain ?? ''}`).includes(wanted))
    .sort(likeliestFirst);
}
