/*
 * Works the filter bars of a generated report in a real browser. One test narrows the cards of the
 * auto attendants by text and by flag, then hands the query to the trace overlay and switches to
 * print, where the filter must have no effect. The other narrows the rows of the call circuit and
 * expects a group's head to disappear with its last row and to return when the filter is lifted.
 */
import { expect, test } from 'vitest';
import { useBrowser } from './browser';
import { HOSTILE_NAME, LIEGE, tracedReport } from './tracedTenant';

const openPage = useBrowser();

test('a filter bar narrows the cards of its own section, on screen only', async () => {
  const page = await openPage(tracedReport());
  const section = page.locator('#auto-attendants');
  const input = section.locator('.tx-filter input');
  // Reads the count, the visible card titles and the message for no match in page order. The count
  // is empty without a filter, so it then drops out.
  const shown = () => section.locator(':is(.aa-card h3, .tx-fcount:not(:empty), .tx-fempty):visible').allTextContents();
  const all = ['Reception', LIEGE, HOSTILE_NAME];

  for (const [query, expected] of [
    ['09 210 45 03', ['1 of 3', 'Reception']],
    [' SALES liège ', ['1 of 3', 'Reception']],
    ['<b>', ['1 of 3', HOSTILE_NAME]],
    ['a/b', ['0 of 3', 'No card matches this filter.']],
  ] as const) {
    // Real key presses matter here: the slash in "a/b" also opens the trace overlay elsewhere, and
    // must not do so while someone types in the filter.
    await input.pressSequentially(query);
    expect(await shown()).toEqual(expected);
    // The queues of the other section stay unfiltered and the overlay stays closed.
    expect(await page.locator('.cq-card.tx-hide, #tx:visible').count()).toBe(0);
    await input.press('Escape');
    expect(await shown()).toEqual(all);
  }

  await section.locator('[data-flag=nonum]').click();
  expect(await shown()).toEqual(['2 of 3', LIEGE, HOSTILE_NAME]);
  // Flag and text work together: two cards have no number, and one of them also matches "desk".
  // The overlay below gets the query without its spaces.
  await input.fill(' desk ');
  expect(await shown()).toEqual(['1 of 3', LIEGE]);
  await section.locator('.tx-trace-open').click();
  expect(await page.inputValue('#tx-q')).toBe('desk');

  await page.emulateMedia({ media: 'print' });
  // The filter is still set, yet paper shows each card and none of the controls.
  expect(await shown()).toEqual(all);
  expect(await page.locator(':is(#tx, .tx-fab, .tx-filter, .tx-go, .side-search):visible').count()).toBe(0);
});

test('a group of the call circuit loses its head with its last row', async () => {
  const page = await openPage(tracedReport());
  const heads = () => page.locator('.rc-group:visible').allTextContents();
  const before = await heads();
  // With a single group, losing a head could not be told from losing them all.
  expect(before.length).toBeGreaterThan(1);

  await page.fill('#dashboard .tx-filter input', 'spare');
  await page.click('#dashboard [data-flag=warn]');
  expect([await page.locator('.rc-lane:visible').count(), await heads()]).toEqual([1, before.slice(-1)]);
  await page.click('#dashboard [data-flag=warn]');
  await page.fill('#dashboard .tx-filter input', '');
  expect(await heads()).toEqual(before);
});
