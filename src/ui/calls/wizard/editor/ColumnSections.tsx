/*
 * Lets the user correct how a table is read: which source it comes from, which column fills which
 * field, and what the first rows then look like. The sections keep no copy of the choices; each
 * change goes out through onChange as a patch and comes back in the state. The source determines
 * which fields are required or essential, by way of its entry in PROFILES.
 */
import { useState } from 'react';
import type { TableInspection } from '../../../../calls/inspection/record';
import { type CallField, type ColumnMapping, MAPPABLE_FIELDS } from '../../../../calls/sources/fields';
import type { SourceProfile } from '../../../../calls/sources/profile';
import { FILE_SOURCES } from '../../../../calls/sources/profile';
import { PROFILES } from '../../../../calls/sources/profiles';
import { distinct } from '../../../../core/collections';
import { Chip } from '../../../shell/kit/controls/Chip';
import { Select } from '../../../shell/kit/fields/Select';
import { catchFocus } from '../../../shell/kit/layout/catchFocus';
import { Notice } from '../../../shell/kit/layout/Notice';
import { Table } from '../../../shell/kit/lists/Table';
import { useColon } from '../../../shell/language/useLang';
import { useCallText } from '../../display/useCallText';
import { sampleOf, shownFields, sourcePatch } from './choices';
import styles from './editor.module.css';
import { type PartProps, Section } from './Section';

/**
 * A new choice is patched from the part and the chosen source alone, without the current mapping.
 * The hint follows from the state too.
 */
export function SourceSection({ part, st: { source }, onChange }: PartProps) {
  const t = useCallText();
  const colon = useColon();
  // Shown only while the selection equals the suggestion; after another choice just the profile's
  // status is left, or the note for an unrecognised file if the choice is manual.
  const detected = source === part.suggested ? `${t.wizard.detected}${colon}${t.source[source]} — ` : '';
  return (
    <Section title={t.wizard.sourceType}>
      <Select
        aria-label={t.wizard.sourceType}
        value={source}
        options={FILE_SOURCES.map((value) => ({ value, label: t.source[value] }))}
        onChange={(chosen) => onChange(sourcePatch(part, chosen))}
      />
      <p className={styles.hint}>
        {source === 'manual' ? `${t.wizard.notRecognised} ` : detected}
        {t.profileStatus[PROFILES[source].status]}
      </p>
    </Section>
  );
}

/**
 * Each select sends the whole mapping with one field replaced. The empty option is stored as
 * undefined, which makes the field count as lacking again.
 */
export function MappingSection({ part, st, onChange }: PartProps) {
  const t = useCallText();
  const colon = useColon();
  // Set by the button and not taken back here, so the longer list stays until the section is
  // mounted anew.
  const [all, setAll] = useState(false);
  const profile = PROFILES[st.source];
  const fields = shownFields(st, all);
  // The fields shown without the button, kept beside the current list to tell which selects are
  // new. Those get catchFocus, because the button that had the focus may be gone.
  const atFirst = shownFields(st, false);
  // Only a manual source offers the button. If 20 fields can be mapped and 6 are shown, it
  // announces 14; for a known source the count is 0.
  const hidden = st.source === 'manual' ? MAPPABLE_FIELDS.length - fields.length : 0;
  // Covers fields never mapped as well as those set back to the empty option. It warns but blocks
  // nothing here.
  const lacking = profile.essential.filter((field) => !st.mapping[field]);
  // The empty value comes first and means "not mapped". Distinct keeps option values unique:
  // headers "Id", "", "Id" give just the empty option and "Id".
  const options = distinct(['', ...part.headers]).map((value) => ({ value, label: value || t.wizard.notMapped }));
  return (
    <Section title={t.wizard.mapping} hint={t.wizard.mappingHint}>
      <div className={styles.mapping}>
        {fields.map((field) => (
          <div key={field} className={styles.field}>
            <span data-tip={field}>
              {t.field[field]}
              <Weight field={field} profile={profile} />
            </span>
            <Select
              // The first of those that the button showed takes its focus.
              ref={atFirst.includes(field) ? undefined : catchFocus}
              aria-label={t.field[field]}
              data-tip={st.mapping[field]}
              value={st.mapping[field] ?? ''}
              options={options}
              onChange={(header) => onChange({ mapping: { ...st.mapping, [field]: header || undefined } })}
            />
          </div>
        ))}
      </div>
      {hidden > 0 && (
        <div>
          <Chip onClick={() => setAll(true)}>{t.wizard.moreFields(hidden)}</Chip>
        </div>
      )}
      {lacking.length > 0 && (
        <Notice tone="warn">
          <b>
            {t.wizard.cannot}
            {colon}
          </b>
          {lacking.map((field) => t.field[field]).join(', ')}
        </Notice>
      )}
    </Section>
  );
}

function Weight({ field, profile }: { readonly field: CallField; readonly profile: SourceProfile }) {
  // Checked first, so a field that is both required and essential gets the asterisk and not the
  // dot.
  if (profile.required.includes(field)) return <b data-tone="fail"> *</b>;
  // For a field that is neither, this yields false, which React draws as nothing.
  return profile.essential.includes(field) && <b data-tone="warn"> •</b>;
}

interface SampleProps {
  readonly part: TableInspection;
  readonly mapping: ColumnMapping;
  readonly mask: boolean;
}

/**
 * Recomputed from the mapping at each render, so a changed column shows in the sample at once. The
 * mask goes to sampleOf, and the cells print the values it returns unchanged.
 */
export function SampleSection({ part, mapping, mask }: SampleProps) {
  const t = useCallText();
  const { fields, rows } = sampleOf(part, mapping, mask);
  // Without a mapped field or without rows, the whole section is left out, heading included.
  if (fields.length === 0 || rows.length === 0) return null;
  return (
    <Section title={t.wizard.sample}>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: a wide table must scroll from the keyboard too */}
      <div className={styles.sample} tabIndex={0}>
        <Table aria-label={t.wizard.sample}>
          <thead>
            <tr>
              {fields.map((field) => (
                <th key={field}>{t.field[field]}</th>
              ))}
            </tr>
          </thead>
          <tbody>
            {[...rows.entries()].map(([at, values]) => (
              <tr key={at}>
                {fields.map((field) => (
                  <td key={field}>{values[field]}</td>
                ))}
              </tr>
            ))}
          </tbody>
        </Table>
      </div>
    </Section>
  );
}
