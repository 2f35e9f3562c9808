/*
 * Draws the topology as an SVG with a heading per column, a box per table row and a curve per
 * reference. The scroll position selects the part of the graph to draw, while the height is that
 * of the whole graph, so the page does not change size while scrolling. Pointing at a box or
 * reaching it by keyboard stores its node, and the curves at either end of it light up. Opening a
 * box passes its id to the caller.
 */
import { type KeyboardEvent, memo, useMemo, useRef, useState } from 'react';
import { staggerDelay } from '../../shell/appearance/motion';
import { useT } from '../../shell/language/useT';
import { clip } from '../clip';
import styles from './Drawing.module.css';
import { BOX, columnX, drawingHeight, edgePath, partNear, rowY, WIDTH } from './geometry';
import { COLUMNS, type TopologyEdge, type TopologyGraph, type TopologyNode } from './graph';
import { useScrolledTo } from './useScrolledTo';

export interface DrawingProps {
  readonly graph: TopologyGraph;
  readonly onOpen: (id: string) => void;
}

/**
 * Limits in characters, including the ellipsis, that keep a text within the fixed box width.
 */
const LABEL_LENGTH = 26;
const SUB_LENGTH = 30;

export function Drawing({ graph, onOpen }: DrawingProps) {
  const { sbc } = useT();
  // Holds the node object itself, and curves compare it by identity. That works because partNear
  // filters the graph's nodes and edges without copying them.
  const [hovered, setHovered] = useState<TopologyNode>();
  const drawing = useRef<SVGSVGElement>(null);
  const y = useScrolledTo(drawing);
  // Recomputed only when the graph or the height changes, so a hover keeps the same edge and node
  // objects.
  const { nodes, edges } = useMemo(() => partNear(graph, y), [graph, y]);
  return (
    <div className={styles.frame}>
      {/* biome-ignore lint/a11y/useSemanticElements: an image would hide its buttons from a screen reader */}
      <svg
        ref={drawing}
        role="group"
        aria-label={sbc.tabs.topology}
        className={styles.drawing}
        viewBox={`0 0 ${WIDTH} ${drawingHeight(graph.nodes)}`}
        data-partial={nodes.length < graph.nodes.length || undefined}
        data-hovering={hovered && true}
      >
        {COLUMNS.map(({ heading }, col) => (
          <text key={heading} className={styles.heading} x={columnX(col) + 4} y={16}>
            {sbc.topology[heading]}
          </text>
        ))}
        {edges.map((edge, place) => (
          <Curve
            key={`${edge.from.id} ${edge.field}`}
            edge={edge}
            place={place}
            lit={edge.from === hovered || edge.to === hovered}
          />
        ))}
        {nodes.map((node) => (
          <Box key={node.id} node={node} onOpen={onOpen} onHover={setHovered} />
        ))}
      </svg>
    </div>
  );
}

interface CurveProps {
  readonly edge: TopologyEdge;
  /**
   * Position in the drawn list, used to stagger the start of the animation.
   */
  readonly place: number;
  readonly lit: boolean;
}

/**
 * With memo, a hover redraws only the curves whose lit value changes. A pathLength of 1 makes dash
 * lengths count as fractions of any curve, long or short.
 */
const Curve = memo(function Curve({ edge, place, lit }: CurveProps) {
  return (
    <path
      className={styles.edge}
      d={edgePath(edge)}
      pathLength={1}
      data-lit={lit || undefined}
      style={{ animationDelay: `${staggerDelay(place, 0.05)}s` }}
    />
  );
});

interface BoxProps extends Pick<DrawingProps, 'onOpen'> {
  readonly node: TopologyNode;
  readonly onHover: (node: TopologyNode | undefined) => void;
}

/**
 * Memo only helps while onOpen stays the same function between renders; setHovered already does.
 */
const Box = memo(function Box({ node, onOpen, onHover }: BoxProps) {
  // With a second line the label moves up to 19 and the sub goes at 34; alone it sits at 27, about
  // the middle of the 44 high box.
  const { id, label, sub, col, row } = node;

  function onKeyDown(event: KeyboardEvent) {
    // An SVG group has no built-in key handling, so Enter and Space are handled here; other keys,
    // such as Tab, pass through.
    if (event.key !== 'Enter' && event.key !== ' ') return;
    // Keeps Space from scrolling the page.
    event.preventDefault();
    onOpen(id);
  }

  return (
    // biome-ignore lint/a11y/useSemanticElements: SVG has no button element
    <g
      role="button"
      tabIndex={0}
      aria-label={sub ? `${label} ${sub}` : label}
      className={styles.node}
      data-column={COLUMNS[col]?.heading}
      transform={`translate(${columnX(col)} ${rowY(row)})`}
      onClick={() => onOpen(id)}
      onKeyDown={onKeyDown}
      onPointerEnter={() => onHover(node)}
      onPointerLeave={() => onHover(undefined)}
      onFocus={({ currentTarget }) => currentTarget.matches(':focus-visible') && onHover(node)}
      onBlur={() => onHover(undefined)}
    >
      <rect className={styles.box} {...BOX} rx={11} />
      <rect className={styles.bar} y={10} width={3} height={24} rx={1.5} />
      <text className={styles.label} x={14} y={sub ? 19 : 27}>
        {clip(label, LABEL_LENGTH)}
      </text>
      {sub && (
        <text className={styles.sub} x={14} y={34}>
          {clip(sub, SUB_LENGTH)}
        </text>
      )}
    </g>
  );
});
