/*
 * Checks the joining of UTC intervals and the gaps they leave in a window, with whole hours since
 * 1970 as times.
 */
import { expect, test } from 'vitest';
import { HOUR, utcText } from './instants';
import { mergeIntervals, subtractIntervals } from './intervals';

const hours = (from: number, to: number) => ({ fromUtc: utcText(from * HOUR), toUtc: utcText(to * HOUR) });

test('touching and nested intervals merge; empty, inverted and unreadable ones are dropped', () => {
  // The text 'once' is read as NaN, and no comparison with NaN holds, so the interval is dropped.
  const unreadable = { ...hours(0, 1), fromUtc: 'once' };
  const intervals = [
    hours(15, 16),
    hours(11, 14),
    hours(10, 11),
    hours(12, 13),
    hours(9, 9),
    hours(20, 19),
    unreadable,
  ];
  expect(mergeIntervals(intervals)).toEqual([hours(10, 14), hours(15, 16)]);
});

// In the first case the covered hours merge to 4–7 and 8–12; the latter runs past the window's end
// at 10, so no gap follows it.
test.each([
  ['overlapping', [hours(4, 6), hours(5, 7), hours(8, 12)], [hours(2, 4), hours(7, 8)]],
  ['outside the window', [hours(0, 1), hours(11, 12)], [hours(2, 10)]],
  ['all of it', [hours(0, 10)], []],
])('the gaps when what is covered is %s', (_, covered, gaps) => {
  expect(subtractIntervals(hours(2, 10), covered)).toEqual(gaps);
});
