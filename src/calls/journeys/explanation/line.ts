import type { Evidence } from '../vocabulary';

export type ExplanationCode =
  | `grouping-${'ambiguous' | 'identifier' | 'start-time' | 'correlation' | 'shared' | 'call-record' | 'single'}`
  | `caller-${'masked' | 'known' | 'unknown'}`
  | 'missing-leg'
  | 'session-telemetry'
  | `dr-${'inbound' | 'outbound' | 'failed' | 'not-connected'}`
  | 'pstn-row'
  | 'pstn-operator'
  | 'unknown-app'
  | 'entered-aa'
  | 'aa-result'
  | 'transfer-target-unknown'
  | 'aa-to-cq-unconfirmed'
  | 'entered-cq'
  | 'cq-result'
  | 'answered-by'
  | 'answered-unknown'
  | 'service-answered'
  | 'established-no-human'
  | 'provisional'
  | 'insufficient';

/** One statement about a journey, with the strength of its proof. Its sentence is looked up by `code`. */
export interface ExplanationLine {
  readonly code: ExplanationCode;
  readonly args: Readonly<Record<string, string | number>>;
  readonly evidence: Evidence;
  readonly legIndex?: number;
  /** Only on a line about one leg. */
  readonly recordId?: string;
}

/** Stands in a sentence for a value that the source does not give. */
export const NOT_GIVEN = '?';

export function lineOf(
  code: ExplanationCode,
  args: ExplanationLine['args'] = {},
  evidence: Evidence = 'observed',
): ExplanationLine {
  return { code, args, evidence };
}
