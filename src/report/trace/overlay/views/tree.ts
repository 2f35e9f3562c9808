/*
 * Draws the steps onward from a node as nested, foldable blocks. `branchesHtml` and `branchHtml`
 * call each other, one level deeper each time, until a branch goes no further or is marked with
 * `more`. The depth starts at 0 for the first steps.
 */
import { h } from '../../../../markup/escape';
import type { PeriodFilter } from '../../../../models/circuit/model';
import type { TraceBranch } from '../../../../models/trace/engine/record';
import { goesOn, type StepLane, stepGroups, TREE_LEVELS } from '../../../../models/trace/routeView';
import type { TracePage } from '../tracePage';
import { agentBox } from './agents';
import { condition, station } from './stations';

/**
 * The detail view and the plain text of the routes both use this, so they share one depth limit.
 */
export function treeOf({ engine, index }: TracePage, ref: string, period: PeriodFilter): TraceBranch {
  return engine.outbound(index, ref, { period, depth: TREE_LEVELS });
}

/** All that hangs below a branch: its agents, then its next steps, for an attendant in one lane per period. */
export function branchesHtml(page: TracePage, tree: TraceBranch, depth: number): string {
  const columns = stepGroups(page.index, tree).map(({ lane, steps }) => {
    const rows = steps.map((step) => branchHtml(page, step, depth)).join('');
    // Steps without a lane are drawn flat, with no period heading.
    return lane ? laneHtml(page, lane, rows) : `<div class="tx-flat">${rows}</div>`;
  });
  return (tree.agents.length > 0 ? agentBox(page, tree.agents) : '') + columns.join('');
}

function laneHtml({ icons }: TracePage, { when, period, greet }: StepLane, rows: string): string {
  const head = `${icons.periods[period]}<b>${h(when)}</b>${greet ? `<em>${h(greet)}</em>` : ''}`;
  return `<div class="tx-lane t-${h(period)}"><div class="tx-lane-h">${head}</div>${rows}</div>`;
}

function branchHtml(page: TracePage, branch: TraceBranch, depth: number): string {
  const { ref, loop, more } = branch;
  const { ui } = page.icons;
  const row = condition(page, page.pack.edges[branch.edge]) + ui.arrow + station(page, ref, loop ? 'loop' : undefined);
  // A branch that ends here is a plain row, since there would be nothing to unfold.
  if (!goesOn(branch)) return `<div class="tx-br"><div class="tx-br-row">${row}</div></div>`;

  // A branch with `more` gets a button in place of its steps. It carries the ref and the next
  // depth, so a branch at depth 3 asks for depth 4.
  const nested = more
    ? `<button type="button" class="tx-deeper" data-deeper="${h(ref)}" data-depth="${depth + 1}">${ui.chevron}${h(page.t.expand)}</button>`
    : branchesHtml(page, branch, depth + 1);
  // Just the first level starts open, which keeps a large tree short at first sight.
  return `<details class="tx-br"${depth === 0 ? ' open' : ''}>
<summary class="tx-br-row"><span class="tx-chev">${ui.chevron}</span>${row}</summary><div class="tx-nest">${nested}</div></details>`;
}
