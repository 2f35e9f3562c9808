/*
 * Draws the parts of the editor that settle where a table's times and tenant come from: the zone
 * and date order, the customer, the period and the moment of the export. The sections keep no
 * state of their own: they show values from `st` and send an edit through `onChange` as a patch of
 * just the fields it touches. What is asked depends on the inspected table, so a question that the
 * file answers itself turns into plain text or is left out.
 */
import { distinct } from '../../../../core/collections';
import type { CustomerProfile } from '../../../../core/profiles/record';
import { Chip } from '../../../shell/kit/controls/Chip';
import { Checkbox } from '../../../shell/kit/fields/Checkbox';
import { DateInput } from '../../../shell/kit/fields/DateInput';
import { Field } from '../../../shell/kit/fields/Field';
import { Select, type SelectOption } from '../../../shell/kit/fields/Select';
import { useCallText } from '../../display/useCallText';
import { COMMON_ZONES } from '../../display/zones';
import { colInfo, isUtcBased } from '../partState';
import { FIXED_OFFSETS } from './choices';
import styles from './editor.module.css';
import { type PartProps, Section } from './Section';

/**
 * The empty value stands for a zone that is not chosen yet, as in a new `PartState`. The tab's
 * zone goes through `distinct` with the common ones, so it is listed once even when it is one of
 * them.
 */
function zoneOptions(tabZone: string): SelectOption<string>[] {
  return [
    { value: '', label: '—' },
    ...distinct([tabZone, ...COMMON_ZONES]).map((value) => ({ value, label: value, group: 'IANA' })),
    ...FIXED_OFFSETS.map((value) => ({ value, label: `UTC${value}`, group: 'UTC offset (Power BI)' })),
  ];
}

export function ZoneSection({ part, st, onChange, zone }: PartProps & { readonly zone: string }) {
  const { wizard: t } = useCallText();
  // Both belong to the column mapped as the start time, so a new mapping can change what is asked
  // here. The chips need two formats or more, because `timeOf` takes a single format without a
  // choice.
  const { formats, zoned } = colInfo(part, st);
  // When this holds, `timeOf` reads the times as UTC and ignores `st.zone`, so there is nothing to
  // select.
  const known = isUtcBased(part, st);
  const reason = zoned ? t.timeZoned : t.timeUtc;
  return (
    <Section title={t.timeTitle} hint={known ? reason : t.timeAsk}>
      {!known && (
        <Select
          aria-label={t.timeTitle}
          value={st.zone}
          options={zoneOptions(zone)}
          onChange={(chosen) => onChange({ zone: chosen })}
        />
      )}
      {formats.length > 1 && (
        <div className={styles.orders}>
          {t.dateFormat}
          {formats.map((dateFormat) => (
            <Chip key={dateFormat} active={dateFormat === st.dateFormat} onClick={() => onChange({ dateFormat })}>
              {t.dateFormats[dateFormat]}
            </Chip>
          ))}
        </div>
      )}
    </Section>
  );
}

/**
 * Asks for a confirmation only when the file names no tenant, which is also the one case where
 * `problemsOf` looks at `tenantConfirmed`. Tenants found in the file are merely shown here;
 * whether they fit the customer is decided in `problemsOf`.
 */
export function TenantSection({ part, st, onChange, profile }: PartProps & { readonly profile: CustomerProfile }) {
  const { wizard: t } = useCallText();
  return (
    <Section title={t.tenantTitle}>
      {part.fileTenants.length > 0 ? (
        <p>{t.tenantFile({ tenant: part.fileTenants.join(', ') })}</p>
      ) : (
        <Checkbox checked={st.tenantConfirmed} onChange={(tenantConfirmed) => onChange({ tenantConfirmed })}>
          {t.tenantConfirm({ customer: profile.name, tenant: profile.tenantDomain || profile.tenantId || '' })}
        </Checkbox>
      )}
    </Section>
  );
}

export function PeriodSections({ st, onChange, zone }: PartProps & { readonly zone: string }) {
  const { wizard: t } = useCallText();
  // The basis 'user' also covers a period that `suggestPeriod` took from the start times in the
  // file. An empty start gives an empty origin, and the hint then adds just the zone in which both
  // ends are read.
  const origin = st.basis === 'parameters.json' ? t.periodFromParams : st.from && t.periodFromObserved;
  return (
    <>
      <Section title={t.periodTitle} hint={`${t.periodHint} ${origin} (${zone})`}>
        <div className={styles.pair}>
          <Field label={t.from}>
            <DateInput type="datetime-local" value={st.from} onChange={(from) => onChange({ from, basis: 'user' })} />
          </Field>
          <Field label={t.to}>
            <DateInput type="datetime-local" value={st.to} onChange={(to) => onChange({ to, basis: 'user' })} />
          </Field>
        </div>
      </Section>
      <Section title={t.extractedTitle} hint={t.extractedHint}>
        <div className={styles.pair}>
          <DateInput
            type="datetime-local"
            aria-label={t.extractedTitle}
            value={st.extracted}
            onChange={(extracted) => onChange({ extracted })}
          />
        </div>
      </Section>
    </>
  );
}
