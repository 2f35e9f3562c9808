/*
 * Draws one lane: its band with the number, the wires, the chips and the blocks. The diagram hands
 * each drawn lane the same ids, route and matcher, and the lane works out which of its own blocks
 * and wires light up or dim. Places come from the lane's own layout and count from the top of its
 * band.
 */
import { memo } from 'react';
import { classes } from '../../../../core/text';
import type { PlacedNode } from '../../../../models/circuit/layout/record';
import type { CircuitNode } from '../../../../models/circuit/model';
import { isHot } from '../../graph/chain';
import drawing from '../../graph/drawing.module.css';
import { Wire } from '../../graph/Wire';
import { TONE } from '../blockLook';
import { Block } from './Block';
import styles from './CallFlowDiagram.module.css';
import { type DiagramLane, GUTTER } from './diagramLayout';

export interface LaneProps {
  readonly lane: DiagramLane;
  readonly activeId?: string;
  readonly selectedId?: string;
  readonly chain?: ReadonlySet<string>;
  readonly matches?: (node: CircuitNode) => boolean;
  readonly flash: boolean;
  readonly onHover: (id: string | undefined) => void;
  readonly onFocus: (position: number) => void;
  readonly onPress: (placed: PlacedNode) => void;
}

const STAGGERED_LANES = 10;
const STAGGERED_LINKS = 60;

/**
 * The rest object is new on each render, but its callbacks are passed on one by one, so the memo
 * of Block still holds.
 */
export const Lane = memo(function Lane({ lane, activeId, selectedId, chain, matches, flash, ...on }: LaneProps) {
  const { band } = lane;
  const { links, chips } = lane.layout;
  // Column by column, which is also the order in which the keyboard walks them.
  const nodes = lane.layout.nodes.toSorted((a, b) => a.col - b.col);
  // Undefined without a matcher, but an empty set when nothing matches. The difference counts: the
  // empty set dims the band.
  const found = matches && new Set(nodes.filter(({ node }) => matches(node)).map(({ node }) => node.id));
  // A lit route goes before the search. Blocks off the route dim, also in lanes it does not touch
  // and when they match the query.
  const lit = chain ?? found;
  // In seconds; from position 10 on, each lane starts at 0.3.
  const delay = Math.min(lane.position, STAGGERED_LANES) * 0.03;

  return (
    <div className={styles.lane} style={{ top: band.y, height: band.h }} data-lane={band.index}>
      <div
        className={classes(drawing.band, styles.band)}
        style={{ animationDelay: `${delay}s` }}
        data-odd={band.index % 2 === 1 || undefined}
        data-flash={flash || undefined}
        data-dimmed={found?.size === 0 || undefined}
      >
        <span style={{ width: GUTTER }}>{band.index}</span>
      </div>
      <div className={styles.origin} style={{ left: GUTTER }} onFocusCapture={() => on.onFocus(lane.position)}>
        <svg className={drawing.wires} width={1} height={1} aria-hidden="true">
          {links.map((link, position) => {
            const hot = isHot(link, chain);
            // One matching end is enough to keep a wire clear. If a search finds only B, the wires
            // A–B and B–C stay and C–D dims.
            const missed = found !== undefined && !found.has(link.from) && !found.has(link.to);
            return (
              <Wire
                key={link.d}
                d={link.d}
                color={link.tone ? TONE[link.tone].color : '--accent'}
                hot={hot}
                dimmed={!hot && (chain !== undefined || missed)}
                delay={0.1 + delay + Math.min(position, STAGGERED_LINKS) * 0.003}
              />
            );
          })}
        </svg>
        {chips.map(({ x, y, text }) => (
          <span key={text} className={styles.chip} style={{ left: x, top: y }}>
            {text}
          </span>
        ))}
        {nodes.map((placed, position) => (
          <Block
            key={`${placed.col} ${placed.y}`}
            placed={placed}
            position={position}
            active={placed.node.id === activeId}
            selected={placed.node.id === selectedId}
            dimmed={lit !== undefined && !lit.has(placed.node.id)}
            chain={chain}
            onHover={on.onHover}
            onClick={on.onPress}
          />
        ))}
      </div>
    </div>
  );
});
