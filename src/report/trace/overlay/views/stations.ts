import { h } from '../../../../markup/escape';
import type { TraceEdge, TraceNode } from '../../../../models/trace/pack/record';
import { edgeCondition, periodTone } from '../../../../models/trace/routeView';
import { fmt } from '../../../../models/trace/texts';
import type { TracePage } from '../tracePage';

/** The attributes by which the style sheet colours anything that stands for a node. */
export function kindAttrs({ kind, warn }: TraceNode): string {
  return `data-kind="${h(kind)}"${warn ? ' data-warn="1"' : ''}`;
}

export function kindIcon({ icons }: TracePage, node: TraceNode, classes = 'tx-ico'): string {
  return `<span class="${classes}" ${kindAttrs(node)}>${icons.kinds[node.kind]}</span>`;
}

/** A node on a route; a click traces it. `target` is the traced node itself, `loop` one that the call has passed. */
export function station({ index, icons, t }: TracePage, ref: string, role?: 'target' | 'loop'): string {
  const node = index.byRef.get(ref);
  if (!node) return '';
  const [drawing, text] =
    role === 'loop' ? [icons.ui.loop, fmt(t.loop, { name: node.label })] : [icons.kinds[node.kind], node.label];
  const tooltip = [node.label, node.sub].filter(Boolean).join(' — ');
  return `<button type="button" class="tx-st" data-go="${h(ref)}" ${kindAttrs(node)}${role ? ` data-${role}="1"` : ''}
title="${h(tooltip)}"><span class="tx-st-i">${drawing}</span><span class="tx-st-t">${h(text)}</span></button>`;
}

/** The class of the edge's period, with a blank before it. */
export function toneOf(edge: TraceEdge | undefined): string {
  const period = periodTone(edge);
  return period ? ` t-${h(period)}` : '';
}

export function condition({ icons, t }: TracePage, edge: TraceEdge | undefined): string {
  const shown = edge && edgeCondition(edge, t);
  if (!shown) return '';
  const { period, keyCap, words, tooltip } = shown;
  const content = [
    period && `<span class="tx-cond-p">${icons.periods[period]}</span>`,
    keyCap && `<kbd>${h(keyCap)}</kbd>`,
    ...words.map((word) => `<span class="tx-cond-t">${h(word)}</span>`),
  ];
  return `<span class="tx-cond${toneOf(edge)}" title="${h(tooltip)}">${content.join('')}</span>`;
}
