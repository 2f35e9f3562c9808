/*
 * Checks the facts and the neighbours of nodes in graphs that callGraph builds from small
 * snapshots. The helper flattens the facts into one object, keyed by the English labels, so that a
 * test can compare rows and list items together.
 */
import { expect, it } from 'vitest';
import { account, agent, attendant, phoneNumber, queue, snapshot } from '../../../../../tests/support/records';
import { build } from '../../../shell/language/dictionary';
import { callGraph, findNode } from '../../graph/callGraph';
import { factsOf, neighboursOf } from './facts';

/**
 * The aside is glued to the text of its item, as in 'Bob · signed out'. A node that is not found
 * gives no rows and undefined items, not an error.
 */
function shown(id: string, fields: Parameters<typeof snapshot>[0]) {
  const tenant = snapshot(fields);
  const node = findNode(callGraph(tenant), id);
  const { rows = [], list } = node ? factsOf(node, tenant, build('en')) : {};
  return { ...Object.fromEntries(rows), items: list?.items.map(({ text, aside = '' }) => text + aside) };
}

it('tells the hours of an attendant, and calls no day closed when it is always open', () => {
  // The ranges stand in reverse, so the expected text also proves that they are sorted. They add
  // up to 4 + 3 = 7 hours.
  const businessHours = [{ day: 'Monday', ranges: ['13:00–17:00', '09:00–12:00'] }];
  const facts = shown('aa:aa-1', { autoAttendants: [attendant({ businessHours })] });
  // The pattern accepts a plain or a no-break space before the unit, or none.
  expect(facts).toHaveProperty('Business hours', expect.stringMatching(/^7\s?h per week$/));
  expect(facts.items?.slice(0, 2)).toEqual(['Monday: 09:00 – 12:00, 13:00 – 17:00', 'Tuesday: closed']);
  expect(shown('aa:aa-1', { autoAttendants: [attendant()] })).toMatchObject({
    'Business hours': 'Always open',
    items: undefined,
  });
});

it('tells the rules of a queue, also at a threshold of 0, and who is signed out', () => {
  const sales = queue({
    agents: [agent({ displayName: 'Bob', optIn: false }), agent()],
    routingMethod: 'RoundRobin',
    timeoutSeconds: 30,
    timeoutAction: 'Voicemail',
    timeoutDestination: 'Ann',
    overflowThreshold: 0,
    overflowAction: 'Forward',
    overflowDestination: 'Desk',
    noAgentAction: 'Queue',
  });
  // The overflow row is the one that a test for truth on the threshold would lose.
  expect(shown('cq:cq-1', { callQueues: [sales] })).toEqual({
    Routing: 'Round robin',
    Agents: '2 (1 signed in)',
    Timeout: '30 s → voicemail Ann',
    Overflow: '0 waiting → Desk',
    'No agents': 'keep waiting in the queue',
    'Presence-based': undefined,
    items: ['Bob · signed out', 'ann@acme.example'],
  });
});

it('joins the account and the inventory of a number', () => {
  const facts = shown('n:+321', {
    resourceAccounts: [account({ displayName: 'Front', phoneNumber: '+321' })],
    phoneNumbers: [phoneNumber({ placeName: 'Brugge' }), phoneNumber({ telephoneNumber: '+321', placeName: 'Gent' })],
  });
  // The first number in the inventory has another place, so 'Gent' proves a match by number and
  // not by position.
  expect(facts).toMatchObject({ 'Resource account': 'Front', 'Emergency location': 'Gent' });
});

it('lists a link between two queues on both sides', () => {
  const callQueues = [queue({ overflowDestination: 'Spare' }), queue({ identity: 'spare', name: 'Spare' })];
  const graph = callGraph(snapshot({ callQueues }));
  // Neighbours keep the order of the links, so the agents come before the overflow queue.
  expect(neighboursOf(graph, 'cq:cq-1').outbound).toMatchObject([{ kind: 'agents' }, { label: 'Spare' }]);
  expect(neighboursOf(graph, 'cq:spare').inbound).toMatchObject([{ label: 'Sales' }]);
});
