/*
 * Drives the store through its actions and reads the state back: the back stack with its subjects,
 * the customer's tab, leftover export output, the limits on lines and toasts, questions, reloading
 * and storage. Several expectations count on the initial fields at the start of a test. The store
 * is asked anew for each reading, because store() returns the state of one moment.
 */
import { expect, test, vi } from 'vitest';
import { uiSettings, useUiPage } from '../../../../tests/support/uiPage';
import { cachedLang, readCollapsed } from './preferences';
import { store, useStore } from './useStore';

const { api } = useUiPage();

test('going back retraces the way from a root view, then ends on the dashboard', () => {
  store().setView('profiles');
  store().openCustomer('acme');
  store().openCustomer('globex');
  store().prepareExport('globex');
  store().openViewer('report.html');
  store().setView('viewer');
  // Opening globex from acme's page and setting the viewer again do not change the view, so
  // neither adds an entry.
  expect(store().navStack).toEqual(['profiles', 'customer', 'export']);

  // The fourth step finds the stack empty and falls back to the dashboard.
  for (const view of ['export', 'customer', 'profiles', 'dashboard']) {
    store().goBack();
    expect(store().view).toBe(view);
  }
});

test('going back shows the customer and the report of that page, not the last ones', () => {
  store().openCustomer('acme');
  store().setCustomerTab('checks');
  store().openViewer('acme.html', 'a');
  store().openCustomer('globex');
  store().openViewer('globex.html');
  const places = [1, 2, 3].map(() => {
    store().goBack();
    const { view, detailProfileId, customerTab, viewerHtmlPath } = store();
    return view === 'viewer' ? viewerHtmlPath : `${detailProfileId} ${customerTab}`;
  });
  expect(places).toEqual(['globex overview', 'acme.html', 'acme checks']);
});

test('the back stack keeps its newest twelve views, and a root view empties it', () => {
  // The moves alternate between two views, so each one adds an entry; of the thirteen, the first
  // is dropped, which is the dashboard the test starts on.
  for (let move = 0; move < 13; move++) store().setView(move % 2 ? 'viewer' : 'diff');
  expect([store().navStack.length, store().navSubjects.length]).toEqual([12, 12]);
  expect(store().navStack).not.toContain('dashboard');
  store().setView('settings');
  expect(store().navStack).toEqual([]);
});

test('the chosen tab stays for the same customer only', () => {
  store().openCustomer('acme');
  store().setCustomerTab('checks');
  store().openCustomer('acme');
  expect(store().customerTab).toBe('checks');
  store().openCustomer('globex');
  expect(store().customerTab).toBe('overview');
});

test.each([
  { profileId: 'acme', exportRunning: false, terminalLines: ['line'], exportError: 'failed' },
  { profileId: 'globex', exportRunning: true, terminalLines: ['line'], exportError: 'failed' },
  { profileId: 'globex', exportRunning: false, terminalLines: [], exportError: null },
])('after an export of acme, running $exportRunning, $profileId sees $terminalLines', ({ profileId, ...expected }) => {
  const { exportRunning } = expected;
  // The output belongs to acme; only the last row, another customer with no export running, has it
  // cleared.
  useStore.setState({ exportProfileId: 'acme', exportRunning, terminalLines: ['line'], exportError: 'failed' });
  store().prepareExport(profileId);
  expect(store()).toMatchObject({ ...expected, view: 'export', selectedProfileId: profileId });
});

test('terminal lines and toasts drop their oldest, and no toast id comes back', () => {
  for (let line = 1; line <= 602; line++) store().appendTerminal(String(line));
  expect([store().terminalLines.length, store().terminalLines[0]]).toEqual([601, '2']);

  // Five toasts with a limit of four drop t1. The ids come from a counter outside the state, so a
  // toast pushed by an earlier test here would shift them.
  for (const title of 'abcde') store().pushToast({ tone: 'ok', title });
  store().dismissToast('t5');
  store().pushToast({ tone: 'ok', title: 'f' });
  expect(store().toasts.map(({ id, title }) => id + title)).toEqual(['t2b', 't3c', 't4d', 't6f']);
});

test('a second question declines the first', async () => {
  // Both questions are asked before the answer, as askConfirm stores its question at once;
  // settling then reaches only the second.
  const answers = [store().askConfirm({ title: 'First' }), store().askConfirm({ title: 'Second' })];
  store().settleConfirm(true);
  expect(await Promise.all(answers)).toEqual([false, true]);
  expect(store().confirmRequest).toBeNull();
});

test('a refresh that half fails changes nothing', async () => {
  api.listProfiles.mockResolvedValue([{ id: 'acme' }]);
  // The profiles do arrive, but they must not be stored without the history.
  api.listHistory.mockRejectedValue(new Error('Locked'));
  await expect(store().refreshData()).rejects.toThrow('Locked');
  expect(store().profiles).toEqual([]);
});

test('sidebar and language are remembered, and still change when the storage refuses', () => {
  store().toggleSidebar();
  store().setSettings(uiSettings({ language: 'fr' }));
  expect([readCollapsed(), cachedLang()]).toEqual([true, 'fr']);

  // Reading now fails and gives the defaults, so the false and "nl" at the end come from there,
  // while the store itself still changes.
  vi.stubGlobal('localStorage', undefined);
  store().toggleSidebar();
  store().setSettings(uiSettings({ theme: 'dark' }));
  expect(store()).toMatchObject({ sidebarCollapsed: false, theme: 'dark' });
  expect([readCollapsed(), cachedLang()]).toEqual([false, 'nl']);
});
