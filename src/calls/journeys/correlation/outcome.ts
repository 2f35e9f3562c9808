/*
 * Picks the one outcome that stands for a whole journey. A human answer settles it; otherwise
 * telephony families rank results by class across all legs, while the others take the last leg
 * that has a result. When neither way finds one, the outcome is unknown.
 */
import type { CallAnswer, CallLeg, LegOutcome } from '../legs/record';
import { isTechnicalSipFailure } from '../results/telephony';
import { sharing } from '../sharing';
import type { CallOutcome, Evidence, OutcomeClass, OutcomeScope } from '../vocabulary';
import type { SourceFamily } from './record';

const ANSWERED: CallOutcome = { cls: 'agent-answered', scope: 'cq', evidence: 'observed' };
const UNKNOWN: CallOutcome = { cls: 'unknown', evidence: 'unknown' };

const outcomeOf = sharing(
  (evidence: Evidence, scope: OutcomeScope | undefined, cls: OutcomeClass, raw?: string): CallOutcome => ({
    cls,
    raw,
    scope,
    evidence,
  }),
);

/** A person's answer, on whichever leg, beats every result. */
export function journeyOutcome(
  family: SourceFamily,
  legs: readonly CallLeg[],
  answers: readonly CallAnswer[],
): CallOutcome {
  if (answers.some(({ kind }) => kind === 'human')) return ANSWERED;
  const outcome = family === 'dr' || family === 'pstn' ? telephonyOutcome(legs) : lastResult(legs);
  return outcome ? outcomeOf(outcome.evidence, outcome.scope, outcome.cls, outcome.raw) : UNKNOWN;
}

/** The call reaches a leg's queue after its attendant, so the queue has the last word. */
export function terminalOutcome({ outcomes }: CallLeg): LegOutcome | undefined {
  const ofScope = (wanted: OutcomeScope) => outcomes.find(({ scope }) => scope === wanted);
  // A leg that was transferred by its attendant and then timed out in the queue gives the timeout.
  return ofScope('cq') ?? ofScope('aa') ?? ofScope('leg');
}

export function failedOnSip({ technical }: CallLeg): boolean {
  return isTechnicalSipFailure(technical?.success, technical?.finalSipCode);
}

function lastResult(legs: readonly CallLeg[]): CallOutcome | undefined {
  // Relies on the legs being in order: if legs 1 and 2 have results and leg 3 has none, leg 2
  // decides.
  const last = legs.findLast(({ outcomes }) => outcomes.length > 0);
  return last && terminalOutcome(last);
}

function telephonyOutcome(legs: readonly CallLeg[]): CallOutcome | undefined {
  // The order is a ranking, not a sequence in time: 503 followed by a success is connected, and
  // 486 followed by 503 is failed.
  return firstOfClass(legs, 'connected') ?? sipFailure(legs) ?? firstOfClass(legs, 'not-connected');
}

function firstOfClass(legs: readonly CallLeg[], wanted: OutcomeClass): CallOutcome | undefined {
  const isWanted = ({ cls }: LegOutcome) => cls === wanted;
  return legs.find(({ outcomes }) => outcomes.some(isWanted))?.outcomes.find(isWanted);
}

function sipFailure(legs: readonly CallLeg[]): CallOutcome | undefined {
  // Only the first leg that failed technically is asked for its code; if it has none, the search
  // goes on to not-connected.
  const code = legs.find(failedOnSip)?.technical?.finalSipCode;
  return code === undefined ? undefined : { cls: 'failed', raw: String(code), scope: 'leg', evidence: 'observed' };
}
