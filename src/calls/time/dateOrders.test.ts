/*
 * Checks which date orders a set of samples leaves possible, and when samples count as zoned.
 */
import { expect, test } from 'vitest';
import { detectDateFormats, samplesAreZoned } from './dateOrders';

// The date 13/14/2024 has no possible month, so it is ignored: beside 13/05/2024 the answer stays
// dmy, beside an ISO sample it is iso.
test.each([
  [
    ['01/05/2024 10:00', '12/12/2024'],
    ['dmy', 'mdy'],
  ],
  [['01/05/2024 10:00', ' 13/05/2024 '], ['dmy']],
  [['05/13/2024 11:00', 'never'], ['mdy']],
  [['13/05/2024 10:00', '05/13/2024 11:00'], []],
  [['13/14/2024 10:00', '13/05/2024 10:00'], ['dmy']],
  [['13/14/2024 10:00', '2024-05-01 10:00'], ['iso']],
  [['2024-05-01T10:00:00Z', '', '2024-05-02 09:00'], ['iso']],
])('the samples %j allow the orders %j', (samples, orders) => {
  expect(detectDateFormats(samples)).toEqual(orders);
});

test('samples are zoned when there are some and each has its zone', () => {
  // Blanks are skipped, a column of blanks alone is not zoned, and one sample without a zone is
  // enough for false.
  const columns = [
    ['2024-05-01T10:00Z ', ''],
    ['', ' '],
    ['2024-05-01T10:00Z', '2024-05-01 10:00'],
  ];
  expect(columns.map(samplesAreZoned)).toEqual([true, false, false]);
});
