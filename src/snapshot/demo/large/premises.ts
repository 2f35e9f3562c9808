/*
 * Supplies one civic address per site, with an emergency location at each and the head office as
 * an extra one at site 0. The result is partial, to be spread into a snapshot.
 */
import type { Draft } from '../../../core/values';
import type { Snapshot } from '../../record';
import { SITES } from './sites';

/** The location of the numbers that callers dial, beside one for each site. */
export const HEAD_OFFICE = 'loc-head-office';

export function locationAt(site: number): string {
  return `loc-${site}`;
}

export function premises(companyName: string): Partial<Draft<Snapshot>> {
  // Site 0 has two locations because the head office shares its address; the counts must match the
  // list below.
  const addresses = SITES.map(({ name, postalCode }, site) => ({
    identity: `civic-${site}`,
    companyName,
    street: 'Zorglaan',
    houseNumber: String(site + 1),
    postalCode,
    city: name,
    country: 'BE',
    locationCount: site === 0 ? 2 : 1,
  }));
  return {
    civicAddresses: addresses,
    emergencyLocations: [
      { identity: HEAD_OFFICE, civicAddressId: 'civic-0', description: 'Hoofdzetel', assignedCount: 0 },
      ...addresses.map(({ identity, city }, site) => ({
        identity: locationAt(site),
        civicAddressId: identity,
        description: city,
        assignedCount: 0,
      })),
    ],
  };
}
