/*
 * Ties together the search field, the filters, the result list and the detail of the trace
 * explorer. useTraceSearch holds the query, the filters and the selection, and useResultCursor
 * lets the keyboard move through its hits. A pick from the list, from a station in the detail or
 * by Enter goes back into that search state, which decides whether the detail or the PickPanel is
 * shown. The period lives here, because the picker in the header sets it and the detail reads it.
 */
import { ScanSearch } from 'lucide-react';
import { motion } from 'motion/react';
import { type KeyboardEvent, type ReactNode, useRef, useState } from 'react';
import type { PeriodFilter } from '../../../models/circuit/model';
import { traceText } from '../../../models/trace/texts';
import type { Snapshot } from '../../../snapshot/record';
import { useFadeSwap } from '../../shell/appearance/useFadeSwap';
import { Kbd } from '../../shell/kit/controls/Kbd';
import { SearchField } from '../../shell/kit/fields/SearchField';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { EmptyState } from '../../shell/kit/layout/EmptyState';
import { useT } from '../../shell/language/useT';
import { TraceDetail } from './detail/TraceDetail';
import { FilterChips } from './FilterChips';
import { MomentPicker } from './MomentPicker';
import { PickPanel } from './PickPanel';
import { ResultList } from './results/ResultList';
import { useResultCursor } from './results/useResultCursor';
import styles from './TraceExplorer.module.css';
import { traceModelOf } from './traceModel';
import { useSlashKey } from './useSlashKey';
import { useTraceSearch } from './useTraceSearch';

export interface TraceExplorerProps {
  readonly snapshot: Snapshot;
  /** A reference of the trace or of the call circuit. */
  readonly initialRef?: string;
  /**
   * Both callbacks are optional; without one, the head of the detail leaves out the button for it.
   */
  readonly onShowInCircuit?: (label: string) => void;
  readonly onSimulate?: (number: string) => void;
}

/**
 * The old detail leaves faster than the new one comes in, 0.06 against 0.16 seconds, so that a
 * pick feels immediate.
 */
const SWAP = {
  hidden: { opacity: 0, y: 6 },
  show: { opacity: 1, y: 0, transition: { duration: 0.16 } },
  exit: { opacity: 0, transition: { duration: 0.06 } },
} as const;

export function TraceExplorer({ snapshot, initialRef, onShowInCircuit, onSimulate }: TraceExplorerProps) {
  const { viz, customer, lang } = useT();
  const t = traceText(lang);
  const { ix, totals } = traceModelOf(snapshot, lang);
  const search = useTraceSearch(ix, totals.callEnd, initialRef);
  const results = useResultCursor(search.hits, search.onPick);
  const [period, setPeriod] = useState<PeriodFilter>('all');
  const field = useRef<HTMLInputElement>(null);
  useSlashKey(field);
  // Looks the selection up in the index, so a reference that is unknown to this snapshot counts as
  // no selection and the PickPanel appears.
  const selected = search.selected && ix.byRef.get(search.selected)?.ref;

  // Handles Escape and one case of Enter itself and leaves the other keys to the result cursor.
  function onKeyDown(event: KeyboardEvent): void {
    // These keys also choose the characters of an input method.
    if (event.nativeEvent.isComposing) return;
    if (event.key === 'Escape') search.setQuery('');
    else if (event.key === 'Enter' && search.searched !== search.query) search.pickFirstTyped();
    else results.onKeyDown(event);
  }

  // This return has to stay below the hooks, since React needs the same hooks in the same order on
  // each render.
  if (ix.pack.nodes.length === 0) {
    return (
      <Card>
        <EmptyState compact icon={ScanSearch} title={viz.circuit.emptyTitle} body={viz.circuit.emptyBody} />
      </Card>
    );
  }

  return (
    <>
      <Card>
        <CardHeader
          icon={ScanSearch}
          title={t.title}
          subtitle={t.subtitle}
          actions={<MomentPicker period={period} onChange={setPeriod} t={t} />}
        />
        <div className={styles.search}>
          <SearchField
            ref={field}
            autoFocus
            value={search.query}
            onChange={search.setQuery}
            onKeyDown={onKeyDown}
            placeholder={t.placeholder}
            clearLabel={t.clear}
            trailing={<Kbd>/</Kbd>}
            {...results.fieldProps}
          />
          <FilterChips totals={totals} filters={search.filters} onChange={search.setFilters} t={t} />
          <p className={styles.hint}>{t.hint}</p>
        </div>
      </Card>
      <div className={styles.columns}>
        <ResultList results={results} typed={search.query} searched={search.searched} selected={selected} t={t} />
        <DetailArea selected={selected ?? ''}>
          {selected ? (
            <TraceDetail
              ix={ix}
              refId={selected}
              period={period}
              t={t}
              canBack={search.canBack}
              onBack={search.onBack}
              onPick={search.onPick}
              onShowInCircuit={onShowInCircuit}
              onSimulate={onSimulate}
              simulateTip={customer.tabs.simulate}
            />
          ) : (
            <PickPanel jumps={totals.jumps} t={t} onJump={search.quick} />
          )}
        </DetailArea>
      </div>
    </>
  );
}

/**
 * Uses the selected reference as the identity of the content, with '' for the PickPanel. The id
 * from the hook is the key of the div, so when it changes React mounts a new element instead of
 * updating the old one.
 */
function DetailArea({ selected, children }: { readonly selected: string; readonly children: ReactNode }) {
  const { id, content, fade } = useFadeSwap(selected, children, SWAP);
  return (
    <motion.div key={id} {...fade}>
      {content}
    </motion.div>
  );
}
