/*
 * Tests the section on emergency addresses and locations. Both tests share two locations that
 * point to addresses `a` and `b`; they differ in whether those addresses were collected.
 */
import { expect, test } from 'vitest';
import { figuresOf, rowsOf, wordsOf, writeInEnglish } from '../../../../tests/support/fragments';
import { emergencyLocation, snapshot } from '../../../../tests/support/records';
import { renderEmergencyLocations } from './emergencyLocations';

writeInEnglish();

const place = { street: 'Dok', houseNumber: '4', postalCode: '9000', city: 'Gent', country: 'BE', locationCount: 1 };
const emergencyLocations = [
  emergencyLocation({ civicAddressId: 'a', description: 'Lobby', assignedCount: 3 }),
  emergencyLocation({ civicAddressId: 'b', location: 'Attic' }),
];

// The two addresses differ only in identity and in the case of the city, which must not make them
// two places.
test('an address that is registered twice has one card, and both serve the table', () => {
  const civicAddresses = [
    { ...place, identity: 'a' },
    { ...place, identity: 'b', city: 'GENT' },
  ];
  const html = renderEmergencyLocations(snapshot({ civicAddresses, emergencyLocations }));
  expect(figuresOf(html)).toEqual(['1', '2', '1!']);
  expect(wordsOf(html)).toContain('Addresses | Address | Dok 4 | 9000 Gent, BE | Lobby | 3 | Locations');
  // Each location finds its address by identity, not by place, so `Attic` shows the spelling of
  // address `b`.
  expect(rowsOf(html)).toEqual(['Lobby | Dok 4 9000 Gent | 3', 'Attic | Dok 4 9000 GENT | 0']);
});

test('the section gives up only when both its collectors failed', () => {
  const errors = { civicAddresses: 'Denied' };
  const partly = renderEmergencyLocations(snapshot({ emergencyLocations, errors }));
  // Without addresses the table still lists the locations, with a dash for the address.
  expect(rowsOf(partly)).toEqual(['Lobby | — | 3', 'Attic | — | 0']);
  // When both collectors fail, the notice gives the error of the addresses, `Denied`, and not
  // `Throttled`.
  const wholly = renderEmergencyLocations(snapshot({ errors: { ...errors, emergencyLocations: 'Throttled' } }));
  expect(wordsOf(wholly)).toMatch(/\| — \| Emergency locations: data not available \| Denied$/);
});
