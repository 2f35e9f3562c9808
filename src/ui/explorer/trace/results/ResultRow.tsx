/*
 * Draws one hit as an option of the result list, with its label, the reason it was found and its
 * kind. The row holds no state: selection and cursor come in as separate flags, and a click sends
 * its index back.
 */
import { TriangleAlert } from 'lucide-react';
import { memo } from 'react';
import type { TraceHit } from '../../../../models/trace/engine/record';
import type { TraceTexts } from '../../../../models/trace/texts';
import { KindIcon } from '../KindIcon';
import { Highlight } from './Highlight';
import styles from './ResultList.module.css';

export interface ResultRowProps {
  readonly id: string;
  readonly hit: TraceHit;
  /**
   * Marked in the label and, when there is one, in the value that explains the hit.
   */
  readonly query: string;
  /** Its node is the selected one. */
  readonly active: boolean;
  /**
   * The keyboard cursor is on this row. Arrow keys move it without selecting, so it can differ
   * from `active`.
   */
  readonly cursor: boolean;
  /**
   * Counts from 0 within the shown rows; aria-posinset counts from 1, so index 0 is announced as
   * position 1.
   */
  readonly index: number;
  /** How many rows the list has, drawn or not. */
  readonly total: number;
  readonly t: TraceTexts;
  /**
   * Takes the index so that one function can serve all rows. A closure for each row would be new
   * on each render and defeat the memo.
   */
  readonly onPick: (index: number) => void;
}

export const ResultRow = memo(function ResultRow({
  id,
  hit,
  query,
  active,
  cursor,
  index,
  total,
  t,
  onPick,
}: ResultRowProps) {
  // With `why`, the small line names the field and value that matched. Otherwise it shows the
  // node's sub, or the kind if that is empty.
  const { node, why } = hit;
  const kind = t.kinds[node.kind];
  return (
    <button
      id={id}
      type="button"
      role="option"
      tabIndex={-1}
      className={styles.row}
      aria-selected={active}
      aria-posinset={index + 1}
      aria-setsize={total}
      aria-description={why && `${t.fields[why.field]}: ${why.value}`}
      data-cursor={cursor || undefined}
      // The search field keeps the focus, so that typing and the arrows go on after a click.
      onMouseDown={(event) => event.preventDefault()}
      onClick={() => onPick(index)}
    >
      <KindIcon kind={node.kind} size={30} warn={node.warn} />
      <span className={styles.text}>
        <b className="truncate">
          <Highlight text={node.label} query={query} />
        </b>
        <small className="truncate">
          {why ? (
            <>
              {t.fields[why.field]} · <Highlight text={why.value} query={query} />
            </>
          ) : (
            node.sub || kind
          )}
        </small>
        <span className={styles.kind}>
          {node.warn && <TriangleAlert size={13} color="var(--warn)" role="img" aria-label={t.attention} />}
          {kind}
        </span>
      </span>
    </button>
  );
});
