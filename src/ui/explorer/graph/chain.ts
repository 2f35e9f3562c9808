/*
 * Collects the nodes upstream and downstream of one node by walking the links once in each
 * direction, and tells whether a link lies within such a set.
 */
import { groupBy } from '../../../core/collections';
import type { GraphLink } from '../../../models/routing/columnGraph';

/** A node with all that it leads to and all that leads to it. */
export function chainOf({ links }: { readonly links: readonly GraphLink[] }, id: string): Set<string> {
  const chain = new Set([id]);
  for (const [near, far] of [
    ['from', 'to'],
    ['to', 'from'],
  ] as const) {
    // Both passes start from the id alone. With a→b and a→x, the backward pass from b finds a, but
    // does not turn round to x.
    const linksAt = groupBy(links, (link) => link[near]);
    const stack = [id];
    for (let node = stack.pop(); node !== undefined; node = stack.pop()) {
      for (const { [far]: next } of linksAt.get(node) ?? []) {
        // A node is pushed the first time it is met, so a ring comes to an end.
        if (!chain.has(next)) stack.push(next);
        chain.add(next);
      }
    }
  }
  return chain;
}

export function isHot({ from, to }: GraphLink, chain: ReadonlySet<string> | undefined): boolean {
  // Both ends must be in the chain; without a chain no link is hot.
  return [from, to].every((id) => chain?.has(id));
}
