import { DIALLABLE } from '../../phoneNumbers';
import { LEAF_KINDS, type TraceMasks, type TracePack } from './record';

const IMPERSONAL_PREFIXES = ['aa:', 'cq:', ...LEAF_KINDS.map((kind) => `x:${kind}:`)];

/** Masks a text that names a person, by name, address or number. */
export function who(mask: TraceMasks, text: string): string {
  if (DIALLABLE.test(text)) return mask.phone(text);
  return text.includes('@') ? mask.email(text) : mask.person(text);
}

/** Refs are made of names, addresses and numbers, so they would give away what the labels mask. */
export function anonymiseRefs(pack: TracePack): TracePack {
  const aliases = new Map<string, string>();
  function anonymous(ref: string): string {
    if (IMPERSONAL_PREFIXES.some((prefix) => ref.startsWith(prefix))) return ref;
    const alias = aliases.get(ref) ?? `m${aliases.size}`;
    aliases.set(ref, alias);
    return alias;
  }
  return {
    v: 1,
    nodes: pack.nodes.map((node) => ({ ...node, ref: anonymous(node.ref) })),
    edges: pack.edges.map((edge) => ({ ...edge, from: anonymous(edge.from), to: anonymous(edge.to) })),
  };
}
