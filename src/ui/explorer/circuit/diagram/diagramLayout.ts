import type { Lang } from '../../../../core/languages';
import { clamp } from '../../../../core/numbers';
import { type CircuitLayoutOptions, layoutCallFlow, stackLanes } from '../../../../models/circuit/layout/layout';
import type { CircuitLayout, LaneBand, PlacedNode } from '../../../../models/circuit/layout/record';
import type { CircuitLane, CircuitModel } from '../../../../models/circuit/model';
import { chainOf } from '../../graph/chain';

/** The room left of the layout, where the lane numbers stand. */
export const GUTTER = 34;

/** Beyond the diagram's width, so that the last column does not touch the edge of its lane. */
export const RIGHT_MARGIN = 12;

/** With this much for the moments, each word of their names fits in the narrowest diagram. */
const WEIGHTS = [128, 132, 146, 156, 172] as const;

/** Leaves room between two queues of five lines. */
const PITCH = 74;

/** Between the columns. A diagram that is narrower than `ROOMY_WIDTH` takes from the gaps first. */
const WIDEST_GAP = 46;
const LEAST_GAP = 18;
const ROOMY_WIDTH = 1080;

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
  const options = layoutOptions(diagramWidth, lang);
  const layoutOf = (lane: CircuitLane) => laneLayout(lane, options);
  const stack = stackLanes(model, { lang }, (lane) => layoutOf(lane).lanes[0]?.h ?? 0);
  const lanes = model.lanes.flatMap((lane, position) => {
    const band = stack.lanes[position];
    return band ? { band, position, layout: layoutOf(lane) } : [];
  });
  return { ...stack, lanes, cols: layoutCallFlow({ lanes: [] }, options).cols };
}

export function layoutOptions(diagramWidth: number, lang: Lang): CircuitLayoutOptions {
  const colGap = clamp(WIDEST_GAP - (ROOMY_WIDTH - diagramWidth) / 4, LEAST_GAP, WIDEST_GAP);
  return { width: diagramWidth - GUTTER, colGap, pitch: PITCH, weights: WEIGHTS, lang };
}

function laneLayout(lane: CircuitLane, options: CircuitLayoutOptions): CircuitLayout {
  const known = laneLayouts.get(lane);
  if (known?.width === options.width) return known;
  const layout = layoutCallFlow({ lanes: [lane] }, { ...options, headerH: 0 });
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
