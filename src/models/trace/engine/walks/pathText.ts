/*
 * Writes a route as labels joined by arrows, with the condition of a step in square brackets
 * before the node it leads to. The path holds edge positions, which are looked up in the pack. A
 * ref that the index does not know is written as it is.
 */
import type { TraceEdge } from '../../pack/record';
import type { TraceGraph, TracePath } from '../record';

/** The trace texts of these names. */
export interface PathWords {
  /** Holds the placeholder `{k}`. */
  readonly key: string;
  /**
   * Takes the place of the key text when an edge's key is `auto`.
   */
  readonly auto: string;
}

/** A route as one line of text, for copying. */
export function pathText({ pack, byRef }: TraceGraph, path: TracePath, words: PathWords): string {
  const labelOf = (ref: string) => byRef.get(ref)?.label ?? ref;
  const parts = [labelOf(path.start)];
  // A position without an edge in the pack is skipped.
  for (const edge of path.edges.flatMap((position) => pack.edges[position] ?? [])) {
    const condition = conditionOf(edge, words);
    if (condition) parts.push(`[${condition}]`);
    parts.push(labelOf(edge.to));
  }
  return parts.join(' → ');
}

function conditionOf(edge: TraceEdge, words: PathWords): string {
  // An entry edge hides its `when`, but not its key or text.
  return [edge.role !== 'entry' && edge.when, keyTextOf(edge, words), edge.text].filter(Boolean).join(' · ');
}

function keyTextOf({ key, hint }: TraceEdge, words: PathWords): string {
  if (!key) return '';
  // Given as a function, the key is inserted literally; in a plain string, `$&` and the like would
  // be expanded.
  const pressed = key === 'auto' ? words.auto : words.key.replace('{k}', () => key);
  return hint ? `${pressed} ${hint}` : pressed;
}
