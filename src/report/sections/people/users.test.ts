/*
 * Renders the user section from a few invented users and checks rows, figures, filter values and
 * distributions. The cases fix who is reported as lacking something: a number is missed only with
 * Enterprise Voice, and shared calling makes up for both number and location. The last case covers
 * a failed collector.
 */
import { expect, test } from 'vitest';
import { captures, figuresOf, rowsOf, wordsOf, writeInEnglish } from '../../../../tests/support/fragments';
import { snapshot, user } from '../../../../tests/support/records';
import { renderUsers } from './users';

writeInEnglish();

/**
 * Ann is complete, Bert has voice but no number, Cis has no voice, and Dirk has a number but
 * merely a civic address.
 */
const users = [
  user({
    lineUri: '+3221234567;ext=567',
    enterpriseVoiceEnabled: true,
    voiceRoutingPolicy: 'EU',
    emergencyLocation: 'Lobby',
  }),
  user({ displayName: 'Bert', userPrincipalName: 'bert@x', enterpriseVoiceEnabled: true }),
  user({ displayName: 'Cis', userPrincipalName: 'cis@x' }),
  user({
    displayName: 'Dirk',
    userPrincipalName: 'dirk@x',
    enterpriseVoiceEnabled: true,
    lineUri: '+322',
    civicAddress: 'Gent',
  }),
];

test('only Enterprise Voice asks for a number, and a number for a location, which the city of an account is not', () => {
  const html = renderUsers(snapshot({ users }), new Set(['bert@x']));
  expect(rowsOf(html)).toEqual([
    'Ann | ann@acme.example | +3221234567 | ext 567 | EU | — | — | Lobby',
    'Bert | New | bert@x | No number | — | — | — | —',
    'Cis | cis@x | — | — | — | — | —',
    'Dirk | dirk@x | +322 | — | — | — | No emergency location',
  ]);
  expect(figuresOf(html)).toEqual(['4', '3', '1!', '1!']);
  // Two of the four rows carry the attribute: Ann's with her location and Dirk's empty, because he
  // lacks one. Bert and Cis need none.
  expect(captures(html, /data-loc="(.*?)"/g)).toEqual(['Lobby', '']);
  expect(captures(html, /<option value="(.*?)"/g)).toEqual(['', '__none__', 'Lobby']);
  // The three users without a policy of their own are counted under the global default, 3 of 4
  // being 75%.
  expect(wordsOf(html)).toContain('Per voice routing policy | Global (default) | 3 | 75% | EU | 1 | 25%');
});

test('a user of shared calling misses neither the number nor the location, and says whence they come', () => {
  const shared = user({ enterpriseVoiceEnabled: true, sharedCallingPolicy: 'Ghent' });
  const html = renderUsers(snapshot({ users: [shared] }), new Set());
  expect(rowsOf(html)).toEqual([
    'Ann | ann@acme.example | Through Shared Calling | — | — | — | Through Shared Calling',
  ]);
  // Neither of the last two figures has an exclamation mark, as nothing is missing.
  expect(figuresOf(html)).toEqual(['1', '0', '0', '0']);
  expect(captures(html, /data-loc="(.*?)"/g)).toEqual(['Through Shared Calling']);
});

test('a failed collector leaves the head and its error', () => {
  const html = renderUsers(snapshot({ errors: { users: 'Denied' } }), new Set());
  expect(wordsOf(html)).toMatch(/\. \| — \| Users: data not available \| Denied$/);
});
