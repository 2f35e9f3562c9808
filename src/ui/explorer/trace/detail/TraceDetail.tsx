/*
 * Works out the routes that lead to one node and the tree that leads on from it, and draws both on
 * a card. The two results are computed once here and then shared by the figures, the copied text,
 * the notes and the two sections, so that these agree with each other. A pick in either section
 * goes out through onPick, and the card follows when a new refId comes in.
 */
import { TriangleAlert } from 'lucide-react';
import { memo, useMemo } from 'react';
import type { PeriodFilter } from '../../../../models/circuit/model';
import { inbound } from '../../../../models/trace/engine/walks/inbound';
import { routesText } from '../../../../models/trace/routesText';
import { arrivalNote, deadEndNote, goesOn, routeFigures } from '../../../../models/trace/routeView';
import { CountUp } from '../../../shell/kit/figures/CountUp';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { Notice } from '../../../shell/kit/layout/Notice';
import { DetailHead, type HeadActions } from './DetailHead';
import { InboundRoutes } from './InboundRoutes';
import { Children, useOutbound } from './OutboundTree';
import type { RouteProps } from './routeProps';
import { SectionHead } from './SectionHead';
import styles from './TraceDetail.module.css';

export interface TraceDetailProps extends RouteProps, HeadActions {
  readonly refId: string;
  readonly period: PeriodFilter;
}

/** One node: what it is, how a call gets there and where it goes next. */
export const TraceDetail = memo(function TraceDetail({ ix, refId, period, t, onPick, ...actions }: TraceDetailProps) {
  // The options object is made inside the callback: as a dependency it would be new on each render
  // and the walk would run every time.
  const routes = useMemo(() => inbound(ix, refId, { period }), [ix, refId, period]);
  const tree = useOutbound(ix, refId, period);
  const node = ix.byRef.get(refId);
  // This return has to stay below the hooks, because React needs them to run in the same order on
  // each render, also when the node is missing.
  if (!node) return null;
  const figures = routeFigures(routes, tree, t);
  // Taken by position: the second figure goes to the inbound badge and the third to the outbound
  // one. A new order in routeFigures would put the wrong numbers there without a type error.
  const [, here, next] = figures;
  const arrival = arrivalNote(node, routes, period, t);
  // The text to copy is passed as a function, so drawing the card does not build it.
  return (
    <Card className={styles.card} role="region" aria-label={node.label}>
      <DetailHead node={node} t={t} textToCopy={() => routesText(ix, node, { routes, tree }, t)} {...actions} />
      <ul className={styles.figures}>
        {figures.map(({ key, n, plus, word }) => (
          <li key={key}>
            <span>
              <CountUp value={n} duration={0.5} />
              {plus}
            </span>{' '}
            {word}
          </li>
        ))}
      </ul>
      {node.facts && (
        <dl className={styles.facts}>
          {node.facts.map(([label, value]) => (
            <div key={label + value}>
              <dt>{label}</dt>
              <dd>{value}</dd>
            </div>
          ))}
        </dl>
      )}
      <section className={styles.section}>
        <SectionHead title={t.inboundTitle} sub={t.inboundSub} n={here.n + here.plus} />
        {arrival && <Notice {...(arrival.warn && { tone: 'warn', icon: TriangleAlert })}>{arrival.text}</Notice>}
        {node.kind !== 'number' && <InboundRoutes ix={ix} routes={routes} target={refId} t={t} onPick={onPick} />}
      </section>
      <section className={styles.section}>
        <SectionHead title={t.outboundTitle} sub={t.outboundSub} n={next.n} />
        {goesOn(tree) ? (
          <Children ix={ix} tree={tree} depth={0} period={period} t={t} onPick={onPick} />
        ) : (
          <Notice>{deadEndNote(node, t)}</Notice>
        )}
      </section>
      <p className={styles.note}>{t.snapshotNote}</p>
    </Card>
  );
});
