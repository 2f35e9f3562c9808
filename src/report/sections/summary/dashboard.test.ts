/*
 * Checks the opening chapter of the report, from an empty tenant to failed collectors, and the two
 * health cards on their own. Expected values are read from the HTML as words, bar widths or
 * severity attributes.
 */
import { expect, test } from 'vitest';
import { captures, wordsOf, writeInEnglish } from '../../../../tests/support/fragments';
import { gateway, healthCheck, phoneNumber, snapshot, user } from '../../../../tests/support/records';
import type { Severity } from '../../../snapshot/record';
import { renderDashboard } from './dashboard';
import { findingsCard, scoreCard } from './health';

writeInEnglish();

const checksOf = (severities: readonly Severity[]) => severities.map((severity) => healthCheck({ severity }));

test('an empty tenant gets a summary without circuit or warning', () => {
  const html = renderDashboard(snapshot());
  expect(wordsOf(html)).toContain('0 | Health score | Not assessed');
  expect(wordsOf(html)).toContain('Number usage | 0 | % | 0 | assigned | 0 | free | 0 numbers in total');
  // With no numbers and no records, both the usage meter and the bars would divide 0 by 0; NaN in
  // the output would betray it.
  expect(html).not.toMatch(/circuit|callout|NaN/);
});

test('the meter follows the assigned numbers, and the smallest count still has a bar', () => {
  const phoneNumbers = [phoneNumber({ assignedTo: 'a' }), phoneNumber({ assignedTo: 'b' }), phoneNumber()];
  const users = Array.from({ length: 500 }, () => user());
  const html = renderDashboard(snapshot({ phoneNumbers, users, gateways: [gateway()] }));
  // The first width is the meter, 2 of 3 numbers. The rest are the bars in their order: 500 users
  // fill the scale, while 2 assigned numbers and 1 gateway come below 1 percent and are raised to
  // 2.
  expect(captures(html, /width:(\d+)%/g)).toEqual(['67', '100', '2', '0', '0', '0', '2']);
});

test('failed collectors are named as a reader knows them', () => {
  // The errors hold one key with a file extension and one without, and both must come out as
  // readable names. Parsing them from JSON lets the unusual key past the type check.
  const html = renderDashboard({ ...snapshot(), errors: JSON.parse('{"users.json":"403","gateways":"403"}') });
  expect(wordsOf(html)).toMatch(/may be incomplete: \| Enterprise Voice users \| SBCs$/);
});

test('the tally mentions checks that were not assessed only when there are some', () => {
  const lines = (...severities: Severity[]) => captures(scoreCard(checksOf(severities)), /data-sev="(\w+)"/g);
  expect(lines('pass')).toEqual(['fail', 'warn', 'pass']);
  // The three usual severities keep their line even at zero, whereas unknown appears when at least
  // one check has it.
  expect(lines('unknown')).toEqual(['fail', 'warn', 'pass', 'unknown']);
});

test('the six most urgent findings are listed: failures first, then by count', () => {
  const warnings = [1, 9, 2, 9, 3].map((count, n) => healthCheck({ severity: 'warn', count, title: `w${n}` }));
  const failures = [1, 2].map((count, n) => healthCheck({ severity: 'fail', count, title: `f${n}` }));
  const html = findingsCard([...checksOf(['pass', 'unknown']), ...warnings, ...failures]);
  // The two warnings with count 9 keep their original order, w1 before w3. Seven findings compete
  // for six places, so w0 with count 1 drops out.
  expect(captures(html, /"f-t">(\w+)/g)).toEqual(['f1', 'f0', 'w1', 'w3', 'w4', 'w2']);
});

// The last row matters most: when no check could be assessed, the card must not claim that there
// are no points of attention. The note on missing data counts the assessed checks against the
// total, as in 2 of 3.
test.each<[Severity[], string]>([
  [[], 'No points of attention | All 0 checks passed.'],
  [['pass', 'pass'], 'No points of attention | All 2 checks passed.'],
  [
    ['pass', 'pass', 'unknown'],
    'No points of attention | All 2 checks passed. | Based on 2 of 3 checks — 1 not assessed due to missing data.',
  ],
  [['unknown', 'unknown'], 'Based on 0 of 2 checks — 2 not assessed due to missing data.'],
])('without findings, %j reads "%s"', (severities, words) => {
  expect(wordsOf(findingsCard(checksOf(severities)))).toBe(`Main points of attention | ${words}`);
});
