/*
 * Tests the counts per location and the search on one small list of numbers.
 */
import { expect, it } from 'vitest';
import { phoneNumber } from '../../../../tests/support/records';
import { numberSearch, perLocation } from './numberList';

/**
 * +324 has Ghent only as its place, so it counts for Ghent but a search for it does not find it.
 */
const numbers = [
  phoneNumber({ telephoneNumber: '+321', numberType: 'DirectRouting' }),
  phoneNumber({ telephoneNumber: '+322', placeName: 'Attic', assignedTo: 'ann@acme.example' }),
  phoneNumber({ telephoneNumber: '+323', locationName: 'Ghent', placeName: 'Attic', assignedDisplayName: 'Bo Maes' }),
  phoneNumber({ telephoneNumber: '+324', placeName: 'Ghent' }),
];

it('counts by location, else by place: the largest first, equal ones as they came', () => {
  expect(perLocation(numbers)).toEqual([
    { location: 'Ghent', count: 2 },
    { location: '', count: 1 },
    { location: 'Attic', count: 1 },
  ]);
});

// A blank query finds all numbers, and case and outer spaces do not matter. 'direct' shows that
// the number type is not searched, and 'undefined' that a missing field adds no such word.
it.each([
  [' ', ['+321', '+322', '+323', '+324']],
  ['324', ['+324']],
  [' ANN@ ', ['+322']],
  ['bo ma', ['+323']],
  ['ghent', ['+323']],
  ['direct', []],
  ['undefined', []],
])('a search for "%s" finds %j', (query, expected) => {
  expect(numberSearch(numbers)(query).map(({ telephoneNumber }) => telephoneNumber)).toEqual(expected);
});
