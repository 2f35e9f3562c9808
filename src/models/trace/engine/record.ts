import type { TermField, TraceKind, TraceNode, TracePack } from '../pack/record';

/** A pack made ready for walking. It is only read, and lasts as long as its pack. */
export interface TraceGraph {
  readonly pack: TracePack;
  readonly byRef: ReadonlyMap<string, TraceNode>;
  /** The indexes of the edges that leave a ref, in pack order. */
  readonly out: ReadonlyMap<string, readonly number[]>;
  /** The indexes of the edges that reach a ref, in pack order. */
  readonly inn: ReadonlyMap<string, readonly number[]>;
}

/** A pack made ready for searching too. */
export interface TraceIndex extends TraceGraph {
  /** At the position of each node. */
  readonly hay: readonly Hay[];
  /** The same entries by kind and in label order, so that a search never has to compare labels. */
  readonly hayByKind: ReadonlyMap<TraceKind, readonly Hay[]>;
}

/**
 * All that a node can be found by. A search spends its time waiting for memory, so the texts are also joined: one look
 * at `text` or `allDigits` settles most nodes.
 */
export interface Hay {
  readonly node: TraceNode;
  readonly weight: number;
  /** The folded label, sub-line and terms, with a blank between them. */
  readonly text: string;
  /** Where the label ends in `text`. */
  readonly labelEnd: number;
  readonly subEnd: number;
  /** As they follow each other in `text`: the best reason first. */
  readonly terms: readonly HayTerm[];
  /** The node's numbers, then its extensions. */
  readonly digits: readonly HayNumber[];
  /** Their digits, with a blank between them. */
  readonly allDigits: string;
}

export interface HayTerm extends MatchReason {
  readonly end: number;
}

export interface HayNumber {
  readonly digits: string;
  readonly value: string;
  /** The label has the same digits. */
  readonly isLabel: boolean;
}

export interface TraceHit {
  readonly node: TraceNode;
  readonly score: number;
  /** Absent when the label or the sub-line shows the match. */
  readonly why?: MatchReason;
}

export interface MatchReason {
  readonly field: TermField | 'number';
  readonly value: string;
}

export interface TracePath {
  readonly start: string;
  /** Edge indexes in call order. */
  readonly edges: readonly number[];
}

export interface InboundRoutes {
  /** The routes that start at a dial-in number. */
  readonly paths: readonly TracePath[];
  /** The routes that start at something else, into which nothing leads. */
  readonly orphans: readonly TracePath[];
  /** The dial-in numbers that lead here, also those of routes that a limit left out. */
  readonly numbers: number;
  /** A limit cut the walk short. */
  readonly truncated: boolean;
}

export interface TraceBranch {
  readonly ref: string;
  /** The index of the edge that leads here; -1 at the root. */
  readonly edge: number;
  readonly kids: readonly TraceBranch[];
  /** The indexes of the agent edges that leave this node. */
  readonly agents: readonly number[];
  /** The call was here before, so the branch is not followed again. */
  readonly loop: boolean;
  /** There are further steps, which a limit left out. */
  readonly more: boolean;
}
