import type { Lang } from '../../../../core/languages';
import { layoutCallFlow, stackLanes } from '../../../../models/circuit/layout/layout';
import type { CircuitLayout, LaneBand, PlacedNode } from '../../../../models/circuit/layout/record';
import type { CircuitLane, CircuitModel } from '../../../../models/circuit/model';
import { chainOf } from '../../graph/chain';

/** The room left of the layout, where the lane numbers stand. */
export const GUTTER = 34;

/** Beyond the diagram's width, so that the last column does not touch the edge of its lane. */
export const RIGHT_MARGIN = 12;

export interface DiagramLayout extends Pick<CircuitLayout, 'height' | 'cols' | 'groups'> {
  readonly lanes: readonly DiagramLane[];
}

export interface DiagramLane {
  readonly band: LaneBand;
  /** Among the lanes that are shown. */
  readonly position: number;
  /** Of this lane alone, measured from the top of its band. */
  readonly layout: CircuitLayout;
}

/** A search only restacks the lanes, so each keeps its layout until the width changes. */
const laneLayouts = new WeakMap<CircuitLane, CircuitLayout>();

export function diagramLayout(model: CircuitModel, diagramWidth: number, lang: Lang): DiagramLayout {
  const width = diagramWidth - GUTTER;
  const layoutOf = (lane: CircuitLane) => laneLayout(lane, width, lang);
  const stack = stackLanes(model, { lang }, (lane) => layoutOf(lane).lanes[0]?.h ?? 0);
  const lanes = model.lanes.flatMap((lane, position) => {
    const band = stack.lanes[position];
    return band ? { band, position, layout: layoutOf(lane) } : [];
  });
  return { ...stack, lanes, cols: layoutCallFlow({ lanes: [] }, { width, lang }).cols };
}

function laneLayout(lane: CircuitLane, width: number, lang: Lang): CircuitLayout {
  const known = laneLayouts.get(lane);
  if (known?.width === width) return known;
  const layout = layoutCallFlow({ lanes: [lane] }, { width, lang, headerH: 0 });
  laneLayouts.set(lane, layout);
  return layout;
}

export function findBlock(
  lanes: readonly DiagramLane[],
  id: string | undefined,
): { readonly lane: DiagramLane; readonly placed: PlacedNode } | undefined {
  for (const lane of lanes) {
    const placed = lane.layout.nodes.find(({ node }) => node.id === id);
    if (placed) return { lane, placed };
  }
  return undefined;
}

/** A block with all that comes before and after it. It never leaves its lane, as each has blocks of its own. */
export function routeThrough(layout: CircuitLayout, id: string): Set<string> {
  return chainOf(layout, id);
}
