/*
 * Checks the attributes and buttons that the trace writes into the report, against a small tenant
 * with one attendant and two queues. The index is shared by the whole module, so a test that needs
 * it prepares it first, and it is cleared after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { agent, attendant, flow, option, queue, snapshot } from '../../../tests/support/records';
import { filterBar, rowAttrs, sideSearch, traceAttrs, traceButton } from './hooks';
import { clearTrace, prepareTrace } from './reportIndex';
import { renderTraceShell } from './shell';

afterEach(clearTrace);

const tenant = snapshot({
  autoAttendants: [
    attendant({
      name: 'Liège "Nord"',
      resourceAccounts: [{ name: 'Front door', upn: '', phoneNumber: '+32 4 210 45 00' }],
      defaultCallFlow: flow({ menuOptions: [option({ dtmfResponse: '1', destination: 'Sales' })] }),
    }),
  ],
  callQueues: [queue({ agents: [agent({ displayName: 'Zoë Claes' })] }), queue({ identity: 'cq-2', name: 'Spare' })],
});

// The accents and capitals of the names are gone from `data-q`, and the quotes are escaped. A
// reference that the index does not hold gives no attributes and no button.
test.each([
  ['aa:aa-1', /^ data-q="liege &quot;nord&quot; .+ \+32 4 210 45 00 front door aa-1 extra sales" data-d="3242104500"$/],
  ['cq:cq-1', /^ data-q="sales .*zoe claes extra zoe claes" data-d="" data-nonum="1"$/],
  ['cq:cq-2', /^ data-q="spare .*extra" data-d="" data-warn="1" data-nonum="1"$/],
  ['cq:gone', /^$/],
])('the card of %s is found by its texts, numbers and destinations', (ref, attributes) => {
  prepareTrace(tenant);
  expect(traceAttrs(ref, ['Extra'])).toMatch(attributes);
  expect(traceButton(ref).includes(`data-tx-ref="${ref}"`)).toBe(ref !== 'cq:gone');
});

// Of the masked number only 329 is left, and `none` disappears instead of leaving a gap.
test('a circuit row drops empty texts and numbers without digits', () => {
  expect(rowAttrs(['Één', '', undefined, '<b>'], ['+32 9 ***', 'none', '12'], false, false)).toBe(
    ' data-q="een &lt;b&gt;" data-d="329 12"',
  );
});

test('one card needs no filter bar', () => {
  expect([1, 2].map((total) => filterBar('.cq-card', 'Filter', total) !== '')).toEqual([false, true]);
});

test.each([
  ['after a build', clearTrace],
  ['for an empty tenant', () => prepareTrace(snapshot())],
])('writes nothing %s', (_, follow) => {
  // Fills the index first, so that the empty result proves that the next step removed it.
  prepareTrace(tenant);
  follow();
  expect(sideSearch() + renderTraceShell() + traceAttrs('cq:cq-1') + traceButton('cq:cq-1')).toBe('');
});
