/*
 * Shows the import runs of a data set in a card that starts closed, with their number in a badge
 * on the header button. The list exists in the page only while the card is open. The remaining
 * props go unchanged to each run's block, so what a block needs besides its run must come from the
 * caller.
 */
import { ChevronDown, FileSpreadsheet } from 'lucide-react';
import { useState } from 'react';
import { compareText } from '../../../core/text';
import { Badge } from '../../shell/kit/figures/Badge';
import { Card } from '../../shell/kit/layout/cards/Card';
import { useCatchFocus } from '../../shell/kit/layout/catchFocus';
import { IconChip } from '../../shell/kit/layout/IconChip';
import { useCallText } from '../display/useCallText';
import type { DatasetOutline } from '../worker/protocol';
import { RunBlock, type RunBlockProps } from './RunBlock';
import styles from './runs.module.css';

export interface RunsListProps extends Omit<RunBlockProps, 'run'> {
  readonly dataset: DatasetOutline;
}

export function RunsList({ dataset: { runs }, ...block }: RunsListProps) {
  const t = useCallText();
  const [open, setOpen] = useState(false);
  const list = useCatchFocus<HTMLUListElement>(runs);
  // Comparing right with left puts the latest import first. The order is that of the importedAt
  // text, so it is chronological only if that text sorts like time. toSorted returns a new array
  // and leaves the data set's own untouched.
  const newestFirst = runs.toSorted((left, right) => compareText(right.importedAt, left.importedAt));
  return (
    <Card pad={false}>
      <h2 className="section-title">
        <button type="button" className={styles.header} aria-expanded={open} onClick={() => setOpen(!open)}>
          <IconChip icon={FileSpreadsheet} />
          {t.manageRuns} <Badge>{runs.length}</Badge>
          <ChevronDown size={16} className={styles.chevron} />
        </button>
      </h2>
      {open && (
        <ul ref={list} tabIndex={-1} className={styles.runs}>
          {newestFirst.map((run) => (
            <RunBlock key={run.id} run={run} {...block} />
          ))}
        </ul>
      )}
    </Card>
  );
}
