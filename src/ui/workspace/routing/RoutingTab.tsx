/*
 * Shows the routing of a snapshot: the chain as a graph, and below it a card for each gateway. The
 * graph comes from a cached model and the cards straight from the snapshot, so gateways are listed
 * even when the chain is empty and a text takes its place.
 */
import { Server } from 'lucide-react';
import { motion } from 'motion/react';
import type { Lang } from '../../../core/languages';
import { cachedModel } from '../../../models/modelCache';
import { routingGraph } from '../../../models/routing/chain';
import { isEmptyGraph } from '../../../models/routing/columnGraph';
import type { Snapshot } from '../../../snapshot/record';
import { GraphView } from '../../explorer/graph/GraphView';
import { ease, staggerDelay } from '../../shell/appearance/motion';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { Page } from '../../shell/kit/layout/Page';
import { useT } from '../../shell/language/useT';
import { GatewayCard } from './GatewayCard';
import styles from './RoutingTab.module.css';

/**
 * The language is an argument because routingGraph needs it to build the graph, so the chain must
 * be asked for again when the language changes.
 */
const routingChainOf = cachedModel((snapshot, lang: Lang) => routingGraph(snapshot, lang));

/**
 * The identity of a gateway is the key of its list item, so it must be unique within the snapshot.
 * The delay grows with the position, which makes the cards appear one after another.
 */
export function RoutingTab({ snapshot }: { readonly snapshot: Snapshot }) {
  const { customer, lang } = useT();
  const chain = routingChainOf(snapshot, lang);
  return (
    <Page>
      <Card className={styles.chain}>
        <CardHeader icon={Server} title={customer.routingChain} subtitle={customer.routingChainSub} />
        {isEmptyGraph(chain) ? (
          <p className="muted">{customer.noDirectRouting}</p>
        ) : (
          <GraphView graph={chain} minWidth={760} />
        )}
      </Card>
      <ul className={styles.gateways}>
        {snapshot.gateways.map((gateway, position) => (
          <motion.li
            key={gateway.identity}
            initial={{ opacity: 0, y: 12 }}
            animate={{ opacity: 1, y: 0 }}
            transition={{ duration: 0.4, ease, delay: staggerDelay(position, 0.06) }}
          >
            <GatewayCard gateway={gateway} />
          </motion.li>
        ))}
      </ul>
    </Page>
  );
}
