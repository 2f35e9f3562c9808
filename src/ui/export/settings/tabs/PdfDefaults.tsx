/*
 * Edits the stored PDF defaults: report language, author name, paper, quality, switches and
 * sections. The controls show the settings passed in and send each change straight to `save`;
 * there is no button that saves them all together. Most changes travel through `set` as a few
 * fields, while a section switch sends a change of its own, naming the section and whether it is
 * included. Only the name is handled in two stages, typed first and handed over when the field is
 * left.
 */
import { Languages } from 'lucide-react';
import { APP_AUTHOR } from '../../../../core/constants';
import { isLang, LANGUAGES } from '../../../../core/languages';
import { ALL_SECTIONS, PAGE_SIZES, type PdfSettings } from '../../../../core/settings/reportOptions';
import { Segmented } from '../../../shell/kit/controls/Segmented';
import { SwitchRow } from '../../../shell/kit/controls/SwitchRow';
import { TextInput } from '../../../shell/kit/fields/TextInput';
import { useEntry } from '../../../shell/kit/fields/useEntry';
import { IconChip } from '../../../shell/kit/layout/IconChip';
import { useT } from '../../../shell/language/useT';
import { cleanName } from '../../studio/form';
import { ControlRow, SectionCard, SettingRow } from '../SectionCard';
import { pdfChange, sectionChange } from '../saveSettings';
import styles from './PdfDefaults.module.css';
import type { TabProps } from './tabProps';

/**
 * Each value is also the key of its label in the settings texts, so a new quality needs a text of
 * the same name.
 */
const QUALITIES = ['standard', 'high'] as const;

/**
 * Names of settings fields, in the order of their rows. Each also picks its label from
 * `t.pdfToggles`, so a new entry needs both the field and the text.
 */
const TOGGLES = [
  'includeCoverPage',
  'includeToc',
  'includeHealthChecks',
  'includeHeader',
  'includeFooter',
  'includeChanges',
  'includeAppendix',
  'maskPii',
] as const;

/**
 * An unset report language is shown as the extra choice `app`. That value is no language, so
 * choosing it sends undefined, and the report follows the app again.
 */
export function PdfDefaults({ settings: { defaultPdf: options }, save }: TabProps) {
  const { settings: t, logic } = useT();
  // Takes only the fields that a control changes. `pdfChange` wants a function, but this one
  // ignores whatever it is given, since no new value here depends on an old one.
  const set = (fields: Partial<PdfSettings>) => save(pdfChange(() => fields));
  return (
    <>
      <SectionCard title={t.reportLanguage} description={t.reportLanguageDesc}>
        <ControlRow>
          <IconChip icon={Languages} />
          <Segmented
            label={t.reportLanguage}
            value={options.reportLanguage ?? 'app'}
            options={[
              { value: 'app', label: t.sameAsApp },
              ...LANGUAGES.map(({ id, native }) => ({ value: id, label: native })),
            ]}
            onChange={(choice) => set({ reportLanguage: isLang(choice) ? choice : undefined })}
          />
        </ControlRow>
      </SectionCard>
      <SectionCard title={t.preparedBy} description={t.preparedByDesc}>
        <PreparedBy stored={options.preparedBy ?? APP_AUTHOR} onCommit={(preparedBy) => set({ preparedBy })} />
      </SectionCard>
      <PageOptions options={options} set={set} />
      <SectionCard title={t.defaultSections}>
        <div className={styles.sections}>
          {ALL_SECTIONS.map((section) => (
            <SwitchRow
              key={section}
              label={logic.sections[section]}
              checked={options.sections.includes(section)}
              onChange={(included) => save(sectionChange(section, included))}
            />
          ))}
        </div>
      </SectionCard>
    </>
  );
}

interface PreparedByProps {
  /**
   * The caller falls back to the app's author only for null or undefined, so a name that was
   * emptied on purpose arrives here as empty.
   */
  readonly stored: string;
  readonly onCommit: (name: string) => Promise<void>;
}

/**
 * Enter does not commit by itself. It takes the focus away, so that it ends in the same `leave` as
 * a click elsewhere and a name has one path to `onCommit`.
 */
function PreparedBy({ stored, onCommit }: PreparedByProps) {
  const t = useT().settings;
  const { entry, setEntry, leave } = useEntry(stored, cleanName, onCommit);
  return (
    <TextInput
      className={styles.preparedBy}
      aria-label={t.preparedBy}
      placeholder={t.preparedByPlaceholder}
      maxLength={80}
      value={entry}
      onChange={setEntry}
      onBlur={leave}
      onKeyDown={(event) => event.key === 'Enter' && event.currentTarget.blur()}
    />
  );
}

interface PageOptionsProps {
  readonly options: PdfSettings;
  readonly set: (fields: Partial<PdfSettings>) => void;
}

/**
 * Paper sizes are their own labels, while qualities and switches look theirs up. The switches
 * compare with `=== true`, which gives a real boolean for an unset field too and shows it as off.
 */
function PageOptions({ options, set }: PageOptionsProps) {
  const t = useT().settings;
  return (
    <SectionCard title={t.page} description={t.pageDesc}>
      <SettingRow title={t.pageSize}>
        <Segmented
          label={t.pageSize}
          value={options.pageSize}
          options={PAGE_SIZES.map((value) => ({ value, label: value }))}
          onChange={(pageSize) => set({ pageSize })}
        />
      </SettingRow>
      <SettingRow title={t.quality}>
        <Segmented
          label={t.quality}
          value={options.quality}
          options={QUALITIES.map((value) => ({ value, label: t[value] }))}
          onChange={(quality) => set({ quality })}
        />
      </SettingRow>
      <hr />
      <div>
        {TOGGLES.map((field) => (
          <SwitchRow
            key={field}
            label={t.pdfToggles[field]}
            checked={options[field] === true}
            onChange={(on) => set({ [field]: on })}
          />
        ))}
      </div>
    </SectionCard>
  );
}
