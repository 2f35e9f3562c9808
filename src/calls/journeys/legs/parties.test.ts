/*
 * Checks how a party is read from its text alone, and how an application's GUID is resolved
 * against the configuration.
 */
import { expect, it } from 'vitest';
import { emptyConfigIndex } from '../configIndex';
import { identityOf, voiceApp } from './parties';

// The masked number keeps its asterisks and so fails E.164; `+3225550` fails because it has seven
// digits where eight are needed.
it.each([
  [' TEL:+32 (2) 555-01.00', 'phone', '+3225550100', false, true],
  ['+32 2555****', 'phone', '+322555****', true, false],
  ['+3225550', 'phone', '+3225550', false, false],
  ['an.peeters@acme.be', 'user', 'an.peeters@acme.be', false, false],
  ['anonymous', 'unknown', 'anonymous', false, false],
])('reads the party "%s"', (text, kind, value, sourceMasked, e164) => {
  expect(identityOf(text, 'callerNumber')).toMatchObject({ kind, value, sourceMasked, e164 });
});

it('calls an application unknown only while the configuration lacks its GUID', () => {
  const guid = '0a1b2c3d-0000-4000-8000-00000000abcd';
  const config = emptyConfigIndex();
  const read = () => voiceApp('aa', guid.toUpperCase(), '', 'aaName', 'aaResourceAccount', config);
  const written = { guid, field: 'aaName', evidence: 'observed' };
  expect(read()).toStrictEqual({ kind: 'unknownApp', ...written });
  // The index holds the GUID in lower case while the text is in upper case. The entry's kind goes
  // to `configKind`, and `kind` stays `aa`.
  config.byGuid.set(guid, { kind: 'cq', identity: 'CQ-1' });
  expect(read()).toStrictEqual({ kind: 'aa', ...written, configRef: 'CQ-1', configKind: 'cq' });
});
