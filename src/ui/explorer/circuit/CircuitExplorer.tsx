/*
 * Shows the call flow of a snapshot as a diagram or a table, with a choice of period, a search, a
 * zoom and the details of the selected node. Period and language choose the circuit, the query
 * narrows its lanes, and the result feeds the diagram, the table and the count of warnings alike.
 * The selection is shared too: a pick in either view sets the reference that the detail panel and
 * the trace button use. Changing the period clears it, while changing the view keeps it.
 */
import { LayoutGrid, ListTree, ScanSearch, Search, Table2, TriangleAlert } from 'lucide-react';
import { useCallback, useMemo, useState } from 'react';
import { circuitOf } from '../../../models/circuit/build';
import type { PeriodFilter } from '../../../models/circuit/model';
import { isEmptyGraph } from '../../../models/routing/columnGraph';
import { fmt, traceText } from '../../../models/trace/texts';
import type { Snapshot } from '../../../snapshot/record';
import { Button } from '../../shell/kit/controls/Button';
import { Chip } from '../../shell/kit/controls/Chip';
import { Segmented } from '../../shell/kit/controls/Segmented';
import { SearchField } from '../../shell/kit/fields/SearchField';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { EmptyState } from '../../shell/kit/layout/EmptyState';
import { useWidth } from '../../shell/kit/layout/useWidth';
import { useT } from '../../shell/language/useT';
import { callGraphOf } from '../graph/callGraph';
import { attentionCount } from './attention';
import styles from './CircuitExplorer.module.css';
import { NodeDetail } from './details/NodeDetail';
import { CallFlowDiagram } from './diagram/CallFlowDiagram';
import { RIGHT_MARGIN } from './diagram/diagramLayout';
import { Legend } from './Legend';
import { laneMatcher, matchingLanes } from './search';
import { RouteTable } from './table/RouteTable';
import { ZoomControls } from './ZoomControls';
import { fitTo } from './zoom';

export interface CircuitExplorerProps {
  readonly snapshot: Snapshot;
  /**
   * Read on the first render only. A later change of this prop does not alter the search field.
   */
  readonly initialQuery?: string;
  /**
   * Without it there is no trace button, whatever is selected.
   */
  readonly onTrace?: (ref: string) => void;
}

/** The table chooses a reference without a block, and some blocks have no reference. */
interface Selection {
  readonly block?: string;
  readonly ref?: string;
}

const PERIODS: readonly PeriodFilter[] = ['all', 'open', 'closed', 'holiday'];

export function CircuitExplorer({ snapshot, initialQuery = '', onTrace }: CircuitExplorerProps) {
  const { viz, lang } = useT();
  const texts = viz.circuit;
  const traceTexts = traceText(lang);
  const [period, setPeriod] = useState<PeriodFilter>('all');
  const [query, setQuery] = useState(initialQuery);
  const [onlyMatches, setOnlyMatches] = useState(true);
  // Undefined means that the diagram follows the width of its box. A number is a scale that the
  // user chose, and it stays when the box is resized.
  const [zoom, setZoom] = useState<number>();
  const [view, setView] = useState<'graph' | 'table'>('graph');
  const [{ block, ref }, setSelection] = useState<Selection>({});
  const [boxRef, boxWidth] = useWidth();

  // The graph serves the detail panel, and the circuit below serves the diagram and the table.
  // Both take the same period and language, so that a selected reference is looked up under the
  // same choice.
  const graph = callGraphOf(snapshot, period, lang);
  const full = circuitOf(snapshot, period, lang);
  const match = useMemo(() => laneMatcher(query), [query]);
  // The memo compares `full` by identity, so it saves work only while `circuitOf` returns the same
  // object for the same input. Without a matcher, all lanes count as matching.
  const matching = useMemo(() => (match ? matchingLanes(full, match) : full), [full, match]);
  // With `onlyMatches` off, every lane stays and the matcher is still handed to the views. The
  // warnings are counted from this result, so they cover the lanes on show and not the whole
  // circuit.
  const shown = onlyMatches ? matching : full;
  const flagged = useMemo(() => attentionCount(shown), [shown]);
  // The margin is taken off before fitting, so the fitted scale is for the width that remains.
  const fit = fitTo(boxWidth - RIGHT_MARGIN);
  const scale = zoom ?? fit.scale;
  // Keeps its identity between renders. Called without arguments, it clears the selection.
  const selectBlock = useCallback((block?: string, ref?: string) => setSelection({ block, ref }), []);

  function choosePeriod(chosen: PeriodFilter) {
    // A block or reference of one period need not exist in another. Choosing the current period
    // again keeps the selection.
    if (chosen !== period) setSelection({});
    setPeriod(chosen);
  }

  // This return has to stay below the hooks, since React needs the same hooks in the same order on
  // every render.
  if (isEmptyGraph(graph) && full.lanes.length === 0) {
    return (
      <Card>
        <EmptyState compact icon={ListTree} title={texts.emptyTitle} body={texts.emptyBody} />
      </Card>
    );
  }

  // `as const` keeps the values as the literals `graph` and `table`, which the type of `setView`
  // asks for.
  const views = [
    { value: 'graph', icon: LayoutGrid, tip: texts.diagram },
    { value: 'table', icon: Table2, tip: texts.table },
  ] as const;
  // The keys below matter. Keyed by view, the box is a new element after a switch, so no scroll
  // position carries over from diagram to table. Keyed by period, the diagram starts with fresh
  // state. The search count compares matching lanes with all lanes of the period, say 3 of 12,
  // even while every lane is shown. A pick in the table sets a reference and no block, so it opens
  // the details but marks nothing in the diagram after a switch back.
  return (
    <Card>
      <CardHeader
        icon={ListTree}
        title={texts.title}
        subtitle={texts.subtitle}
        actions={<Segmented value={view} onChange={setView} options={views} />}
      />
      <div className={styles.tools}>
        <Segmented
          label={texts.legendWhen}
          value={period}
          onChange={choosePeriod}
          options={PERIODS.map((value) => ({ value, label: texts.periods[value] }))}
        />
        <SearchField
          className={styles.search}
          value={query}
          onChange={setQuery}
          placeholder={texts.search}
          clearLabel={texts.clear}
        />
        {match && (
          <>
            <output className={styles.found} data-tone={matching.lanes.length > 0 ? 'accent' : 'warn'}>
              {fmt(traceTexts.shown, { n: matching.lanes.length, total: full.lanes.length })}
            </output>
            <Chip active={onlyMatches} onClick={() => setOnlyMatches(!onlyMatches)}>
              {traceTexts.onlyMatches}
            </Chip>
          </>
        )}
      </div>
      <div className={styles.status}>
        {flagged > 0 && (
          <p className={styles.attention} data-tone="warn">
            <TriangleAlert size={14} />
            {texts.warnCount(flagged)}
          </p>
        )}
        {onTrace && ref && (
          <Button variant="secondary" size="sm" onClick={() => onTrace(ref)}>
            <ScanSearch />
            {traceTexts.trace}
          </Button>
        )}
        {view === 'graph' && <ZoomControls scale={scale} fitted={zoom === undefined} onZoom={setZoom} />}
      </div>
      <div className={styles.body}>
        <div key={view} ref={boxRef} className={styles.box}>
          {view === 'graph' ? (
            <>
              <CallFlowDiagram
                key={period}
                model={shown}
                width={fit.width}
                scale={scale}
                selected={block}
                onSelect={selectBlock}
                query={match?.diagram}
              />
              {match && shown.lanes.length === 0 && (
                <EmptyState
                  compact
                  icon={Search}
                  title={fmt(traceTexts.noResults, { q: query.trim() })}
                  body={traceTexts.noResultsHint}
                />
              )}
            </>
          ) : (
            <RouteTable model={shown} match={match} onPick={(ref) => setSelection({ ref })} />
          )}
        </div>
        <NodeDetail graph={graph} snapshot={snapshot} id={ref} onClose={() => setSelection({})} />
      </div>
      <Legend />
    </Card>
  );
}
