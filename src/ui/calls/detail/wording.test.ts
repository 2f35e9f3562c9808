/*
 * Pins the wording of node labels, technical facts and shortened ids, with English texts
 * throughout.
 */
import { expect, test } from 'vitest';
import { callText } from '../../../calls/texts/callTexts';
import { L } from '../../../core/messages/logic';
import { label } from './label';
import { shortId, technicalFacts } from './legs';

/**
 * The expected outcome is read from the same texts, so rewording it does not break the test.
 */
const texts = callText('en');

test.each([
  ['unknown', 'missing-leg', 'Missing leg'],
  ['end', 'overflow', texts.outcome.overflow],
  ['external', 'transfer:resourceAccount', 'Transferred · resource account'],
  ['unknown', 'transfer:self', 'Transferred · itself'],
  ['unknown', 'constructor', 'constructor'],
  ['cq', 'overflow', 'overflow'],
] as const)('a node of kind %s labelled %s', (kind, code, text) => {
  // The same code "overflow" is translated for an end node but kept for a cq node. "constructor"
  // exists on every plain object's prototype, so it shows that inherited properties are not
  // mistaken for texts.
  expect(label({ kind, label: code }, texts)).toBe(text);
});

test.each([
  [{ mediaBypass: true }, []],
  [{ sbcFqdn: 'sbc.example', mediaBypass: false }, ['SBC sbc.example', 'Media bypass: no']],
  [{ finalSipCode: 200, finalSubcode: 0, phrase: 'BYE' }, ['SIP 200 / 0 BYE']],
  [{ finalSipCode: 503 }, ['SIP 503']],
])('the technical row of %j', (technical, facts) => {
  // Media bypass alone gives no facts, and a subcode of 0 is still printed.
  expect(technicalFacts({ technical }, L('en'))).toEqual(facts);
});

test.each([
  ['drCorrelationId', 30, false, `${'x'.repeat(24)}…`],
  ['drCorrelationId', 24, false, 'x'.repeat(24)],
  ['drCorrelationId', 12, true, `${'x'.repeat(8)}…`],
  ['sourceRow', 12, true, 'x'.repeat(12)],
])('an id of type %s and %i characters, masked: %s', (type, length, mask, shown) => {
  // A value of exactly 24 characters stays whole, and a masked one of 12 keeps 8.
  expect(shortId({ type, value: 'x'.repeat(length) }, mask)).toBe(shown);
});
