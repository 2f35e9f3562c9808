/*
 * Draws a journey's route as one SVG of boxes, edges and labels. The layout places the whole
 * route, paging takes the first boxes of it, and the size and the lines follow from the boxes
 * shown. SVG paints in document order, so the lines come first, then the labels, and the boxes
 * last, on top.
 */
import { useId, useMemo } from 'react';
import type { CallJourney } from '../../../calls/journeys/correlation/record';
import type { ConfigHint } from '../../../calls/journeys/explanation/configuredTargets';
import type { JourneyNode } from '../../../calls/journeys/routes/record';
import { indexBy } from '../../../core/collections';
import { usePages } from '../display/paging';
import { useCallText } from '../display/useCallText';
import { ghostPath } from './curves';
import { layout, sizeOf } from './layout';
import { Arrowheads, EdgeLabel, RouteEdge } from './RouteEdge';
import styles from './RouteGraph.module.css';
import { RouteNode } from './RouteNode';

export interface RouteGraphProps {
  readonly journey: CallJourney;
  readonly hints?: readonly ConfigHint[];
  readonly label: (node: JourneyNode) => string;
  readonly onPickLeg?: (leg?: number) => void;
  readonly selectedLeg?: number;
}

export function RouteGraph({ journey: { route }, hints, label, onPickLeg, selectedLeg }: RouteGraphProps) {
  const { detail } = useCallText();
  // Marker ids are looked up in the whole page, so two drawings need different ones.
  const arrowheads = useId();
  // The empty default is made inside, since a new array among the dependencies would run the
  // layout on each render.
  const { placed, ghostEdges } = useMemo(() => layout(route.nodes, route.edges, hints ?? []), [route, hints]);
  // Ghosts are placed after all nodes, so in a long route they wait for the last boxes.
  const [shown, more] = usePages(placed);
  // Measured again, as the size from the layout covers the boxes that are still hidden too.
  const { w, h } = sizeOf(shown);
  const byId = indexBy(shown, (node) => node.id);

  // Undefined when either end is not shown yet; the line is then left out until a later page
  // brings the box.
  function endsOf(edge: { readonly from: string; readonly to: string }) {
    const [from, to] = [byId.get(edge.from), byId.get(edge.to)];
    return from && to && { from, to };
  }
  // The place is the index in the full route, so keys stay the same when a page adds edges in
  // between.
  const edges = route.edges.flatMap((edge, place) => {
    const ends = endsOf(edge);
    return ends ? { edge, place, ...ends } : [];
  });

  return (
    <>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard must be able to scroll it */}
      <div className={styles.frame} tabIndex={0}>
        <svg role="img" aria-label={detail.route} width={w} height={h} className={styles.drawing}>
          <Arrowheads id={arrowheads} />
          {ghostEdges.map((edge) => {
            const ends = endsOf(edge);
            return ends && <path key={edge.to} d={ghostPath(ends.from, ends.to)} className={styles.ghostLine} />;
          })}
          {edges.map((edge) => (
            <RouteEdge key={edge.place} {...edge} arrowheads={arrowheads} onPickLeg={onPickLeg} />
          ))}
          {edges.map(({ place, ...edge }) => (
            <EdgeLabel key={place} {...edge} onPickLeg={onPickLeg} />
          ))}
          {shown.map((node, place) => (
            <RouteNode
              key={node.id}
              node={node}
              place={place}
              text={label(node)}
              selected={selectedLeg !== undefined && node.legIndex === selectedLeg}
              onPickLeg={onPickLeg}
            />
          ))}
        </svg>
      </div>
      {more}
    </>
  );
}
