/*
 * Demo exports are told by the last folder name, whatever its case or trailing separator; a
 * customer folder ending in _Demo does not count.
 */
import { expect, test } from 'vitest';
import { historyEntry } from '../../../tests/support/stores/historyEntry';
import { isDemoExport } from './record';

test.each([
  ['/reports/Acme/history/20250301_demo', true],
  ['C:\\Reports\\Acme\\history\\20250301_DEMO\\', true],
  ['/reports/Contoso_Demo/history/20250301_1a2b3c4d', false],
])('an export in %s is demo data: %s', (folder, demo) => {
  expect(isDemoExport(historyEntry('a', folder))).toBe(demo);
});
