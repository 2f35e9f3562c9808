/*
 * Checks how customers are sorted into attention kinds and when the latest exports count as asking
 * for nothing. The first test runs one customer through each boundary of attentionList, and the
 * second feeds hasNoActions through latestByProfile, as exports of two customers.
 */
import { expect, test, vi } from 'vitest';
import { customer, exportOf, lastExport } from '../../../../../tests/support/stores/customers';
import { useUiPage } from '../../../../../tests/support/uiPage';
import { latestByProfile } from '../../../shell/store/history';
import { attentionList, hasNoActions } from './attentionList';

useUiPage();

test('each customer is listed once, the most urgent kind first', () => {
  // Stops the clock so that the ages given here and the age computed in attentionList share one
  // instant. Otherwise the export of exactly 30 days could slip over the limit.
  vi.useFakeTimers();
  const items = attentionList([
    customer('Never', { lastExportStatus: 'failed' }),
    customer('Just stale', lastExport(30.5, 'success')),
    customer('Just in time', lastExport(30, 'success')),
    customer('Old without status', lastExport(45)),
    customer('Recent without status', lastExport(1)),
    customer('Old and partial', lastExport(60, 'partial')),
    customer('Failed', lastExport(0, 'failed')),
  ]);
  // The two customers missing here are within the limit. Never has a failed status but no export
  // date, and the missing date decides.
  expect(items.map(({ profile, kind, detail }) => [profile.name, kind, detail])).toEqual([
    ['Failed', 'failed', 'Last export failed'],
    ['Old and partial', 'partial', 'Last export was partial'],
    ['Just stale', 'stale', 'Last export 30 days ago'],
    ['Old without status', 'stale', 'Last export 45 days ago'],
    ['Never', 'never', 'Never exported'],
  ]);
});

test.each([
  [{ pass: 3, warn: 1, fail: 0 }, true],
  [{ pass: 3, warn: 0, fail: 1 }, false],
  [undefined, false],
])('the latest checks %o ask for nothing: %s', (health, expected) => {
  const sound = exportOf('Sound', 1, {}, { health: { pass: 4, warn: 0, fail: 0 } });
  // An older export with failures, which must not count once the same customer has a newer one.
  const mended = exportOf('Other', 9, {}, { health: { pass: 0, warn: 0, fail: 4 } });
  expect(hasNoActions(latestByProfile([sound, exportOf('Other', 1, {}, { health }), mended]))).toBe(expected);
});
