import type { TraceBranch, TraceGraph, TracePath } from './engine/record';
import { type PathWords, pathText } from './engine/walks/pathText';
import type { TraceNode } from './pack/record';
import type { TraceTexts } from './texts';

const MAX_TREE_LINES = 200;

/** The routes to and from a node as plain text, for a mail or a ticket. */
export function routesText(
  index: TraceGraph,
  node: TraceNode,
  { paths, tree }: { readonly paths: readonly TracePath[]; readonly tree: TraceBranch },
  t: TraceTexts,
): string {
  const kind = t.kinds[node.kind];
  const inboundLines = paths.map((path) => pathText(index, path, t));
  return [
    node.label.startsWith(kind) ? node.label : `${kind}: ${node.label}`,
    paragraph(t.inboundTitle, inboundLines),
    paragraph(t.outboundTitle, treeLines(index, tree, t)),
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

function paragraph(title: string, lines: readonly string[]): string {
  return lines.length > 0 ? [`${title}:`, ...lines.map((line) => `• ${line}`)].join('\n') : '';
}
