/*
 * Shows the imported rows behind the legs, so that a statement about a journey can be traced to
 * its source. Each leg leads to its record by id, and the record to the import run that brought it
 * in. With a leg selected, only that leg's block remains and it starts open; otherwise the blocks
 * start closed. Records come in unmasked, and their values are masked when a block draws them.
 */
import { FileText } from 'lucide-react';
import { Fragment, useMemo, useState } from 'react';
import type { CallDataset, CallRecord, ImportRun } from '../../../../calls/dataset/record';
import type { CallLeg } from '../../../../calls/journeys/legs/record';
import { maskValues } from '../../../../calls/journeys/masking/maskValues';
import { fieldEntries } from '../../../../calls/sources/fields';
import { indexBy } from '../../../../core/collections';
import { entryOf } from '../../../../core/values';
import { Badge } from '../../../shell/kit/figures/Badge';
import { useColon } from '../../../shell/language/useLang';
import { usePages } from '../../display/paging';
import { useCallText } from '../../display/useCallText';
import { type NumberedLeg, shortId } from '../legs';
import { Section } from '../Section';
import styles from './sections.module.css';

/**
 * Only these two parts of the data set are needed, so a caller may pass a reduced one that holds
 * just the rows of this journey.
 */
export type SourceRows = Pick<CallDataset, 'runs' | 'records'>;

interface SourceEvidenceProps {
  readonly legs: readonly NumberedLeg[];
  readonly dataset: SourceRows;
  readonly mask: boolean;
  readonly selectedLeg?: number;
}

export function SourceEvidence({ legs, dataset, mask, selectedLeg }: SourceEvidenceProps) {
  const { detail } = useCallText();
  // Keyed on the record list itself, so a new data set object with the same list does not rebuild
  // the index.
  const records = useMemo(() => indexBy(dataset.records, ({ id }) => id), [dataset.records]);
  const runs = useMemo(() => indexBy(dataset.runs, ({ id }) => id), [dataset.runs]);
  // Compared with undefined because a leg may carry the number 0.
  const narrowed = selectedLeg !== undefined;
  // The filter runs before paging, so a selected leg shows up even if it would lie on a later page
  // of the full list.
  const [shown, more] = usePages(narrowed ? legs.filter(({ number }) => number === selectedLeg) : legs);
  const aside = narrowed && <Badge>{detail.legLabel({ n: selectedLeg })}</Badge>;
  return (
    <Section title={detail.evidence} icon={FileText} aside={aside}>
      {/* Another selection forgets which blocks the user opened or closed. */}
      <div key={selectedLeg} className={styles.list}>
        {shown.map(({ leg }) => {
          // A leg whose record is not in the data set is left out without a message.
          const record = records.get(leg.recordId);
          if (!record) return null;
          // A missing run is tolerated: the block then lacks the time zone and the tooltips with
          // the mapped columns.
          const run = runs.get(record.runId);
          return <SourceBlock key={leg.id} leg={leg} record={record} run={run} mask={mask} startsOpen={narrowed} />;
        })}
      </div>
      {more}
    </Section>
  );
}

interface SourceRowProps {
  readonly leg: CallLeg;
  readonly record: CallRecord;
  readonly run?: ImportRun;
  readonly mask: boolean;
}

/**
 * Follows the native toggle event to keep the React state in step with the element. The values are
 * rendered only while the block is open, so closed blocks cost no masking or field lookup.
 */
function SourceBlock({ startsOpen, ...row }: SourceRowProps & { readonly startsOpen: boolean }) {
  const { detail, sourceShort } = useCallText();
  // The start value counts only on mounting. It takes effect after a new selection because the
  // list above is keyed by the selected leg and mounts its blocks afresh.
  const [open, setOpen] = useState(startsOpen);
  // The locator's entry, where there is one, is named in place of the file.
  const { source, locator } = row.record;
  return (
    <details className={styles.block} open={open} onToggle={(event) => setOpen(event.currentTarget.open)}>
      <summary>
        <b>{sourceShort[source]}</b> ·{' '}
        <span className="mono">{detail.sourceRow({ file: locator.entry ?? locator.file, row: locator.row })}</span>
        {row.run && ` · ${row.run.time.zone}`}
      </summary>
      {open && <SourceValues {...row} />}
    </details>
  );
}

/**
 * Masks in two ways: record values go through maskValues, while identifiers are shortened by
 * shortId. The tooltip with the full identifier is dropped under the mask, as it would undo the
 * shortening. Fields and id types without a wording show their raw names.
 */
function SourceValues({ leg, record, run, mask }: SourceRowProps) {
  const { detail, field: fieldTexts, idType } = useCallText();
  const colon = useColon();
  return (
    <div className={styles.values}>
      <dl>
        {fieldEntries(maskValues(record.values, mask)).map(([field, value]) => (
          <Fragment key={field}>
            <dt data-tip={run?.mapping[field]}>{entryOf(fieldTexts, field) ?? field}</dt>
            <dd className="mono">{value}</dd>
          </Fragment>
        ))}
      </dl>
      <div className={styles.row}>
        <span className="faint">
          {detail.ids}
          {colon}
        </span>
        {leg.ids.map((id) => (
          <Badge key={`${id.type}:${id.value}`} data-tip={mask ? undefined : id.value}>
            {entryOf(idType, id.type) ?? id.type}
            {colon}
            {shortId(id, mask)}
          </Badge>
        ))}
      </div>
    </div>
  );
}
