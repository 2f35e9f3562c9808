/*
 * Shows one tenant's business hours, call flows and queues at a fixed moment and compares the
 * words of its cards with the records. That moment is Saturday 7 March 2026, 02:00 UTC, which is
 * 11:00 in Tokyo, so one attendant is open through Friday's night range and another through a
 * holiday. The same list then proves that it draws few of its cards at once, and a second, empty
 * tenant shows the message for having nothing.
 */
import { expect, test } from 'vitest';
import { agent, attendant, flow, option, queue, snapshot } from '../../support/records';
import { accessibilityFaults } from '../harness/accessibility';
import { startApp, testHome } from '../harness/app';
import { navigate, storeTenants } from '../harness/tenants';
import { wordsOf } from '../harness/ui';

/**
 * The odd values each have an expectation below: a range without times, a night range, a holiday
 * over several days, an option without a key, zero limits and a signed-out agent. The 60 spare
 * queues make the list long enough to be drawn in part.
 */
const TENANT = snapshot({
  autoAttendants: [
    attendant({
      name: 'Night desk',
      timeZone: 'UTC',
      resourceAccounts: [{ name: 'Night', upn: 'night@acme.example', phoneNumber: '+3221234567' }],
      businessHours: [
        { day: 'Monday', ranges: ['by appointment'] },
        { day: 'Friday', ranges: ['22:00–06:00'] },
      ],
      holidays: [{ name: 'Feast', startDate: '2026-12-25', endDate: '2026-12-27' }],
      defaultCallFlow: flow({
        greeting: 'Good evening',
        menuOptions: [
          option({ dtmfResponse: 'Tone1', destination: 'Sales', voiceResponses: ['buy', 'order'] }),
          option({ destination: 'Spare 1' }),
        ],
      }),
    }),
    attendant({ identity: 'aa-2', name: 'Hotline' }),
    attendant({
      identity: 'aa-3',
      name: 'Tokyo',
      timeZone: 'Asia/Tokyo',
      businessHours: [{ day: 'Saturday', ranges: ['08:00–17:00'] }],
      holidays: [
        { name: 'Open day', startDate: '2026-03-07', callFlow: flow({ greeting: 'Come in' }) },
        { name: 'New Year', startDate: '2027-01-01', callFlow: flow({ greeting: 'Happy new year' }) },
      ],
      holidayCallFlow: flow({ greeting: 'Come in' }),
    }),
  ],
  callQueues: [
    queue({
      routingMethod: 'LongestIdle',
      conferenceMode: true,
      agents: [agent({ displayName: 'Ann Maes' }), agent({ userPrincipalName: 'bob@acme.example', optIn: false })],
      timeoutSeconds: 0,
      timeoutAction: 'Forward',
      timeoutDestination: 'Hotline',
      overflowThreshold: 0,
      noAgentAction: 'DISCONNECT',
    }),
    ...Array.from({ length: 60 }, (_, index) => queue({ identity: `spare-${index}`, name: `Spare ${index + 1}` })),
  ],
});

test('the hours, flows and queues of a tenant are shown on a Saturday night', async () => {
  const home = storeTenants(testHome(), { Acme: TENANT, Bare: snapshot() });
  const { page, errors } = await startApp({ home, env: { TZ: 'UTC' } });
  // The name is matched exactly, as "Spare 1" would otherwise also find "Spare 10".
  const cardOf = (name: string) =>
    page.locator('li[aria-posinset]', { has: page.getByRole('heading', { name, exact: true }) });
  // Fixes what the page reads as the current time while its timers keep running; it has to come
  // before the tab is drawn.
  await page.clock.setFixedTime('2026-03-07T02:00Z');
  await navigate(page, 'Acme', 'Business hours');

  const nightDesk = await wordsOf(cardOf('Night desk'));
  // Friday 22:00 to 06:00 gives the 8h and still counts as open at 02:00 on Saturday, a day that
  // is closed itself. "By appointment" adds no hours. The end date of a holiday is exclusive: 27
  // December is shown as the 26th.
  for (const words of [
    '+3221234567',
    'Open now Open 8h per week · 1 day Monday by appointment Tuesday Closed',
    'Friday 22:00 – 06:00 (next day) 8h Saturday today Closed',
    'Feast 25 Dec 2026 → 26 Dec 2026',
    'Greeting “Good evening” 1 Transfer to Sales Speech: “buy”, “order” Ann Maes, bob@acme.example',
    '? Transfer to Spare 1 No agents in this queue After hours Not configured',
  ]) {
    expect(nightDesk).toContain(words);
  }
  // Distance in pixels by which a bar passes the right edge of its track. The night range must
  // stop at that edge; one pixel is allowed because offsets are rounded.
  const barOverhang = (bar: HTMLElement) => bar.offsetLeft + bar.offsetWidth - (bar.offsetParent?.clientWidth ?? 0);
  expect(Math.abs(await page.locator('[data-tip^="22:00"]').evaluate(barOverhang))).toBeLessThanOrEqual(1);

  const tokyo = await wordsOf(cardOf('Tokyo'));
  expect(tokyo).toContain('Holiday: Open day Open 9h per week');
  expect(tokyo).toContain('Holidays Open day · Different on New Year Greeting “Come in”');
  expect(await cardOf('Tokyo').locator('[data-tip="Now · 11:00"]').count()).toBe(1);

  expect(await wordsOf(cardOf('Hotline'))).toMatch(/No dial-in number .* Always open\./);
  const sales = await wordsOf(cardOf('Sales'));
  expect(sales).toContain(
    'Longest idle Presence-based Conference mode AGENTS · 2 AM Ann Maes B bob@acme.example SIGNED OUT',
  );
  // Zero is a real limit here and must not be shown as a missing one.
  expect(sales).toMatch(
    /after 0 seconds → Hotline .* from 0 waiting callers → Disconnect No agents available → Disconnect/,
  );
  expect(await accessibilityFaults(page)).toEqual([]);

  expect(await page.locator('li[aria-posinset]').count()).toBeLessThan(10);
  // Scrolls again on every try, since cards near the end are drawn after the scroll and may move
  // the end of the list.
  const lastCardAtTheEnd = async () => {
    await page.locator('ul:has(> [aria-posinset])').evaluate((list) => list.scrollIntoView(false));
    return cardOf('Spare 60').count();
  };
  await expect.poll(lastCardAtTheEnd).toBe(1);
  expect(await wordsOf(cardOf('Spare 60'))).toMatch(/callers are not answered .* No rules set\./);

  await navigate(page, 'All customers', 'Bare', 'Business hours');
  await page.getByText('No auto attendants or call queues').waitFor();
  expect(await errors()).toEqual([]);
});
