/*
 * Checks the cards of call queues through their visible words, once for a queue with many settings
 * and once for a bare one. Further cases cover masking, a failed collector and the limits of the
 * drawn figures, for which the helpers of the rules are called directly.
 */
import { expect, test } from 'vitest';
import { captures, wordsOf, writeInEnglish } from '../../../../tests/support/fragments';
import { agent, queue, snapshot } from '../../../../tests/support/records';
import { setMasking } from '../../../markup/masking';
import { renderCallQueues } from './callQueues';
import { queueDots, rules, waitBar } from './rules';

writeInEnglish();

/**
 * The second agent has neither name nor address and is signed out. Opting out is not allowed, so
 * no chip for it may turn up.
 */
const sales = queue({
  routingMethod: 'Serial',
  languageId: 'nl-BE',
  conferenceMode: true,
  allowOptOut: false,
  greetingType: 'AudioFile',
  greeting: 'hello.wav',
  musicOnHoldType: 'Default',
  agents: [agent({ displayName: 'Ann Peeters' }), agent({ userPrincipalName: '', optIn: false })],
  resourceAccounts: [{ name: 'Sales line', upn: '', phoneNumber: 'tel:+3221234567' }],
  noAgentAction: 'Forward',
  noAgentDestination: 'Bert Claes',
});

test('a card tells what is set, and a bare queue what is missing', () => {
  const callQueues = [sales, queue({ identity: 'cq-2', name: '<b>x' })];
  const html = renderCallQueues(snapshot({ callQueues }), new Set(['cq-2']));
  // The lookahead splits before each article without consuming its tag, which leaves the head and
  // then one piece per queue.
  const [head, full, bare] = html.split(/(?=<article)/);
  expect(head).toContain('data-items=".cq-card"');
  expect(wordsOf(full ?? '')).toBe(
    [
      'CQ | Sales | Serial · nl-BE | +3221234567',
      'Agents | 2 | AP | Ann Peeters | UU | Unknown user | signed out | Conference mode',
      'Greeting &amp; music on hold | Greeting | AudioFile: hello.wav | Music on hold | Default Teams music',
      'Routing | Serial | Overflow &amp; timeout rules | No agents | nobody available | Forward to Bert Claes',
    ].join(' | '),
  );
  expect(wordsOf(bare ?? '')).toMatch(/^CQ \| &lt;b&gt;x \| New \| — \| No own number \| Agents \| 0 \| No agents/);
  // Without rules or options, not even their empty wrappers may remain.
  expect(bare).not.toMatch(/rules|flags/);
});

test('a masked card keeps no name, address or number', () => {
  // Masking is a shared setting, not an argument, so it must be switched on before rendering.
  setMasking(true);
  const html = renderCallQueues(snapshot({ callQueues: [sales] }), new Set());
  expect(html).not.toMatch(/Peeters|Claes|ann@|1234567/);
  expect(html).toContain('title="a***@acme.example"><i>AP</i>A. P.');
  expect(html).toContain('<i>UU</i>Unknown user');
});

test('a failed collector is not shown as a tenant without queues', () => {
  const words = (errors = {}) => wordsOf(renderCallQueues(snapshot({ errors }), new Set()));
  expect(words()).toMatch(/No call queues found.$/);
  expect(words({ callQueues: 'Access denied' })).toMatch(/— \| Call queues: data not available \| Access denied$/);
});

test('a time-out or threshold of 0 is still a rule', () => {
  // No action is given here, and both rules then read as a disconnect.
  expect(wordsOf(rules(queue({ timeoutSeconds: 0, overflowThreshold: 0 })))).toBe(
    'Timeout | after waiting 0 seconds | 0 s | 5 min | 10 min | Disconnect | Overflow | from 0 waiting callers | Disconnect',
  );
});

test('the figures of a rule stay within their scale', () => {
  // Of 600 seconds, 5 are 0.8% and rise to the minimum of 2, 120 are 20%, and 900 would be 150%
  // but stop at 100.
  expect(captures([5, 120, 900].map(waitBar).join(''), /width:([\d.]+)%/g)).toEqual(['2.0', '20.0', '100.0']);
  // Splitting on the dot's tag gives one piece more than there are dots, hence the minus one.
  const dots = [-1, 40, 55].map(queueDots).map((html) => [html.split('<i>').length - 1, wordsOf(html)]);
  expect(dots).toEqual([
    [0, ''],
    [40, ''],
    [40, '+15'],
  ]);
});
