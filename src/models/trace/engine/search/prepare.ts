/*
 * Turns a pack into the index that searches and walks share. Each node becomes one entry with its
 * label, sub-line and terms folded into a single text, plus offsets that tell which part a match
 * fell in. The same entries are listed in pack order and, by kind, in label order.
 */
import { groupBy, indexBy } from '../../../../core/collections';
import type { TraceNode, TracePack } from '../../pack/record';
import { graphOf } from '../graph';
import type { Hay, HayNumber, TraceIndex } from '../record';
import { digits, fold } from './folding';
import { FIELD_RANK, WEIGHT } from './scoring';

/** Does all folding and collating once, so that a keystroke is one pass over ready texts. */
export function prepare(pack: TracePack): TraceIndex {
  // Made in the order in which a search reads them, the entries lie together in memory.
  const { compare } = new Intl.Collator(undefined, { numeric: true, sensitivity: 'base' });
  // Sorting is stable, so labels that compare as equal stay in pack order.
  const inLabelOrder = pack.nodes.toSorted((a, b) => compare(a.label, b.label)).map(hayOf);
  const byNode = indexBy(inLabelOrder, ({ node }) => node);
  const hay = pack.nodes.flatMap((node) => byNode.get(node) ?? []);
  return { ...graphOf(pack), hay, hayByKind: groupBy(inLabelOrder, ({ node }) => node.kind) };
}

/**
 * Offsets count the joining blanks: label "desk", sub "gent" and term "max" give `labelEnd` 4,
 * `subEnd` 9 and a term end of 13. An absent sub still takes its blank.
 */
function hayOf(node: TraceNode): Hay {
  const label = fold(node.label);
  const sub = fold(node.sub);
  const subEnd = label.length + 1 + sub.length;
  const pieces = [label, sub];
  let end = subEnd;
  const terms = (node.terms ?? [])
    .toSorted(([a], [b]) => FIELD_RANK[b] - FIELD_RANK[a])
    .map(([field, value]) => {
      const folded = fold(value);
      pieces.push(folded);
      end += 1 + folded.length;
      return { field, value, end };
    });
  // Joined with blanks below, so digits cannot match across two numbers.
  const numbers = numbersOf(node);
  return {
    node,
    weight: WEIGHT[node.kind],
    text: pieces.join(' '),
    labelEnd: label.length,
    subEnd,
    terms,
    digits: numbers,
    allDigits: numbers.map((number) => number.digits).join(' '),
  };
}

/**
 * Extensions come last, so on equal scores a number of the node wins.
 */
function numbersOf({ label, numbers = [], terms = [] }: TraceNode): HayNumber[] {
  const extensions = terms.filter(([field]) => field === 'ext').map(([, value]) => value);
  const ofLabel = digits(label);
  return [...numbers, ...extensions].map((value) => {
    const own = digits(value);
    return { digits: own, value, isLabel: own === ofLabel };
  });
}
