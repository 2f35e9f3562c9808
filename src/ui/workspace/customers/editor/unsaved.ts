import type { CustomerProfile } from '../../../../core/profiles/record';
import { changedFields, formOf, type ProfileForm } from './form';

// What was typed in a sheet that was closed without a choice, for the next time that it opens.

const unsaved = new Map<string, Partial<CustomerProfile>>();

/** A new customer has no id yet, only the name that the sheet opened with. */
function keyOf({ id, name }: Partial<CustomerProfile>): string {
  return id ?? `new ${name}`;
}

export function reopenedForm(opened: Partial<CustomerProfile>): ProfileForm {
  return formOf({ ...opened, ...unsaved.get(keyOf(opened)) });
}

/** Only the changes, since an export may fill in the tenant meanwhile. */
export function keepForm(opened: Partial<CustomerProfile>, form: ProfileForm): void {
  unsaved.set(keyOf(opened), changedFields(opened, form));
}

export function forgetForm(opened: Partial<CustomerProfile>): void {
  unsaved.delete(keyOf(opened));
}
