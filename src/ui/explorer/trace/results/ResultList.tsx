/*
 * Lists the hits of a search as a listbox that grows by a page at a time. The cursor, the page
 * limit and the key handling live in the ResultCursor that comes in, while this component draws
 * the rows that useVirtualRows gives it and ties their ids to the cursor. A click or Enter goes
 * back through that same cursor object, so the mouse and the keyboard move one shared place.
 */
import { Search } from 'lucide-react';
import { useRef } from 'react';
import { count, fmt, type TraceTexts } from '../../../../models/trace/texts';
import { Button } from '../../../shell/kit/controls/Button';
import { Kbd } from '../../../shell/kit/controls/Kbd';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { EmptyState } from '../../../shell/kit/layout/EmptyState';
import { useVirtualRows } from '../../../shell/kit/lists/useVirtualRows';
import { formatNumber } from '../../../shell/language/format';
import { useTopOnChange } from '../../circuit/useTopOnChange';
import styles from './ResultList.module.css';
import { ResultRow } from './ResultRow';
import { PAGE, type ResultCursor } from './useResultCursor';

/** As in the style sheet. */
const ROW_HEIGHT = 46;

interface ResultListProps {
  readonly results: ResultCursor;
  /** The text of the search field, which may be a keystroke ahead of `searched`. */
  readonly typed: string;
  /**
   * The text that the hits belong to. The rows mark this one and not `typed`, so that the marks
   * fit the hits on screen.
   */
  readonly searched: string;
  readonly selected?: string;
  readonly t: TraceTexts;
}

export function ResultList({ results, typed, searched, selected, t }: ResultListProps) {
  // `hits` is everything found and `shown` the pages opened so far. The head counts the first; the
  // rows and their set size go by the second.
  const { hits, shown } = results;
  // The handle in results.rows lets the cursor reveal a row by its index, even one that is not
  // drawn at that moment.
  const { listRef, rows, before, after } = useVirtualRows({
    items: shown,
    rowHeight: ROW_HEIGHT,
    overscan: 3,
    ref: results.rows,
  });
  const content = useRef<HTMLDivElement>(null);
  useTopOnChange(content, hits);
  // With 200 hits and 80 shown, 120 are hidden and the button offers 80 more; after that click it
  // offers the last 40.
  const hidden = hits.length - shown.length;

  // The focus moves before the limit grows, because a focused button that is removed would drop
  // the focus to the page.
  function showMore() {
    // The button goes with the last page.
    if (hidden <= PAGE) document.getElementById(results.listId)?.focus({ preventScroll: true });
    results.showMore();
  }

  // The listbox can be reached with Tab only when it has hits, and it then handles the same keys
  // as the cursor does elsewhere. Focus stays on the list itself; aria-activedescendant names the
  // row of the cursor.
  return (
    <Card pad={false} className={styles.card}>
      <div className={styles.head}>
        <output>{count(t.results, formatNumber(hits.length))}</output>
        <span>
          <Kbd>↑</Kbd>
          <Kbd>↓</Kbd>
          {t.navigate}
          <Kbd>↵</Kbd>
          {t.select}
        </span>
      </div>
      <div className={styles.scroller}>
        <div ref={content}>
          {hits.length === 0 && (
            <EmptyState compact icon={Search} title={fmt(t.noResults, { q: typed })} body={t.noResultsHint} />
          )}
          <div
            ref={listRef}
            id={results.listId}
            role="listbox"
            tabIndex={hits.length > 0 ? 0 : -1}
            style={{ paddingTop: before, paddingBottom: after }}
            aria-label={t.title}
            aria-busy={typed !== searched}
            aria-activedescendant={results.fieldProps['aria-activedescendant']}
            onKeyDown={results.onKeyDown}
          >
            {rows.map(({ item: hit, index, key }) => (
              <ResultRow
                key={key}
                id={results.rowId(index)}
                hit={hit}
                query={searched}
                active={hit.node.ref === selected}
                cursor={index === results.cursor}
                index={index}
                total={shown.length}
                t={t}
                onPick={results.pickRow}
              />
            ))}
          </div>
          {hidden > 0 && (
            <Button variant="ghost" size="sm" className={styles.more} onClick={showMore}>
              {fmt(t.showMore, { n: Math.min(PAGE, hidden) })}
            </Button>
          )}
        </div>
      </div>
    </Card>
  );
}
