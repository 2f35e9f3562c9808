/*
 * Shows an import as a drawing of its tables with the routes listed below. Both are derived from
 * the same import, and both open an object through the same callback. The route list is virtual,
 * with a text in its place when there are no routes.
 */
import { ArrowRight } from 'lucide-react';
import { useMemo } from 'react';
import type { SbcImport } from '../../../sbc/record';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { Page } from '../../shell/kit/layout/Page';
import { VirtualList } from '../../shell/kit/lists/VirtualList';
import { useT } from '../../shell/language/useT';
import { RefName } from '../objects/RefName';
import { Drawing } from './Drawing';
import { groupRoutes, topologyGraph } from './graph';
import styles from './Topology.module.css';

export interface TopologyProps {
  readonly result: SbcImport;
  readonly onOpen: (id: string) => void;
}

export function Topology({ result, onOpen }: TopologyProps) {
  const t = useT().sbc.topology;
  // The memo saves work and also keeps the graph object stable, on which the memo in Drawing and
  // the identity of its nodes depend.
  const graph = useMemo(() => topologyGraph(result), [result]);
  // Each entry pairs a rule with its source and destination, which are drawn left and right of the
  // arrow.
  const routes = useMemo(() => groupRoutes(result), [result]);
  return (
    <Page>
      <p className={styles.intro}>{t.intro}</p>
      <Drawing graph={graph} onOpen={onOpen} />
      <div>
        <CardHeader title={t.routes} subtitle={t.routesHint} />
        {routes.length === 0 ? (
          <p className="muted">{t.noRoutes}</p>
        ) : (
          <VirtualList items={routes} rowHeight={40}>
            {({ rule, source, destination }) => (
              <button type="button" className={styles.route} onClick={() => onOpen(rule.id)}>
                <span className="mono faint truncate">{rule.index}</span>
                <RefName r={source} />
                <ArrowRight size={14} className="faint" />
                <RefName r={destination} />
                <span className="muted truncate">{rule.name}</span>
              </button>
            )}
          </VirtualList>
        )}
      </div>
    </Page>
  );
}
