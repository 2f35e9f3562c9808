import type { CallAnswer, CallLeg, LegOutcome } from '../legs/record';
import { isTechnicalSipFailure } from '../results/telephony';
import type { CallOutcome, OutcomeClass, OutcomeScope } from '../vocabulary';
import type { SourceFamily } from './record';

/** A person's answer, on whichever leg, beats every result. */
export function journeyOutcome(
  family: SourceFamily,
  legs: readonly CallLeg[],
  answers: readonly CallAnswer[],
): CallOutcome {
  if (answers.some(({ kind }) => kind === 'human')) return { cls: 'agent-answered', scope: 'cq', evidence: 'observed' };
  const outcome = family === 'dr' || family === 'pstn' ? telephonyOutcome(legs) : lastResult(legs);
  if (!outcome) return { cls: 'unknown', evidence: 'unknown' };
  return { cls: outcome.cls, raw: outcome.raw, scope: outcome.scope, evidence: outcome.evidence };
}

/** The call reaches a leg's queue after its attendant, so the queue has the last word. */
export function terminalOutcome({ outcomes }: CallLeg): LegOutcome | undefined {
  const ofScope = (wanted: OutcomeScope) => outcomes.find(({ scope }) => scope === wanted);
  return ofScope('cq') ?? ofScope('aa') ?? ofScope('leg');
}

export function failedOnSip({ technical }: CallLeg): boolean {
  return isTechnicalSipFailure(technical?.success, technical?.finalSipCode);
}

function lastResult(legs: readonly CallLeg[]): CallOutcome | undefined {
  const last = legs.findLast(({ outcomes }) => outcomes.length > 0);
  return last && terminalOutcome(last);
}

function telephonyOutcome(legs: readonly CallLeg[]): CallOutcome | undefined {
  return firstOfClass(legs, 'connected') ?? sipFailure(legs) ?? firstOfClass(legs, 'not-connected');
}

function firstOfClass(legs: readonly CallLeg[], wanted: OutcomeClass): CallOutcome | undefined {
  const isWanted = ({ cls }: LegOutcome) => cls === wanted;
  return legs.find(({ outcomes }) => outcomes.some(isWanted))?.outcomes.find(isWanted);
}

function sipFailure(legs: readonly CallLeg[]): CallOutcome | undefined {
  const code = legs.find(failedOnSip)?.technical?.finalSipCode;
  return code === undefined ? undefined : { cls: 'failed', raw: String(code), scope: 'leg', evidence: 'observed' };
}
