/*
 * Draws one edge of a route as a curve between two placed boxes, and its label as a separate
 * element. The evidence picks the colour, width, dashes and arrowhead, and both parts hand the
 * edge's leg to the same callback. The curve refers to a marker that Arrowheads defines, so both
 * must get the same id within one drawing.
 */
import { memo } from 'react';
import type { JourneyEdge } from '../../../calls/journeys/routes/record';
import { EVIDENCE_LEVELS, type Evidence } from '../../../calls/journeys/vocabulary';
import { classes } from '../../../core/text';
import { entrance } from '../display/entrance';
import { useCallText } from '../display/useCallText';
import { goesDown, labelPoint, path } from './curves';
import type { Point } from './layout';
import styles from './RouteGraph.module.css';

export const STROKE: Readonly<Record<Evidence, string>> = {
  observed: 'var(--ink-2)',
  correlated: 'var(--accent)',
  inferred: 'var(--warn)',
  unknown: 'var(--faint)',
};

/**
 * Evidence without an entry gets no dash attribute, which leaves its line solid.
 */
export const DASH: Readonly<Partial<Record<Evidence, string>>> = { inferred: '7 5', unknown: '2 5' };

/**
 * Correlated is the widest, since RouteEdge lays a second path over the same curve to make a
 * double line.
 */
const WIDTH: Readonly<Record<Evidence, number>> = { observed: 2, correlated: 5, inferred: 1.8, unknown: 1.8 };

/**
 * One marker for each level of evidence, as each has its own fill. The size is in drawing units,
 * so a head does not grow with its stroke, and refX 7 puts the tip at the end of the curve.
 */
export function Arrowheads({ id }: { readonly id: string }) {
  return (
    <defs>
      {EVIDENCE_LEVELS.map((evidence) => (
        <marker
          key={evidence}
          id={id + evidence}
          markerUnits="userSpaceOnUse"
          markerWidth={7}
          markerHeight={7}
          refX={7}
          refY={3.5}
          orient="auto"
        >
          <path d="M0,0 L7,3.5 L0,7 z" fill={STROKE[evidence]} />
        </marker>
      ))}
    </defs>
  );
}

interface EdgeLabelProps {
  readonly edge: JourneyEdge;
  readonly from: Point;
  readonly to: Point;
  /**
   * Gets undefined when the edge has no leg.
   */
  readonly onPickLeg?: (leg?: number) => void;
}

interface RouteEdgeProps extends EdgeLabelProps {
  readonly place: number;
  /** The `id` of the drawing's `Arrowheads`. */
  readonly arrowheads: string;
}

export const RouteEdge = memo(function RouteEdge({ edge, place, from, to, arrowheads, onPickLeg }: RouteEdgeProps) {
  const texts = useCallText();
  const { evidence, basis, legIndex, undirected } = edge;
  const curve = path(from, to);
  const double = evidence === 'correlated';
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the keyboard picks the same legs in the timeline
    <g
      className={classes(onPickLeg && styles.pickable)}
      data-tip={`${texts.evidence[evidence]} · ${texts.edgeBasis[basis]}`}
      onClick={() => onPickLeg?.(legIndex)}
    >
      <path d={curve} className={styles.reach} />
      <path
        d={curve}
        className={styles.line}
        style={entrance(place, 0.05)}
        stroke={STROKE[evidence]}
        strokeWidth={WIDTH[evidence]}
        strokeDasharray={DASH[evidence]}
        markerEnd={double || undirected ? undefined : `url(#${arrowheads}${evidence})`}
      />
      {double && <path d={curve} className={styles.between} />}
    </g>
  );
});

/** Drawn after all edges, so that none runs through it. */
export const EdgeLabel = memo(function EdgeLabel({ edge, from, to, onPickLeg }: EdgeLabelProps) {
  const texts = useCallText();
  const { evidence, basis, legIndex } = edge;
  // Bows and loops keep their text in the tooltip alone. Within one column, a box at y 96 below
  // one at y 12 gets a label; a box at y 180 does not.
  if (!goesDown(from, to)) return null;
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the keyboard picks the same legs in the timeline
    <text
      {...labelPoint(from, to)}
      className={classes(styles.edgeLabel, onPickLeg && styles.pickable)}
      fill={STROKE[evidence]}
      onClick={() => onPickLeg?.(legIndex)}
    >
      {texts.evidence[evidence]}
      <tspan> · {texts.edgeBasis[basis]}</tspan>
    </text>
  );
});
