/*
 * Draws a box of agent buttons from edge positions in the pack. The box carries the full position
 * list in `data-agents`, so its content can be drawn again, collapsed or expanded, from what the
 * element itself holds.
 */
import { h } from '../../../../markup/escape';
import { agentInitials } from '../../../../markup/initials';
import type { TraceEdge } from '../../../../models/trace/pack/record';
import { AGENTS_SHOWN } from '../../../../models/trace/routeView';
import { count } from '../../../../models/trace/texts';
import type { TracePage } from '../tracePage';

/** The agents of a queue, given by the indexes of the edges to them. */
export function agentBox(page: TracePage, edges: readonly number[]): string {
  return `<div class="tx-agents" data-agents="${edges.join(',')}">${agentsHtml(page, edges, false)}</div>`;
}

/** What the box holds. */
export function agentsHtml(page: TracePage, edges: readonly number[], all: boolean): string {
  const { t, pack } = page;
  const agents = (all ? edges : edges.slice(0, AGENTS_SHOWN)).map((position) => agentHtml(page, pack.edges[position]));
  // Taken from the full list in both states, so the toggle remains when expanded and can collapse
  // the box again. With 3 edges more than `AGENTS_SHOWN` it reads +3.
  const beyond = edges.length - AGENTS_SHOWN;
  const toggle = `<button type="button" class="tx-agent more" data-agents-all aria-expanded="${all}">${all ? h(t.collapse) : `+${beyond}`}</button>`;
  return `<div class="tx-eyebrow">${h(count(t.agents, edges.length))}</div>${agents.join('')}${beyond > 0 ? toggle : ''}`;
}

function agentHtml({ index, t }: TracePage, edge: TraceEdge | undefined): string {
  const node = edge && index.byRef.get(edge.to);
  // An unknown edge position or target node draws nothing.
  if (!node) return '';
  return `<button type="button" class="tx-agent${edge.off ? ' off' : ''}" data-go="${h(node.ref)}" title="${h(node.sub)}">
<i>${h(agentInitials(node.label))}</i>${h(node.label)}${edge.off ? `<small>${h(t.signedOut)}</small>` : ''}</button>`;
}
