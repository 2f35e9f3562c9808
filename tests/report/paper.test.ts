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

it('shrinks a row of the call circuit that is taller than a page', async () => {
  const menu = (action: string) =>
    flow({ menuOptions: [...'0123456789'].map((dtmfResponse) => option({ dtmfResponse, action })) });
  const page = await onPaper(
    snapshot({
      autoAttendants: [
        attendant({
          businessHours: [{ day: 'Monday', ranges: ['09:00–17:00'] }],
          defaultCallFlow: menu('DisconnectCall'),
          afterHoursCallFlow: menu('TransferCallToOperator'),
        }),
      ],
    }),
  );
  const rowHeight = () => page.locator('.rc-lane').evaluate((row) => row.getBoundingClientRect().height);

  expect(await rowHeight()).toBeLessThan(PAGE_AREA.height);
  await page.emulateMedia({ media: 'screen' });
  expect(await rowHeight()).toBeGreaterThan(PAGE_AREA.height);
});
