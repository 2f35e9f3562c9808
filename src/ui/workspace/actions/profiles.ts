/*
 * Holds the actions on customer profiles, from import and export to favourite, copy and delete.
 * Each change goes to the main process first, and the store is then filled again from there
 * instead of being edited in place. Results come back as toasts, some with a button for the next
 * step, and errors go to reportFailure. Only deletion asks for confirmation.
 */
import type { CustomerProfile } from '../../../core/profiles/record';
import { tr } from '../../shell/language/useT';
import { reportFailure } from '../../shell/store/reportFailure';
import { store } from '../../shell/store/useStore';
import { showInFolder } from './files';

/**
 * Has no catch of its own: a failure reaches the caller, whose try block reports it together with
 * the change it followed.
 */
export async function reloadProfiles(): Promise<void> {
  store().setProfiles(await window.api.listProfiles());
}

export async function importProfiles(): Promise<void> {
  try {
    const answer = await window.api.importProfiles();
    // A closed dialog is no failure, so it ends without a toast.
    if (answer.canceled) return;
    await store().refreshData();
    const { imported, skipped } = answer;
    const { actions } = tr();
    // Nothing imported is told as information, not success. With 0 imported and 3 skipped, the
    // title says that nothing was imported and the body gives the 3; with none skipped there is no
    // body.
    store().pushToast({
      tone: imported > 0 ? 'ok' : 'info',
      title: imported > 0 ? actions.imported(imported) : actions.nothingImported,
      body: skipped > 0 ? actions.skipped(skipped) : undefined,
    });
  } catch (error) {
    reportFailure(error, tr().actions.importFailed);
  }
}

export async function exportProfiles(): Promise<void> {
  try {
    const answer = await window.api.exportProfiles();
    if (answer.canceled) return;
    const { actions, common } = tr();
    store().pushToast({
      tone: 'ok',
      title: actions.profilesExported,
      body: answer.path,
      actionLabel: common.showInFolder,
      onAction: () => showInFolder(answer.path),
    });
  } catch (error) {
    reportFailure(error);
  }
}

/** Sends no other fields: the caller's copy may be older than the stored profile. */
export async function toggleFavorite({ id, name, favorite }: CustomerProfile): Promise<void> {
  try {
    // The new state is the reverse of the one in the caller's copy, not of the stored one.
    await window.api.upsertProfile({ id, name, favorite: !favorite });
    await reloadProfiles();
  } catch (error) {
    reportFailure(error);
  }
}

export async function duplicateProfile(profile: CustomerProfile): Promise<void> {
  // The fields named here are taken out only to keep them from details. The copy is sent without
  // the original's id, dates and last export, so it can't pass for the same profile or claim an
  // export.
  const { id, createdAt, updatedAt, lastExportAt, lastExportStatus, ...details } = profile;
  const { actions, common } = tr();
  try {
    const name = `${profile.name} (${common.copy})`;
    // Name and favorite stand after the spread, since they have to win over the original's values.
    const copy = await window.api.upsertProfile({ ...details, name, favorite: false });
    await reloadProfiles();
    store().pushToast({
      tone: 'ok',
      title: actions.duplicated,
      body: copy.name,
      actionLabel: common.edit,
      // Opens the profile that the API answered with, not the data sent to it.
      onAction: () => store().openEditor(copy),
    });
  } catch (error) {
    reportFailure(error);
  }
}

/** Asks first. Answers whether the customer is gone, so that its page can be left. */
export async function deleteProfile({ id, name }: CustomerProfile): Promise<boolean> {
  const { actions, common } = tr();
  const confirmed = await store().askConfirm({
    title: actions.deleteCustomerTitle(name),
    body: actions.deleteCustomerBody,
    confirmLabel: common.delete,
    tone: 'danger',
  });
  // Nothing has been touched yet; false keeps the caller on the customer's page.
  if (!confirmed) return false;
  try {
    await window.api.deleteProfile(id);
    await reloadProfiles();
    store().pushToast({ tone: 'info', title: actions.customerDeleted, body: name });
    return true;
  } catch (error) {
    reportFailure(error);
    return false;
  }
}

export function openNewCustomer(): void {
  // The draft carries an empty name and no id, as there is no stored profile behind it yet.
  store().openEditor({ name: '' });
}
