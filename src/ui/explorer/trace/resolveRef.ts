import { entryOf } from '../../../core/values';
import type { TraceIndex } from '../../../models/trace/engine/record';
import { fold } from '../../../models/trace/engine/search/folding';
import { externalRef } from '../../../models/trace/pack/destinations';
import type { TraceKind, TraceNode } from '../../../models/trace/pack/record';

/** The kinds of node that a destination can have. An operator is often a known person or an outside number. */
const KINDS = {
  user: ['user'],
  voicemail: ['voicemail'],
  operator: ['operator', 'user', 'external'],
  more: ['unknown'],
} as const satisfies Record<string, readonly TraceKind[]>;

/** The node that a reference stands for. The circuit names a destination by its label, the trace by what it is. */
export function resolveRef({ pack, byRef }: TraceIndex, ref?: string): string | undefined {
  if (!ref) return undefined;
  if (byRef.has(ref)) return ref;
  const [, kind, name] = /^d:(\w+):(.+)$/s.exec(ref) ?? [];
  if (!name) return undefined;
  if (kind === 'external') return byRef.get(externalRef(name))?.ref;
  const folded = fold(name);
  const isNamed = ({ ref, label, sub }: TraceNode) =>
    ref.endsWith(`:${name}`) || fold(label) === folded || fold(sub) === folded;
  const kinds: readonly TraceKind[] = entryOf(KINDS, kind) ?? [];
  return kinds.map((wanted) => pack.nodes.find((node) => node.kind === wanted && isNamed(node))?.ref).find(Boolean);
}
