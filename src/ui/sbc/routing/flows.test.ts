/*
 * Tests the way from an imported configuration to flows, list and diagram. The helpers write small
 * ini tables and run them through the real import, so the keys and labels under test come from
 * parsed references, not from objects built by hand. The diagram's numbers are exact, so a change
 * to a constant of the layout shows up here.
 */
import { describe, expect, it } from 'vitest';
import { importedText, iniTable } from '../../../../tests/support/sbc';
import { objectsByIds } from '../../../sbc/accessors';
import { flowLayout, PALETTE, TEAMS } from './diagram/flowLayout';
import { busiestFlows, dstKey, keyLabels, routeFlows } from './flows';
import { destinationFields, shownRules } from './rules';

/**
 * Eleven groups, enough to run past the nine palette colours. A group's place is also its table
 * index, which idOf relies on: "B" is "IPGroup#1".
 */
const GROUPS = [...'ABCDEFGHIJK'];
const idOf = (group: string) => `IPGroup#${GROUPS.indexOf(group)}`;

/**
 * Each row holds a source, a destination and then one value for each further column named in
 * `more`.
 */
function routed(rows: readonly (readonly (string | number)[])[], ...more: string[]) {
  const result = importedText(
    iniTable(
      'IPGroup',
      ['Name'],
      GROUPS.map((name) => [name]),
    ) + iniTable('IP2IPRouting', ['SrcIPGroupName', 'DestIPGroupName', ...more], rows),
  );
  return { result, rules: objectsByIds(result, result.routing), flows: routeFlows(result) };
}

/** Each pair is a source and a destination: "AB". */
function layoutOf(pairs: readonly string[], microsoft: readonly string[] = []) {
  return flowLayout(routed(pairs.map((pair) => [...pair])).flows, new Set(microsoft.map(idOf)));
}

describe('flows', () => {
  it('gathers every source that is no IP Group under one key, named after the first', () => {
    // "Any" and "Gone" name no group and share a key; "a" finds group A despite its case.
    const { result, flows } = routed([
      ['Any', 'B'],
      ['a', 'B'],
      ['Gone', 'B'],
      ['A', 'B'],
    ]);
    expect(flows.map(({ from, rules }) => [from.key, from.label, rules.length])).toEqual([
      ['any', 'Any', 2],
      [idOf('A'), 'A', 2],
    ]);
    // The list takes the caller's wording for "any source", where the flow kept the text of its
    // first rule.
    expect(['any', idOf('B')].map(keyLabels(result, 'any source'))).toEqual(['any source', 'B']);
  });

  it.each([
    [[1], 'type:1', 'Dest Address', 'Dest Address'],
    [[99], 'type:99', 'DestType 99', '99'],
    [[''], 'type:?', 'DestType ?', '?'],
    [[], 'type:0', 'IP Group', 'IP Group'],
  ])('lets a lost destination fall to its type %j', (type, key, inDiagram, inList) => {
    // "Gone" resolves to no group, so the key comes from DestType. The empty row of values leaves
    // the column out, and the documented default, 0, steps in.
    const { result, rules, flows } = routed([['A', 'Gone', ...type]], ...type.map(() => 'DestType'));
    expect(rules.map(dstKey)).toEqual([key]);
    expect(flows[0]?.to).toEqual({ key, label: inDiagram });
    expect(keyLabels(result, '')(key)).toBe(inList);
  });
});

describe('the list', () => {
  // The first two addresses differ in case alone, and the port differs in each row.
  const { rules } = routed(
    [
      ['A', 'B', 'Pbx.example', 0, 'x'],
      ['A', 'C', 'pbx.example', 5060, 'x'],
      ['C', 'B', '*', -1, 'x'],
    ],
    'DestAddress',
    'DestPort',
    'Password',
  );

  it.each([
    [{ from: idOf('A') }, '', ['0', '1']],
    [{ to: idOf('B') }, ' PBX ', ['0']],
    [{}, '••', []],
  ])('narrows to %j and "%s"', (filter, search, indexes) => {
    // " PBX " matches despite its spaces and capitals, but the second rule goes to C and drops
    // out. Bullets find nothing, although each rule has a password.
    expect(shownRules(rules, filter, search).map(({ index }) => index)).toEqual(indexes);
  });

  it('leaves out what says nothing about the destination', () => {
    const shown = rules.map((rule) => destinationFields(rule).map(({ text }) => text));
    // destinationFields drops port 0 itself; "*" and -1 have to be gone from what criteriaOf
    // returns.
    expect(shown).toEqual([['Pbx.example'], ['pbx.example', '5060'], []]);
  });
});

describe('the diagram', () => {
  it('puts the busiest source on top and stacks the ribbons on their bars', () => {
    // One rule is 82 high. A and C with their gap fill 260, B fills 246 and is centred, so it
    // starts at 13 instead of 6.
    const { height, left, right, ribbons } = layoutOf(['CB', 'AB', 'AB']);
    expect(height).toBe(272);
    expect([...left, ...right].map(({ label, y, h }) => [label, y, h])).toEqual([
      ['A', 6, 164],
      ['C', 184, 82],
      ['B', 13, 246],
    ]);
    expect(ribbons.map(({ outline, mid }) => [outline, mid.y])).toEqual([
      ['M242,6 C506,6 506,13 770,13 V177 C506,177 506,170 242,170 Z', 91.5],
      ['M242,184 C506,184 506,177 770,177 V259 C506,259 506,266 242,266 Z', 221.5],
    ]);
  });

  it('grows so that small nodes keep room for their labels', () => {
    // 116 rules at 2 units each; C and D take slots of 40, which makes 228 + 40 + 40 + 28 + 12 =
    // 348.
    const { height, left } = layoutOf([...Array<string>(114).fill('AB'), 'CB', 'DB']);
    expect(height).toBe(348);
    expect(left.map(({ y, h }) => [y, h])).toEqual([
      [6, 228],
      [266.5, 3],
      [320.5, 3],
    ]);
  });

  it('gives a group one colour on both sides, spends none on Microsoft or "any", and starts the palette anew', () => {
    // "?" is no group and stays grey. The others take places 0 to 8 in the order met, J gets 0
    // again, and A keeps its 0 at the right.
    const { left, right } = layoutOf(['?K', 'AB', 'BC', 'DE', 'FG', 'HI', 'JA'], ['K']);
    expect(left.map(({ color }) => color)).toEqual(['#8b92a1', ...[0, 1, 3, 5, 7, 0].map((place) => PALETTE[place])]);
    expect(right.map(({ color }) => color)).toEqual([TEAMS, ...[1, 2, 4, 6, 8, 0].map((place) => PALETTE[place])]);
  });
});

it('keeps the busiest flows in routing order', () => {
  // C has three rules and B two, yet B comes first, as it does in the routing.
  const { flows } = routed([...'ABBCCCD'].map((source) => [source, 'K']));
  expect(busiestFlows(flows, 2).map(({ from }) => from.label)).toEqual(['B', 'C']);
});
