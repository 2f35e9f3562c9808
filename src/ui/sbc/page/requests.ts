/*
 * Sends the page's requests to the back end through window.api, puts what comes back into the
 * useSbc store and reports by toast. State is read with getState at the moment of need, as these
 * functions run outside React's rendering. While a request is pending the user may open something
 * else, so late answers are checked first: openSaved compares awaitedId, link and refresh compare
 * the id of the open entry.
 */
import type { SbcStatus } from '../../../sbc/record';
import type { SbcIndexEntry } from '../../../sbc/store/entry';
import type { Tone } from '../../shell/kit/tone';
import { currentLang } from '../../shell/language/useLang';
import { tr } from '../../shell/language/useT';
import { reportFailure } from '../../shell/store/reportFailure';
import { store } from '../../shell/store/useStore';
import { drawable, loadDrawable } from '../drawable';
import { failureReason } from '../texts/sbc';
import { useSbc } from '../useSbc';

// What the page asks of the back end. Each request tells the user how it ended, and none rejects.

export const STATUS_TONE = {
  parsed: 'ok',
  'parsed-with-warnings': 'warn',
  failed: 'fail',
} as const satisfies Record<SbcStatus, Tone>;

/** The saved imports. The open one takes over its entry: its link may have changed on another page. */
export async function refresh(): Promise<readonly SbcIndexEntry[] | undefined> {
  // Undefined stands for a failed request, which keeps it apart from an empty list.
  try {
    const saved = await window.api.sbcList();
    for (const entry of saved) updateOpenEntry(entry);
    return saved;
  } catch (error) {
    reportFailure(error);
    return undefined;
  }
}

/** Imports a file for the customer of the open import or, when none is open, for `importFor`. */
export async function load(file: File, importFor: string | null): Promise<void> {
  const { entry, open } = useSbc.getState();
  // An open import decides even when it has no customer: with `importFor` "acme" and an unlinked
  // entry, the file goes without one. `??` turns null into undefined for the call.
  const profileId = (entry ? entry.profileId : importFor) ?? undefined;
  // Gives a rejected call the shape of a refusal, so that the next line handles both and the open
  // import stays as it is.
  const answer = await window.api.sbcImportFile(file, profileId).catch(() => ({ ok: false, error: 'read' }) as const);
  if (!answer.ok) return store().pushToast({ tone: 'fail', title: tr().sbc.errors[answer.error] });
  const { result, entry: added } = answer;
  open(await drawable(result), added);
  // A failed import explains why; any other names its customer, if there is one.
  announce(added, result.status === 'failed' ? failureReason(tr().sbc, result) : linkOf(added));
}

/** Tells how an import went. */
export function announce({ status, counts, fileName }: SbcIndexEntry, remark?: string): void {
  const { sbc } = tr();
  store().pushToast({
    tone: STATUS_TONE[status],
    title: status === 'failed' ? sbc.status.failed : sbc.toast.imported(counts.tables),
    body: remark ? `${fileName} · ${remark}` : fileName,
  });
}

/**
 * Undefined without a customer, but also when the profile is not in the store; callers then leave
 * the name out.
 */
function linkOf({ profileId }: SbcIndexEntry): string | undefined {
  const customer = store().profiles.find(({ id }) => id === profileId);
  return customer && tr().sbcUi.customer.linked(customer.name);
}

export async function openSaved(entry: SbcIndexEntry): Promise<void> {
  // Notes the latest wish before waiting. After a click on A and then on B it holds B, so A's
  // answer is dropped below, without a toast, however late it comes.
  useSbc.getState().set({ awaitedId: entry.id });
  const result = await loadDrawable(entry.id);
  if (useSbc.getState().awaitedId !== entry.id) return;
  if (result) useSbc.getState().open(result, entry);
  else store().pushToast({ tone: 'fail', title: tr().sbc.errors.read, body: entry.fileName });
}

/**
 * Asks first, and does nothing if the user declines. It changes neither the saved list nor the
 * open import by itself.
 */
export async function remove({ id, fileName }: SbcIndexEntry): Promise<void> {
  const { saved: t } = tr().sbcUi;
  const question = { title: t.remove, body: t.confirm(fileName), confirmLabel: t.remove, tone: 'danger' } as const;
  if (!(await store().askConfirm(question))) return;
  try {
    await window.api.sbcDelete(id);
    store().pushToast({ tone: 'info', title: t.removed, body: fileName });
  } catch (error) {
    reportFailure(error);
  }
}

/** Links the open import to a customer; null unlinks it. */
export async function link(profileId: string | null): Promise<void> {
  const { entry } = useSbc.getState();
  // Without an open import nothing is sent. After a failure `changed` is whatever reportFailure
  // returns, which therefore must not be truthy.
  const changed = entry && (await window.api.sbcAssign(entry.id, profileId).catch(reportFailure));
  if (!changed) return;
  // Another import may have been opened meanwhile; then the store is left alone, yet the toast
  // still confirms the link that was made.
  updateOpenEntry(changed);
  store().pushToast({ tone: 'ok', title: linkOf(changed) ?? tr().sbcUi.customer.unlinked });
}

function updateOpenEntry(entry: SbcIndexEntry): void {
  const state = useSbc.getState();
  // Entries are matched by id, so a newer copy of the open one replaces it and the others have no
  // effect.
  if (state.entry?.id === entry.id) state.set({ entry });
}

export async function pdf(): Promise<void> {
  const { entry } = useSbc.getState();
  if (!entry) return;
  const { toast, errors } = tr().sbc;
  try {
    const answer = await window.api.sbcExportPdf(entry.id, currentLang());
    // The user cancelled on purpose, so there is nothing to report.
    if (answer.canceled) return;
    store().pushToast(
      answer.success ? { tone: 'ok', title: toast.pdf, body: answer.path } : { tone: 'fail', title: errors.pdf },
    );
  } catch (error) {
    reportFailure(error, errors.pdf);
  }
}
