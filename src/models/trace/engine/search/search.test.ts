/*
 * Pins the exact scores, reasons and order of search results on small hand-made packs. Single
 * nodes go through `outcome`, which prints score and reason as one string, so a change to any
 * constant in the scoring tables that these rows touch shows up as a different number. The lists
 * at the end check filters, prefixes and the order among several nodes.
 */
import { describe, expect, it } from 'vitest';
import type { TraceKind, TraceNode } from '../../pack/record';
import { prepare } from './prepare';
import { queryDigits } from './query';
import { type SearchOptions, search } from './search';

function node(kind: TraceKind, label: string, fields?: Partial<TraceNode>): TraceNode {
  return { ref: `${kind}:${label}`, kind, label, ...fields };
}

/**
 * Builds a fresh index for each call, so the tests share no state.
 */
function hitsIn(nodes: readonly TraceNode[], query: unknown, options?: SearchOptions) {
  return search(prepare({ v: 1, nodes, edges: [] }), query, options);
}

/** "score", or "score field value" for a hit with a reason. */
function outcome(only: TraceNode, query: unknown): string | undefined {
  const [hit] = hitsIn([only], query);
  return hit && [hit.score, ...Object.values(hit.why ?? {})].join(' ');
}

// At most two leading zeros are dropped, and three digits must remain: "00012" leaves "012", while
// "012" leaves "12" and therefore nothing.
it.each([
  [' 09 210.45/00 ', '92104500'],
  ['(09) 210-45', '921045'],
  ['0032 9', '329'],
  ['00012', '012'],
  ['+329', '329'],
  ['012', ''],
  ['room 123', ''],
  ['123+4', ''],
  [null, ''],
])('queryDigits of %j is %j', (query, number) => {
  expect(queryDigits(query)).toBe(number);
});

describe('scores', () => {
  const line = '+3292104500';
  const dialIn = node('number', line, { numbers: [line] });
  // The last two numbers both end in 4500, so the query 4500 shows that the earlier one is named.
  // The 2104 in the label shows when the reason is left out.
  const reception = node('aa', 'Reception 2104', { numbers: ['+3221045099', '+3332104500', line] });
  const person = node('user', 'Zoë Claes', { sub: 'Floor 777', numbers: [line], terms: [['ext', '8123']] });

  // Points plus kind weight: an equal number that is also the label gives 120 + 15 + 5 = 140. For
  // "zoe 104" it is 30 for the label's beginning, 4 for the digits and 4 for a user, 38 in all.
  it.each([
    [dialIn, '+32 9 210 45 00', '140'],
    [dialIn, '09 210 45 00', '120'],
    [reception, '0032 9 210 45 00', `126 number ${line}`],
    [reception, 4500, '106 number +3332104500'],
    [reception, '+329', `86 number ${line}`],
    [reception, '1045', '66 number +3221045099'],
    [reception, '2104', '66'],
    [person, '8123', '124 number 8123'],
    [person, '777', '10'],
    [person, 'zoe 104', `38 number ${line}`],
    [person, 'zoe 10', undefined],
  ])('by digits %#', (only, query, expected) => {
    expect(outcome(only, query)).toBe(expected);
  });

  // The terms stand in rising rank, the reverse of what matching needs, so the rows also depend on
  // the sorting in `prepare`.
  const desk = node('cq', 'Helpdesk Liège-Nord (desk)', {
    sub: 'Round robin',
    terms: [
      ['id', 'max-1'],
      ['greeting', 'Welcome to Anvers'],
      ['ra', 'Maxi'],
      ['agent', 'Joanna Maxwell'],
      ['agent', 'Max Peeters'],
    ],
  });

  // The full label gives 30 + 20 + 20 for its three words, 40 for being equal and 6 for the kind:
  // 116. With "an" the start of "Anvers" wins over the inside of "Joanna", though an agent ranks
  // higher than a greeting.
  it.each([
    ['help', '36'],
    ['HELPDESK liege-nord (desk)', '116'],
    ['liège', '26'],
    ['nord', '26'],
    ['desk', '26'],
    ['elp', '18'],
    ['robin', '12'],
    ['an', '14 greeting Welcome to Anvers'],
    ['max', '14 agent Joanna Maxwell'],
    ['well', '10 agent Joanna Maxwell'],
    ['welcome peeters help', '52 agent Max Peeters'],
    ['help sales', undefined],
    ['@help', undefined],
  ])('by the words %j', (query, expected) => {
    expect(outcome(desk, query)).toBe(expected);
  });

  it('gives no bonus for the exact label when a blank follows the sign', () => {
    // The pattern for a word prefix takes the blanks after the colon along, the one for a sign
    // does not. The blank left over makes the query one character longer than the label, which
    // costs the 40 points.
    expect(['user: zoe claes', '@ zoe claes'].map((query) => outcome(person, query))).toEqual(['94', '54']);
  });
});

describe('lists', () => {
  const nodes = [
    node('phone', 'Desk phone'),
    node('operator', 'Desk operator'),
    node('voicemail', 'Desk voicemail'),
    node('cq', 'Desk 10', { warn: true, group: 'unused' }),
    node('cq', 'désk 2', { group: 'unused' }),
    node('cq', 'Desk 2', { warn: true, group: 'reachable' }),
    node('number', 'Desk line', { warn: false }),
    node('aa', 'Main desk'),
    node('aa', 'Constructor: main'),
  ];
  // The first two labels compare as equal and keep their pack order; 2 comes before 10 because
  // digits are compared as numbers.
  const queues = ['désk 2', 'Desk 2', 'Desk 10'];

  // "constructor:" has the form of a prefix but names no kind, so it is searched as plain text. "
  // AA: " leaves no words and lists its own kind, whatever the `kinds` option says.
  it.each<[string | undefined, SearchOptions, string[]]>([
    [
      undefined,
      { kinds: [] },
      ['Constructor: main', 'Main desk', ...queues, 'Desk line', 'Desk voicemail', 'Desk operator', 'Desk phone'],
    ],
    ['desk', {}, [...queues, 'Desk line', 'Desk voicemail', 'Desk phone', 'Desk operator', 'Main desk']],
    ['desk', { kinds: ['aa', 'phone'] }, ['Desk phone', 'Main desk']],
    [' AA: ', { kinds: ['cq'] }, ['Constructor: main', 'Main desk']],
    ['#desk', {}, ['Desk line', 'Desk phone']],
    ['constructor:', {}, ['Constructor: main']],
    [' ', { warn: true }, ['Desk 2', 'Desk 10']],
    ['desk', { unused: true }, ['désk 2', 'Desk 10']],
  ])('for %j with %j', (query, options, labels) => {
    expect(hitsIn(nodes, query, options).map((hit) => hit.node.label)).toEqual(labels);
  });
});
