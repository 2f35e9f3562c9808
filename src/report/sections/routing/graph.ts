/*
 * Turns a graph of columns and links into HTML. graphHtml chooses the spacing and lets layoutGraph
 * work out the places; render then writes the link layer, the column titles and the node blocks
 * from that layout. Horizontal places are percentages and vertical ones pixels, so the drawing
 * stretches with the page while its height stays fixed.
 */
import { indexBy } from '../../../core/collections';
import { entryOf } from '../../../core/values';
import { layoutPct, printZoom, WIDTH } from '../../../markup/blocks/layoutUnits';
import { h } from '../../../markup/escape';
import { icon, KIND_ICON } from '../../../markup/icons';
import { reportLang } from '../../../markup/language';
import { breakable } from '../../../markup/lineBreaks';
import { email, maskNames, person, phone } from '../../../markup/masking';
import { type ColumnGraph, isEmptyGraph } from '../../../models/routing/columnGraph';
import {
  type GraphLayout,
  layoutGraph,
  type PlacedGraphColumn,
  type PlacedGraphNode,
} from '../../../models/routing/layout';

type MasksByKind = Readonly<Record<string, (text: string) => string>>;

/**
 * Masks are looked up by node kind, separately for the label and the line below it. A kind that is
 * missing here shows its text unmasked, so a new kind that carries personal data needs an entry.
 */
const LABEL_MASKS: MasksByKind = { number: phone, external: phone, user: person };
const SUB_MASKS: MasksByKind = { agents: maskNames, user: email };

const MOST_ROOMY_NODES = 7;

export function graphHtml(graph: ColumnGraph, maxPerColumn = 14): string {
  if (isEmptyGraph(graph)) return '';
  // The limit applies before the spacing is chosen, because nodes beyond it are not drawn: a
  // column of 20 counts as 14.
  const tallest = Math.min(maxPerColumn, Math.max(...graph.columns.map(({ nodes }) => nodes.length)));
  // Eight nodes and the seven gaps between them take 8 × 50 + 7 × 8 = 456 pixels, against 608 with
  // the roomy values.
  const spacing = tallest <= MOST_ROOMY_NODES ? { nodeH: 62, gap: 16 } : { nodeH: 50, gap: 8 };
  return render(
    layoutGraph(graph, { ...spacing, width: WIDTH, colGap: 36, headerH: 38, maxPerColumn, lang: reportLang() }),
  );
}

export function render(layout: GraphLayout): string {
  const blocks = [linkLayer(layout), ...layout.columns.map(columnTitle), ...layout.nodes.map(nodeBlock)];
  return `<div class="graph" style="height:${layout.height}px${printZoom(layout.height)}">${blocks.join('')}</div>`;
}

function linkLayer({ nodes, links, height }: GraphLayout): string {
  // Links know their source by id alone, so the index supplies the kind that gives each path its
  // class.
  const byId = indexBy(nodes, ({ id }) => id);
  const paths = links.map(
    ({ from, d }) => `<path class="gl gl-${h(byId.get(from)?.kind)}" d="${d}" vector-effect="non-scaling-stroke"/>`,
  );
  // The view box is as wide as the layout and may stretch out of proportion, which keeps the paths
  // on the percentage-placed nodes. The non-scaling stroke keeps the lines equally thick
  // meanwhile.
  return `<svg class="g-links" viewBox="0 0 ${WIDTH} ${height}" preserveAspectRatio="none" aria-hidden="true">${paths.join('')}</svg>`;
}

function columnTitle({ title, x, w, count }: PlacedGraphColumn): string {
  return `<div class="g-col" style="left:${layoutPct(x)};width:${layoutPct(w)}">${h(title)}<small>${count ?? '—'}</small></div>`;
}

function nodeBlock(node: PlacedGraphNode): string {
  const { kind, label, sub } = node;
  // Masking comes before breakable, so that the mask sees the plain text and not markup.
  const shown = (masks: MasksByKind, text: string) => breakable(entryOf(masks, kind)?.(text) ?? text);
  const place = `left:${layoutPct(node.x)};width:${layoutPct(node.w)};top:${node.y}px;height:${node.h}px`;
  return [
    `<div class="gn gn-${h(kind)}${node.warn ? ' warn' : ''}" style="${place}">`,
    `<span class="gn-i">${icon(entryOf(KIND_ICON, kind))}</span>`,
    `<span class="gn-t"><b>${shown(LABEL_MASKS, label)}</b>${sub ? `<small>${shown(SUB_MASKS, sub)}</small>` : ''}</span></div>`,
  ].join('');
}
