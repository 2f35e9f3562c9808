/*
 * Turns a node's inbound and outbound routes into paragraphs of plain text. Inbound routes arrive
 * from the engine as paths, whereas the outbound tree is first flattened into paths, so that both
 * share one line format.
 */
import type { PeriodFilter } from '../../../models/circuit/model';
import type { TraceBranch, TracePath } from '../../../models/trace/engine/record';
import type { TraceNode } from '../../../models/trace/pack/record';
import type { TracePage } from './tracePage';
import { treeOf } from './views/tree';

const MAX_OUTBOUND_LINES = 200;

/** The routes to and from a node as plain text, for a mail or a ticket. */
export function routesText(page: TracePage, node: TraceNode, period: PeriodFilter): string {
  const { engine, index, t } = page;
  const paragraph = (title: string, paths: readonly TracePath[]) =>
    paths.length > 0 ? [`${title}:`, ...paths.map((path) => `• ${engine.pathText(index, path, t)}`)].join('\n') : '';
  const onward = edgesToLeaves(treeOf(page, node.ref, period)).map((edges) => ({ start: node.ref, edges }));
  return [
    `${t.kinds[node.kind]}: ${node.label}`,
    paragraph(t.inboundTitle, engine.inbound(index, node.ref, { period }).paths),
    paragraph(t.outboundTitle, onward.slice(0, MAX_OUTBOUND_LINES)),
    t.snapshotNote,
  ]
    .filter(Boolean)
    .join('\n\n');
}

/**
 * Gives one edge list per leaf: a kid on edge 4 with leaf kids on edges 7 and 9 gives [4, 7] and
 * [4, 9].
 */
function edgesToLeaves({ kids }: TraceBranch): number[][] {
  return kids.flatMap((kid) =>
    kid.kids.length === 0 ? [[kid.edge]] : edgesToLeaves(kid).map((edges) => [kid.edge, ...edges]),
  );
}
