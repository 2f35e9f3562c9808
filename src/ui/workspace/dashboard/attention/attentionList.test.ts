import { expect, test, vi } from 'vitest';
import { customer, lastExport } from '../../../../../tests/support/stores/customers';
import { useUiPage } from '../../../../../tests/support/uiPage';
import { attentionList } from './attentionList';

useUiPage();

test('each customer is listed once, the most urgent kind first', () => {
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
  expect(items.map(({ profile, kind, detail }) => [profile.name, kind, detail])).toEqual([
    ['Failed', 'failed', 'Last export failed'],
    ['Old and partial', 'partial', 'Last export was partial'],
    ['Just stale', 'stale', 'Last export 30 days ago'],
    ['Old without status', 'stale', 'Last export 45 days ago'],
    ['Never', 'never', 'Never exported'],
  ]);
});
