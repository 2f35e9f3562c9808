import { appendTo } from '../../../../core/collections';
import type { TraceKind, TraceNode } from '../../pack/record';
import type { Hay, TraceHit, TraceIndex } from '../record';
import { parse } from './query';
import { scorerFor } from './scoring';

/** The order of kinds among hits of equal score. */
export const ORDER: readonly TraceKind[] = [
  'number',
  'aa',
  'cq',
  'user',
  'external',
  'voicemail',
  'phone',
  'operator',
  'announcement',
  'directory',
  'disconnect',
  'unknown',
  'none',
];

/** The order of kinds while nothing is typed. */
export const BROWSE: readonly TraceKind[] = [
  'aa',
  'cq',
  'number',
  'user',
  'external',
  'voicemail',
  'operator',
  'phone',
  'announcement',
  'directory',
  'disconnect',
  'unknown',
  'none',
];

export interface SearchOptions {
  /** Empty means every kind. A prefix in the query overrules it. */
  readonly kinds?: readonly TraceKind[];
  /** Only nodes that need attention. */
  readonly warn?: boolean;
  /** Only attendants and queues that no call reaches. */
  readonly unused?: boolean;
}

/** Every hit: by score, then kind, then label, then pack order. */
export function search(index: TraceIndex, typed: unknown, options: SearchOptions = {}): TraceHit[] {
  const query = parse(typed);
  const kinds = query.kinds ?? options.kinds ?? [];
  const [order, hitOf] = query.words.length > 0 ? [ORDER, scorerFor(query)] : [BROWSE, listed];

  // Hits come in kind and label order, so sorting is no more than dealing them out over the few scores there are.
  const byScore = new Map<number, TraceHit[]>();
  for (const kind of order) {
    if (kinds.length > 0 && !kinds.includes(kind)) continue;
    for (const hay of index.hayByKind.get(kind) ?? []) {
      const hit = passesFlags(hay.node, options) && hitOf(hay);
      if (hit) appendTo(byScore, hit.score, hit);
    }
  }
  const bestFirst = [...byScore].sort(([a], [b]) => b - a).map(([, hits]) => hits);
  return ([] as TraceHit[]).concat(...bestFirst);
}

function listed({ node }: Hay): TraceHit {
  return { node, score: 0 };
}

function passesFlags(node: TraceNode, { warn, unused }: SearchOptions): boolean {
  return (!warn || node.warn === true) && (!unused || node.group === 'unused');
}
