/*
 * Runs the page's requests against a mocked back end and checks two things: what the store holds
 * as open afterwards, and which toasts the user got. Answers are set per test on `api`, while
 * useSbc and the UI store are the ones that the requests really use. Several tests let something
 * else happen during a request, since a late answer must not replace what was opened meanwhile.
 */
import { beforeEach, expect, test } from 'vitest';
import { importedFixture, importedText } from '../../../../tests/support/sbc';
import { bridgeFailure, useUiPage } from '../../../../tests/support/uiPage';
import type { CustomerProfile } from '../../../core/profiles/record';
import { entryFor, type SbcIndexEntry } from '../../../sbc/store/entry';
import { store, useStore } from '../../shell/store/useStore';
import { useSbc } from '../useSbc';
import { link, load, openSaved, pdf, refresh } from './requests';

const { api } = useUiPage();
/**
 * Can be empty: the mocked import never reads it, and the results come from the fixtures.
 */
const file = new File([], 'any.ini');
const result = importedFixture();
const entry = entryFor('first', result);
const toasts = () => store().toasts.map(({ tone, title }) => `${tone}: ${title}`);
const acme = { id: 'acme', name: 'Acme' } as CustomerProfile;

// `true` replaces the state instead of merging into it, so no field of an earlier test is left
// behind.
beforeEach(() => useSbc.setState(useSbc.getInitialState(), true));

// Columns: text of the file, customer, then tone, title and body of the toast. In the last row the
// reason for the failure takes the place of the customer, although there is one.
test.each([
  ['a = 1', undefined, 'ok', '0 tables read', 'test.ini'],
  ['a = 1\na = 2', 'acme', 'warn', '0 tables read', 'test.ini · Linked to Acme'],
  ['', 'acme', 'fail', 'Not read', 'test.ini · The file is empty.'],
])('the import of %j for %s opens afresh, but in the same routing mode', async (text, customer, tone, title, body) => {
  // Starts away from the expected values, so that a reset can be told from a field that was never
  // touched.
  useSbc.setState({ tab: 'routing', table: 'SRD', routeFilter: { from: 'any' }, routeMode: 'matrix' });
  // The toast finds the customer's name among the profiles; without this one there would be no
  // "Linked to Acme".
  useStore.setState({ profiles: [acme] });
  const imported = importedText(text);
  const answer = { result: imported, entry: entryFor('new', imported, customer) };
  api.sbcImportFile.mockResolvedValue({ ok: true, ...answer });
  await load(file, null);
  const { tab, table, routeFilter, routeMode } = useSbc.getState();
  expect([tab, table, routeFilter, routeMode]).toEqual(['overview', null, {}, 'matrix']);
  expect(useSbc.getState()).toMatchObject(answer);
  expect(store().toasts).toMatchObject([{ tone, title, body }]);
});

test('another file goes to the customer of the open import, and a refused one leaves that import open', async () => {
  api.sbcImportFile.mockResolvedValue({ ok: false, error: 'notFile' });
  // Nothing is open yet, so the picked customer counts.
  await load(file, 'picked');
  // With an import open, its own customer counts. If it has none, the file goes without, and
  // "picked" is not used instead.
  for (const profileId of ['acme', undefined]) {
    useSbc.getState().open(result, { ...entry, profileId });
    await load(file, 'picked');
  }
  // A rejected call, unlike the refusal above, has no error code and is reported as unreadable.
  api.sbcImportFile.mockRejectedValue(bridgeFailure('gone'));
  await load(file, null);
  expect(api.sbcImportFile.mock.calls.map(([, customer]) => customer)).toEqual([
    'picked',
    'acme',
    undefined,
    undefined,
  ]);
  expect(toasts().slice(-2)).toEqual(['fail: This is not a file.', 'fail: The file could not be read.']);
  expect(useSbc.getState().result).toBe(result);
});

test('a listed import that does not load says so', async () => {
  api.sbcLoad.mockResolvedValue(null);
  await openSaved(entry);
  expect([useSbc.getState().entry, toasts()]).toEqual([null, ['fail: The file could not be read.']]);
});

// The first import can be overtaken in two ways: by another openSaved, or by a direct call of the
// store's `open`.
test.each<[string, (second: SbcIndexEntry) => unknown]>([
  ['asked for later', openSaved],
  ["opened from a customer's tab", (second) => useSbc.getState().open(result, second)],
])('a slow import does not take the place of one that was %s', async (_, openSecond) => {
  const opened = new Promise((resolve) => useSbc.subscribe(resolve));
  api.sbcLoad.mockImplementation(async (id) => (id === entry.id ? opened.then(() => result) : result));
  const second = entryFor('second', result);
  // Both calls start before either result is awaited, so the second is under way or open when the
  // first one's answer is handled.
  await Promise.all([openSaved(entry), openSecond(second)]);
  expect(useSbc.getState().entry).toBe(second);
});

test('the open import follows its own link only', async () => {
  useSbc.getState().open(result, entry);
  api.sbcAssign.mockResolvedValue({ ...entry, profileId: 'acme' });
  // Not awaited yet: the second import has to be opened while this answer is pending.
  const linking = link('acme');
  const second = entryFor('second', result, 'bravo');
  useSbc.getState().open(result, second);
  await linking;
  expect(useSbc.getState().entry).toBe(second);

  // Same id as the open entry but without its customer. The refresh takes it over and passes by
  // the other entry in the list.
  const unlinked = entryFor('second', result);
  api.sbcList.mockResolvedValue([unlinked, entry]);
  await refresh();
  expect(useSbc.getState().entry).toBe(unlinked);
});

// Cancelling stays silent; a reported failure and a rejected call give the same toast.
test.each([
  [async () => ({ canceled: true }), []],
  [async () => ({ canceled: false, success: false, error: 'pdf' }), ['fail: The PDF could not be created.']],
  [() => Promise.reject(bridgeFailure('gone')), ['fail: The PDF could not be created.']],
])('a PDF that is not saved (%$)', async (answer, expected) => {
  // Without an open entry, pdf would return before it asks for anything.
  useSbc.getState().open(result, entry);
  api.sbcExportPdf.mockImplementation(answer);
  await pdf();
  expect(toasts()).toEqual(expected);
});
