/** Read from a source field, linked through a documented identifier, plausible but not proven, or not to be told. */
export const EVIDENCE_LEVELS = ['observed', 'correlated', 'inferred', 'unknown'] as const;
export type Evidence = (typeof EVIDENCE_LEVELS)[number];

/** In report order. */
export const OUTCOME_CLASSES = [
  'agent-answered',
  'abandoned',
  'overflow',
  'timeout',
  'no-agents',
  'transferred',
  'voicemail',
  'ended-in-aa',
  'failed',
  'connected',
  'not-connected',
  'other',
  'unknown',
] as const;
export type OutcomeClass = (typeof OUTCOME_CLASSES)[number];

/** Whose result it is: an attendant's, a queue's or the whole leg's. */
export type OutcomeScope = 'aa' | 'cq' | 'leg';

export interface CallOutcome {
  readonly cls: OutcomeClass;
  /** The source value that gave the class. */
  readonly raw?: string;
  /** Only the outcome of a leg names its field. */
  readonly field?: string;
  readonly scope?: OutcomeScope;
  readonly evidence: Evidence;
}
