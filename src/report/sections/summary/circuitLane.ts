/*
 * Writes one row of the circuit as HTML. laneHtml adds the attributes for searching and filtering,
 * then cuts the row into parts with partsOfLane; each part draws the links, chips and nodes that
 * fall within its height. Heights in the layout count from the top of the whole circuit, so each
 * drawing function subtracts the top of its part. Widths gain the gutter before they become
 * percentages.
 */
import { classes } from '../../../core/text';
import { GUTTER, layoutPct, printZoom, WIDTH } from '../../../markup/blocks/layoutUnits';
import { h } from '../../../markup/escape';
import { ICON, icon, PERIOD_ICON } from '../../../markup/icons';
import { RL } from '../../../markup/language';
import { label, sub } from '../../../markup/nodeLabels';
import { heightsOf } from '../../../models/circuit/layout/paths';
import type { CircuitLayout, CircuitLink, LaneBand, LinkChip, PlacedNode } from '../../../models/circuit/layout/record';
import type { CircuitNode } from '../../../models/circuit/model';
import { rowAttrs } from '../../trace/hooks';
import { blockLines, keyBadge } from '../flowBlocks';
import { maskedNote } from '../queues/destinations';
import { canGrow, type LanePart, partsOfLane } from './laneParts';

// Across, a row is measured in percent and stretches with the page; down, it is measured in pixels.

type Drawing = Pick<CircuitLayout, 'nodes' | 'links' | 'chips'>;

/** `drawing` holds what stands in this row. */
export function laneHtml(drawing: Drawing, lane: LaneBand): string {
  const className = classes('rc-lane', lane.index % 2 === 1 && 'odd');
  return [
    `<div class="${className}"${searchAttrs(drawing.nodes, lane)}><span class="rc-no">${lane.index}</span>`,
    ...partsOfLane(lane, drawing.nodes).map((part) => partHtml(drawing, part)),
    '</div>',
  ].join('');
}

function partHtml({ nodes, links, chips }: Drawing, part: LanePart): string {
  const bottom = part.y + part.h;
  // The lower edge belongs to the next part. With a part from 100 to 300, a block at 300 goes to
  // the next one, so no block is drawn twice.
  const isHere = ({ y }: { readonly y: number }) => y >= part.y && y < bottom;
  // A link is judged by its whole run and not by its start, because it can cross from one part
  // into another. One that runs from 280 to 320 is drawn in the part that ends at 300 and in the
  // one that begins there.
  const runsHere = ({ d }: CircuitLink) => {
    const heights = heightsOf(d);
    return Math.min(...heights) < bottom && Math.max(...heights) > part.y;
  };
  return [
    `<div class="rc-part" style="height:${px(part.h)}${printZoom(part.h)}">`,
    linksSvg(links.filter(runsHere), part),
    ...chips.filter(isHere).map((chip) => chipHtml(chip, part.y)),
    ...nodes.filter(isHere).map((node) => nodeHtml(node, part.y)),
    '</div>',
  ].join('');
}

/** No more than the row shows, or a masked report would give the rest away. */
function searchAttrs(placed: readonly PlacedNode[], { group }: LaneBand): string {
  const nodes = placed.map(({ node }) => node);
  // The same label function writes the visible text, so the number search holds what the reader
  // sees, masked or not.
  const numbers = nodes.filter(({ kind }) => kind === 'number' || kind === 'external').map(label);
  const needsAttention = nodes.some(({ warn }) => warn);
  return rowAttrs(nodes.flatMap(shownTexts), numbers, needsAttention, group !== 'reachable');
}

function shownTexts(node: CircuitNode): (string | undefined)[] {
  const { note, ports = [] } = node;
  // Hints go in as menuContent writes them, and the note passes through its mask. A text added to
  // the row belongs here too, or the search would miss it.
  return [label(node), sub(node), note && maskedNote(note), ...ports.map(({ hint }) => hint)];
}

function linksSvg(links: readonly CircuitLink[], part: LanePart): string {
  const paths = links.map(
    ({ d, tone = 'base' }) => `<path d="${d}" class="rl rl-${tone}" vector-effect="non-scaling-stroke"/>`,
  );
  // One unit of height in the view box stands for one pixel of the part. The shift moves the paths
  // past the gutter and up by the top of the part: in a part that begins at 300, a point at 320
  // lands at 20.
  return [
    `<svg class="rc-links" viewBox="0 0 ${WIDTH} ${part.h}" preserveAspectRatio="none" aria-hidden="true">`,
    `<g transform="translate(${GUTTER} ${-part.y})">${paths.join('')}</g></svg>`,
  ].join('');
}

function chipHtml({ x, y, text }: LinkChip, top: number): string {
  return `<span class="rc-chip" style="left:${layoutPct(GUTTER + x)};top:${px(y - top)}">${h(text)}</span>`;
}

function nodeHtml(placed: PlacedNode, top: number): string {
  const { node, x, y, w, h: height } = placed;
  // A block that can grow gets a minimum height, so that longer text pushes it open and does not
  // spill over its edge.
  const heightRule = canGrow(placed) ? 'min-height' : 'height';
  const box = `left:${layoutPct(GUTTER + x)};top:${px(y - top)};width:${layoutPct(w)};${heightRule}:${px(height)}`;
  // A tone set by the layout comes before the first period of the node. With neither, the tone
  // class is left out.
  const tone = placed.tone ?? node.periods?.[0];
  const toneClass = tone && `t-${tone}`;
  return node.kind === 'menu'
    ? `<div class="${classes('rc-menu', toneClass)}" style="${box}">${menuContent(placed)}</div>`
    : `<div class="${classes('rc-n', `k-${node.kind}`, toneClass, node.warn && 'warn')}" style="${box}">${blockContent(node)}</div>`;
}

function blockContent(node: CircuitNode): string {
  // Other kinds of node can carry periods as well, for their colour, but keep the icon of their
  // own kind.
  const period = node.kind === 'period' ? node.periods?.[0] : undefined;
  return [
    `<span class="rc-i">${icon(period ? PERIOD_ICON[period] : ICON[node.kind])}</span>`,
    `<span class="rc-t">${blockLines(label(node), sub(node), node.note)}</span>`,
  ].join('');
}

function menuContent({ node, y, portY }: PlacedNode): string {
  // Port heights count from the top of the circuit, while the port is placed inside its menu. A
  // menu at 14 with a port at 76 gives 62.0px; a port without a height falls back to the top of
  // the menu.
  const ports = (node.ports ?? []).map(({ key, hint }, port) => {
    // An empty hint counts as none, so key 3 without spoken words reads "Key 3".
    const text = `<span class="rc-ph">${h(hint || RL().flow.key(key))}</span>`;
    return `<span class="rc-port" style="top:${px((portY?.[port] ?? y) - y)}">${keyBadge(key)}${text}<i></i></span>`;
  });
  return `<div class="rc-mh">${icon('menu')}<span>${blockLines(node.label, node.sub)}</span></div>${ports.join('')}`;
}

function px(pixels: number): string {
  return `${pixels.toFixed(1)}px`;
}
