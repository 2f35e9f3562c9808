/*
 * Runs an export from the click to the toast. The store is reset first, then the bridge or the
 * demo playback delivers a result, which is recorded before it is announced; an error on the way
 * ends in `recordFailure` instead. Pages follow the run through the store, as the returned promise
 * carries no result.
 */
import type { CustomerProfile } from '../../../core/profiles/record';
import type { ExportResult } from '../../../snapshot/collection/progress';
import { cache } from '../../shell/boot/useSnapshot';
import { errorText } from '../../shell/language/errorText';
import { tr } from '../../shell/language/useT';
import type { StoreFields } from '../../shell/store/state';
import { store, useStore } from '../../shell/store/useStore';
import { playChime } from './chime';
import { simulateDemoProgress } from './demoProgress';

/** The one place that starts an export. It records the course in the store and never fails; one runs at a time. */
export async function runExport(profileId: string, demo = false): Promise<void> {
  const customer = store().profiles.find(({ id }) => id === profileId);
  // There is no `await` between this check and the `setState` below, so two calls in quick
  // succession cannot both get through.
  if (store().exportRunning || !customer) return;
  useStore.setState({
    exportRunning: true,
    exportProfileId: profileId,
    selectedProfileId: profileId,
    exportStartedAt: Date.now(),
    exportDurationMs: null,
    exportError: null,
    exportDemo: demo,
    exportProgress: null,
    terminalLines: [],
    lastResult: null,
  });
  try {
    const result = await (demo ? exportDemo(profileId) : window.api.startExport(profileId));
    await recordSuccess(result);
    announceSuccess(result, customer);
  } catch (error) {
    recordFailure(error, customer);
  }
}

/**
 * Starts the export first and plays the progress alongside. The result is handed out after the
 * playback, and a failed export rejects here and so reaches the `catch` of `runExport`.
 */
async function exportDemo(profileId: string): Promise<ExportResult> {
  const exporting = window.api.startDemoExport(profileId);
  await simulateDemoProgress(exporting);
  return exporting;
}

async function recordSuccess(result: ExportResult): Promise<void> {
  // A second demo export of a day rewrites the file of the first.
  cache.set(result.jsonPath, result.snapshot);
  const lists = await listsAfter(result);
  const { exportStartedAt } = store();
  const exportDurationMs = exportStartedAt === null ? null : Date.now() - exportStartedAt;
  // Lists, result and end of the run are set in one step, so no subscriber sees a finished run
  // without its result.
  useStore.setState({ ...lists, lastResult: result, exportRunning: false, exportDurationMs });
}

/** The export is stored by now, so lists that cannot be reloaded do not make it a failure. */
async function listsAfter({ history: entry }: ExportResult): Promise<Pick<StoreFields, 'history' | 'profiles'>> {
  try {
    const [history, profiles] = await Promise.all([window.api.listHistory(), window.api.listProfiles()]);
    return { history, profiles };
  } catch {
    const { history, profiles } = store();
    // Puts the new entry first and removes an older one with the same id, which would otherwise be
    // listed twice.
    return { history: [entry, ...history.filter(({ id }) => id !== entry.id)], profiles };
  }
}

function announceSuccess({ partial, htmlPath, history }: ExportResult, customer: CustomerProfile): void {
  const { settings, view, pushToast, openViewer } = store();
  const tone = partial ? 'warn' : 'ok';
  if (settings?.playSoundOnComplete) playChime(tone);
  // The chime sounds on any view, but the toast is for users who are elsewhere.
  if (view === 'export') return;
  const { exporting, common } = tr();
  pushToast({
    tone,
    title: partial ? exporting.toastPartial : exporting.toastDone,
    body: customer.name,
    actionLabel: common.openReport,
    onAction: () => openViewer(htmlPath, history.id),
  });
}

function recordFailure(error: unknown, customer: CustomerProfile): void {
  const { pushToast, prepareExport, setProfiles } = store();
  const { exporting, common } = tr();
  // `exportProgress` is left as it is, so the page can still tell in which phase the run failed.
  useStore.setState({ exportRunning: false, exportError: errorText(error) });
  pushToast({
    tone: 'fail',
    title: exporting.toastFailed,
    body: customer.name,
    actionLabel: common.details,
    onAction: () => prepareExport(customer.id),
  });
  // Not awaited, and a rejection is dropped: the failure is already recorded, and the old profiles
  // stay in the store.
  window.api.listProfiles().then(setProfiles, () => {});
}
