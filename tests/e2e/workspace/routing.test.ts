/*
 * Checks the routing tab of a tenant whose single route names one known gateway and one that the
 * tenant lacks. Pointing at a node, by focus or by mouse, must dim the gateways outside its chain,
 * and leaving it must restore them. The gateway cards are then compared as plain text, and an
 * empty tenant shows the message for having no configuration.
 */
import { expect, it } from 'vitest';
import { gateway, policy, route, snapshot } from '../../support/records';
import { accessibilityFaults } from '../harness/accessibility';
import { startApp, testHome } from '../harness/app';
import { navigate, storeTenants } from '../harness/tenants';

const sbc = (fqdn: string, flags: Parameters<typeof gateway>[0] = {}) => gateway({ identity: fqdn, fqdn, ...flags });
const acme = snapshot({
  voiceRoutingPolicies: [policy({ identity: 'Tag:Staff', pstnUsages: ['Local'] })],
  voiceRoutes: [route({ identity: 'Belgium', pstnUsages: ['Local'], onlinePstnGatewayList: ['plain', 'lost'] })],
  gateways: [
    sbc('plain'),
    sbc('off', { enabled: false, sendSipOptions: false }),
    sbc('silent', { sendSipOptions: false, mediaBypass: true, maxConcurrentSessions: 0 }),
  ],
});

it('lights the chain of a node, and tells the state of every gateway', async () => {
  const { page, errors } = await startApp({ home: storeTenants(testHome(), { Acme: acme, Bare: snapshot() }) });
  const main = page.getByRole('main');
  // Acts again on every try: the display's own pointer passes by whenever another test opens a window.
  const dimmedAfter = (act: () => Promise<void>) =>
    expect.poll(() => act().then(() => main.locator('button[data-dimmed] b').allTextContents()));
  await navigate(page, 'Acme', 'Routing');

  const lost = main.getByRole('button', { name: 'lost, Not in this tenant (carrier)' });
  // A focused element gets no new focus event, so each try blurs it first. Of the route's two
  // gateways the other one is dimmed as well: "plain" shares the route with "lost" but is not in
  // its chain.
  await dimmedAfter(() => lost.blur().then(() => lost.focus())).toEqual(['plain', 'off', 'silent']);
  // The policy leads through the usage Local and the route Belgium to "plain" and "lost", which
  // leaves the other two dimmed.
  await dimmedAfter(() => main.getByRole('button', { name: /^Staff/ }).hover()).toEqual(['off', 'silent']);
  await dimmedAfter(() => main.getByRole('heading', { level: 1 }).hover()).toEqual([]);

  const cards = await main.getByRole('listitem').evaluateAll((items) =>
    items.map((item) =>
      [...item.querySelectorAll('h2, [data-tone], dd')]
        .map((part) => part.textContent)
        .filter(Boolean)
        .join(' '),
    ),
  );
  // A value that was not given shows as a dash, while 0 and No stay visible. Without SIP options
  // an enabled gateway gets a warning; one that is off just reads Off.
  expect(cards).toEqual(['plain Enabled — — — — —', 'off Off — — — — No', 'silent Warning — 0 Yes — No']);
  expect(await accessibilityFaults(page)).toEqual([]);

  await navigate(page, 'All customers', 'Bare', 'Routing');
  await main.getByText('No Direct Routing configuration found.').waitFor();
  expect(await errors()).toEqual([]);
});
