import type { InboundRoutes, TraceBranch, TraceGraph } from './engine/record';
import { type PathWords, pathText } from './engine/walks/pathText';
import type { TraceNode } from './pack/record';
import { ownNumberNote } from './routeView';
import { fmt, type TraceTexts } from './texts';

const MAX_TREE_LINES = 200;

/** The routes to and from a node as plain text, for a mail or a ticket. */
export function routesText(
  index: TraceGraph,
  node: TraceNode,
  { routes, tree }: { readonly routes: InboundRoutes; readonly tree: TraceBranch },
  t: TraceTexts,
): string {
  const kind = t.kinds[node.kind];
  const inboundLines = routes.paths.map((path) => pathText(index, path, t));
  const outboundLines = treeLines(index, tree, t);
  return [
    node.label.startsWith(kind) ? node.label : `${kind}: ${node.label}`,
    ownNumberNote(node, t),
    paragraph(t.inboundTitle, inboundLines, routes.truncated, t),
    paragraph(t.outboundTitle, outboundLines, edgesToLeaves(tree).length > outboundLines.length, t),
    t.snapshotNote,
  ]
    .filter(Boolean)
    .join('\n\n');
}

/** One line for each way from the root to a leaf. */
export function treeLines(index: TraceGraph, tree: TraceBranch, words: PathWords): string[] {
  return edgesToLeaves(tree)
    .slice(0, MAX_TREE_LINES)
    .map((edges) => pathText(index, { start: tree.ref, edges }, words));
}

function edgesToLeaves({ kids }: TraceBranch): number[][] {
  return kids.flatMap((kid) =>
    kid.kids.length === 0 ? [[kid.edge]] : edgesToLeaves(kid).map((edges) => [kid.edge, ...edges]),
  );
}

/** Who reads a mail has no screen that tells that lines were left out, so the list itself does. */
function paragraph(title: string, lines: readonly string[], cut: boolean, t: TraceTexts): string {
  if (lines.length === 0) return '';
  const note = cut ? [fmt(t.truncated, { n: lines.length })] : [];
  return [`${title}:`, ...lines.map((line) => `• ${line}`), ...note].join('\n');
}
