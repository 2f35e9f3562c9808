import type { CustomerProfile } from '../../../../core/profiles/record';
import { tr } from '../../../shell/language/useT';
import { reportFailure } from '../../../shell/store/reportFailure';
import { store } from '../../../shell/store/useStore';
import { reloadProfiles } from '../../actions/profiles';
import { changedFields, fieldsOf, type ProfileForm } from './form';

/** Answers whether the customer is stored. */
export async function saveProfile(opened: Partial<CustomerProfile>, form: ProfileForm): Promise<boolean> {
  const { id } = opened;
  const name = form.name.trim();
  // An export may have filled in the tenant since the sheet opened, so a stored customer gets only what was changed.
  const record = store().profiles.some((profile) => profile.id === id)
    ? { id, name, ...changedFields(opened, form) }
    : { ...opened, ...fieldsOf(form) };
  try {
    await window.api.upsertProfile(record);
  } catch (error) {
    reportFailure(error);
    return false;
  }
  // Stored even if this fails: saving again would create the customer twice.
  await reloadProfiles().catch(reportFailure);
  const { editor } = tr().profiles;
  store().pushToast({ tone: 'ok', title: id ? editor.updated : editor.created, body: name });
  return true;
}
