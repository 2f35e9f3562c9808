/*
 * Draws the editor of one table: its name and facts, its issues and, while it is included and not
 * refused, the sections that edit it. The caller owns the state and works out the problems, which
 * end up as warning lines below the sections. `part`, `st` and `onChange` travel together as
 * `editing`, so the editing sections share one source of truth and one way to change it.
 */
import { TriangleAlert } from 'lucide-react';
import type { TableInspection } from '../../../../calls/inspection/record';
import type { CustomerProfile } from '../../../../core/profiles/record';
import { Checkbox } from '../../../shell/kit/fields/Checkbox';
import { useCallText } from '../../display/useCallText';
import { IssueList } from '../IssueList';
import { MarkedLines } from '../MarkedLines';
import { isRefused, partName } from '../partState';
import { type Problem, problemLines } from '../problems';
import { MappingSection, SampleSection, SourceSection } from './ColumnSections';
import styles from './editor.module.css';
import { PeriodSections, TenantSection, ZoneSection } from './OriginSections';
import type { PartProps } from './Section';

export interface PartEditorProps extends PartProps {
  readonly problems: readonly Problem[];
  readonly profile: CustomerProfile;
  readonly zone: string;
  readonly mask: boolean;
  /** The file has more parts, so this one can be left out. */
  readonly multi: boolean;
}

export function PartEditor({ problems, profile, zone, mask, multi, ...editing }: PartEditorProps) {
  const t = useCallText();
  const { part, st, onChange } = editing;
  const name = partName(part.file);
  // A refused part cannot be ticked, and its sections stay hidden even if its state says that it
  // is included.
  const refused = isRefused(part);
  return (
    <fieldset className={styles.part} aria-label={name}>
      <div className={styles.heading}>
        <h3 className="section-title">
          {multi ? (
            <Checkbox checked={st.include} disabled={refused} onChange={(include) => onChange({ include })}>
              {name}
            </Checkbox>
          ) : (
            name
          )}
        </h3>
        <span className={styles.hint}>{factsOf(part)}</span>
      </div>
      <IssueList issues={part.issues} />
      {st.include && !refused && (
        <>
          <SourceSection {...editing} />
          <MappingSection {...editing} />
          <SampleSection part={part} mapping={st.mapping} mask={mask} />
          <div className={styles.pair}>
            <ZoneSection {...editing} zone={zone} />
            <TenantSection {...editing} profile={profile} />
          </div>
          <PeriodSections {...editing} zone={zone} />
          <MarkedLines lines={problemLines(problems, t).map((text) => ({ icon: TriangleAlert, tone: 'warn', text }))} />
        </>
      )}
    </fieldset>
  );
}

/**
 * The row count becomes text before the filter, since the number 0 would be dropped as falsy while
 * "0" stays. With 120 rows, the encoding utf-8 and a tab, the result is: 120 · utf-8 · "TAB".
 */
function factsOf({ rowCount, encoding, delimiter }: TableInspection): string {
  // A tab would be invisible between the quotes, so it is spelled out. Without a delimiter the
  // value stays falsy and the filter removes it.
  const separator = delimiter && `"${delimiter === '\t' ? 'TAB' : delimiter}"`;
  return [String(rowCount), encoding, separator].filter(Boolean).join(' · ');
}
