/*
 * Builds the HTML of the detail pane for one node. The inbound routes and the outbound tree are
 * fetched once, for the period in the state, and feed both the figures and the two sections, so
 * these rest on the same result. The functions return strings and leave the state alone; a piece
 * that does not apply is an empty string and vanishes in the join. Labels and texts pass through
 * `h`, whereas icons go in as markup.
 */
import { h } from '../../../../markup/escape';
import type { InboundRoutes } from '../../../../models/trace/engine/record';
import type { TraceNode } from '../../../../models/trace/pack/record';
import {
  type ArrivalNote,
  arrivalNote,
  deadEndNote,
  goesOn,
  INBOUND_PREVIEW,
  ORPHANS_SHOWN,
  type RouteFigure,
  routeFigures,
} from '../../../../models/trace/routeView';
import { fmt } from '../../../../models/trace/texts';
import type { TraceOverlayState } from '../state';
import { grouped, type TracePage } from '../tracePage';
import { kindAttrs, kindIcon } from './stations';
import { stripsHtml } from './strips';
import { branchesHtml, treeOf } from './tree';

export function detailHtml(page: TracePage, state: TraceOverlayState, node: TraceNode): string {
  const { t } = page;
  const routes = page.engine.inbound(page.index, node.ref, { period: state.period });
  const tree = treeOf(page, node.ref, state.period);
  const figures = routeFigures(routes, tree, t);
  // Position decides here: the second figure heads the inbound section and the third the outbound
  // one, so the order that `routeFigures` returns matters.
  const [, here, next] = figures;
  // A node of kind `number` gets no route strips; its inbound section holds at most the arrival
  // note.
  const ways = node.kind === 'number' ? '' : routesHtml(page, state, routes) + orphansHtml(page, routes);
  const inbound = arrivalHtml(page, arrivalNote(node, routes, state.period, t)) + ways;
  const outbound = goesOn(tree)
    ? `<div class="tx-tree">${branchesHtml(page, tree, 0)}</div>`
    : note(deadEndNote(node, t));
  return [
    headHtml(page, node, state.trail.length > 0),
    figuresHtml(figures),
    factsHtml(node),
    section(t.inboundTitle, here, t.inboundSub, inbound),
    section(t.outboundTitle, next, t.outboundSub, outbound),
    `<p class="tx-note-s">${h(t.snapshotNote)}</p>`,
  ].join('');
}

/**
 * `canGoBack` follows the trail, so the back button appears just when there is an earlier
 * selection to return to.
 */
function headHtml(page: TracePage, node: TraceNode, canGoBack: boolean): string {
  const { t, icons } = page;
  const back = `<button type="button" class="tx-back" data-back title="${h(t.back)}">${icons.ui.back}</button>`;
  const badges = [
    node.warn ? `<span class="badge warn">${icons.ui.alert}${h(t.attention)}</span>` : '',
    ...(node.numbers ?? []).map((number) => `<span class="badge brand num">${h(number)}</span>`),
  ].join('');
  return `<div class="tx-head" ${kindAttrs(node)}>${canGoBack ? back : ''}${kindIcon(page, node, 'tx-ico tx-ico-lg')}
<div class="tx-head-t"><div class="tx-eyebrow">${h(t.kinds[node.kind])}</div><h3>${h(node.label)}</h3>
${node.sub ? `<p>${h(node.sub)}</p>` : ''}${badges && `<div class="tx-badges">${badges}</div>`}</div>
<button type="button" class="tx-copy" data-copy>${icons.ui.copy}<span>${h(t.copy)}</span></button></div>`;
}

function figuresHtml(figures: readonly RouteFigure[]): string {
  const tiles = figures.map((figure) => `<div><b>${totalOf(figure)}</b> ${h(figure.word)}</div>`);
  return `<div class="tx-stats">${tiles.join('')}</div>`;
}

function totalOf({ n, plus }: RouteFigure): string {
  // `grouped` gives text, so `+` appends the suffix instead of adding numbers.
  return grouped(n) + plus;
}

function factsHtml({ facts = [] }: TraceNode): string {
  const pairs = facts.map(([label, value]) => `<div><dt>${h(label)}</dt><dd>${h(value)}</dd></div>`).join('');
  // Without facts the joined pairs are an empty string, which is returned as it is, so no empty
  // list is drawn.
  return pairs && `<dl class="tx-facts">${pairs}</dl>`;
}

function arrivalHtml({ icons }: TracePage, arrival: ArrivalNote | undefined): string {
  if (!arrival) return '';
  return arrival.warn ? `<p class="tx-note warn">${icons.ui.alert}${h(arrival.text)}</p>` : note(arrival.text);
}

/**
 * Draws the first `INBOUND_PREVIEW` paths, or all of them when `allPaths` is set. The note about
 * truncated routes names the number of paths received, not the number drawn.
 */
function routesHtml(page: TracePage, { allPaths }: TraceOverlayState, { paths, truncated }: InboundRoutes): string {
  const { t } = page;
  // With two paths more than the preview this is 2, and the collapsed button offers 2 more. At
  // zero or below there is no button. The full path count is used, so the button stays when
  // expanded.
  const beyond = paths.length - INBOUND_PREVIEW;
  const toggleText = allPaths ? t.collapse : fmt(t.showMore, { n: beyond });
  return [
    stripsHtml(page, allPaths ? paths : paths.slice(0, INBOUND_PREVIEW)),
    beyond > 0 ? `<button type="button" class="tx-more" data-all-paths>${h(toggleText)}</button>` : '',
    truncated && paths.length > 0 ? `<p class="tx-cut">${h(fmt(t.truncated, { n: paths.length }))}</p>` : '',
  ].join('');
}

function orphansHtml(page: TracePage, { orphans }: InboundRoutes): string {
  const strips = stripsHtml(page, orphans.slice(0, ORPHANS_SHOWN), 'tx-strip orphan');
  // The heading depends on the strips: no orphans give an empty string, and the heading is left
  // out with them.
  return strips && `<div class="tx-eyebrow">${h(page.t.orphanTitle)}</div>${strips}`;
}

/**
 * `content` is inserted unescaped, so callers must pass finished markup, while `title` and `sub`
 * are plain text.
 */
function section(title: string, figure: RouteFigure, sub: string, content: string): string {
  return `<div class="tx-sec"><h4>${h(title)} <small>${totalOf(figure)}</small></h4><p class="tx-sec-sub">${h(sub)}</p>${content}</div>`;
}

function note(text: string): string {
  return `<p class="tx-note">${h(text)}</p>`;
}
