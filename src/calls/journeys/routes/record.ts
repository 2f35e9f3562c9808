import type { Evidence } from '../vocabulary';

/** How a call travelled, as far as the records prove it. Both lists are drawn in their order. */
export interface JourneyRoute {
  readonly nodes: readonly JourneyNode[];
  readonly edges: readonly JourneyEdge[];
}

export type NodeKind =
  | 'caller'
  | 'unknown'
  | 'aa'
  | 'cq'
  | 'agent'
  | 'voicemail'
  | 'external'
  | 'end'
  | 'sbc'
  | 'number'
  | 'user'
  | 'resourceAccount';

export interface JourneyNode {
  /** Unique within its route only. */
  readonly id: string;
  readonly kind: NodeKind;
  /** A value from the records, or a code for what they do not name and for how the call ended. */
  readonly label: string;
  readonly evidence: Evidence;
  readonly note?: string;
  /** The identity of the attendant or queue in the snapshot. */
  readonly configRef?: string;
  readonly legIndex?: number;
}

export type EdgeBasis =
  | 'same-row'
  | 'caller-unknown'
  | 'leg-order'
  | 'call-identifier'
  | 'start-time-group'
  | 'aa-result'
  | 'agent-username'
  | 'shared-correlation';

export interface JourneyEdge {
  readonly from: string;
  readonly to: string;
  readonly evidence: Evidence;
  readonly basis: EdgeBasis;
  readonly legIndex?: number;
  /** PSTN records do not prove who called whom. */
  readonly undirected?: true;
}

/** Another journey that may be a second view of the same call. */
export interface JourneyCandidate {
  readonly journeyId: string;
  readonly basis: 'time-and-resource-account' | 'same-start-time';
  /** Negative when the other journey started earlier. */
  readonly deltaSec: number;
  readonly evidence: 'inferred';
}
