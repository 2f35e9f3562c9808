/*
 * Plays a call in the simulator, from the dialled number and moment through the pressed keys to
 * its end, and checks that the circuit lights up the same route. Changing the number, the moment
 * or the choices starts the call again, so the test presses a first key after each of these. The
 * app runs in a fixed time zone, because opening hours decide which way the call goes.
 */
import { expect, test } from 'vitest';
import { largeSampleSnapshot } from '../../../src/snapshot/demo/samples';
import { snapshot } from '../../support/records';
import { accessibilityFaults } from '../harness/accessibility';
import { startApp, testHome } from '../harness/app';
import { navigate, storeTenants } from '../harness/tenants';

test('a call is played key by key, and its route lights up in the circuit', async () => {
  const home = storeTenants(testHome(), { Clinic: largeSampleSnapshot(), Bare: snapshot() });
  const { page, errors } = await startApp({ home, env: { TZ: 'Europe/Brussels' } });
  const steps = page.getByRole('list', { name: 'Expected route' });
  const titles = () => steps.locator('li b').allTextContents();
  // Compares only the end of the route, as many titles as are given, and polls because the steps
  // are redrawn after each choice.
  const endsIn = (...last: string[]) => expect.poll(async () => (await titles()).slice(-last.length)).toEqual(last);
  const lit = () => page.locator('main section > button:not([data-dimmed]) b').allTextContents();
  const moment = page.getByLabel('Time of the call');
  const clear = page.getByRole('button', { name: 'Clear choices' });

  await navigate(page, 'Clinic', 'What if I call?');
  await moment.fill('2026-03-06T10:00');
  await expect
    .poll(titles)
    .toEqual([
      'Call to +3211358000',
      'Auto attendant “Onthaal Hasselt”',
      'Within business hours',
      'Flow: business-hours flow',
      'Menu',
    ]);
  await steps.getByText(/6 Mar 10:00 \(Europe\/Brussels\)/).waitFor();
  expect(await clear.isDisabled()).toBe(true);

  // The pressed key goes, and Tab leads on to the keys of the next menu.
  await steps.getByRole('button', { name: /^4 To Afdelingen Hasselt/ }).press('Enter');
  await page.getByText('Keys chosen: 4').waitFor();
  await page.keyboard.press('Tab');
  // The focus is on the first key of the next menu, so Enter adds 1 to the earlier 4.
  await page.keyboard.press('Enter');
  await page.getByText('Keys chosen: 4 → 1').waitFor();
  // The snapshot cannot tell whether an agent is free, so the route rests on an assumption.
  // Choosing an outcome settles it, and the list of assumptions goes.
  await page.getByText(/^Whether an agent of “Radiologie Hasselt” answers/).waitFor();
  await expect.poll(lit).toEqual(['+3211358000', 'Afdelingen Hasselt', 'Onthaal Hasselt', 'Radiologie Hasselt']);

  await page.getByRole('tab', { name: 'An agent answers' }).click();
  await endsIn('Call queue “Radiologie Hasselt”', 'Answered by an agent');
  expect(await page.getByText('Assumptions').count()).toBe(0);
  expect(await accessibilityFaults(page)).toEqual([]);

  const press = () => steps.getByRole('button').first().click();
  // Each of these must drop the pressed keys. If one did not, the next press would read "1 → 1"
  // and fail the exact text. "Now" comes last, when the chosen number is one that is always open,
  // so the hour at which the test runs does not matter.
  const restarts = [
    () => clear.click(),
    () => moment.fill('2026-03-06T11:00'),
    () => page.getByLabel('Number dialled').selectOption('+3292470999'),
    () => page.getByRole('button', { name: 'Now' }).click(),
  ];
  for (const restart of restarts) {
    await restart();
    await page.getByText('Step by step according to the snapshot').waitFor();
    await press();
    await page.getByText('Keys chosen: 1', { exact: true }).waitFor();
  }
  await endsIn('Always open', 'Flow: business-hours flow', 'Key 1', 'External number +32475123456');

  // Without a moment there is no route to play, and only the dialled number stays lit.
  await moment.fill('');
  await moment.blur();
  await expect.poll(titles).toEqual([]);
  await expect.poll(lit).toEqual(['+3292470999']);

  await navigate(page, 'All customers', 'Bare', 'What if I call?');
  await page.getByText('No dial-in numbers or resource accounts in this export.').waitFor();
  expect(await errors()).toEqual([]);
});
