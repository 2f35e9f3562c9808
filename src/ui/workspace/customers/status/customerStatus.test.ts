/*
 * Covers the badge for each kind of last export, with ages on both sides of the outdated limit.
 */
import { expect, test } from 'vitest';
import { customer, lastExport } from '../../../../../tests/support/stores/customers';
import { useUiPage } from '../../../../../tests/support/uiPage';
import { customerStatus } from './customerStatus';

useUiPage();

// "constructor" is a name that plain objects inherit, so looking up the status must not find
// inherited members.
test.each([
  ['No export', 'neutral', { lastExportStatus: 'failed' } as const],
  ['Succeeded', 'ok', lastExport(29, 'success')],
  ['Outdated', 'warn', lastExport(31, 'success')],
  ['Partial', 'warn', lastExport(90, 'partial')],
  ['Failed', 'fail', lastExport(90, 'failed')],
  ['Unknown', 'neutral', lastExport(90, 'constructor')],
])('the badge "%s" is %s', (label, tone, fields) => {
  expect(customerStatus(customer('Acme', fields))).toEqual({ label, tone });
});
