/*
 * Draws the call circuit of a snapshot as HTML, with numbered column heads, one block per row and
 * a legend. The snapshot becomes a model, layoutCallFlow places that model on a canvas, and
 * groupedRows hands each lane its own nodes, links and chips for laneHtml to write. A snapshot
 * without lanes yields an empty string at each level, so the dashboard shows no circuit at all.
 */
import { groupBy } from '../../../core/collections';
import { GUTTER, layoutPct, PRINTABLE_HEIGHT, WIDTH } from '../../../markup/blocks/layoutUnits';
import { h } from '../../../markup/escape';
import { R, RL, reportLang } from '../../../markup/language';
import { circuitOf } from '../../../models/circuit/build';
import { type CircuitLayoutOptions, layoutCallFlow } from '../../../models/circuit/layout/layout';
import type { CircuitColumn, CircuitLayout } from '../../../models/circuit/layout/record';
import { traceText } from '../../../models/trace/texts';
import type { Snapshot } from '../../../snapshot/record';
import { filterBar } from '../../trace/hooks';
import { laneHtml } from './circuitLane';

const RIGHT_MARGIN = 8;

/**
 * The width leaves room for the row number on the left and a margin on the right; x therefore
 * counts from the end of the gutter, and drawing code must add GUTTER again. The header height is
 * 0 because the column heads are HTML outside the rows. The weights divide the columns: the second
 * gets 102 of 636, about 16 percent.
 */
const LAYOUT: CircuitLayoutOptions = {
  width: WIDTH - GUTTER - RIGHT_MARGIN,
  nodeH: 44,
  pitch: 50,
  colGap: 18,
  headerH: 0,
  menuHead: 40,
  pageH: PRINTABLE_HEIGHT,
  weights: [118, 102, 120, 140, 156],
};

export function circuitBlock(snapshot: Snapshot): string {
  const rows = circuitRowsHtml(snapshot);
  // The empty string doubles as the sign that there is nothing to draw, so the title and
  // description are left out too.
  if (!rows) return '';
  const { circuitEyebrow, circuitTitle, circuitDesc } = R().dashboard;
  return [
    `<div class="circuit"><div class="circuit-head"><div class="eyebrow">${h(circuitEyebrow)}</div>`,
    `<h3>${h(circuitTitle)}</h3><p>${h(circuitDesc)}</p></div>${rows}</div>`,
  ].join('');
}

/** Each row is a block of its own, so that a page can break between rows and the filter can hide them. */
export function circuitRowsHtml(snapshot: Snapshot): string {
  const lang = reportLang();
  const model = circuitOf(snapshot, 'all', lang);
  if (model.lanes.length === 0) return '';
  const layout = layoutCallFlow(model, { ...LAYOUT, lang });
  // The selector passed to the filter bar must match the class that laneHtml gives a row, or the
  // filter would find nothing to hide.
  return [
    filterBar('.rc-lane', traceText(lang).filterCircuit, layout.lanes.length),
    `<div class="rc"><div class="rc-head">${layout.cols.map(columnHead).join('')}</div>`,
    `${groupedRows(layout)}</div>${legend()}`,
  ].join('');
}

function columnHead({ title, x, w }: CircuitColumn, position: number): string {
  return `<span style="left:${layoutPct(GUTTER + x)};width:${layoutPct(w)}"><i>${position + 1}</i>${h(title)}</span>`;
}

function groupedRows(layout: CircuitLayout): string {
  // Sorted out once, so that no row has to search the whole circuit.
  const nodes = groupBy(layout.nodes, ({ lane }) => lane);
  const links = groupBy(layout.links, ({ lane }) => lane);
  const chips = groupBy(layout.chips, ({ lane }) => lane);
  // A lane may have no links or chips at all; the empty lists spare laneHtml from checking for
  // that.
  const partsOf = (lane: number) => ({
    nodes: nodes.get(lane) ?? [],
    links: links.get(lane) ?? [],
    chips: chips.get(lane) ?? [],
  });
  return [...groupBy(layout.lanes, ({ group }) => group)]
    .flatMap(([group, lanes]) => {
      // The layout need not hold a heading for a group. A circuit of one row has none, and its row
      // then follows without a group head.
      const heading = layout.groups.find((candidate) => candidate.group === group);
      const headingHtml = heading ? `<div class="rc-group">${h(heading.label)}<span>${heading.count}</span></div>` : '';
      return [headingHtml, ...lanes.map((lane) => laneHtml(partsOf(lane.index), lane))];
    })
    .join('\n');
}

function legend(): string {
  const { periods, queue, hangUp } = RL().flow;
  const { legendExternal, legendWarn } = R().dashboard;
  // The keys are CSS classes for the coloured markers, and their order here is the order on the
  // page.
  const entries = Object.entries({
    'lg-p-open': periods.open,
    'lg-p-closed': periods.closed,
    'lg-p-holiday': periods.holiday,
    'lg-cq': queue,
    'lg-external': legendExternal,
    'lg-hangup': hangUp,
    'lg-warn': legendWarn,
  }).map(([marker, text]) => `<span><i class="lg ${marker}"></i>${h(text)}</span>`);
  return `<div class="graph-legend rc-legend">${entries.join('')}</div>`;
}
