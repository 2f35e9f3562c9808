import type { QueueRule } from '../../../snapshot/queueRules';
import type { LaneGroup, PeriodKey } from '../../circuit/model';

// A pack travels as JSON in every report page. An optional field without a value is absent, and so is an empty list.

/** The searchable graph of a tenant's whole call routing, in one language. */
export interface TracePack {
  readonly v: 1;
  readonly nodes: readonly TraceNode[];
  /** An edge is known by its position in this list. Both its ends are nodes of the pack. */
  readonly edges: readonly TraceEdge[];
}

export type TraceKind = 'number' | 'aa' | 'cq' | 'user' | 'external' | 'voicemail' | 'phone' | 'operator' | LeafKind;

/** The ways a call can end. All calls that end alike share one node. */
export const LEAF_KINDS = ['announcement', 'directory', 'disconnect', 'unknown', 'none'] as const;

export type LeafKind = (typeof LEAF_KINDS)[number];

export type TermField = 'agent' | 'menu' | 'ra' | 'upn' | 'ext' | 'assigned' | 'location' | 'greeting' | 'id';

export type TraceTerm = readonly [field: TermField, value: string];

export type TraceFact = readonly [label: string, value: string];

export interface TraceNode {
  readonly ref: string;
  readonly kind: TraceKind;
  readonly label: string;
  readonly sub?: string;
  readonly warn?: boolean;
  /** Of an attendant or queue that has a lane of its own in the call circuit. */
  readonly group?: LaneGroup;
  /** Further texts by which the node is found. */
  readonly terms?: readonly TraceTerm[];
  /** As shown, so masked in a masked pack. */
  readonly numbers?: readonly string[];
  /** The number that reaches a person with an extension, with that extension. */
  readonly line?: string;
  readonly facts?: readonly TraceFact[];
}

export type TraceRole = 'entry' | 'menu' | 'operator' | 'direct' | 'flow' | 'agent' | QueueRule;

export interface TraceEdge {
  readonly from: string;
  readonly to: string;
  readonly role: TraceRole;
  /** The menu key, or "auto" when no key is pressed. */
  readonly key?: string;
  /** What the menu option is for. */
  readonly hint?: string;
  /** The text of an announcement, or the condition on which a queue rule or the operator takes over. */
  readonly text?: string;
  /** When an attendant's edge applies; other edges apply at any time. */
  readonly periods?: readonly PeriodKey[];
  /** `periods` in words. */
  readonly when?: string;
  /** The greeting that the caller hears first, in quotation marks. */
  readonly greet?: string;
  /** The agent has opted out. */
  readonly off?: true;
}

/** How a masked pack hides personal data. */
export interface TraceMasks {
  readonly person: (name: string) => string;
  readonly phone: (number: string) => string;
  readonly email: (address: string) => string;
}
