/*
 * Follows one phone number through the links between the search, the call circuit and the
 * simulator. Each link has to take the number along: it fills the search of the circuit, brings
 * back the trace and ends up as the dialled number. The same tabs are then opened through the
 * navigation, where nothing may remain of it.
 */
import { expect, it } from 'vitest';
import { largeSampleSnapshot } from '../../../src/snapshot/demo/samples';
import { startApp, testHome } from '../harness/app';
import { navigate, storeTenants } from '../harness/tenants';

const NUMBER = '+3250471000';
const ATTENDANT = 'Onthaal Brugge';

it('carries a number from the search to the circuit and back, and on into the simulator', async () => {
  const { page, errors } = await startApp({ home: storeTenants(testHome(), { Demo: largeSampleSnapshot() }) });
  const main = page.getByRole('main');
  // A name also matches as a part of a longer one, so several buttons may fit and the first is
  // taken.
  const button = (name: string) => main.getByRole('button', { name }).first();
  const traced = main.getByRole('region', { name: NUMBER });
  const dialled = main.getByLabel('Number dialled');

  await navigate(page, 'Demo', 'Search & trace');
  // Typed the national way: without the leading 0 and with +32 in front, it is the number that
  // names the traced region.
  await main.getByRole('combobox').fill('nr:050 47 10 00');
  await traced.getByRole('button', { name: ATTENDANT, exact: true }).waitFor();

  await button('Show in call circuit').click();
  expect(await main.getByRole('searchbox').inputValue()).toBe(NUMBER);
  expect(await main.locator('[data-lane] [data-kind="aa"]').allTextContents()).toEqual([
    expect.stringContaining(ATTENDANT),
  ]);

  await button(NUMBER).click();
  await button('Trace route').click();
  await traced.getByRole('button', { name: 'What if I call?' }).click();
  expect(await dialled.inputValue()).toBe(NUMBER);
  await main.getByRole('list', { name: 'Expected route' }).getByText(ATTENDANT).first().waitFor();

  // A visit through the navigation brings nothing along.
  await navigate(page, 'Call circuit');
  expect(await main.getByRole('searchbox').inputValue()).toBe('');
  await navigate(page, 'Search & trace');
  await main.getByText('Pick something to trace').waitFor();
  await navigate(page, 'What if I call?');
  // Says just that the number was not carried over; the field may hold some other value.
  expect(await dialled.inputValue()).not.toBe(NUMBER);
  expect(await errors()).toEqual([]);
});
