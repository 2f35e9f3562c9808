/*
 * Reads emergency locations and civic addresses and counts what depends on them. Locations come
 * first: they count the users and numbers assigned to them, and the parsed result is then passed
 * on to count the locations at each address. Both counts compare ids as they are, so the ids on
 * either side must be written alike.
 */
import { distinct, groupBy } from '../../core/collections';
import type { CivicAddress, EmergencyLocation, PhoneNumber, VoiceUser } from '../record';
import { optionalStr, str } from './readers';

/** What Direct Routing numbers carry when they have no location. */
const NO_LOCATION = '00000000-0000-0000-0000-000000000000';

/** The place with its address, such as "Third floor · Head office". Several places share one description. */
export function locationName({ location, description, identity }: EmergencyLocation): string {
  // Empty texts are skipped as well as missing ones, so the identity is used when there is nothing
  // better to show.
  return location || description || identity;
}

/** The emergency location of a user or a number. */
export function locationIdOf(item: unknown): string | undefined {
  const id = optionalStr(item, 'LocationId');
  // Turning the placeholder into undefined keeps its holders from counting as assigned to a
  // location.
  return id === NO_LOCATION ? undefined : id;
}

export function parseEmergencyLocations(
  items: readonly unknown[],
  users: readonly VoiceUser[],
  numbers: readonly PhoneNumber[],
): EmergencyLocation[] {
  // Users and numbers go into one grouping, so a user and a number at the same location add 2 to
  // its count.
  const assigned = groupBy([...users, ...numbers], ({ locationId }) => locationId);
  return items.map((item) => {
    const identity = str(item, 'LocationId', 'Identity', 'Id');
    // The place and the description are joined when they differ. When both read "Head office" the
    // name is that text once, and without either it is undefined.
    return {
      identity,
      civicAddressId: optionalStr(item, 'CivicAddressId'),
      description: optionalStr(item, 'Description', 'Location'),
      location: distinct([str(item, 'Location'), str(item, 'Description')].filter(Boolean)).join(' · ') || undefined,
      assignedCount: assigned.get(identity)?.length ?? 0,
    };
  });
}

/** Teams keeps "12 bis" and "N Main St" in parts. */
function joined(item: unknown, ...parts: string[][]): string | undefined {
  // Each part is a list of alternative property names for one piece of the text. Missing pieces
  // are dropped before joining, so they leave no double spaces, and no pieces at all give
  // undefined.
  return (
    parts
      .map((names) => str(item, ...names))
      .filter(Boolean)
      .join(' ') || undefined
  );
}

export function parseCivicAddresses(
  items: readonly unknown[],
  locations: readonly EmergencyLocation[],
): CivicAddress[] {
  // Works on parsed locations, so those must be read before the addresses.
  const locationsAt = groupBy(locations, ({ civicAddressId }) => civicAddressId);
  return items.map((item) => {
    const identity = str(item, 'CivicAddressId', 'Identity', 'Id');
    // An address that no location refers to is kept, with a count of 0. The parts of a street are
    // joined in the order in which they are written, with the direction before or after the name.
    return {
      identity,
      companyName: optionalStr(item, 'CompanyName', 'Company'),
      houseNumber: joined(item, ['HouseNumber'], ['HouseNumberSuffix']),
      street: joined(item, ['PreDirectional'], ['StreetName', 'Street'], ['StreetSuffix'], ['PostDirectional']),
      city: optionalStr(item, 'City'),
      postalCode: optionalStr(item, 'PostalCode'),
      country: optionalStr(item, 'CountryOrRegion', 'Country'),
      description: optionalStr(item, 'Description'),
      locationCount: locationsAt.get(identity)?.length ?? 0,
    };
  });
}
