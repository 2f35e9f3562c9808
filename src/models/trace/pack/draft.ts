import type { Lang } from '../../../core/languages';
import { L, type LogicTexts } from '../../../core/messages/logic';
import { phoneText } from '../../../core/text';
import { definedFields } from '../../../core/values';
import type { CircuitLane } from '../../circuit/model';
import { type TraceTexts, traceText } from '../texts';
import type { TermField, TraceEdge, TraceFact, TraceMasks, TraceNode, TracePack, TraceTerm } from './record';

type NodeHead = Omit<TraceNode, 'terms' | 'numbers' | 'line' | 'facts'>;

export interface NodeDraft extends NodeHead {
  /** By field and value. */
  readonly terms: Map<string, TraceTerm>;
  readonly numbers: Set<string>;
  line?: string;
  readonly facts: TraceFact[];
}

/** A pack while it is being built, with the words and masks that it is written in. */
export interface PackDraft {
  readonly lang: Lang;
  readonly logic: LogicTexts;
  readonly texts: TraceTexts;
  readonly masked: boolean;
  readonly mask: TraceMasks;
  /** By ref, in order of creation. */
  readonly nodes: Map<string, NodeDraft>;
  readonly edges: TraceEdge[];
  /** By folded object id, UPN and display name. */
  readonly people: Map<string, NodeDraft>;
}

const unchanged = (text: string) => text;

export function emptyDraft(lang: Lang, mask: TraceMasks | undefined): PackDraft {
  return {
    lang,
    logic: L(lang),
    texts: traceText(lang),
    masked: mask !== undefined,
    mask: mask ?? { person: unchanged, phone: phoneText, email: unchanged },
    nodes: new Map(),
    edges: [],
    people: new Map(),
  };
}

/** The first node of a ref stays; nothing of a later one is merged into it. */
export function addNode({ nodes }: PackDraft, { ref, kind, label, sub, warn, group }: NodeHead): NodeDraft {
  const node = nodes.get(ref) ?? {
    ref,
    kind,
    label,
    sub,
    warn,
    group,
    terms: new Map(),
    numbers: new Set(),
    facts: [],
  };
  nodes.set(ref, node);
  return node;
}

/** The attendant or queue of a lane; the lane of a number that leads nowhere has none. */
export function laneOwner({ nodes }: PackDraft, { main }: CircuitLane): NodeDraft | undefined {
  return main.ref === undefined ? undefined : nodes.get(main.ref);
}

export function addEdge({ edges }: PackDraft, edge: TraceEdge): void {
  edges.push(definedFields(edge));
}

export function addTerm({ terms }: NodeDraft, field: TermField, value: string | undefined): void {
  if (value) terms.set(`${field}:${value}`, [field, value]);
}

export function addNumber({ mask }: PackDraft, { numbers }: NodeDraft, number: string | undefined): void {
  if (number) numbers.add(mask.phone(number));
}

export function addFact({ facts }: NodeDraft, label: string, value: string | undefined): void {
  if (value) facts.push([label, value]);
}

export function finishPack({ nodes, edges }: PackDraft): TracePack {
  return { v: 1, nodes: Array.from(nodes.values(), finishNode), edges };
}

// Field by field, since this runs for every user of the tenant.
function finishNode({ ref, kind, label, sub, warn, group, terms, numbers, line, facts }: NodeDraft): TraceNode {
  const node: { -readonly [Field in keyof TraceNode]: TraceNode[Field] } = { ref, kind, label };
  if (sub) node.sub = sub;
  if (warn !== undefined) node.warn = warn;
  if (group) node.group = group;
  if (terms.size > 0) node.terms = [...terms.values()];
  if (numbers.size > 0) node.numbers = [...numbers];
  if (line) node.line = line;
  if (facts.length > 0) node.facts = facts;
  return node;
}
