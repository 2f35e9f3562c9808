/*
 * Replays an export against a fake window and compares the titles and calls for attention it
 * collects, in order.
 */
import { afterEach, expect, it, vi } from 'vitest';
import type { AppWindow } from './appWindow';
import { mirrorTaskbarProgress, settleTaskbar, titleWith } from './taskbar';

function recordingWindow() {
  const shown: string[] = [];
  const window: AppWindow = {
    closed: new Promise(() => {}),
    push: () => {},
    showProgress: (progress) => shown.push(titleWith(progress)),
    drawAttention: () => shown.push('attention'),
  };
  return { window, shown };
}

// Otherwise the faked clock of one test would stay on for the next.
afterEach(() => vi.useRealTimers());

it('follows a successful export, never showing an empty bar', () => {
  const { window, shown } = recordingWindow();
  mirrorTaskbarProgress(window, { phase: 'connecting', percent: 5 });
  mirrorTaskbarProgress(window, { phase: 'collecting', percent: 0 });
  mirrorTaskbarProgress(window, { phase: 'collecting', percent: 57 });
  mirrorTaskbarProgress(window, { phase: 'done', percent: 100 });
  settleTaskbar(window, false);
  // A percent of 0 is raised to 2, and the plain name comes twice: from the phase `done` and from
  // settling.
  expect(shown).toEqual(['… Quorvane', '2% · Quorvane', '57% · Quorvane', 'Quorvane', 'Quorvane', 'attention']);
});

it('shows a failure for four seconds', () => {
  vi.useFakeTimers();
  const { window, shown } = recordingWindow();
  settleTaskbar(window, true);
  // One millisecond short of `ERROR_SHOWN_MS`, the failure must still stand.
  vi.advanceTimersByTime(3999);
  expect(shown).toEqual(['⚠ Quorvane', 'attention']);
  vi.advanceTimersByTime(1);
  expect(shown.at(-1)).toBe('Quorvane');
});
