/*
 * Checks that raw codes map to fixed names regardless of case, and that application ids reveal the
 * kind of resource account.
 */
import { expect, test } from 'vitest';
import { inferAppType, mapDtmf, mapQueueAction } from './codes';

test('codes and names in any case become one name, and anything else stays', () => {
  // "constructor" is a property that plain objects inherit, so it must come back unchanged and not
  // as a table entry.
  const actions = ['3', ' FORWARD ', 'Queue', 'constructor', undefined].map((action) => mapQueueAction(action));
  expect(actions).toEqual(['SharedVoicemail', 'Forward', 'Queue', 'constructor', '']);
  expect(['Tone5', 'ToneStar', '11', '100', 'toneX'].map((key) => mapDtmf(key))).toEqual(['5', '*', '#', 'auto', 'X']);
});

// Braces and capitals around a known id must make no difference.
test.each([
  ['CE933385-9390-45D1-9512-C8D228074E07', 'Auto Attendant'],
  ['ce933385-9390-45d1-9512-c8d2280799c1', 'Auto Attendant'],
  ['{11cd3e2e-fccb-42ad-ad00-878b93575e07}', 'Call Queue'],
  ['11cd3e2e-fccb-42ad-ad00-878b93575e0f', 'Call Queue'],
  ['recorder', 'Resource Account'],
  ['', ''],
])('application id "%s" is "%s"', (id, type) => {
  expect(inferAppType(id)).toBe(type);
});
