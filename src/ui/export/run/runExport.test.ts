/*
 * Tests the whole course of an export against a mocked bridge and the real store. Each test starts
 * from one known customer and one old history entry, lets the bridge answer or fail, and then
 * reads the store, the snapshot cache and the toasts. Time is faked, so the demo playback can be
 * stepped through to the millisecond.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { historyEntry } from '../../../../tests/support/stores/historyEntry';
import { bridgeFailure, uiSettings, useUiPage } from '../../../../tests/support/uiPage';
import type { CustomerProfile } from '../../../core/profiles/record';
import { sampleSnapshot } from '../../../snapshot/demo/samples';
import { cache } from '../../shell/boot/useSnapshot';
import { store, useStore } from '../../shell/store/useStore';
import { playChime } from './chime';
import { phaseIndex } from './phases';
import { runExport } from './runExport';

vi.mock('./chime');

const { api } = useUiPage();

const ACME: CustomerProfile = { id: 'acme', name: 'Acme', createdAt: '2025-01-01', updatedAt: '2025-01-01' };
const OLD = historyEntry('old', 'a');
const NEW = historyEntry('new', 'b');
const RESULT = {
  partial: false,
  snapshot: sampleSnapshot(ACME),
  history: NEW,
  htmlPath: NEW.htmlPath,
  jsonPath: NEW.jsonPath,
};

beforeEach(() => {
  // This fakes `Date.now` along with the timers, so the measured duration can be compared with an
  // exact number.
  vi.useFakeTimers();
  useStore.setState({ profiles: [ACME], history: [OLD] });
  api.listProfiles.mockResolvedValue([ACME]);
  api.listHistory.mockResolvedValue([NEW, OLD]);
  api.startExport.mockResolvedValue(RESULT);
  api.startDemoExport.mockResolvedValue(RESULT);
});

test('an unknown customer and a second start are ignored', async () => {
  // The calls are made one after the other before any of them is awaited. The first for `acme`
  // marks the run in the store synchronously, so the second already finds it there.
  await Promise.all([runExport('nobody'), runExport('acme'), runExport('acme')]);
  expect(api.startExport.mock.calls).toEqual([['acme']]);
});

test('a demo run plays its progress to the end, however soon the back end answers', async () => {
  // The store notifies on other changes too, such as new terminal lines. A set keeps each progress
  // object once, in order of appearance, and begins with the value from before the run, which is
  // dropped further down.
  const records = new Set([store().exportProgress]);
  const unsubscribe = useStore.subscribe(({ exportProgress }) => records.add(exportProgress));
  void runExport('acme', true);
  // The bridge has answered long before this, yet the run must still be going on. One more
  // millisecond ends it, which pins the length of the playback to 2730.
  await vi.advanceTimersByTimeAsync(2729);
  expect([store().exportRunning, phaseIndex(store())]).toEqual([true, 3]);
  await vi.advanceTimersByTimeAsync(1);
  unsubscribe();

  expect(store()).toMatchObject({ exportRunning: false, exportDurationMs: 2730, history: [NEW, OLD] });
  expect(store().terminalLines).toHaveLength(17);
  const [, ...played] = records;
  // The steps checked below are nine, so each one finished adds a ninth: after five, 5 / 9 is 55.6
  // percent and is rounded to 56.
  expect(played.map((record) => record?.percent)).toEqual([0, 11, 22, 33, 44, 56, 67, 78, 89, 100]);
  expect(played[0]?.steps[0]?.status).toBe('running');
  const { users, phoneNumbers } = RESULT.snapshot;
  // An empty object accepts any step, but the array must have the same length. The two counts have
  // to match the snapshot that the bridge returned.
  expect(played.at(-1)?.steps).toMatchObject([
    {},
    {},
    {},
    {},
    { count: phoneNumbers.length },
    { count: users.length },
    {},
    {},
    {},
  ]);
});

test('a failed demo run does not play on into the next run', async () => {
  api.startDemoExport.mockRejectedValue(bridgeFailure('Disk full'));
  // This promise stays open, so the second run cannot finish. Any progress or terminal line found
  // afterwards must come from the first.
  api.startExport.mockReturnValue(new Promise(() => {}));
  await runExport('acme', true);
  void runExport('acme');
  await vi.runAllTimersAsync();
  expect(store()).toMatchObject({ exportRunning: true, exportError: null, exportProgress: null, terminalLines: [] });
});

test('a stored export succeeds without fresh lists, and replaces the snapshot known under its path', async () => {
  // Puts an outdated value under the path, to show that a new export overwrites it.
  cache.set(NEW.jsonPath, null);
  // One failed list is enough to discard both, so the expected history is put together from the
  // result and the store.
  api.listHistory.mockRejectedValue(bridgeFailure('Locked'));
  await runExport('acme');
  expect(store()).toMatchObject({ lastResult: RESULT, exportError: null, history: [NEW, OLD], profiles: [ACME] });
  expect(cache.get(NEW.jsonPath)).toBe(RESULT.snapshot);
});

// Covers both outcomes, and the chime with its setting off and on. What is left of each row after
// `sound` and `chimes` is the expected toast.
test.each([
  { partial: false, sound: false, chimes: [], tone: 'ok', title: 'Export completed' },
  { partial: true, sound: true, chimes: [['warn']], tone: 'warn', title: 'Export partially completed' },
])('a user who is elsewhere is told "$title"', async ({ partial, sound, chimes, ...toast }) => {
  store().setSettings(uiSettings({ playSoundOnComplete: sound }));
  api.startExport.mockResolvedValue({ ...RESULT, partial });
  await runExport('acme');
  expect(vi.mocked(playChime).mock.calls).toEqual(chimes);
  expect(store().toasts).toMatchObject([{ ...toast, body: 'Acme' }]);
  store().toasts[0]?.onAction?.();
  expect(store()).toMatchObject({ view: 'viewer', viewerHtmlPath: NEW.htmlPath, viewerHistoryId: 'new' });
});

test('a failure keeps its phase and its message for the page that the toast leads to', async () => {
  // Reloading the profiles after a failure may fail as well, and that must not replace the message
  // of the export.
  api.listProfiles.mockRejectedValue(bridgeFailure('Locked'));
  api.startExport.mockImplementation(async () => {
    // Leaves progress behind before failing, so that the last line can check that the phase
    // outlives the failure.
    store().setExportProgress({ phase: 'collecting', currentStep: '', steps: [], percent: 22 });
    throw bridgeFailure('The console closed.');
  });
  await runExport('acme');
  store().toasts[0]?.onAction?.();
  expect(store()).toMatchObject({ view: 'export', exportRunning: false, exportError: 'The console closed.' });
  expect(phaseIndex(store())).toBe(2);
});
