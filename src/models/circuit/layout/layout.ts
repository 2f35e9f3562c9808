import { groupBy } from '../../../core/collections';
import type { Lang } from '../../../core/languages';
import { L } from '../../../core/messages/logic';
import { sum } from '../../../core/numbers';
import type { CircuitLane, CircuitModel } from '../model';
import { type Grid, type PlacedLane, placeLane } from './lane';
import type { CircuitColumn, CircuitLayout, ColumnIndex, GroupHeading, LaneBand, PerColumn } from './record';

export interface CircuitLayoutOptions {
  /** Of the five columns and the four gaps together. */
  readonly width: number;
  readonly lang?: Lang;
  readonly nodeH?: number;
  /** Between the centres of two menu ports, and of two entries of a lane. */
  readonly pitch?: number;
  readonly colGap?: number;
  /** Room above the first lane. */
  readonly headerH?: number;
  /** From the top of a menu to its first port row. */
  readonly menuHead?: number;
  /** An attendant whose branches are higher together can be cut between them. */
  readonly pageH?: number;
  readonly weights?: PerColumn<number>;
}

export const COL_WEIGHTS: PerColumn<number> = [178, 182, 176, 230, 236];

const LANE_GAP = 10;
const LANE_PADDING = 14;
const HEADING_HEIGHT = 34;
const HEADING_INSET = 6;

export function layoutCallFlow(model: CircuitModel, options: CircuitLayoutOptions): CircuitLayout {
  const grid = gridOf(options);
  const placed: PlacedLane[] = [];
  const stack = stackLanes(model, options, (lane, y) => {
    const content = placeLane(lane, grid, y + LANE_PADDING);
    placed.push(content);
    return content.height + 2 * LANE_PADDING;
  });
  return {
    ...stack,
    width: options.width,
    cols: grid.cols,
    nodes: placed.flatMap(({ nodes }) => nodes),
    links: placed.flatMap(({ links }) => links),
    chips: placed.flatMap(({ chips }) => chips),
  };
}

/** Puts the lanes under each other, with a heading above each group. `place` answers the height of a lane's band. */
export function stackLanes(
  model: CircuitModel,
  { lang, headerH = 34 }: Pick<CircuitLayoutOptions, 'lang' | 'headerH'>,
  place: (lane: CircuitLane, y: number) => number,
): Pick<CircuitLayout, 'height' | 'lanes' | 'groups'> {
  const lanesByGroup = groupBy(model.lanes, ({ group }) => group);
  const groups: GroupHeading[] = [];
  const bands: LaneBand[] = [];

  let cursor = headerH;
  for (const lane of model.lanes) {
    const { group, index } = lane;
    if (lanesByGroup.size > 1 && group !== bands.at(-1)?.group) {
      const count = lanesByGroup.get(group)?.length ?? 0;
      groups.push({ group, label: L(lang).flow.groups[group], y: cursor + HEADING_INSET, count });
      cursor += HEADING_HEIGHT;
    }
    const h = place(lane, cursor);
    bands.push({ index, group, y: cursor, h });
    cursor += h + LANE_GAP;
  }
  return { height: cursor, lanes: bands, groups };
}

function gridOf({
  width,
  lang,
  nodeH = 58,
  pitch = nodeH + 12,
  colGap = 46,
  menuHead = 54,
  pageH = Number.POSITIVE_INFINITY,
  weights = COL_WEIGHTS,
}: CircuitLayoutOptions): Grid {
  const { cols: titles, directToQueue } = L(lang).flow;
  const usable = width - colGap * (weights.length - 1);
  const widthOf = (weight: number) => (weight * usable) / sum(weights);
  const column = (index: ColumnIndex, title: string): CircuitColumn => ({
    title,
    x: sum(weights.slice(0, index).map(widthOf)) + index * colGap,
    w: widthOf(weights[index]),
  });
  const cols: PerColumn<CircuitColumn> = [
    column(0, titles.number),
    column(1, titles.aa),
    column(2, titles.when),
    column(3, titles.menu),
    column(4, titles.dest),
  ];
  return { cols, nodeH, pitch, colGap, menuHead, pageH, directToQueue };
}
