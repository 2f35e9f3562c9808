/*
 * Checks where long words may wrap, that their pieces are escaped, and how patterns are marked up.
 */
import { expect, test } from 'vitest';
import { breakable, code } from './lineBreaks';

// With room for 13, "Allow" and "Calling" join to 12 characters; adding "Prevent" would make 19,
// so a new piece starts there.
test.each([
  ['AllowCalling', 'AllowCalling'],
  ['AllowCallingPreventTollBypass', 'AllowCalling|PreventToll|Bypass'],
  ['sbc-dr.demoklant.example:5061', 'sbc-dr.|demoklant.|example:5061'],
  ['198.51.100.33:5060', '198.51.100.33:|5060'],
  ['OnlinePSTNGateway.Fqdn, BE', 'Online|PSTNGateway.|Fqdn, BE'],
  ['anna.peeters@acme.example', 'anna.peeters@|acme.example'],
  ['<b>&Sales@acme.example', '&lt;b&gt;&amp;Sales@|acme.example'],
])('%s wraps as %s', (text, parts) => {
  expect(breakable(text).replaceAll('<wbr>', '|')).toBe(parts);
});

test('only a long pattern wraps', () => {
  expect([code('+$1$2'), code(String.raw`^(?:\+|00)32(\d{8})$`)]).toEqual([
    '<code class="num">+$1$2</code>',
    String.raw`<code>^(?:\+|00)32(\d{8})$</code>`,
  ]);
});
