/*
 * Writes small manipulation tables as ini text, imports them and compares the number rules that
 * come back. The cases cover the order and direction of the rules, the actions that a row asks
 * for, and the criteria that count as conditions.
 */
import { expect, test } from 'vitest';
import { importedText, iniTable } from '../../../tests/support/sbc';
import { numberRules } from './numberRules';

/**
 * The keys of the object become the columns in their own order, and its values the single outbound
 * row.
 */
function ruleOf(row: Record<string, string | number>) {
  return numberRules(importedText(iniTable('IPOutboundManipulation', Object.keys(row), [Object.values(row)])))[0];
}

test('inbound rules come first, and only outbound ones have a destination', () => {
  const columns = ['SrcIPGroupName', 'DestIPGroupName', 'IsAdditionalManipulation', 'ManipulatedURI'];
  const result = importedText(
    iniTable('IPOutboundManipulation', columns, [['Any', 'teams', 1, 1]]) +
      iniTable('IPInboundManipulation', columns, [['Gone', 'Teams', 0, 1]]) +
      iniTable('IPGroup', ['Name'], [['Teams']]),
  );
  // The outbound table stands first in the text, yet its rule comes second. "teams" takes the
  // spelling of the group's own row, while "Gone" matches no group and stays as written.
  expect(numberRules(result)).toMatchObject([
    { dir: 'in', from: 'Gone', to: undefined, additional: false, item: { enumLabel: 'Destination' } },
    { dir: 'out', from: 'Any', to: 'Teams', additional: true, item: { enumLabel: 'Destination URI' } },
  ]);
});

test.each([
  [
    { Suffix2Add: '0', Prefix2Add: '+', LeaveFromRight: 4, RemoveFromRight: 255, RemoveFromLeft: 3 },
    ['removeLeft 3', 'removeRight 255', 'leaveRight 4', 'prefix +', 'suffix 0'],
  ],
  [{ Suffix2Add: '$1$hidden', Prefix2Add: '', LeaveFromRight: 255, RemoveFromRight: '2x', RemoveFromLeft: 0 }, []],
])('the actions of %j', (row, actions) => {
  // The columns are written in reverse, so the expected order can only come from the rule reader.
  // 255 voids leaveRight but is an ordinary count for removeRight.
  expect(ruleOf(row)?.actions.map(({ kind, value }) => `${kind} ${value}`)).toEqual(actions);
});

test('only the criteria that narrow a rule down are its conditions', () => {
  const anything = { SrcHost: '*', DestHost: '', ReRouteIPGroupName: 'Any', SrcTags: -1, Trigger: 0 };
  const { match = [] } = ruleOf({ ...anything, RequestType: 1, DestUsernamePrefix: '0' }) ?? {};
  expect(match.map(({ key, text }) => `${key} ${text}`)).toEqual(['DestUsernamePrefix 0', 'RequestType 1']);
  // The lower-case column shows that a RequestType of 0 is no condition, however the name is
  // spelt.
  expect(ruleOf({ requesttype: 0 })?.match).toEqual([]);
});
