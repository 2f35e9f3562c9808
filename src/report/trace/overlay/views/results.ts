/*
 * Draws the search side of the overlay: the filter chips with their totals and the rows of
 * results. Nothing is searched here, so the hits must already be in the state and belong to its
 * query. Row ids and `data-i` follow the position in the hit list, which is also what the cursor
 * counts.
 */
import { h } from '../../../../markup/escape';
import type { TraceHit } from '../../../../models/trace/engine/record';
import { matchRange } from '../../../../models/trace/engine/search/matchRange';
import { fmt } from '../../../../models/trace/texts';
import { PAGE, type TraceOverlayState } from '../state';
import { grouped, type TracePage } from '../tracePage';
import { kindIcon } from './stations';

/**
 * The totals come from the page, not from the current hits, so they stay the same while the query
 * changes. One kind chip is pressed at a time, whereas the two toggles are independent of it and
 * of each other.
 */
export function chipsHtml(page: TracePage, state: TraceOverlayState): string {
  const { t, icons, totals } = page;
  const chip = (attrs: string, pressed: boolean, content: string, total: number) =>
    `<button type="button" ${attrs} aria-pressed="${pressed}">${content}<small>${grouped(total)}</small></button>`;
  const toggle = (flag: 'warn' | 'unused', content: string, total: number) =>
    chip(`class="tx-chip tone-warn" data-toggle="${flag}"`, state[flag], content, total);

  const kindChips = totals.chips.map(({ key, n }) =>
    chip(`class="tx-chip" data-chip="${key}"`, state.chip === key, h(t.chips[key]), n),
  );
  return [
    ...kindChips,
    '<span class="tx-sep"></span>',
    toggle('warn', icons.ui.alert + h(t.attention), totals.attention),
    totals.unreachable > 0 ? toggle('unused', h(t.unreachable), totals.unreachable) : '',
  ].join('');
}

/** The rows, not yet marked as selected or under the cursor. */
export function listHtml(page: TracePage, { q, hits, limit }: TraceOverlayState): string {
  const { t } = page;
  if (hits.length === 0) return `<div class="tx-none"><b>${h(fmt(t.noResults, { q }))}</b>${h(t.noResultsHint)}</div>`;
  const rows = hits.slice(0, limit).map((hit, position) => rowHtml(page, hit, position, q));
  // With 150 hits, a limit of 60 offers 60 more and a limit of 120 offers the last 30; at 180 the
  // result is negative and the button goes.
  const n = Math.min(PAGE, hits.length - limit);
  const more = n > 0 ? `<button type="button" class="tx-more" data-more>${h(fmt(t.showMore, { n }))}</button>` : '';
  return rows.join('') + more;
}

function rowHtml(page: TracePage, { node, why }: TraceHit, position: number, query: string): string {
  const { t, icons } = page;
  const kind = h(t.kinds[node.kind]);
  // A hit with a `why` shows the field that matched in place of the usual second line.
  const below = why
    ? `<small class="tx-why">${h(t.fields[why.field])} · ${highlight(why.value, query)}</small>`
    : `<small>${h(node.sub) || kind}</small>`;
  // The negative `tabindex` keeps rows out of the Tab order; the cursor reaches them instead.
  return `<button type="button" class="tx-row" role="option" tabindex="-1" id="tx-row-${position}"
data-ref="${h(node.ref)}" data-i="${position}">${kindIcon(page, node)}
<span class="tx-row-t"><b>${highlight(node.label, query)}</b>${below}</span>
${node.warn ? `<span class="tx-row-w">${icons.ui.alert}</span>` : ''}<span class="tx-row-k">${kind}</span></button>`;
}

export function highlight(text: string, query: string): string {
  const range = matchRange(text, query);
  if (!range) return h(text);
  const { start, end } = range;
  // The raw text is cut first and the pieces are escaped one by one. Escaping first would shift
  // the offsets, since a character such as an ampersand grows into a longer entity.
  return `${h(text.slice(0, start))}<mark>${h(text.slice(start, end))}</mark>${h(text.slice(end))}`;
}
