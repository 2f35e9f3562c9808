/*
 * Shows the routing rules either as a searchable list or as a matrix of sources and destinations.
 * Mode and pair filter live in the `useSbc` store, while the search text is local to this view.
 * Picking a cell in the matrix sets the filter and switches to the list in one step, so the list
 * opens on just that pair. `FilterChip` shows the filter and clears it.
 */
import { ArrowRight, Funnel, X } from 'lucide-react';
import { useMemo, useState } from 'react';
import { objectsByIds } from '../../../sbc/accessors';
import type { SbcPeer } from '../../../sbc/peers/peers';
import type { SbcImport } from '../../../sbc/record';
import { Chip } from '../../shell/kit/controls/Chip';
import { Segmented } from '../../shell/kit/controls/Segmented';
import { SearchField } from '../../shell/kit/fields/SearchField';
import { Page } from '../../shell/kit/layout/Page';
import { VirtualGrid } from '../../shell/kit/lists/VirtualGrid';
import { useT } from '../../shell/language/useT';
import { IssueList } from '../objects/IssueList';
import { microsoftPeers } from '../peers/microsoftPeers';
import { useSbc } from '../useSbc';
import { type KeyLabel, keyLabels } from './flows';
import { Matrix } from './Matrix';
import styles from './RoutingView.module.css';
import { RuleRow } from './RuleRow';
import { shownRules } from './rules';

interface RoutingViewProps {
  readonly result: SbcImport;
  readonly peers: readonly SbcPeer[];
  readonly onOpen: (id: string) => void;
}

export function RoutingView({ result, peers, onOpen }: RoutingViewProps) {
  const { sbc, sbcUi } = useT();
  const t = sbcUi.routing;
  const { routeFilter, routeMode, set } = useSbc();
  // Held here and not in the field, so the text survives a switch to the matrix and back, although
  // the field itself disappears.
  const [search, setSearch] = useState('');
  const ms = useMemo(() => microsoftPeers(peers, 'id'), [peers]);
  // Shared by list, matrix and chip, so a key reads the same in all three; `t` is a dependency
  // because the label for any peer is translated.
  const label = useMemo(() => keyLabels(result, t.any), [result, t]);
  const rules = useMemo(() => objectsByIds(result, result.routing), [result]);
  // Pair filter and search apply together, and to the list alone: the matrix works from `result`
  // and keeps showing all flows.
  const shown = useMemo(() => shownRules(rules, routeFilter, search), [rules, routeFilter, search]);
  // Tests the unfiltered rules, so this text means that the import has none. A filter or search
  // without a match gets `t.none` below, with the tools still there to undo it.
  if (rules.length === 0) return <p className="muted">{sbc.routing.noRules}</p>;

  const listing = routeMode === 'list';
  const orderIssue = result.issues.find(({ code }) => code === 'routing-order-differs');
  return (
    <Page>
      <div className={styles.tools}>
        <Segmented
          label={sbcUi.tabs.routing}
          value={routeMode}
          onChange={(mode) => set({ routeMode: mode })}
          options={[
            { value: 'list', label: t.list },
            { value: 'matrix', label: t.matrix },
          ]}
        />
        {listing && (
          <SearchField className={styles.search} value={search} onChange={setSearch} placeholder={sbc.table.search} />
        )}
        <FilterChip label={label} />
      </div>
      <p className={styles.intro}>{listing ? sbc.routing.intro : t.matrixHint}</p>
      {orderIssue && <IssueList issues={[orderIssue]} />}
      {!listing && (
        <Matrix
          result={result}
          ms={ms}
          label={label}
          onPick={(from, to) => set({ routeFilter: { from, to }, routeMode: 'list' })}
        />
      )}
      {listing && shown.length === 0 && <p className={styles.none}>{t.none}</p>}
      {listing && shown.length > 0 && (
        <VirtualGrid dense items={shown} rowHeight={60}>
          {(rule) => <RuleRow o={rule} ms={ms} label={label} onOpen={onOpen} />}
        </VirtualGrid>
      )}
    </Page>
  );
}

/**
 * Reads the store itself, so the chip appears in both modes. A side that is not set shows as `*`:
 * a filter with only `from` reads as that label, an arrow and `*`.
 */
function FilterChip({ label }: { readonly label: KeyLabel }) {
  const { routeFilter, set } = useSbc();
  const { from, to } = routeFilter;
  if (!from && !to) return null;
  return (
    <Chip active icon={Funnel} onClick={() => set({ routeFilter: {} })}>
      {from ? label(from) : '*'} <ArrowRight size={13} /> {to ? label(to) : '*'} <X size={13} />
    </Chip>
  );
}
