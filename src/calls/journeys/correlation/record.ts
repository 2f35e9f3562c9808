import type { CallAnswer, CallLeg, CallParty, VoiceAppRef } from '../legs/record';
import type { JourneyCandidate, JourneyRoute } from '../routes/record';
import type { CallOutcome, Evidence } from '../vocabulary';

/** Legs of different families are never one journey, even when they show the same call. */
export type SourceFamily = 'voice-app' | 'dr' | 'pstn' | 'graph-call-record';

export type GroupingBasis =
  | 'single-record'
  | 'call-identifier'
  | 'start-time'
  | 'dr-correlation-id'
  | 'dr-shared-correlation-id'
  | 'graph-call-record';

/** Why these legs are taken for one call, and how sure that is. */
export interface JourneyGrouping {
  readonly basis: GroupingBasis;
  readonly evidence: Evidence;
  readonly idType?: string;
  /** The identifier as the first leg wrote it. */
  readonly value?: string;
  /** Other rows have the same start time, and nothing tells which belong together. */
  readonly ambiguous?: true;
}

/** The legs of one journey before it is assembled. */
export interface LegGroup extends JourneyGrouping {
  readonly legs: readonly CallLeg[];
  readonly family: SourceFamily;
  /** The source of each leg that was dropped as another export's copy. */
  readonly alsoFrom?: readonly CallLeg['source'][];
}

/** In the order in which a journey lists them. */
export const JOURNEY_FLAGS = [
  'missing-leg',
  'ambiguous-group',
  'unknown-agent',
  'no-human-proof',
  'technical-failure',
  'unknown-voice-app',
  'provisional',
  'pstn-roles-ambiguous',
  'concurrent-legs',
  'caller-unknown',
  'caller-masked',
] as const;
export type JourneyFlag = (typeof JOURNEY_FLAGS)[number];

export interface CallJourney {
  readonly id: string;
  readonly legs: readonly CallLeg[];
  readonly grouping: JourneyGrouping;
  readonly startUtc?: string;
  readonly endUtc?: string;
  readonly caller?: CallParty;
  readonly dialed?: CallParty;
  readonly voiceApps: readonly VoiceAppRef[];
  readonly answers: readonly CallAnswer[];
  readonly outcome: CallOutcome;
  readonly sources: readonly CallLeg['source'][];
  readonly route: JourneyRoute;
  readonly flags: readonly JourneyFlag[];
  /** Filled in place once all journeys are assembled. */
  readonly candidates: JourneyCandidate[];
  readonly provisional: boolean;
  readonly demo: boolean;
}
