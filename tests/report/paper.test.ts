import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { generateReportHtml } from '../../src/report/assemble';
import type { Snapshot } from '../../src/snapshot/record';
import { account, attendant, flow, option, phoneNumber, policy, route, snapshot, user } from '../support/records';
import { useBrowser } from './browser';

const open = useBrowser();

/** Within the margins: the width of A4 and the height of Letter. */
const PAGE_AREA = { width: 688, height: 931 };

async function onPaper(tenant: Snapshot): Promise<Page> {
  const page = await open(generateReportHtml(tenant, { lang: 'fr' }), PAGE_AREA);
  await page.emulateMedia({ media: 'print' });
  return page;
}

it('keeps tables with long names within the paper, or the browser would shrink the whole report', async () => {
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

  const spilling = await page
    .locator('.table-wrap')
    .evaluateAll((boxes) => boxes.filter((box) => box.scrollWidth > box.clientWidth).map((box) => box.textContent));
  expect(spilling).toEqual([]);
});

/** An attendant with as many numbers, and as many keys in and out of its hours. */
function switchboard(numbers: number, open: number, closed: number): Snapshot {
  const menu = (keys: number, action: string) =>
    flow({ menuOptions: [...'0123456789*#'].slice(0, keys).map((dtmfResponse) => option({ dtmfResponse, action })) });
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
      const cut = [...part.querySelectorAll('.rc-n, .rc-menu')].filter((box) => {
        const place = box.getBoundingClientRect();
        return place.top < top || place.bottom > bottom;
      });
      return { height, zoom: part.currentCSSZoom, cut: cut.map((box) => box.textContent) };
    }),
  );
  expect(found.length > 1).toBe(isCut);
  expect(found.flatMap(({ cut }) => cut)).toEqual([]);
  expect(Math.max(...found.map(({ height }) => height))).toBeLessThan(PAGE_AREA.height);
  expect(Math.min(...found.map(({ zoom }) => zoom))).toBeGreaterThanOrEqual(0.85);
});
