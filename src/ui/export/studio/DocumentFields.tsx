/*
 * Renders the controls for a single report as one part of a larger form. It holds no state: each
 * control reads its field from `form` and hands a whole new form to `onChange`, with the other
 * fields copied over.
 */
import { Languages, UserPen } from 'lucide-react';
import { LANGUAGES } from '../../../core/languages';
import { PAGE_SIZES } from '../../../core/settings/reportOptions';
import { Segmented } from '../../shell/kit/controls/Segmented';
import { TextInput } from '../../shell/kit/fields/TextInput';
import { useT } from '../../shell/language/useT';
import styles from './DocumentFields.module.css';
import type { FormProps } from './form';
import { Group } from './Group';

/** Language, author, paper and quality. */
export function DocumentFields({ form, onChange }: FormProps) {
  // These texts follow the language of the app, not `form.reportLanguage`, so choosing another
  // report language leaves the labels as they are.
  const t = useT().reports.pdf;
  // Each handler copies the `form` of this render, so a second `onChange` in the same event would
  // start from the old form and undo the first. The name is stored as typed and cleaned only when
  // a request is put together; cleaning it at each key would remove the blank at the end before
  // the next word could be typed.
  return (
    <>
      <Group title={t.reportLanguage} icon={Languages} hint={t.reportLanguageHint}>
        <Segmented
          label={t.reportLanguage}
          value={form.reportLanguage}
          onChange={(reportLanguage) => onChange({ ...form, reportLanguage })}
          options={LANGUAGES.map(({ id, native }) => ({ value: id, label: native }))}
        />
      </Group>
      <Group title={t.preparedBy} hint={t.preparedByHint}>
        <TextInput
          icon={UserPen}
          aria-label={t.preparedBy}
          placeholder={t.preparedByPlaceholder}
          maxLength={80}
          value={form.preparedBy}
          onChange={(preparedBy) => onChange({ ...form, preparedBy })}
        />
      </Group>
      <div className={styles.pair}>
        <Group title={t.pageSize}>
          <Segmented
            label={t.pageSize}
            className={styles.wide}
            value={form.pageSize}
            onChange={(pageSize) => onChange({ ...form, pageSize })}
            options={PAGE_SIZES.map((size) => ({ value: size, label: size }))}
          />
        </Group>
        <Group title={t.quality}>
          <Segmented
            label={t.quality}
            className={styles.wide}
            value={form.quality}
            onChange={(quality) => onChange({ ...form, quality })}
            options={[
              { value: 'standard', label: t.standard, tip: t.standardTip },
              { value: 'high', label: t.high, tip: t.highTip },
            ]}
          />
        </Group>
      </div>
    </>
  );
}
