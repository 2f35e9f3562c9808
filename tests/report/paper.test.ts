/*
 * Renders generated reports in a real browser and measures the result, since widths, page parts
 * and line breaks exist only after layout. The tests build a snapshot from the record helpers,
 * turn it into HTML and load it through the shared `open`, with the printable area as viewport
 * wherever paper is meant. Print rules take effect only once `emulateMedia` has run, so the
 * measuring comes after it. The last test goes further: it makes a PDF and reads the text of its
 * pages.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { expect, it, onTestFinished } from 'vitest';
import { callsChapterInput } from '../../src/app/calls/reportOption';
import { loadFonts } from '../../src/platform/pages/loadFonts';
import { generateReportHtml } from '../../src/report/assemble';
import type { Snapshot } from '../../src/snapshot/record';
import { at, callDataset, callRecord } from '../support/calls/callRecords';
import { pdfPages } from '../support/pdf';
import { account, attendant, flow, option, phoneNumber, policy, route, snapshot, user } from '../support/records';
import { useBrowser } from './browser';

const open = useBrowser();

/** Within the margins: the width of A4 and the height of Letter. */
const PAGE_AREA = { width: 688, height: 931 };

/**
 * A4 is the narrower paper and Letter the shorter one, so what fits this viewport fits both.
 */
async function onPaper(tenant: Snapshot): Promise<Page> {
  const page = await open(generateReportHtml(tenant, { lang: 'fr' }), PAGE_AREA);
  await page.emulateMedia({ media: 'print' });
  return page;
}

it('keeps tables with long names within the paper, or the browser would shrink the whole report', async () => {
  // These 36 letters hold no blank or hyphen, so a line has no ordinary place to break. The
  // principal name below joins two of them and comes to 81 characters.
  const long = 'AllowCallingPreventForwardingToPhone';
  const userPrincipalName = `${long}@${long}.example`;
  const policies = { voiceRoutingPolicy: long, callingPolicy: long, dialPlan: long, emergencyLocation: long };
  const page = await onPaper(
    snapshot({
      users: [user({ userPrincipalName, lineUri: 'tel:+3221234567', ...policies })],
      resourceAccounts: [account({ displayName: long, userPrincipalName, associatedName: long })],
      phoneNumbers: [phoneNumber({ assignedTo: long })],
      voiceRoutes: [route({ identity: long, pstnUsages: [long], onlinePstnGatewayList: [long] })],
      voiceRoutingPolicies: [policy({ identity: long, pstnUsages: [long] })],
    }),
  );

  // A box whose content is wider than itself has a `scrollWidth` above its `clientWidth`.
  // Collecting the text instead of a count makes a failure show which table spills.
  const spilling = await page
    .locator('.table-wrap')
    .evaluateAll((boxes) => boxes.filter((box) => box.scrollWidth > box.clientWidth).map((box) => box.textContent));
  expect(spilling).toEqual([]);
});

/** An attendant with as many numbers, and as many keys in and out of its hours. */
function switchboard(numbers: number, open: number, closed: number): Snapshot {
  // The string spreads into the twelve keys of a telephone, so 7 gives the keys 0 to 6, and 12 is
  // the most a menu can get.
  const menu = (keys: number, action: string) =>
    flow({ menuOptions: [...'0123456789*#'].slice(0, keys).map((dtmfResponse) => option({ dtmfResponse, action })) });
  // Counting from 10 keeps the numbers equally long: 30 of them end in 10 to 39.
  const resourceAccounts = Array.from({ length: numbers }, (_, at) =>
    account({ phoneNumber: `+32212345${10 + at}`, associatedType: 'AutoAttendant', associatedId: 'aa-1' }),
  );
  const main = attendant({
    businessHours: [{ day: 'Monday', ranges: ['09:00–17:00'] }],
    defaultCallFlow: menu(open, 'DisconnectCall'),
    afterHoursCallFlow: menu(closed, 'TransferCallToOperator'),
  });
  return snapshot({ resourceAccounts, autoAttendants: [main] });
}

// After the title, a row gives the phone numbers, the keys during opening hours, the keys after
// hours, and whether the chart must be split into several parts.
it.each([
  ['of one page, a little smaller', 1, 7, 6, false],
  ['with two full menus', 1, 12, 12, true],
  ['with a small menu, a full one and more numbers than fit beside the first', 9, 5, 12, true],
  ['with many numbers', 30, 2, 1, true],
])('keeps each box of a row whole and readable: %s', async (_, numbers, open, closed, isCut) => {
  const page = await onPaper(switchboard(numbers, open, closed));
  const found = await page.locator('.rc-part').evaluateAll((elements) =>
    elements.map((part) => {
      const { top, bottom, height } = part.getBoundingClientRect();
      // A box counts as cut when it sticks out above or below the part that holds it, as it would
      // if the split ran through it.
      const cut = [...part.querySelectorAll('.rc-n, .rc-menu')].filter((box) => {
        const place = box.getBoundingClientRect();
        return place.top < top || place.bottom > bottom;
      });
      return { height, zoom: part.currentCSSZoom, cut: cut.map((box) => box.textContent) };
    }),
  );
  expect(found.length > 1).toBe(isCut);
  expect(found.flatMap(({ cut }) => cut)).toEqual([]);
  // The tallest part must stay below the 931 px of a page, and no part may be shrunk under 85% to
  // get there.
  expect(Math.max(...found.map(({ height }) => height))).toBeLessThan(PAGE_AREA.height);
  expect(Math.min(...found.map(({ zoom }) => zoom))).toBeGreaterThanOrEqual(0.85);
});

const DEPARTMENTS = ['Gynaecologie', 'Spoedgevallen', 'Neurochirurgie'];

/** A hospital with a menu key and a call for each department. */
function hospitalReport(): string {
  const keys = DEPARTMENTS.map((name, index) =>
    option({ dtmfResponse: `${index + 1}`, voiceResponses: [name], destination: name }),
  );
  const tenant = snapshot({
    createdAt: at('12:00'),
    autoAttendants: [attendant({ defaultCallFlow: flow({ menuOptions: keys }) })],
  });
  const records = DEPARTMENTS.map((cqName) => callRecord('vaac-call-flow', { cqName, cqResult: 'Abandoned' }));
  const calls = callsChapterInput(callDataset(records), tenant, 'Europe/Brussels');
  return generateReportHtml(tenant, { calls });
}

it.each<[string, 'print' | 'screen', number, string]>([
  ['the printed list of calls', 'print', PAGE_AREA.width, '.cj-journeys td'],
  ['the menu keys on a phone', 'screen', 360, '.cfp-hint'],
])('breaks no name of a department in %s', async (_, media, width, places) => {
  const page = await open(hospitalReport(), { width, height: 900 });
  await page.emulateMedia({ media });
  // The width of a name depends on its font, so the fonts must be there before lines are counted.
  await page.evaluate(loadFonts);
  const lines = await page.locator(places).evaluateAll(
    (elements, names) =>
      elements.flatMap(({ firstChild }) => {
        // Takes only elements that start with exactly a department's name, which leaves out the
        // other cells and hints.
        if (!firstChild || !names.includes(`${firstChild.textContent}`)) return [];
        const range = document.createRange();
        range.selectNode(firstChild);
        // A range around a text yields one rectangle per line it occupies: 1 for an unbroken name,
        // 2 for one split over two lines.
        return range.getClientRects().length;
      }),
    DEPARTMENTS,
  );
  // Three entries prove that each department was found once; the ones prove that none wraps.
  expect(lines).toEqual([1, 1, 1]);
});

it('takes a call along when the line below the list of calls goes to the next page', async () => {
  const page = await open(hospitalReport(), PAGE_AREA);
  await page.emulateMedia({ media: 'print' });
  const height = await page.evaluate(() => {
    // Without the other chapters, the distance from the top of the document to the table's bottom
    // is also the height that the first page needs.
    for (const other of document.querySelectorAll('.cover, .toc, .sec:not(#calls)')) other.remove();
    return document.querySelector('.table-wrap:has(.cj-journeys)')?.getBoundingClientRect().bottom ?? 0;
  });
  // Leaves at most 6 px below the table, too little for the line that follows: a bottom at 412.3
  // gives a page of 418 px. The width equals the viewport's and the margin is zero, so that the
  // PDF wraps as measured.
  await page.addStyleTag({ content: `@page { size: 688px ${Math.ceil(height) + 5}px; margin: 0; }` });

  const folder = mkdtempSync(join(tmpdir(), 'qua-paper-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  await page.pdf({ path: join(folder, 'calls.pdf'), preferCSSPageSize: true });
  const [, second] = pdfPages(join(folder, 'calls.pdf'));
  // The unknown caller of a call must precede the line's own text on page two, which shows that a
  // row moved along with it.
  expect(second).toMatch(/Beller onbekend.*Ankertijd/);
});
