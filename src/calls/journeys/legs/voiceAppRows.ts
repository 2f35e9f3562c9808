/*
 * Reads the attendant and queue columns of a row into a draft leg, and for tables mapped by hand
 * the telephony columns as well. Call-flow columns are read first; the telephony step then fills
 * an outcome where none was found and adds its duration behind those already there. The draft must
 * already carry its index and start, since the answer copies them.
 */
import { type Draft, definedFields } from '../../../core/values';
import type { CallRecord, RecordValues } from '../../dataset/record';
import type { ConfigIndex } from '../configIndex';
import { remembered } from '../remembered';
import { drCallType } from '../results/telephony';
import { classifyAaResult, classifyCqFinalAction, classifyCqResult } from '../results/voiceAppResults';
import { sharing } from '../sharing';
import { num } from '../sourceText';
import { connectivityOf, duration, legOutcome, present, sipDetails, successOutcome } from './facts';
import { identityOf, voiceApp } from './parties';
import type { CallAnswer, CallLeg, LegOutcome } from './record';

/**
 * Each column has its own cache because the field and scope are part of the answer: the same word
 * under `aaResult` and `cqResult` must not share an outcome.
 */
const attendantOutcome = remembered((raw) => legOutcome(classifyAaResult(raw)?.cls, raw, 'aaResult', 'aa'));
const queueOutcome = remembered((raw) => legOutcome(classifyCqResult(raw), raw, 'cqResult', 'cq'));
const finalOutcome = remembered((raw) => legOutcome(classifyCqFinalAction(raw)?.cls, raw, 'cqFinalAction', 'cq'));
const attendantTime = remembered((text) => duration('aa-portion', text, 'aaDurationSec'));
const queueTime = remembered((text) => duration('cq-portion', text, 'cqDurationSec'));
const talkTime = remembered((text) => duration('talk-time', text, 'talkTimeSec'));
const agentOf = remembered((text) => identityOf(text, 'agentUsername', 'observed', 'agentUsername'));

const appsOf = sharing(
  (config?: ConfigIndex, aaName?: string, aaAccount?: string, cqName?: string, cqAccount?: string) =>
    present(
      voiceApp('aa', aaName, aaAccount, 'aaName', 'aaResourceAccount', config),
      voiceApp('cq', cqName, cqAccount, 'cqName', 'cqResourceAccount', config),
    ),
);
const outcomesOf = sharing(present<LegOutcome>);

export function readCallFlowRow(leg: Draft<CallLeg>, { values }: CallRecord, config?: ConfigIndex): void {
  // Kept in a variable because it serves twice: as the queue's outcome, and as proof of an answer
  // when no agent is named.
  const queueResult = queueOutcome(values.cqResult);
  leg.voiceApps = appsOf(config, values.aaName, values.aaResourceAccount, values.cqName, values.cqResourceAccount);
  leg.durations = present(
    attendantTime(values.aaDurationSec),
    queueTime(values.cqDurationSec),
    talkTime(values.talkTimeSec),
  );
  // The final action counts just when the queue result gives no outcome. "Abandoned" with
  // "voicemail" stays "abandoned", while "Forward" alone gives "transferred".
  leg.outcomes = outcomesOf(attendantOutcome(values.aaResult), queueResult ?? finalOutcome(values.cqFinalAction));
  leg.answers = present(humanAnswer(leg, values, queueResult?.cls === 'agent-answered'));
  if (values.connectivity) leg.connectivity = connectivityOf(values.connectivity);
}

/** A tenant's privacy setting can withhold the agent's name; the queue's result still proves a person. */
function humanAnswer(leg: CallLeg, values: RecordValues, queueAnswered: boolean): CallAnswer | undefined {
  const who = agentOf(values.agentUsername);
  if (!who && !queueAnswered) return undefined;
  // Without a name, `who` and `atUtc` are dropped, so the leg's start is not offered as the time
  // of an answer known from the queue result alone.
  return definedFields<CallAnswer>({
    kind: 'human',
    who,
    legIndex: leg.index,
    atUtc: who && leg.startUtc,
    evidence: 'observed',
    basis: who ? 'agent-username' : 'cq-result-answered',
    talkTimeSec: num(values.talkTimeSec),
  });
}

/** A table mapped by hand may hold call-flow columns, telephony columns or both. */
export function readManualRow(leg: Draft<CallLeg>, record: CallRecord, config?: ConfigIndex): void {
  // A success cell is not enough to change the kind, though it is enough to fill `technical`
  // further on.
  if (record.values.sbcFqdn || record.values.finalSipCode) leg.kind = 'direct-routing';
  readCallFlowRow(leg, record, config);
  applyManualTelephony(leg, record);
}

/**
 * Needs `outcomes` and `durations` to be filled arrays or empty ones, so it must run after the
 * call-flow columns are read.
 */
export function applyManualTelephony(leg: Draft<CallLeg>, { values }: CallRecord): void {
  leg.from = identityOf(values.callerNumber, 'callerNumber');
  leg.to = identityOf(values.calleeNumber, 'calleeNumber');
  if (values.callType) {
    leg.callType = values.callType;
    leg.direction = drCallType(values.callType).direction;
  }
  if (values.sbcFqdn || values.finalSipCode || values.success) leg.technical = definedFields(sipDetails(values));
  if (leg.outcomes.length === 0) leg.outcomes = present(successOutcome(values.success));
  // Builds a new array and leaves the earlier one untouched.
  leg.durations = present(...leg.durations, duration('invite-to-end', values.durationSec, 'durationSec'));
}
