import type { TraceIndex } from '../../../models/trace/engine/record';
import { fold } from '../../../models/trace/engine/search/folding';
import { externalRef } from '../../../models/trace/pack/destinations';

/** The node that a reference stands for. The circuit names a destination by its label, the trace by what it is. */
export function resolveRef({ pack, byRef }: TraceIndex, ref?: string): string | undefined {
  if (!ref) return undefined;
  if (byRef.has(ref)) return ref;
  const [, kind, name] = /^d:(external|user|voicemail|operator):(.+)$/s.exec(ref) ?? [];
  if (!name) return undefined;
  if (kind === 'external') return byRef.get(externalRef(name))?.ref;
  const folded = fold(name);
  return pack.nodes.find(
    (node) =>
      node.kind === kind && (fold(node.label) === folded || fold(node.sub) === folded || node.ref.endsWith(`:${name}`)),
  )?.ref;
}
