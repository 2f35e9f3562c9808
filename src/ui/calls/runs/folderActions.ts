/*
 * Saves, chooses and scans a profile's import folder, and tells the user of the outcome by toast.
 * Changes pass through one queue: each reads the folder from the store at its turn, sends the
 * result over the bridge and refreshes the store before the next begins. A scan first waits for
 * the saves queued so far.
 */
import type { FolderScan } from '../../../calls/folder/record';
import { callText } from '../../../calls/texts/callTexts';
import { type CallImportFolder, LONGEST_PERIOD_HOURS } from '../../../core/profiles/record';
import { currentLang } from '../../shell/language/useLang';
import { reportFailure } from '../../shell/store/reportFailure';
import { store } from '../../shell/store/useStore';
import type { CallRequests } from '../worker/callRequests';
import type { Outlined } from '../worker/protocol';

/**
 * Receives the folder as it stands when the save's turn comes, or undefined if there is none. A
 * null result is passed on to the bridge as it is.
 */
type Change = (current: CallImportFolder | undefined) => CallImportFolder | null;

/**
 * Tail of the queue, shared by all profiles.
 */
let saving = Promise.resolve();

const folderText = () => callText(currentLang()).folder;

/** One save at a time, each on top of the last: a click on the check box also ends the typing of a period. */
export function saveFolder(profileId: string, change: Change): Promise<void> {
  // The catch belongs to the stored chain: a rejected tail would make every later save skip its
  // own work.
  saving = saving.then(() => save(profileId, change)).catch(reportFailure);
  return saving;
}

async function save(profileId: string, change: Change): Promise<void> {
  const current = store().profiles.find(({ id }) => id === profileId)?.callImport;
  const { ok } = await window.api.callsFolderSet(profileId, change(current));
  // Awaited so that the next save in the queue reads the refreshed profile and not the state
  // before this one.
  if (ok) await store().refreshData();
  else store().pushToast({ tone: 'fail', title: folderText().notFolder });
}

export function amendFolder(profileId: string, patch: Partial<CallImportFolder>): Promise<void> {
  return saveFolder(profileId, (current) => (current ? { ...current, ...patch } : null));
}

/** The confirmation holds for one folder only. */
export async function chooseImportFolder(profileId: string): Promise<void> {
  const path = await window.api.callsFolderChoose().catch(reportFailure);
  if (!path) return;
  // Choosing "exports" again keeps its confirmation, while "other" starts unconfirmed. The period
  // survives either way through the spread.
  await saveFolder(profileId, (current) => ({
    ...current,
    path,
    tenantConfirmed: current?.path === path && current.tenantConfirmed,
  }));
}

export async function scanImportFolder(
  callsFolderScan: CallRequests['callsFolderScan'],
  profileId: string,
): Promise<Outlined<FolderScan> | undefined> {
  await saving;
  const scan = await callsFolderScan(profileId).catch(reportFailure);
  if (!scan) return undefined;
  const t = folderText();
  const { folderMissing, needsReview, refused, rows } = scan.summary;
  // Tone when nothing calls for a warning: 3 rows give "ok", 0 rows give "info".
  const settled = rows > 0 ? 'ok' : 'info';
  store().pushToast({
    tone: folderMissing || needsReview + refused > 0 ? 'warn' : settled,
    title: t.title,
    body: folderMissing ? t.missing : t.result(scan.summary),
  });
  return scan;
}

/** What is beyond the longest period counts as that. */
export function periodHoursOf(typed: string): number | undefined {
  // The limit is tested before rounding, so "0.9" is turned down although it would round to 1.
  // Empty text becomes 0 and letters become NaN, and both fail the comparison.
  const hours = Number(typed);
  return hours >= 1 ? Math.min(Math.round(hours), LONGEST_PERIOD_HOURS) : undefined;
}
