import type { TracePath } from '../../../../models/trace/engine/record';
import type { TracePage } from '../tracePage';
import { condition, station, toneOf } from './stations';

const DELAY_MS = 40;
const MAX_DELAY_MS = 400;

/** Routes to the traced node, each drawn from left to right. */
export function stripsHtml(page: TracePage, paths: readonly TracePath[], classes = 'tx-strip'): string {
  const strips = paths.map((path, position) => {
    const delay = Math.min(position * DELAY_MS, MAX_DELAY_MS);
    return `<div class="${classes}" style="--d:${delay}ms"><span class="tx-strip-n">${position + 1}</span>${stops(page, path)}</div>`;
  });
  return strips.join('');
}

function stops(page: TracePage, { start, edges }: TracePath): string {
  const steps = edges.flatMap((position) => page.pack.edges[position] ?? []);
  const onward = steps.map((edge, position) => {
    const link = `<span class="tx-link${toneOf(edge)}"><i></i>${condition(page, edge)}${page.icons.ui.arrow}</span>`;
    const reached = station(page, edge.to, position === steps.length - 1 ? 'target' : undefined);
    // One box for both, so that a long route never wraps between an arrow and what it points at.
    return `<span class="tx-step">${link}${reached}</span>`;
  });
  return station(page, start) + onward.join('');
}
