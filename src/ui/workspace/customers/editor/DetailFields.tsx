/*
 * Lays out the editor's single-line text fields and the choice of report language. It holds no
 * state: values come from the form, and an edit goes back through onChange as an object with just
 * the changed field, which EditorSheet merges into the rest. The patterns drive hints only and
 * never hold back an edit.
 */
import { Info, Languages } from 'lucide-react';
import { LANGUAGES } from '../../../../core/languages';
import { reportLanguageFor } from '../../../../core/settings/record';
import { Field } from '../../../shell/kit/fields/Field';
import { Select } from '../../../shell/kit/fields/Select';
import { TextInput } from '../../../shell/kit/fields/TextInput';
import { Notice } from '../../../shell/kit/layout/Notice';
import { useT } from '../../../shell/language/useT';
import { useStore } from '../../../shell/store/useStore';
import styles from './EditorSheet.module.css';
import { EMAIL, type FormProps, GUID, looksWrong, type ProfileForm } from './form';

/**
 * The form fields edited as plain text; bound and warning accept no other keys.
 */
type TextKey = 'name' | 'tenantDomain' | 'tenantId' | 'contactName' | 'contactEmail';

/** Name, tenant, contact and report language. An odd tenant id or address gets a warning, but can be saved. */
export function DetailFields({ form, onChange }: FormProps) {
  const { editor } = useT().profiles;
  // Builds the value and the handler for one field: for the key name it reads form.name and
  // reports an object holding only name.
  const bound = (key: TextKey) => ({ value: form[key], onChange: (value: string) => onChange({ [key]: value }) });
  // Gives false when the text passes, so the tenant id falls back to its usual hint, while the
  // email address then has none.
  const warning = (key: TextKey, pattern: RegExp, text: string) =>
    looksWrong(form[key], pattern) && <span className={styles.warning}>{text}</span>;
  return (
    <>
      <Field label={editor.name}>
        <TextInput autoFocus placeholder={editor.nameExample} {...bound('name')} />
      </Field>
      <Notice tone="accent" icon={Info}>
        {editor.tenantHint}
      </Notice>
      <div className={styles.pairs}>
        <Field label={editor.domain} hint={editor.domainHint}>
          <TextInput mono placeholder="contoso.onmicrosoft.com" {...bound('tenantDomain')} />
        </Field>
        <Field label={editor.tenantId} hint={warning('tenantId', GUID, editor.notGuid) || editor.forceOnly}>
          <TextInput mono placeholder={editor.leaveEmpty} {...bound('tenantId')} />
        </Field>
        <Field label={editor.contact}>
          <TextInput placeholder={editor.contactName} {...bound('contactName')} />
        </Field>
        <Field label={editor.email} hint={warning('contactEmail', EMAIL, editor.checkEmail)}>
          <TextInput inputMode="email" placeholder={editor.emailExample} {...bound('contactEmail')} />
        </Field>
      </div>
      <LanguageField form={form} onChange={onChange} />
    </>
  );
}

function LanguageField({ form, onChange }: FormProps) {
  const { editor } = useT().profiles;
  // The language that follows from the settings. It is named in the first option, so the user sees
  // what the default stands for at present.
  const fallback = useStore((state) => reportLanguageFor(state.settings));
  // A language id that LANGUAGES does not list is shown as it is.
  const fallbackName = LANGUAGES.find(({ id }) => id === fallback)?.native ?? fallback;
  return (
    <Field label={editor.reportLanguage} hint={editor.reportLanguageHint}>
      <Select<ProfileForm['reportLanguage']>
        icon={Languages}
        value={form.reportLanguage}
        onChange={(reportLanguage) => onChange({ reportLanguage })}
        options={[
          { value: '', label: editor.reportLanguageDefault(fallbackName) },
          ...LANGUAGES.map(({ id, native }) => ({ value: id, label: native })),
        ]}
      />
    </Field>
  );
}
