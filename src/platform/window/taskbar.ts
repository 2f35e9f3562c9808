/*
 * Shows the state of a job in the window's title. `mirrorTaskbarProgress` follows the job while it
 * runs; `settleTaskbar` ends it with a plain or failed title and asks for attention. Both do
 * nothing without a window.
 */
import { APP_NAME } from '../../core/constants';
import type { AppWindow, TaskbarProgress } from './appWindow';

const LEAST_FRACTION = 0.02;
const ERROR_SHOWN_MS = 4000;

export function mirrorTaskbarProgress(
  window: AppWindow | undefined,
  { phase, percent }: { readonly phase: string; readonly percent: number },
): void {
  // Phases other than these two are shown by percentage: 57 becomes 0.57, and 0 becomes 0.02.
  if (phase === 'done') window?.showProgress(undefined);
  else if (phase === 'connecting') window?.showProgress({ mode: 'indeterminate' });
  else window?.showProgress({ mode: 'normal', fraction: Math.max(LEAST_FRACTION, percent / 100) });
}

export function settleTaskbar(window: AppWindow | undefined, failed: boolean): void {
  if (!window) return;
  window.showProgress(failed ? { mode: 'error' } : undefined);
  // Unreferenced, so that this timer alone does not keep the process running.
  if (failed) setTimeout(() => window.showProgress(undefined), ERROR_SHOWN_MS).unref();
  window.drawAttention();
}

/** The window's title, which is also the text of its taskbar button. */
export function titleWith(progress: TaskbarProgress | undefined): string {
  if (!progress) return APP_NAME;
  if (progress.mode === 'normal') return `${Math.round(progress.fraction * 100)}% · ${APP_NAME}`;
  return `${progress.mode === 'error' ? '⚠' : '…'} ${APP_NAME}`;
}
