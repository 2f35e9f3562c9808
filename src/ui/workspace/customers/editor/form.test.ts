/*
 * Pins which typed values count as wrong for a tenant id or an email address: blank input passes,
 * surrounding spaces are ignored, and an address may end in a dot.
 */
import { expect, test } from 'vitest';
import { EMAIL, GUID, looksWrong } from './form';

const TENANT_ID = '5F1C7A52-83D4-4b6e-9a10-2c47e0b9d361';

test.each([
  [' ', GUID, false],
  [` ${TENANT_ID} `, GUID, false],
  [`{${TENANT_ID}}`, GUID, true],
  [TENANT_ID.slice(0, -1), GUID, true],
  ['ann.lee@acme.example.', EMAIL, false],
  ['ann.lee@acme', EMAIL, true],
  ['ann lee@acme.example', EMAIL, true],
  ['ann@lee@acme.example', EMAIL, true],
])('"%s" against %s looks wrong: %s', (value, pattern, wrong) => {
  expect(looksWrong(value, pattern)).toBe(wrong);
});
