/*
 * Indexes a pack for walking: nodes by ref, and edge positions by the ref they leave or reach.
 */
import { appendTo } from '../../../core/collections';
import type { TracePack } from '../pack/record';
import type { TraceGraph } from './record';

/** All that the walks need. */
export function graphOf(pack: TracePack): TraceGraph {
  // Of two nodes with one ref, the later one stays.
  const byRef = new Map(pack.nodes.map((node) => [node.ref, node]));
  const out = new Map<string, number[]>();
  const inn = new Map<string, number[]>();
  for (const [position, { from, to }] of pack.edges.entries()) {
    appendTo(out, from, position);
    appendTo(inn, to, position);
  }
  return { pack, byRef, out, inn };
}
