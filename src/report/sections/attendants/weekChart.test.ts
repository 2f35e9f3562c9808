/*
 * Checks the business hours chart through its rendered HTML, from a map of days to written ranges.
 * Expected positions are compared as exact percentages, so a change to the window or its margins
 * shows up here. The other tests look at words: nights across midnight, labels in blocks of
 * different heights and the joining of equal days.
 */
import { expect, test } from 'vitest';
import { captures, wordsOf, writeInEnglish } from '../../../../tests/support/fragments';
import { attendant } from '../../../../tests/support/records';
import { weekChart } from './weekChart';

writeInEnglish();

function chart(hours: Record<string, string[]>): string {
  return weekChart(attendant({ businessHours: Object.entries(hours).map(([day, ranges]) => ({ day, ranges })) }));
}

/**
 * Captures each block with its tags and reduces it to words, so a block too low for text gives an
 * empty string.
 */
const blocksOf = (html: string) => captures(html, /(<div class="wc-b.*?<\/div>)/g).map((block = '') => wordsOf(block));

test('without business hours there is only the note', () => {
  expect(wordsOf(chart({}))).toMatch(/^Always \(24\/7\) \| Always open[^|]*$/);
});

// Each row has a range, the window, its ticks and the boxes. For the first, the window is 660
// minutes: the block starts after 60 (9.09%) and lasts 540 (81.82%). "mornings" cannot be read as
// times, so no box is drawn.
test.each([
  ['08:00–17:00', '07:00 to 18:00', '08:00 10:00 12:00 14:00 16:00 18:00', ['top:9.09%;height:81.82%']],
  [
    '10:00–14:00',
    '08:00 to 16:00',
    '08:00 09:00 10:00 11:00 12:00 13:00 14:00 15:00 16:00',
    ['top:25.00%;height:50.00%'],
  ],
  [
    '22:00–00:00',
    '16:00 to 24:00',
    '16:00 17:00 18:00 19:00 20:00 21:00 22:00 23:00 24:00',
    ['top:75.00%;height:25.00%'],
  ],
  ['mornings', '08:00 to 16:00', '08:00 09:00 10:00 11:00 12:00 13:00 14:00 15:00 16:00', []],
])('open %s is drawn in the window %s', (range, window, ticks, boxes) => {
  const html = chart({ Monday: [range] });
  expect(html).toContain(`Shown from ${window};`);
  expect(captures(html, /<b style[^>]*>([\d:]+)/g).join(' ')).toBe(ticks);
  expect(captures(html, /"wc-b" style="([^"]*)"/g)).toEqual(boxes);
  // Six, not seven, even for "mornings": Monday has something written down and so is not closed.
  expect(html.match(/wc-day closed/g)).toHaveLength(6);
  expect(wordsOf(html)).toContain('Closed on | Tuesday,');
});

test('a night runs on into the next column, from Sunday into Monday', () => {
  const html = chart({ Sunday: ['22:00–06:00'] });
  // Monday shows the block from Sunday's night but sums up to a dash, since all 8 hours count for
  // Sunday. That is also why Monday is still listed under "Closed on".
  expect(wordsOf(html)).toContain('20:00 | 24:00 | Mon | 00:00 | 06:00 | — | Tue | Closed | —');
  expect(wordsOf(html)).toContain('Sun | 22:00–24:00 | 8h');
  expect(wordsOf(html)).toContain('Closed on | Monday,');
});

test('a block shows as much of its times as it has room for', () => {
  expect(blocksOf(chart({ Monday: ['08:00–08:30', '10:00–11:00', '15:00–17:00'] }))).toEqual([
    '',
    '10:00–11:00',
    '15:00 | 17:00',
  ]);
});

test('the written hours join equal days, but not across a closed one', () => {
  const split = ['08:00–12:00', '13:00–17:00'];
  // Wednesday has no hours and parts Thursday from Tuesday although their hours are equal. "on
  // call" is kept as written.
  const html = chart({ Monday: split, Tuesday: split, Thursday: split, Friday: ['on call'] });
  expect(wordsOf(html.slice(html.indexOf('<div class="wk2-text"')))).toBe(
    'Mon–Tue | 08:00–12:00, 13:00–17:00 | Thu | 08:00–12:00, 13:00–17:00 | Fri | on call',
  );
});
