import { groupBy } from '../../../../core/collections';
import { h } from '../../../../markup/escape';
import type { PeriodFilter } from '../../../../models/circuit/model';
import type { TraceBranch } from '../../../../models/trace/engine/record';
import type { TraceEdge } from '../../../../models/trace/pack/record';
import type { TracePage } from '../tracePage';
import { agentBox } from './agents';
import { condition, station } from './stations';

/** Deeper levels are fetched when the reader asks for them. */
const LEVELS = 2;

export function treeOf({ engine, index }: TracePage, ref: string, period: PeriodFilter): TraceBranch {
  return engine.outbound(index, ref, { period, depth: LEVELS });
}

/** All that hangs below a branch: its agents, then its next steps, for an attendant in one lane per period. */
export function branchesHtml(page: TracePage, { ref, kids, agents }: TraceBranch, depth: number): string {
  const { pack, index } = page;
  const isAttendant = index.byRef.get(ref)?.kind === 'aa';
  const lanes = groupBy(kids, (kid) => (isAttendant && pack.edges[kid.edge]?.when) || '');
  const columns = [...lanes].map(([when, members]) => {
    const rows = members.map((kid) => branchHtml(page, kid, depth)).join('');
    const first = members[0] && pack.edges[members[0].edge];
    return when && first ? laneHtml(page, first, rows) : `<div class="tx-flat">${rows}</div>`;
  });
  return (agents.length > 0 ? agentBox(page, agents) : '') + columns.join('');
}

function laneHtml({ icons }: TracePage, { when, greet, periods }: TraceEdge, rows: string): string {
  const period = periods?.[0] ?? 'open';
  const head = `${icons.periods[period]}<b>${h(when)}</b>${greet ? `<em>${h(greet)}</em>` : ''}`;
  return `<div class="tx-lane t-${h(period)}"><div class="tx-lane-h">${head}</div>${rows}</div>`;
}

function branchHtml(page: TracePage, branch: TraceBranch, depth: number): string {
  const { ref, kids, agents, loop, more } = branch;
  const { ui } = page.icons;
  const row = condition(page, page.pack.edges[branch.edge]) + ui.arrow + station(page, ref, loop ? 'loop' : undefined);
  if (!more && kids.length + agents.length === 0) return `<div class="tx-br"><div class="tx-br-row">${row}</div></div>`;

  const nested = more
    ? `<button type="button" class="tx-deeper" data-deeper="${h(ref)}" data-depth="${depth + 1}">${ui.chevron}${h(page.t.expand)}</button>`
    : branchesHtml(page, branch, depth + 1);
  return `<details class="tx-br"${depth === 0 ? ' open' : ''}>
<summary class="tx-br-row"><span class="tx-chev">${ui.chevron}</span>${row}</summary><div class="tx-nest">${nested}</div></details>`;
}
