/*
 * Carries out the two actions on stored exports: deleting one and comparing two. Both call the
 * main process through window.api and turn a thrown error into reportFailure, so a caller needs no
 * catch for the API call. Deleting waits for the user's answer, then for the API, then for fresh
 * data, and only then shows a toast.
 */
import type { HistoryEntry } from '../../../core/history/record';
import { formatDateTime } from '../../shell/language/format';
import { tr } from '../../shell/language/useT';
import { reportFailure } from '../../shell/store/reportFailure';
import { store, useStore } from '../../shell/store/useStore';

/** Asks first. Answers whether the export is gone, so that its page can be left. */
export async function deleteExport({ id, customerName, createdAt, folder }: HistoryEntry): Promise<boolean> {
  const { actions, common } = tr();
  const confirmed = await store().askConfirm({
    title: actions.deleteExportTitle,
    body: actions.deleteExportBody(customerName, formatDateTime(createdAt)),
    confirmLabel: common.deletePermanently,
    tone: 'danger',
  });
  // Declining and failing give the same false, so the caller stays on its page in both cases.
  if (!confirmed) return false;
  try {
    const deleted = await window.api.deleteHistory(id);
    await store().refreshData();
    // Its export page would go on offering the report.
    if (store().lastResult?.history.id === id) useStore.setState({ lastResult: null, exportProfileId: null });
    // Files left on disk still count as deleted: the toast turns into a warning that names the
    // folder and stays for 60 seconds, but the answer is true.
    store().pushToast(
      deleted === 'filesLeft'
        ? { tone: 'warn', title: actions.exportFilesLeft, body: actions.deleteFilesLeft(folder), duration: 60_000 }
        : { tone: 'info', title: actions.exportDeleted, body: customerName },
    );
    return true;
  } catch (error) {
    reportFailure(error);
    return false;
  }
}

/** Shows what changed between two exports, given in either order. */
export async function compareExports(one: HistoryEntry, other: HistoryEntry): Promise<void> {
  // Swaps the pair when the first is the later one; with equal times the given order stands.
  const [left, right] = one.createdAt <= other.createdAt ? [one, other] : [other, one];
  try {
    const comparison = await window.api.compareExports(left.id, right.id);
    store().openDiff({ ...comparison, leftId: left.id, rightId: right.id });
  } catch (error) {
    reportFailure(error, tr().actions.compareFailed);
  }
}
