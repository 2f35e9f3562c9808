/*
 * Draws routing flows between peers as an SVG diagram. The flows are cut to the busiest ones and
 * laid out by `flowLayout`, and its ribbons and its left and right nodes go to separate
 * components. Hovering a ribbon stores it here, which brings up a hint over the drawing; picking
 * one reports its source and destination through `onPick`.
 */
import { useMemo, useState } from 'react';
import type { SbcPeer } from '../../../sbc/peers/peers';
import type { SbcImport } from '../../../sbc/record';
import { formatNumber } from '../../shell/language/format';
import { useT } from '../../shell/language/useT';
import { flowsOf } from '../derived';
import { microsoftPeers } from '../peers/microsoftPeers';
import styles from './diagram/diagram.module.css';
import { FlowHint } from './diagram/FlowHint';
import { FlowNodes } from './diagram/FlowNodes';
import { flowLayout, MARGIN, type Ribbon, W } from './diagram/flowLayout';
import { Ribbons } from './diagram/Ribbons';
import { busiestFlows } from './flows';

/** More ribbons cannot be told apart, and thousands hold up the window. The routing tab has them all. */
const DRAWN_FLOWS = 200;

interface FlowDiagramProps {
  readonly result: SbcImport;
  readonly peers: readonly SbcPeer[];
  readonly onPick: (from: string, to: string) => void;
}

/** The routing rules as ribbons from source to destination, as wide as their number of rules. */
export function FlowDiagram({ result, peers, onPick }: FlowDiagramProps) {
  const { common, sbcUi } = useT();
  const flows = flowsOf(result);
  // Kept across renders so that hovering, which renders this component again, does not lay out
  // everything anew.
  const layout = useMemo(
    () => flowLayout(busiestFlows(flows, DRAWN_FLOWS), microsoftPeers(peers, 'id')),
    [flows, peers],
  );
  const [hovered, setHovered] = useState<Ribbon | null>(null);
  // Stands after the hooks, which have to run in the same order on each render.
  if (layout.ribbons.length === 0) return null;
  // Starts one margin left of and above the origin, so width and height grow by two margins to
  // leave the same room on all four sides.
  const viewBox = `${-MARGIN} ${-MARGIN} ${W + 2 * MARGIN} ${layout.height + 2 * MARGIN}`;
  return (
    <>
      {flows.length > DRAWN_FLOWS && (
        <p className="muted">{common.busiestFlows(formatNumber(DRAWN_FLOWS), formatNumber(flows.length))}</p>
      )}
      <div className={styles.diagram}>
        <svg viewBox={viewBox} role="img" aria-label={sbcUi.overview.flows}>
          <Ribbons ribbons={layout.ribbons} onHover={setHovered} onPick={onPick} />
          <FlowNodes nodes={layout.left} side="left" />
          <FlowNodes nodes={layout.right} side="right" />
        </svg>
        {hovered && <FlowHint ribbon={hovered} height={layout.height} result={result} />}
      </div>
    </>
  );
}
