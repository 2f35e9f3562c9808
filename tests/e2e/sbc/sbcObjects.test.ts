/*
 * Drives the running app through the tabs of a loaded configuration and checks that tables,
 * profiles, drawings and findings lead to the right object. Each test starts its own app with
 * startWithSbc, changes screens with openTab, opens an object in a dialog and follows its links
 * from there. Locators are looked up afresh at each use, so one made early still works after the
 * dialog has moved to another object. Accessibility is checked on the way, and each test ends by
 * expecting no errors collected from the app.
 */
import { expect, test } from 'vitest';
import { PLANTED_SECRET, sbcFixturePath } from '../../support/sbc';
import { accessibilityFaults } from '../harness/accessibility';
import { startWithSbc } from '../harness/withSbc';

test('the tables of a configuration can be searched, and walked from object to object', async () => {
  const { page, panel, openTab, errors } = await startWithSbc();
  // The exact name matters: the dialog changes its name with the object it shows, so waiting for a
  // name is waiting for the step to that object.
  const drawer = (name: string) => page.getByRole('dialog', { name, exact: true });
  // Looks in whichever dialog is open, which lets "source" below serve for the carrier and for its
  // proxy set alike.
  const section = (name: string) => page.getByRole('dialog').getByRole('region', { name, exact: true });
  // A table's button reads as its name and a row count, such as "IPGroup 6". The anchors keep a
  // table whose name merely contains the wanted one from matching.
  const choose = (table: string) => panel.getByRole('button', { name: new RegExp(`^${table} \\d+$`) }).click();
  const rows = panel.locator('tr[data-clickable]');

  await openTab('All tables');
  await choose('IP2IPRouting');
  await panel.getByRole('searchbox').fill('no such value');
  await panel.getByText('No records.').waitFor();
  // Six rows: no search field, and so no search.
  await choose('IPGroup');
  // Polled because the rows of the former table may still be there right after the click. Once the
  // count is six, the absence of a search field can be read without waiting.
  await expect.poll(() => rows.count()).toBe(6);
  expect(await panel.getByRole('searchbox').count()).toBe(0);
  expect(await rows.nth(2).textContent()).toContain('masked');
  expect(await accessibilityFaults(page)).toEqual([]);

  // Opened by key rather than by mouse, so the button holds the focus that has to come back to it
  // when the dialog closes.
  await panel.getByRole('button', { name: '2 Carrier', exact: true }).press('Enter');
  await drawer('Carrier').getByText('row 3 in file').waitFor();
  const source = section('Source in the file');
  await expect.poll(() => source.getByRole('listitem').count()).toBe(1);
  // Unfolds the single source line to its table: the header appears, and the object's own line
  // stays the marked one.
  await source.getByRole('button', { name: '+ IP Groups' }).click();
  await source.getByText('[ \\IPGroup ]').waitFor();
  expect(await source.locator('[data-marked]').textContent()).toContain('IPGroup 2 =');
  expect(await drawer('Carrier').textContent()).not.toContain(PLANTED_SECRET);
  expect(await accessibilityFaults(page)).toEqual([]);

  await section('Refers to').getByRole('button', { name: 'PS_Carrier' }).click();
  // The intersection with :focus waits until the dialog itself has the focus, not merely until it
  // shows.
  await drawer('PS_Carrier').and(page.locator(':focus')).waitFor();
  // The source stays unfolded on the way to an object of another table: the button already carries
  // a minus, now with that table's name.
  await source.getByRole('button', { name: '− Proxy Sets' }).waitFor();
  await section('Proxy addresses').getByRole('button').first().waitFor();
  await section('Used by').getByRole('button', { name: 'IP Groups Carrier' }).click();
  await drawer('Carrier').waitFor();
  // One Escape closes the dialog, even after a walk over three objects, and the focus returns to
  // the button that began it.
  await page.keyboard.press('Escape');
  await panel.locator('button:focus', { hasText: '2' }).waitFor();

  await openTab('Network');
  await panel.getByRole('table', { name: 'InterfaceTable' }).getByText('172.16.30.10').click();
  await drawer('DMZ').waitFor();
  expect(await errors()).toEqual([]);
});

test('the media and topology tabs compare profiles and trace references', async () => {
  const { page, panel, openTab, errors } = await startWithSbc();
  // The space after the key keeps a longer setting name with the same beginning from matching.
  const setting = (key: string) => panel.getByRole('row', { name: new RegExp(`^${key} `) });

  await openTab('Media');
  // Text content runs neighbouring cells together, so this is two values: "1 Secured" and "2 Not
  // Secured".
  expect(await setting('SBCMediaSecurityBehaviour').textContent()).toContain('1 Secured2 Not Secured');
  // Absent at first and present without a mark once all columns are shown, as the profiles do not
  // differ in it.
  expect(await setting('IPDiffServ').count()).toBe(0);
  await panel.getByRole('tab', { name: 'Show all columns' }).click();
  expect(await setting('IPDiffServ').getAttribute('data-differs')).toBeNull();
  expect(await setting('SBCIceMode').getAttribute('data-differs')).toBe('true');
  expect(await accessibilityFaults(page)).toEqual([]);

  await openTab('Topology');
  const drawing = panel.getByRole('group', { name: 'Topology' });
  await drawing.getByRole('button', { name: /^SI_Carrier / }).hover();
  // One curve to its interface, and one from each of its two proxy sets.
  await expect.poll(() => drawing.locator('[data-lit]').count()).toBe(3);
  expect(await accessibilityFaults(page)).toEqual([]);
  await drawing.getByRole('button', { name: /^PS_PBX / }).press('Enter');
  await page.getByRole('dialog', { name: 'PS_PBX' }).waitFor();
  expect(await errors()).toEqual([]);
});

test('the parameters and findings of a damaged file lead to their lines and objects', async () => {
  const { page, panel, openTab, errors } = await startWithSbc({ file: sbcFixturePath('damaged.ini') });
  const dialog = page.getByRole('dialog');

  await openTab('Parameters');
  // Finds the name containing "<b>", so the search ignores case and takes markup characters as
  // plain text.
  await panel.getByRole('searchbox').fill('<B>');
  await panel.getByText('1 parameter').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);
  await panel.getByRole('button', { name: 'constructor <b>&"' }).click();
  // The leading 8 is the number of the line in the file, run together with its text.
  expect(await dialog.locator('[data-marked]').textContent()).toBe(`8constructor = '<b>&"'`);
  await page.keyboard.press('Escape');

  await openTab('Findings');
  expect(await accessibilityFaults(page)).toEqual([]);
  const findings = panel.getByRole('listitem');
  await panel.getByRole('button', { name: /^Info/ }).click();
  // A set drops repeats, so the number of findings does not matter. An empty list would still
  // fail, as "Info" has to be there.
  await expect.poll(async () => new Set(await findings.locator('b').allTextContents())).toEqual(new Set(['Info']));
  await panel.getByRole('button', { name: /^Warning/ }).click();
  await findings.filter({ hasText: '4 values for 3 columns' }).getByRole('button', { name: 'Open' }).click();
  await dialog.getByRole('region', { name: 'Findings for this object' }).getByText('4 values for 3 columns').waitFor();
  // Of 4 values for 3 columns one is left over; it has to come last, under a label of its own.
  expect(await dialog.getByRole('region', { name: 'Fields' }).textContent()).toMatch(
    /not in file · .*Extra values without a columnone too many$/,
  );
  expect(await errors()).toEqual([]);
});
