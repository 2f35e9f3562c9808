/*
 * Drives the search overlay of a finished report in a real browser, with the keys and clicks that
 * a reader would use. `openOverlay` loads a report, opens the overlay by key and, if asked, picks
 * the first match through `pick`; the small helpers then read texts, counts and focus from the
 * page. Many tests go through several states in one page, so the steps within a test depend on the
 * ones before. The expected figures and names come from the tenant behind `tracedReport`.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useBrowser } from './browser';
import { HOSTILE_NAME, LIEGE, tracedReport } from './tracedTenant';

const openPage = useBrowser();

/**
 * Without a query the overlay is left as it opens, with its list unfiltered. Reduced motion is set
 * before the opening key, so that animations don't get between an action and the check after it.
 */
async function openOverlay(query?: string, html = tracedReport()): Promise<Page> {
  const page = await openPage(html);
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.keyboard.press('/');
  if (query) await pick(page, query);
  return page;
}

async function pick(page: Page, query: string): Promise<void> {
  // `fill` replaces the whole text, so a second pick in the same page does not add to the first
  // query.
  await page.fill('#tx-q', query);
  await page.keyboard.press('Enter');
}

/**
 * Reads what is there at that moment, without waiting: no match gives an empty list, where
 * `traced` below waits for its heading to appear.
 */
const texts = (page: Page, selector: string) => page.locator(selector).allTextContents();
const countOf = (page: Page, selector: string) => page.locator(selector).count();
const traced = (page: Page) => page.textContent('.tx-head h3');
/**
 * The `:focus` is glued to the end of the selector, so it applies to the last element named. Pass
 * one selector without commas.
 */
const hasFocus = async (page: Page, selector: string) => (await countOf(page, `${selector}:focus`)) === 1;

test('opens and closes by keys and clicks, keeps its state and holds the focus', async () => {
  const page = await openPage(tracedReport());
  await page.click('.side-search');
  expect(await countOf(page, 'html.tx-lock')).toBe(1);
  await page.keyboard.type('sales');
  await page.keyboard.press('Escape');
  expect([await page.isVisible('#tx'), await countOf(page, '.tx-lock')]).toEqual([false, 0]);
  // Closing has to give the focus back to the button that opened the overlay, or keyboard users
  // would lose their place.
  expect(await hasFocus(page, '.side-search')).toBe(true);

  await page.keyboard.press('Control+K');
  // The query typed before closing is still there, although it was never confirmed with Enter.
  expect(await page.inputValue('#tx-q')).toBe('sales');
  await page.press('[data-chip=cq]', 'Enter');
  expect(await hasFocus(page, '[data-chip=cq][aria-pressed=true]')).toBe(true);
  // The focus goes round within the overlay: back from the close button leads to a button in the
  // detail pane, and forward from there returns to the close button.
  await page.press('.tx-close', 'Shift+Tab');
  expect(await hasFocus(page, '#tx-detail button')).toBe(true);
  await page.keyboard.press('Tab');
  expect(await hasFocus(page, '.tx-close')).toBe(true);
  await page.keyboard.press('Meta+k');
  expect(await hasFocus(page, '#tx-q')).toBe(true);

  await page.mouse.click(5, 5);
  expect(await page.isVisible('#tx')).toBe(false);
});

test('a name that looks like markup stands literally everywhere', async () => {
  const page = await openPage(tracedReport());
  await page.click('[data-tx-ref="aa:hostile"]');
  expect([await traced(page), await page.inputValue('#tx-q')]).toEqual([HOSTILE_NAME, HOSTILE_NAME]);
  // If the name were parsed as markup, its tags would be missing from the text content, so
  // equality with the full name shows that it was written as text.
  expect(await texts(page, '.tx-row mark')).toEqual([HOSTILE_NAME]);
  await pick(page, 'cq:sales');
  expect(await texts(page, '.orphan .tx-st-t')).toContain(HOSTILE_NAME);
  await page.fill('#tx-q', '<i>nothing');
  expect(await texts(page, '#tx-list b')).toEqual(['Nothing found for “<i>nothing”.']);
});

test('pages the results and narrows them by chips, toggles and quick buttons', async () => {
  const page = await openOverlay();
  // Gives the rows drawn, the total and, if there is more to show, the label of the button for it.
  // With 131 results that is 60 rows, then 120 with 11 left.
  const listed = async () => [await countOf(page, '.tx-row'), ...(await texts(page, '#tx-count, #tx-list .tx-more'))];
  expect(await listed()).toEqual([60, '131 results', 'Show 60 more']);
  await page.click('[data-more]');
  expect(await listed()).toEqual([120, '131 results', 'Show 11 more']);
  // A chip starts the paging again: 60 of 116 rows, although 120 were shown before.
  await page.click('[data-chip=user]');
  expect(await listed()).toEqual([60, '116 results', 'Show 56 more']);

  // The list now holds the item from `aa:hostile` while the user chip was chosen just before, so
  // the quick button does not search within that chip.
  await page.click('[data-quick=unreachable]');
  expect(await texts(page, '.tx-row b')).toEqual([HOSTILE_NAME, 'Spare']);
  await page.click('[data-toggle=unused]');
  await page.click('[data-toggle=warn]');
  await page.click('[data-chip=cq]');
  expect(await texts(page, '.tx-row b')).toEqual(['Spare']);
  await page.click('[data-quick=hangups]');
  expect(await countOf(page, '.tx-head[data-kind=disconnect]')).toBe(1);
});

test('marks what matched, also after a loose accent, and says why', async () => {
  // The mark must cover exactly "desk": the prefix is no part of it, and an accent that is a
  // character of its own must not shift the marked range.
  const page = await openOverlay('aa:desk');
  expect(await texts(page, '.tx-row mark')).toEqual(['desk']);
  // The number is typed the national way, with spaces and a leading zero, and still matches
  // +3292104503. The mark covers the digits that both notations share.
  await page.fill('#tx-q', '09 210 45 03');
  expect(await texts(page, '.tx-row mark')).toEqual(['92104503', '92104503']);
  expect(await texts(page, '.tx-why')).toEqual(['number · +3292104503']);
});

test('remembers the last forty picks, but not what typing selected on the way', async () => {
  const page = await openOverlay('@person');
  // Opening picked Person 1, and 41 rounds of arrow and Enter lead to Person 42, which makes one
  // more step back than the history can hold.
  for (let picks = 1; picks < 42; picks++) {
    await page.keyboard.press('ArrowDown');
    await page.keyboard.press('Enter');
  }
  expect(await texts(page, '.tx-row[aria-selected=true][data-cursor] b')).toEqual(['Person 42']);
  await page.fill('#tx-q', 'spare');
  expect(await traced(page)).toBe('Spare');

  // Typing "spare" only replaced what was shown, so the first step back leads to Person 41.
  await page.click('.tx-back');
  expect(await traced(page)).toBe('Person 41');
  // Needs the back button to keep the focus after each step. Thirty-nine presses lead from Person
  // 41 to Person 2, the fortieth step in total; Person 1 has dropped out, so no back button is
  // left.
  for (let steps = 1; steps < 40; steps++) await page.keyboard.press('Enter');
  expect([await traced(page), await countOf(page, '.tx-back')]).toEqual(['Person 2', 0]);
});

test('shows the routes to a queue and its agents, for the chosen moment', async () => {
  const page = await openOverlay('cq:sales');
  expect(await texts(page, '.tx-stats > *')).toEqual(['9 dial-in numbers', '9 routes here', '0 next steps']);
  expect(await texts(page, '.tx-strip:first-of-type :is(.tx-st-t, kbd)')).toEqual([
    '+3292104501',
    'Reception',
    '1',
    'Sales',
  ]);

  for (const [items, toggle, before, after] of [
    ['.tx-strip:not(.orphan)', '[data-all-paths]', [8, 'Show 1 more'], [9, 'Collapse']],
    ['.tx-agent[data-go]', '[data-agents-all]', [12, '+1'], [13, 'Collapse']],
  ] as const) {
    // Checks short, long and short again, with a click after each check. The last click leaves the
    // list unfolded.
    for (const expected of [before, after, before]) {
      expect([await countOf(page, items), await page.textContent(toggle)]).toEqual(expected);
      await page.click(toggle);
    }
  }

  await page.click('[data-period=closed]');
  expect(await texts(page, '.tx-note.warn')).toEqual(['At this moment no dial-in number leads here.']);
  // `nth` counts from zero, so this is the second agent.
  await page.click('.tx-agent >> nth=1');
  expect([await traced(page), await page.textContent('.tx-note:not(.warn)')]).toEqual([
    'Person 2',
    'End point — the call rings this person.',
  ]);
});

test('grows the tree on demand, in a lane per moment, and stops at a loop', async () => {
  const page = await openOverlay('nr:4501');
  expect(await countOf(page, '.tx-strip')).toBe(0);
  expect(await texts(page, '.tx-lane.t-open .tx-st-t')).toEqual(['Sales', LIEGE]);
  expect(await countOf(page, '.tx-lane.t-closed [data-kind=disconnect]')).toBe(1);

  // Picks the innermost branch, the one that holds the button for going deeper. The click goes to
  // the chevron because a summary can also contain a link that would open another item.
  await page.click('details:has(> * > [data-deeper]) > summary .tx-chev');
  await page.click('[data-deeper]');
  expect(await texts(page, '[data-loop]')).toEqual([`Back to ${LIEGE} (loop)`]);

  await page.click('summary [data-go="aa:reception"] >> nth=0');
  expect(await texts(page, 'div.tx-br-row [data-loop]')).toEqual(['Back to Reception (loop)']);
});

test.each([
  ['the clipboard', true, true, 'Copied'],
  ['the copy command when the clipboard refuses', false, true, 'Copied'],
  ['nothing when both refuse', false, false, 'Copy routes'],
])('copies the routes through %s', async (_, clipboardWorks, commandWorks, feedback) => {
  const page = await openOverlay('nr:4501');
  await page.click('[data-period=open]');
  // The replacements run inside the page, where variables of the test don't exist, so the two
  // switches are passed as an argument. The copied text is left on the body, where the test can
  // read it.
  await page.evaluate(
    ([clipboard, command]) => {
      navigator.clipboard.writeText = async (text) => {
        if (!clipboard) throw new Error('refused');
        document.body.dataset.copied = text;
      };
      document.execCommand = () => {
        // Notes the text even when the command then reports failure, so the check of the copied
        // lines also holds in the third case.
        document.body.dataset.copied = document.querySelector<HTMLTextAreaElement>('textarea:focus')?.value;
        return command;
      };
    },
    [clipboardWorks, commandWorks] as const,
  );
  await page.click('.tx-copy');
  expect(await page.textContent('.tx-copy')).toBe(feedback);
  expect((await page.getAttribute('body', 'data-copied'))?.split('\n')).toEqual([
    'Dial-in number: +3292104501',
    '',
    'How a call gets here:',
    '• +3292104501',
    '',
    'Where the call goes next:',
    expect.stringMatching(/^• \+3292104501 → Reception → \[.+ · Key 1\] → Sales$/),
    expect.stringContaining(`Key 2] → ${LIEGE}`),
    '',
    'Based on the exported configuration — not a live test.',
  ]);
  // One entry means three things: the feedback has gone, the button has the focus again, and the
  // helper textarea has been removed, as it would have added an entry.
  await expect.poll(() => texts(page, '.tx-copy:not(.done):focus, textarea')).toEqual(['Copy routes']);
});

test('a masked report traces its cards, and its data names nobody', async () => {
  const page = await openPage(tracedReport({ maskPii: true }));
  await page.click('[data-tx-ref="cq:cq-1"]');
  // Masking must not break the links: the agents can still be followed.
  expect(await countOf(page, '.tx-agent[data-go]')).toBe(12);
  expect(await page.textContent('#qua-trace-data')).not.toMatch(/Person \d|p13@|92104501/);
});

test.each(['', '{', 'null', '{"pack":{}}'])('stays shut and quiet when its data is %j', async (data) => {
  // The lookbehind keeps the opening tag and swaps only the data in it, from no text at all to
  // valid JSON without the expected content.
  const page = await openOverlay(undefined, tracedReport().replace(/(?<=id="qua-trace-data">)[^<]+/, data));
  expect(await page.isVisible('#tx')).toBe(false);
});
