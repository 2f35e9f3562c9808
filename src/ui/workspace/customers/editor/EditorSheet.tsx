/*
 * Runs the sheet in which a customer is created or edited. One form object in state feeds the
 * preview and the fields, which send back partial changes to be merged. Cancelling and a
 * successful save both forget the draft, while closing the sheet in another way keeps it first. An
 * id in initial marks an existing customer and picks the wording.
 */
import { type KeyboardEvent, useState } from 'react';
import type { CustomerProfile } from '../../../../core/profiles/record';
import { Button } from '../../../shell/kit/controls/Button';
import { Kbd } from '../../../shell/kit/controls/Kbd';
import { SwitchRow } from '../../../shell/kit/controls/SwitchRow';
import { Field } from '../../../shell/kit/fields/Field';
import { TextArea } from '../../../shell/kit/fields/TextArea';
import { Sheet } from '../../../shell/kit/overlays/Sheet';
import { useStillOpen } from '../../../shell/kit/overlays/useStillOpen';
import { useT } from '../../../shell/language/useT';
import { DetailFields } from './DetailFields';
import styles from './EditorSheet.module.css';
import type { ProfileForm } from './form';
import { LogoField } from './LogoField';
import { ProfilePreview } from './ProfilePreview';
import { saveProfile } from './saveProfile';
import { TagsField } from './TagsField';
import { forgetForm, keepForm, reopenedForm } from './unsaved';

export interface EditorSheetProps {
  readonly open: boolean;
  readonly initial: Partial<CustomerProfile>;
  readonly onClose: () => void;
}

export function EditorSheet({ open, initial, onClose }: EditorSheetProps) {
  const { profiles, common } = useT();
  const { editor } = profiles;
  // Read on mounting alone, so a later change of initial does not reach the form. ProfileEditor
  // changes the key for each opening to get a fresh one.
  const [form, setForm] = useState(() => reopenedForm(initial));
  const { canSave, saving, save } = useSaving(initial, form, onClose);
  // Merges into the newest form, not the one last drawn. A logo that finishes loading late is thus
  // added without undoing what was typed meanwhile.
  const change = (fields: Partial<ProfileForm>) => setForm((current) => ({ ...current, ...fields }));

  /** Escape and a press beside the sheet are easily made by accident. */
  function leave() {
    keepForm(initial, form);
    onClose();
  }

  function cancel() {
    forgetForm(initial);
    onClose();
  }

  // Plain Enter is left to the field in focus; only Enter with Ctrl or Cmd saves.
  function saveOnShortcut(event: KeyboardEvent) {
    if (event.key !== 'Enter' || !(event.ctrlKey || event.metaKey)) return;
    event.preventDefault();
    void save();
  }

  const footer = (
    <>
      <span className={styles.shortcut}>
        <Kbd>Ctrl</Kbd>
        <Kbd>↵</Kbd>
        {editor.save}
      </span>
      <Button variant="ghost" onClick={cancel}>
        {common.cancel}
      </Button>
      <Button disabled={!canSave} loading={saving} onClick={save}>
        {initial.id ? editor.saveChanges : editor.create}
      </Button>
    </>
  );

  return (
    <Sheet
      open={open}
      onClose={leave}
      eyebrow={initial.id ? editor.edit : editor.add}
      title={initial.id ? initial.name || editor.edit : editor.newCustomer}
      footer={footer}
      onKeyDown={saveOnShortcut}
    >
      <div className={styles.form}>
        <ProfilePreview id={initial.id} form={form} onChange={change} />
        <DetailFields form={form} onChange={change} />
        <TagsField form={form} onChange={change} />
        <Field label={editor.notes}>
          <TextArea value={form.notes} onChange={(notes) => change({ notes })} placeholder={editor.notesPlaceholder} />
        </Field>
        <LogoField form={form} onChange={change} />
        <SwitchRow
          label={profiles.favorite}
          description={editor.favoriteHint}
          checked={form.favorite}
          onChange={(favorite) => change({ favorite })}
        />
      </div>
    </Sheet>
  );
}

function useSaving(initial: Partial<CustomerProfile>, form: ProfileForm, onSaved: () => void) {
  const [saving, setSaving] = useState(false);
  // A name of blanks alone trims to nothing and cannot be saved, nor can a form whose save is
  // still running.
  const canSave = form.name.trim() !== '' && !saving;

  // A slow save must not close the sheet of a later opening.
  const stillOpen = useStillOpen(true);

  async function save() {
    // The button is disabled in this case, but the keyboard shortcut calls save directly.
    if (!canSave) return;
    setSaving(true);
    const saved = await saveProfile(initial, form);
    setSaving(false);
    // Done even if the sheet was closed during the save, since leave will then have kept a draft
    // that is now stored.
    if (saved) forgetForm(initial);
    // If the save did not succeed, the sheet stays open with the form as typed.
    if (saved && stillOpen.current) onSaved();
  }

  return { canSave, saving, save };
}
