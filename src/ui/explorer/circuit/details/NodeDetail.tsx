/*
 * Shows a panel about the selected node of the call graph: its kind and name, a warning badge, its
 * facts and the nodes it is linked with. NodeDetail looks the node up and lets the panel come and
 * go; Panel draws it and scrolls its head into view when it opens. Going from one node to the next
 * keeps the same panel and replaces only the scrolling body.
 */
import { AnimatePresence, motion, useReducedMotionConfig } from 'motion/react';
import { useEffect, useId, useRef } from 'react';
import { entryOf } from '../../../../core/values';
import type { GraphNode } from '../../../../models/routing/columnGraph';
import type { Snapshot } from '../../../../snapshot/record';
import { ease } from '../../../shell/appearance/motion';
import { Badge } from '../../../shell/kit/figures/Badge';
import { CloseButton } from '../../../shell/kit/overlays/CloseButton';
import { useT } from '../../../shell/language/useT';
import { type CallGraph, findNode } from '../../graph/callGraph';
import drawing from '../../graph/drawing.module.css';
import { hue, lookOfKind } from '../../graph/kinds';
import { Details, Section } from './Details';
import { neighboursOf } from './facts';
import styles from './NodeDetail.module.css';

export interface NodeDetailProps {
  readonly graph: CallGraph;
  readonly snapshot: Snapshot;
  readonly id?: string;
  readonly onClose: () => void;
}

/**
 * Serves as both the start and the end of the animation, so the panel leaves the way it came.
 */
const AWAY = { opacity: 0, x: 16 };

export function NodeDetail({ id, ...panel }: NodeDetailProps) {
  const node = findNode(panel.graph, id);
  // AnimatePresence keeps the panel mounted after the node is gone, until its exit animation has
  // run.
  return <AnimatePresence>{node && <Panel node={node} {...panel} />}</AnimatePresence>;
}

function Panel({ node, graph, snapshot, onClose }: Omit<NodeDetailProps, 'id'> & { readonly node: GraphNode }) {
  const { kinds, detail } = useT().viz;
  const titleId = useId();
  const head = useShownOnOpening();
  const { icon: Icon, color } = lookOfKind(node.kind);
  // Direct links only; nodes further along the call are not listed.
  const { inbound, outbound } = neighboursOf(graph, node.id);
  const labelOf = ({ label }: GraphNode) => ({ text: label });
  // The body is keyed by the node, so another node starts at the top instead of at the scroll
  // position of the last one.
  return (
    <motion.aside
      className={styles.panel}
      aria-labelledby={titleId}
      initial={AWAY}
      animate={{ opacity: 1, x: 0 }}
      exit={AWAY}
      transition={{ duration: 0.2, ease }}
    >
      <div ref={head} className={styles.head}>
        <span className={drawing.glyph} style={hue(color)}>
          <Icon size={15} />
        </span>
        <div className={styles.name}>
          <p className="eyebrow">{entryOf(kinds, node.kind)}</p>
          <h3 id={titleId}>{node.label}</h3>
          {node.warn && <Badge tone="warn">{detail.attention}</Badge>}
        </div>
        <CloseButton onClose={onClose} />
      </div>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: it scrolls, and holds nothing else that takes the focus */}
      <div key={node.id} className={styles.body} tabIndex={0}>
        <Details node={node} snapshot={snapshot} />
        <Section title={detail.reachableVia} items={inbound.map(labelOf)} />
        <Section title={detail.forwardsTo} items={outbound.map(labelOf)} />
      </div>
    </motion.aside>
  );
}

/** In a narrow window the panel opens under the diagram, where it would go unnoticed. */
function useShownOnOpening() {
  const head = useRef<HTMLDivElement>(null);
  const still = useReducedMotionConfig();
  // Does not run again for another node, since the panel stays mounted. With 'nearest', nothing
  // scrolls when the head is already in view.
  useEffect(() => {
    head.current?.scrollIntoView({ block: 'nearest', behavior: still ? 'auto' : 'smooth' });
  }, [still]);
  return head;
}
