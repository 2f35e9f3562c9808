/*
 * Renders the on/off choices of the sheet in two groups, one for additions to the report and one
 * for its layout. Both draw their rows with `ToggleRow` and answer a switch with a whole new form.
 * Masking alone goes through `withMasking`, because it can change the profile as well.
 */
import { Eye, EyeOff, GitCompareArrows, Network, Paperclip, PhoneIncoming } from 'lucide-react';
import { callText } from '../../../calls/texts/callTexts';
import { SwitchRow, type SwitchRowProps } from '../../shell/kit/controls/SwitchRow';
import { useLang } from '../../shell/language/useLang';
import { useT } from '../../shell/language/useT';
import { type FormProps, withMasking } from './form';
import { Group } from './Group';
import styles from './Switches.module.css';

/**
 * Each name is a form field and also the key of a label and description in `t.toggles`, so a new
 * entry needs both.
 */
const LAYOUT_FIELDS = [
  'includeCoverPage',
  'includeToc',
  'includeHealthChecks',
  'includeHeader',
  'includeFooter',
] as const;

/**
 * `includeSbc` and `includeCalls` count as on unless they are exactly false, so settings that lack
 * them show these rows switched on. Changes need an older export: without one the row is off and
 * disabled, but the value in the form is left as it was.
 */
export function Extras({ form, onChange, hasPrevious }: FormProps & { readonly hasPrevious: boolean }) {
  const t = useT().reports.pdf;
  const calls = callText(useLang());
  return (
    <Group title={t.extras}>
      <div className={styles.rows}>
        <ToggleRow
          icon={form.maskPii ? EyeOff : Eye}
          label={t.mask}
          description={t.maskDesc}
          checked={form.maskPii}
          onChange={(on) => onChange(withMasking(form, on))}
        />
        <ToggleRow
          icon={GitCompareArrows}
          label={t.changes}
          description={hasPrevious ? t.changesDesc : t.changesNone}
          checked={form.includeChanges && hasPrevious}
          disabled={!hasPrevious}
          onChange={(includeChanges) => onChange({ ...form, includeChanges })}
        />
        <ToggleRow
          icon={Paperclip}
          label={t.appendix}
          description={t.appendixDesc}
          checked={form.includeAppendix}
          onChange={(includeAppendix) => onChange({ ...form, includeAppendix })}
        />
        <ToggleRow
          icon={Network}
          label={t.sbcChapter}
          description={t.sbcChapterDesc}
          checked={form.includeSbc !== false}
          onChange={(includeSbc) => onChange({ ...form, includeSbc })}
        />
        <ToggleRow
          icon={PhoneIncoming}
          label={calls.report.title}
          description={calls.exportOption.bodyLater}
          checked={form.includeCalls !== false}
          onChange={(includeCalls) => onChange({ ...form, includeCalls })}
        />
      </div>
    </Group>
  );
}

/**
 * `includeHealthChecks` does more than layout: switched off, it also takes the health checks out
 * of the sections that count, which can leave the sheet with nothing to print.
 */
export function LayoutSwitches({ form, onChange }: FormProps) {
  const t = useT().reports.pdf;
  return (
    <Group title={t.layout}>
      <div className={styles.rows}>
        {LAYOUT_FIELDS.map((field) => {
          const [label, description] = t.toggles[field];
          return (
            <ToggleRow
              key={field}
              label={label}
              description={description}
              checked={Boolean(form[field])}
              onChange={(on) => onChange({ ...form, [field]: on })}
            />
          );
        })}
      </div>
    </Group>
  );
}

/**
 * Repeats `disabled` on the frame, so that the whole row is marked and not just the switch. When
 * it is undefined, React leaves the attribute out.
 */
export function ToggleRow(row: SwitchRowProps) {
  return (
    <div className={styles.row} aria-disabled={row.disabled}>
      <SwitchRow {...row} />
    </div>
  );
}
