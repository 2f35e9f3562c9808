/*
 * Checks that the page is ready as soon as the data is there, while `boot` itself settles no
 * sooner than the shortest splash.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { uiSettings, useUiPage } from '../../../../tests/support/uiPage';
import { sleep } from '../../../core/clock';
import { store } from '../store/useStore';
import { boot } from './boot';

const { api } = useUiPage();

beforeEach(() => {
  // With the clock at 0, `Date.now` at the end of `boot` is the time it took.
  vi.useFakeTimers({ now: 0 });
  vi.stubGlobal('document', { documentElement: { classList: { toggle() {} }, dataset: {} } });
});

test.each([
  { loadMs: 200, splashMs: 900 },
  { loadMs: 2000, splashMs: 2000 },
])('loads of $loadMs ms draw the page at once, under a splash of $splashMs ms', async ({ loadMs, splashMs }) => {
  api.getSettings.mockImplementation(() => sleep(loadMs).then(() => uiSettings()));
  // Not awaited here, as the fake clock stands still until the test advances it.
  const endedAt = boot().then(Date.now);
  await vi.advanceTimersByTimeAsync(loadMs - 1);
  expect(store().booted).toBe(false);
  await vi.advanceTimersByTimeAsync(1);
  expect(store().booted).toBe(true);
  await vi.runAllTimersAsync();
  expect(await endedAt).toBe(splashMs);
});
