/*
 * Opens generated reports in a browser and checks what only a rendered page can show: filtering,
 * sorting, scrolling, printing, layout and fonts. Most tests build a small snapshot, render it
 * with `generateReportHtml` and read the page after an action; `shownRows` and `sortBy` do this
 * for the tables. Where the page itself can't tell, as with the fonts really used or the
 * accessibility tree, a DevTools session asks the browser. Filters and sort order live in the
 * page, so the steps within a test build on each other.
 */
import type { Page } from 'playwright-core';
import { describe, expect, it } from 'vitest';
import { callsChapterInput } from '../../src/app/calls/reportOption';
import { sbcReportInput } from '../../src/app/sbc/reportOption';
import { generateReportHtml } from '../../src/report/assemble';
import { compareSnapshots } from '../../src/snapshot/comparison/compare';
import { largeSampleSnapshot } from '../../src/snapshot/demo/samples';
import { at, callDataset, callRecord } from '../support/calls/callRecords';
import {
  account,
  attendant,
  change,
  comparison,
  emergencyLocation,
  phoneNumber,
  route,
  snapshot,
  user,
} from '../support/records';
import { importedFixture } from '../support/sbc';
import { useBrowser } from './browser';

const open = useBrowser();

/**
 * The details matter to the tests: "bea" is in lower case to show that sorting ignores case,
 * "Grant" contains "ant" just as "Anton" does, and one location is the beginning of the other and
 * has quotes in it. The two dial plans are each shared by two users, which gives equal rows to
 * sort.
 */
const people = snapshot({
  users: [
    user({
      displayName: 'Anton',
      userPrincipalName: 'a@acme.example',
      dialPlan: 'BE',
      emergencyLocation: 'Gent "Zuid"',
    }),
    user({
      displayName: 'Grant',
      userPrincipalName: 'g@acme.example',
      dialPlan: 'FR',
      enterpriseVoiceEnabled: true,
      lineUri: '+321',
    }),
    user({ displayName: 'bea', userPrincipalName: 'b@acme.example', dialPlan: 'BE', emergencyLocation: 'Gent' }),
    user({ displayName: 'Cis', userPrincipalName: 'c@acme.example', dialPlan: 'FR' }),
  ],
});

/** The first line of the first cell of each row that is shown. */
async function shownRows(page: Page, table: string): Promise<string[]> {
  // Rows hidden by a filter are skipped. The cell of a user holds the name with the address below
  // it, so only the first line is taken.
  const cells = await page.locator(`#${table} tbody tr:visible td:first-child`).allInnerTexts();
  return cells.map((text) => text.split('\n')[0]?.trim() ?? '');
}

/**
 * Columns count from zero. A second call for the same column turns the order round, since each
 * call is one click.
 */
async function sortBy(page: Page, table: string, column: number): Promise<string[]> {
  await page.locator(`#${table} th`).nth(column).click();
  return shownRows(page, table);
}

describe('filters', () => {
  it('show the rows that match both the text and the location', async () => {
    const page = await open(generateReportHtml(people, { sections: ['users'] }));
    const cases: [query: string, location: string, rows: string[]][] = [
      ['aNt', '', ['Anton', 'Grant']],
      ['b@acme', '', ['bea']],
      ['antona', '', []],
      ['', 'Gent', ['bea']],
      ['', 'Gent "Zuid"', ['Anton']],
      ['', '__none__', ['Grant']],
      ['ant', '__none__', ['Grant']],
      ['', '', ['Anton', 'Grant', 'bea', 'Cis']],
    ];
    // Both controls are set in each round, so nothing is left over from the case before.
    for (const [query, location, rows] of cases) {
      await page.fill('#q-users', query);
      await page.selectOption('#f-users-loc', { value: location });
      expect(await shownRows(page, 'tbl-users'), `${query} at ${location}`).toEqual(rows);
    }
  });

  it('work on the resource accounts and the numbers of a report without users', async () => {
    // The users section is left out on purpose: the filters of the other tables must work without
    // the users' table in the page.
    const page = await open(
      generateReportHtml(largeSampleSnapshot(), { sections: ['resourceAccounts', 'phoneNumbers'] }),
    );
    await page.fill('#q-ra', 'ra-aa-spoed');
    expect(await shownRows(page, 'tbl-ra')).toHaveLength(6);
    await page.selectOption('#f-pn-loc', 'Hoofdzetel');
    // Added to the location chosen just before, so the six rows satisfy both.
    await page.fill('#q-pn', '911');
    expect(await shownRows(page, 'tbl-pn')).toHaveLength(6);
  });
});

describe('sorting', () => {
  it('turns with each click, keeps equal rows in order and hidden rows hidden', async () => {
    const page = await open(generateReportHtml(people, { sections: ['users'] }));
    expect(await sortBy(page, 'tbl-users', 0)).toEqual(['Anton', 'bea', 'Cis', 'Grant']);
    expect(await sortBy(page, 'tbl-users', 0)).toEqual(['Grant', 'Cis', 'bea', 'Anton']);
    // Starts from the order Grant, Cis, bea, Anton. Within a dial plan the rows stay as they were,
    // so bea comes before Anton and Grant before Cis.
    expect(await sortBy(page, 'tbl-users', 4)).toEqual(['bea', 'Anton', 'Grant', 'Cis']);
    // Turning the direction swaps the two groups but not the rows inside them. Reversing the whole
    // list would have given Cis before Grant.
    expect(await sortBy(page, 'tbl-users', 4)).toEqual(['Grant', 'Cis', 'bea', 'Anton']);
    // Only the column sorted last may carry the mark of the direction.
    expect(await page.locator('th[data-asc]').allTextContents()).toEqual(['Dial plan']);

    await page.fill('#q-users', 'ant');
    // Sorts with the keyboard while a filter is active. The hidden rows must stay hidden but be
    // sorted too, as the check after clearing the filter shows.
    await page.locator('#tbl-users th').first().press('Enter');
    expect(await shownRows(page, 'tbl-users')).toEqual(['Anton', 'Grant']);
    await page.fill('#q-users', '');
    expect(await shownRows(page, 'tbl-users')).toEqual(['Anton', 'bea', 'Cis', 'Grant']);
  });

  it('takes figures and phone numbers as numbers, and anything with a unit as text', async () => {
    const tenant = snapshot({
      voiceRoutes: [
        route({ identity: '9 s', priority: 2 }),
        route({ identity: '10 s', priority: 10 }),
        route({ identity: '8 s', priority: 1 }),
      ],
      phoneNumbers: ['+32 475 12 34 56', '+32 9 123 45 67'].map((telephoneNumber) => phoneNumber({ telephoneNumber })),
    });
    const page = await open(generateReportHtml(tenant));
    // With a unit the values compare as text, so "10 s" comes before "8 s". The priorities 1, 2
    // and 10 in the next check compare as numbers; as text, 10 would come before 2.
    expect(await sortBy(page, 'tbl-routes', 0)).toEqual(['10 s', '8 s', '9 s']);
    expect(await sortBy(page, 'tbl-routes', 1)).toEqual(['8 s', '9 s', '10 s']);
    // As numbers, 3291234567 is smaller than 32475123456. As text the order would be the other way
    // round, since 4 comes before 9.
    expect(await sortBy(page, 'tbl-pn', 0)).toEqual(['+32 9 123 45 67', '+32 475 12 34 56']);
  });

  it.each(['nl', 'fr', 'en'] as const)('takes counts in the thousands as numbers in %s', async (lang) => {
    const emergencyLocations = [1212, 40, 3].map((assignedCount) =>
      emergencyLocation({ identity: `${assignedCount}`, location: `Hall ${assignedCount}`, assignedCount }),
    );
    const page = await open(generateReportHtml(snapshot({ emergencyLocations }), { lang }));
    // The separator differs by language, so any one character that is no digit will do. Read as a
    // decimal sign it would make 1.212 of 1212 and put that hall before the one with 3.
    expect(await page.locator('#tbl-locs b').first().textContent()).toMatch(/^1\D212$/);
    expect(await sortBy(page, 'tbl-locs', 2)).toEqual(['Hall 3', 'Hall 40', 'Hall 1212']);
  });
});

it('filters and sorts a long table across its groups, prints all of it, and leaves it a table to a screen reader', async () => {
  // The names run down from Ann 1000 to Ann 751, so a sort has to move rows from one end of the
  // table to the other.
  const users = Array.from({ length: 250 }, (_, index) => user({ displayName: `Ann ${1000 - index}` }));
  const page = await open(generateReportHtml(snapshot({ users }), { sections: ['users'] }));
  // Reads the name from the first text node and looks only at the `hidden` attribute of a row,
  // whereas `shown` below asks whether it is really visible. The two must agree on the ten
  // matches, Ann 760 to Ann 769.
  const names = () =>
    page.$$eval('#tbl-users tr:not([hidden]) td:first-child', (cells) =>
      cells.map((cell) => cell.firstChild?.nodeValue),
    );
  await page.fill('#q-users', 'ann 76');
  const shown = page.locator('#tbl-users tbody tr:visible');
  expect([(await names()).length, await shown.count()]).toEqual([10, 10]);
  // On paper the filter does not count: all 250 rows appear, and back on screen the ten return.
  await page.emulateMedia({ media: 'print' });
  expect(await shown.count()).toBe(250);
  await page.emulateMedia({ media: 'screen' });
  expect(await shown.count()).toBe(10);
  await page.fill('#q-users', '');
  await page.locator('#tbl-users th').first().click();
  const sorted = await names();
  // Names sort as text, so Ann 1000 comes first and Ann 751 second. Position 120 then holds Ann
  // 870 and the last one Ann 999, which holds only if the sort crosses the groups.
  expect([sorted.length, sorted[0], sorted[120], sorted.at(-1)]).toEqual([250, 'Ann 1000', 'Ann 870', 'Ann 999']);

  // The text of a selection stands for what a reader would copy. Even the last row must come with
  // its cells parted by tabs.
  const copied = await page.locator('#tbl-users').evaluate((it) => {
    getSelection()?.selectAllChildren(it);
    return getSelection()?.toString();
  });
  expect(copied).toContain('Ann 999\nann@acme.example\n—\t—\t—\t—\t—');

  const table = page.getByRole('table').filter({ has: page.getByRole('columnheader', { name: 'Dial plan' }) });
  // The 250 users and the heading row.
  expect(await table.getByRole('row').count()).toBe(251);
  // Playwright works out roles from the page itself, so the browser is also asked for its own
  // accessibility tree, which is what a screen reader gets.
  const session = await page.context().newCDPSession(page);
  const { nodes } = await session.send('Accessibility.getFullAXTree');
  const roles = nodes.map(({ role }) => role?.value);
  // Lists the roles that are missing, so a failure names them.
  expect(['table', 'row', 'cell', 'columnheader'].filter((role) => !roles.includes(role))).toEqual([]);
});

it.each<['screen' | 'print', number]>([
  ['screen', 800],
  ['print', 688],
])('keeps the values of long tables under their headings, and each in its own column: %s', async (media, width) => {
  const tenant = snapshot({
    createdAt: at('12:00'),
    users: Array(201).fill(user({ enterpriseVoiceEnabled: true })),
    resourceAccounts: Array(201).fill(account()),
  });
  const failed = { callType: 'ByotIn', success: 'No', finalSipCode: '503', callerNumber: '+32470111222' };
  const records = Array.from({ length: 201 }, () => callRecord('tac-direct-routing', failed));
  const calls = callsChapterInput(callDataset(records), tenant, 'Europe/Brussels');
  const diff = comparison({ changes: Array(201).fill(change()) });
  const page = await open(generateReportHtml(tenant, { lang: 'fr', calls, diff }), { width, height: 920 });
  await page.emulateMedia({ media });

  const astray = await page.locator('.long').evaluateAll((tables) =>
    tables.map((table) => {
      // The first row of each group is taken, and of those the first two: the headings and the
      // first row of values. Further groups are ignored.
      const [heads = [], values = []] = [...table.querySelectorAll('tr:first-child')].map((row) => [...row.children]);
      // A column is astray if the heading or the value is wider than its cell, or if their left
      // edges are more than one pixel apart, which leaves room for rounding. A column without a
      // value is compared with its own heading.
      const isAstray = (head: Element, column: number) => {
        const value = values[column] ?? head;
        const isSpilling = [head, value].some((cell) => cell.scrollWidth > cell.clientWidth);
        return isSpilling || Math.abs(head.getBoundingClientRect().left - value.getBoundingClientRect().left) > 1;
      };
      // Returns the headings themselves, so a failure tells which columns are wrong.
      return heads.filter(isAstray).map((head) => head.textContent);
    }),
  );
  // Five empty lists also prove that the page has exactly five long tables; with none, the check
  // would have nothing to measure.
  expect(astray).toEqual([[], [], [], [], []]);
});

it('keeps no room for rows that were read before a filter hid them', async () => {
  const users = Array.from({ length: 300 }, (_, index) => user({ displayName: `Ann ${index}` }));
  const page = await open(generateReportHtml(snapshot({ users }), { sections: ['users'] }));
  const height = await page.locator('#tbl-users').evaluate(async (table: HTMLTableElement) => {
    for (const body of table.tBodies) {
      // Each group is brought into view, so that the browser really lays it out and may remember
      // its height.
      body.scrollIntoView({ behavior: 'instant' });
      // Waits a few frames, as the browser draws a group only after the scrolling code has given
      // up control.
      for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
    }
    const search = document.querySelector<HTMLInputElement>('#q-users');
    if (search) search.value = 'ann 299';
    // Setting a value from code fires no event, so the filter has to be told. Reading the height
    // right after forces a new layout, in which only Ann 299 is left.
    search?.dispatchEvent(new Event('input'));
    return table.offsetHeight;
  });
  expect(height).toBeLessThan(200);
});

it('lights the link of the section that is being read', async () => {
  const page = await open(generateReportHtml(people));
  // The lit link is the one at full opacity. More than one lit link would make the list longer and
  // fail the check.
  const lit = () =>
    page.$$eval('.sidebar nav a', (links) =>
      links.filter((link) => getComputedStyle(link).opacity === '1').map((link) => link.getAttribute('href')),
    );
  for (const target of ['#users', '#dashboard']) {
    // In one jump: a smooth scroll on a busy machine can report the sections that it passed together with the target.
    await page.locator(target).evaluate((section) => section.scrollIntoView({ behavior: 'instant' }));
    // The link changes some time after the jump, so the check repeats until it holds.
    await expect.poll(lit).toEqual([target]);
  }
});

it('leads to a chapter, also where the browser does not tell that a scrolling has ended', async () => {
  // Plays a browser without `scrollend`: the property is deleted, and the browser's own events are
  // stopped before later listeners get them. Events that a script sends itself are not trusted and
  // still pass.
  const untold = `<script>
    delete window.onscrollend;
    addEventListener('scrollend', (event) => event.isTrusted && event.stopImmediatePropagation());
  </script>`;
  // Goes in right after the opening of the head, so that it runs before the scripts of the report.
  const page = await open(generateReportHtml(largeSampleSnapshot()).replace('<head>', `<head>${untold}`));
  await page.click('.sidebar a[href="#phone-numbers"]');
  const top = () => page.locator('#phone-numbers').evaluate((it) => it.getBoundingClientRect().top);
  // A precision of -1 allows a difference of less than 5 pixels, so a top between 19 and 29 will
  // do.
  await expect.poll(top).toBeCloseTo(24, -1);
});

it('shows hostile names literally and stays whole', async () => {
  // Each of the three values tries to leave another place: this one a script, the next the title
  // or a style, and the logo an attribute.
  const name = '</script><b>x';
  const customerName = '</title></style><img src="https://outside.example/">';
  const tenant = snapshot({ customerName, tenantDomain: customerName, autoAttendants: [attendant({ name })] });
  // Compared with a snapshot without this attendant, so that the hostile name also passes through
  // the list of changes.
  const diff = compareSnapshots(snapshot(), tenant, 'en');
  const logoDataUrl = 'data:image/png;base64,"><img src="https://outside.example/';
  const page = await open(
    generateReportHtml(tenant, { lang: 'en', preparedBy: name, logoDataUrl, diff, appendix: true }),
  );

  expect(await page.title()).toBe(`${customerName} — Quorvane report`);
  expect(await page.locator('h1').allTextContents()).toEqual([customerName, customerName]);
  expect(await page.locator('.aa-card h3').innerText()).toBe(name);
  expect(await page.locator('main > .footer').innerText()).toContain(`Prepared by ${name}`);
  // An image tag from one of the values that became an element would raise this count.
  expect(await page.locator('img').count()).toBe(3);
  // The overlay gets its names from data embedded in the page. If the name had ended that script
  // early, the overlay could not show it.
  await page.click('.aa-card .tx-go');
  expect(await page.locator('#tx').innerText()).toContain(name);
});

it('draws arrows, the minus sign and accented names with its own fonts', async () => {
  const page = await open(generateReportHtml(snapshot({ customerName: '→←↻≠−½Şłœ' })));
  const session = await page.context().newCDPSession(page);
  // The order matters: the CSS domain of DevTools needs the DOM domain to be enabled first.
  await session.send('DOM.enable');
  await session.send('CSS.enable');
  const { root } = await session.send('DOM.getDocument');
  const { nodeId } = await session.send('DOM.querySelector', { nodeId: root.nodeId, selector: '.hero h1' });

  for (const family of ['var(--sans)', 'var(--mono)']) {
    await page.locator('.hero h1').evaluate(async (heading, fontFamily) => {
      heading.style.fontFamily = fontFamily;
      // Fonts load only when they are needed, so the faces are loaded outright. Otherwise the
      // browser could still be drawing with a substitute when it is asked.
      await Promise.all([...document.fonts].map((font) => font.load()));
      heading.getBoundingClientRect();
    }, family);
    const { fonts } = await session.send('CSS.getPlatformFontsForNode', { nodeId });
    // The browser lists the fonts that really drew the heading. A single character missing from
    // the embedded fonts adds a system font and with it a `false` to the set; an empty list fails
    // as well.
    expect(new Set(fonts.map((font) => font.isCustomFont))).toEqual(new Set([true]));
  }
});

it('is no wider than a phone, where the words of an SBC and the kind of a change stay whole', async () => {
  const tenant = snapshot({ autoAttendants: [attendant()] });
  const diff = compareSnapshots(snapshot(), tenant, 'nl');
  const sbc = sbcReportInput(importedFixture(), tenant);
  const page = await open(generateReportHtml(tenant, { sbc, diff }), { width: 390, height: 844 });

  // The part of the page that sticks out to the right, which a reader would have to scroll to
  // sideways.
  const beyond = await page.locator('html').evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth);
  expect(beyond).toBe(0);
  const cell = page.locator('.sx-rules td', { hasText: /^Carrier$/ }).first();
  // A word broken over several lines would make the cell higher than this.
  expect(await cell.evaluate((box) => box.getBoundingClientRect().height)).toBeLessThan(60);
  const kind = page.locator('#changes td').first();
  // Here the width is measured instead: text that does not fit would stick out of its cell.
  expect(await kind.evaluate((box) => box.scrollWidth - box.clientWidth)).toBe(0);
});
