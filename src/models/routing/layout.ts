/*
 * Turns columns of nodes and the links between them into coordinates and SVG path data, without
 * drawing anything. Each column is first cut to its maximum, because the tallest column after
 * cutting sets the height that the others are centred in. The links come last, since they are
 * drawn between nodes that already have a place.
 */
import type { Lang } from '../../core/languages';
import { L } from '../../core/messages/logic';
import type { ColumnGraph, GraphColumn, GraphLink, GraphNode } from './columnGraph';

export interface GraphLayoutOptions {
  readonly width: number;
  /** Room above the nodes for the column titles. */
  readonly headerH: number;
  readonly nodeH?: number;
  /** Between two nodes of a column. */
  readonly gap?: number;
  readonly colGap?: number;
  /** The "more" node that ends a longer column counts too. */
  readonly maxPerColumn?: number;
  readonly lang?: Lang;
}

export interface GraphLayout {
  readonly width: number;
  readonly height: number;
  readonly nodes: readonly PlacedGraphNode[];
  readonly links: readonly PlacedGraphLink[];
  readonly columns: readonly PlacedGraphColumn[];
}

export interface PlacedGraphNode extends GraphNode {
  readonly col: number;
  readonly x: number;
  readonly y: number;
  readonly w: number;
  readonly h: number;
}

export interface PlacedGraphLink extends GraphLink {
  /** SVG path data. */
  readonly d: string;
}

export interface PlacedGraphColumn {
  readonly title: string;
  readonly x: number;
  readonly w: number;
  /** The number of nodes before any were cut, unless it is not known. */
  readonly count: number | undefined;
}

const BOTTOM_MARGIN = 4;
const MIN_BEND = 24;

/** Places the nodes in columns of equal width, each centred on the tallest. */
export function layoutGraph(graph: ColumnGraph, options: GraphLayoutOptions): GraphLayout {
  const { width, headerH, nodeH = 44, gap = 10, colGap = 52, maxPerColumn = 14, lang } = options;
  // What the gaps leave is shared out equally: at a width of 1000, four columns with 52 between
  // them get (1000 - 156) / 4 = 211 each.
  const w = (width - colGap * (graph.columns.length - 1)) / graph.columns.length;
  const leftOf = (col: number) => col * (w + colGap);
  const heightOf = (rows: number) => rows * nodeH + (rows - 1) * gap;

  // The floor of 1 keeps the cut in shownNodes from getting a negative end, which would drop nodes
  // from the back instead.
  const shown = graph.columns.map((column) => shownNodes(column, Math.max(1, maxPerColumn), lang));
  // The 1 leaves room for one row when every column is empty or there are none.
  const innerHeight = heightOf(Math.max(1, ...shown.map((column) => column.length)));
  const nodes = shown.flatMap((column, col) => {
    // Half of the spare height goes above: beside three rows (152), a single node (44) starts 54
    // below the header.
    const top = headerH + (innerHeight - heightOf(column.length)) / 2;
    return column.map((node, row) => ({ ...node, col, x: leftOf(col), y: top + row * (nodeH + gap), w, h: nodeH }));
  });

  return {
    width,
    height: headerH + innerHeight + BOTTOM_MARGIN,
    nodes,
    links: placeLinks(graph.links, nodes),
    columns: graph.columns.map((column, col) => ({
      title: column.title,
      x: leftOf(col),
      w,
      count: column.error ? undefined : column.nodes.length,
    })),
  };
}

function shownNodes({ title, nodes }: GraphColumn, max: number, lang: Lang | undefined): readonly GraphNode[] {
  if (nodes.length <= max) return nodes;
  const texts = L(lang).graph;
  // One place is kept for the "more" node: of 20 nodes with a maximum of 14, 13 stay and the label
  // counts 7.
  const kept = nodes.slice(0, max - 1);
  const label = texts.more(nodes.length - kept.length);
  return [...kept, { id: `more:${title}`, kind: 'more', label, sub: texts.seeDetails }];
}

function placeLinks(links: readonly GraphLink[], nodes: readonly PlacedGraphNode[]): PlacedGraphLink[] {
  // Of two nodes with one id, the later one takes the links.
  const byId = new Map(nodes.map((node) => [node.id, node]));
  return links.flatMap(({ from, to }) => {
    const source = byId.get(from);
    const target = byId.get(to);
    // A link to a node that was cut finds no end here and is dropped, as is one that stays in its
    // column or runs back.
    return source && target && source.col < target.col ? [{ from, to, d: curve(source, target) }] : [];
  });
}

function curve(source: PlacedGraphNode, target: PlacedGraphNode): string {
  const [x1, y1] = [source.x + source.w, source.y + source.h / 2];
  const [x2, y2] = [target.x, target.y + target.h / 2];
  // Both control points lie level with their ends, so the curve leaves and arrives horizontally.
  const bend = Math.max(MIN_BEND, (x2 - x1) / 2);
  return `M${point(x1, y1)} C${point(x1 + bend, y1)} ${point(x2 - bend, y2)} ${point(x2, y2)}`;
}

function point(x: number, y: number): string {
  return `${x.toFixed(1)},${y.toFixed(1)}`;
}
