/*
 * Sorts the four columns of the call graph by giving ranks to attendants first and queues next.
 * Numbers and destinations are placed last, because their order is read from those ranks.
 */
import { groupBy } from '../../../core/collections';
import type { GraphLink, GraphNode } from '../../../models/routing/columnGraph';

export type CallColumns = Readonly<Record<'numbers' | 'attendants' | 'queues' | 'destinations', readonly GraphNode[]>>;

/**
 * Puts a queue without inbound links behind those that follow an attendant, as long as there are
 * fewer attendants than this.
 */
const UNLINKED_QUEUE = 1000;
/**
 * Finite, so that two nodes without a rank differ by 0 and not by NaN, and the names decide.
 */
const LAST = Number.MAX_SAFE_INTEGER;

/** Attendants by name, and everything else beside what it is linked to, so that few links cross. */
export function orderColumns(columns: CallColumns, links: readonly GraphLink[], names: Intl.Collator): CallColumns {
  const inbound = groupBy(links, ({ to }) => to);
  const outbound = groupBy(links, ({ from }) => from);
  const ranks = new Map<string, number>();
  const rankOf = (id: string | undefined) => ranks.get(id ?? '') ?? LAST;
  const nearestSource = ({ id }: GraphNode) => Math.min(...(inbound.get(id) ?? []).map(({ from }) => rankOf(from)));
  // The first outbound link decides; further ones do not count.
  const targetRank = ({ id }: GraphNode) => rankOf(outbound.get(id)?.[0]?.to);

  const attendants = columns.attendants.toSorted((a, b) => names.compare(a.label, b.label));
  for (const [position, { id }] of attendants.entries()) ranks.set(id, position);

  // Provisional, and one by one: a queue can only follow a queue that comes before it in the snapshot.
  for (const [position, queue] of columns.queues.entries()) {
    // A queue under the attendant at position 2 gets 2. An unlinked queue at position 3 gets 1003,
    // and so does a later queue that is linked from it alone.
    ranks.set(queue.id, inbound.has(queue.id) ? nearestSource(queue) : UNLINKED_QUEUE + position);
  }
  const queues = columns.queues.toSorted((a, b) => rankOf(a.id) - rankOf(b.id) || names.compare(a.label, b.label));
  // Replaces the provisional ranks. With 4 attendants the first queue gets 4, so sources in both
  // columns can be compared when the destinations are sorted.
  for (const [position, { id }] of queues.entries()) ranks.set(id, attendants.length + position);

  return {
    numbers: sortedBy(columns.numbers, targetRank),
    attendants,
    queues,
    destinations: sortedBy(columns.destinations, nearestSource),
  };
}

function sortedBy(nodes: readonly GraphNode[], rankOf: (node: GraphNode) => number): GraphNode[] {
  // Each rank is worked out once, before the sort; nodes of equal rank keep their order.
  return nodes
    .map((node) => ({ node, rank: rankOf(node) }))
    .sort((a, b) => a.rank - b.rank)
    .map(({ node }) => node);
}
