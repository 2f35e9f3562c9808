/*
 * Pins down the comparison key of headers with odd spacing, underscores, capitals and a full-width
 * letter.
 */
import { expect, test } from 'vitest';
import { headerKey } from './headerKey';

test.each([
  ['Teams Phone Agent / Auto Attendant', 'teams phone agent/auto attendant'],
  ['Invite time ( UTC ) ', 'invite time(utc)'],
  ['_Call_Queue \u00a0Ｒesult_', 'call queue result'],
])('the key of %j is %j', (header, key) => {
  expect(headerKey(header)).toBe(key);
});
