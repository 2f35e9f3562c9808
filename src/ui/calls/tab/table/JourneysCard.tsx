/*
 * Shows one window's journeys with a filter bar above and a button for more below. Filter, period,
 * masking, language and limit form one query, which useAnswer puts for the data set; its answer
 * brings the rows and the total from which the number still hidden follows. Paging asks for a
 * longer list from the start rather than for a further slice. Until an answer or a failure is
 * there, a progress display stands in for the table, and a total of zero is explained by NoRows.
 */
import { useMemo, useRef, useState } from 'react';
import type { AnalysisWindow } from '../../../../calls/time/windows';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { useLang } from '../../../shell/language/useLang';
import { MoreButton, PAGE } from '../../display/paging';
import { useCallText } from '../../display/useCallText';
import { NO_FILTER } from '../../worker/journeyFilter';
import type { DatasetOutline, WindowOverview } from '../../worker/protocol';
import { useAnswer } from '../../worker/useAnswer';
import { Working } from '../Progress';
import { FilterBar } from './FilterBar';
import { JourneyTable } from './JourneyTable';
import styles from './table.module.css';

interface JourneysCardProps {
  readonly dataset: DatasetOutline;
  readonly overview: WindowOverview;
  readonly period: AnalysisWindow;
  readonly mask: boolean;
  readonly selectedId?: string;
  readonly onSelect: (journeyId: string | undefined) => void;
}

export function JourneysCard({ dataset, overview, period, mask, selectedId, onSelect }: JourneysCardProps) {
  const lang = useLang();
  const [filter, setFilter] = useState(NO_FILTER);
  // The limit is stored together with the filter and period it was raised for, so that it can be
  // told whether it still applies.
  const [paged, setPaged] = useState({ filter, period, limit: PAGE });
  // Both are compared by reference. After two clicks the limit is three pages; a new filter or
  // period brings it back to one in the same render, so no query goes out with the old limit.
  const limit = paged.filter === filter && paged.period === period ? paged.limit : PAGE;
  // Memoized so that useAnswer gets the same object until one of the parts changes.
  const query = useMemo(() => ({ window: period, filter, mask, lang, limit }), [period, filter, mask, lang, limit]);
  const { answer: page, failure, pending } = useAnswer('rows', query, dataset);
  // A total of 250 with 100 rows on the page leaves 150 hidden. Without an answer it is 0, which
  // also keeps the button away.
  const hidden = page ? page.total - page.rows.length : 0;
  const card = useRef<HTMLDivElement>(null);

  function showMore() {
    // The button goes with the last page. From the last row the arrows lead on.
    const openers = card.current?.querySelectorAll<HTMLElement>('tbody button') ?? [];
    // At most a page hidden means that this click fetches all the rest; exactly one page counts
    // too. The focus has to move before the button is taken away, or it would be lost with it.
    if (hidden <= PAGE) [...openers].at(-1)?.focus({ preventScroll: true });
    setPaged({ filter, period, limit: limit + PAGE });
  }

  return (
    <Card ref={card} pad={false} className={styles.card} aria-busy={pending}>
      <FilterBar filter={filter} onChange={setFilter} runs={dataset.runs} overview={overview} mask={mask} />
      {!page && !failure && <Working records={dataset.recordCount} />}
      {failure && <p className={styles.nothing}>{failure}</p>}
      {page?.total === 0 && <NoRows overview={overview} />}
      {page && page.total > 0 && (
        <JourneyTable rows={page.rows} zone={period.zone} mask={mask} selectedId={selectedId} onSelect={onSelect} />
      )}
      {hidden > 0 && (
        <div className={styles.more}>
          <MoreButton hidden={hidden} onClick={showMore} />
        </div>
      )}
    </Card>
  );
}

function NoRows({ overview: { stats, coverage } }: { readonly overview: WindowOverview }) {
  const texts = useCallText();
  // The window does hold journeys, so an empty page here comes from the filter.
  if (stats.journeys > 0) return <p className={styles.nothing}>{texts.noMatches}</p>;
  // A zero that was confirmed gets its own text; with any other coverage the general text and its
  // note appear.
  if (coverage.status === 'confirmed-zero') return <p className={styles.nothing}>{texts.confirmedZero}</p>;
  return (
    <p className={styles.nothing}>
      {texts.emptyWindow}
      <small className="faint">{texts.emptyWindowNote}</small>
    </p>
  );
}
