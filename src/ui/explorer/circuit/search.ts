import { oncePer } from '../../../core/collections';
import { type CircuitModel, type CircuitNode, laneNodes } from '../../../models/circuit/model';
import { digits, fold } from '../../../models/trace/engine/search/folding';
import { queryDigits } from '../../../models/trace/engine/search/query';
import { blockLines } from './blockText';

/** A search text, ready to be tried on many blocks. */
export interface LaneMatch {
  readonly node: (node: CircuitNode) => boolean;
  readonly text: (text: string) => boolean;
  /** What the diagram lights. */
  readonly diagram: string;
}

interface Searchable {
  readonly folded: string;
  readonly digits: string;
}

/** Folding thousands of blocks again on every keystroke would be felt. */
const searchableBlock = oncePer((node: CircuitNode) => {
  const hints = (node.ports ?? []).flatMap(({ hint }) => hint ?? []);
  return searchable([...blockLines(node), ...hints].join(' '));
});

export function laneMatcher(query: string): LaneMatch | undefined {
  const whole = fold(query.trim());
  if (!whole) return undefined;
  const number = queryDigits(query);
  const words = whole.split(/\s+/);
  const passes = (text: Searchable) =>
    number ? text.digits.includes(number) : words.every((word) => text.folded.includes(word));
  return {
    node: (node) => passes(searchableBlock(node)),
    text: (text) => passes(searchable(text)),
    diagram: number || whole,
  };
}

export function matchingLanes(model: CircuitModel, match: LaneMatch): CircuitModel {
  const lanes = model.lanes.filter((lane) => laneNodes(lane).some(match.node));
  // The same model keeps its layout.
  return lanes.length === model.lanes.length ? model : { lanes };
}

/** The diagram's test, which takes the query as one piece. */
export function blockMatcher(query: string): LaneMatch['node'] | undefined {
  const whole = fold(query.trim());
  if (!whole) return undefined;
  const form = /^\d+$/.test(whole) ? 'digits' : 'folded';
  return (node) => searchableBlock(node)[form].includes(whole);
}

function searchable(text: string): Searchable {
  return { folded: fold(text), digits: digits(text) };
}
