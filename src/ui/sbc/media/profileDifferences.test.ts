/*
 * Checks which settings count as different between profiles and which are listed at all, on tables
 * that go through the import first.
 */
import { expect, test } from 'vitest';
import { importedText, iniTable } from '../../../../tests/support/sbc';
import { profileDifferences, profileSettings } from './profileDifferences';

const COLUMNS = ['ProfileName', 'Same', 'SBCMediaSecurityBehaviour', 'Password', 'Last'];
const TEAMS = ['Teams', 0, 1, 'secret', ''];
/**
 * One value shorter than `COLUMNS`: 'Last' is missing here, while `TEAMS` has it empty.
 */
const CARRIER = ['Carrier', 0, 2, ''];

const differencesOf = (...rows: (string | number)[][]) =>
  profileDifferences(importedText(iniTable('IpProfile', COLUMNS, rows)));

test('the name, a masked value, and an empty cell against a missing one are no differences', () => {
  expect(differencesOf(TEAMS, CARRIER).keys).toEqual(['SBCMediaSecurityBehaviour']);
  expect(differencesOf(TEAMS).keys).toEqual([]);
  expect(differencesOf()).toEqual({ profiles: [], keys: [] });
});

// 'Password' does differ here; `profileDifferences` drops it, by the mask on its first cell.
test('all settings are the columns of the file, masked ones included', () => {
  expect(profileSettings(differencesOf(TEAMS, CARRIER).profiles).map(({ key, differs }) => [key, differs])).toEqual([
    ['Same', false],
    ['SBCMediaSecurityBehaviour', true],
    ['Password', true],
    ['Last', false],
  ]);
});
