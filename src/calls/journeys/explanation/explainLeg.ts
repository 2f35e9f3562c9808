/*
 * Turns one leg into explanation lines: trunk or PSTN facts first, then voice apps, then who
 * answered. Generators yield bare lines, which are stamped with the leg's number and record before
 * they join the caller's list. The count returned covers only lines that say where the call went,
 * so the caller can tell an explained journey from one with mere remarks.
 */
import { definedFields } from '../../../core/values';
import type { CallAnswer, CallLeg, CallParty } from '../legs/record';
import { isTechnicalSipFailure } from '../results/telephony';
import { classifyAaResult } from '../results/voiceAppResults';
import { appName } from '../routes/appLabel';
import type { CallOutcome, OutcomeScope } from '../vocabulary';
import { type ExplanationCode, type ExplanationLine, lineOf, NOT_GIVEN } from './line';

/** The lines that say where a call went; the others only qualify these. */
const SUBSTANTIVE: ReadonlySet<ExplanationCode> = new Set([
  'session-telemetry',
  'dr-inbound',
  'dr-outbound',
  'pstn-row',
  'unknown-app',
  'entered-aa',
  'entered-cq',
  'answered-by',
  'answered-unknown',
  'service-answered',
  'established-no-human',
]);

/** Appends the lines of one leg, and answers how many substantive facts they state. */
export function explainLeg(leg: CallLeg, lines: ExplanationLine[]): number {
  // Spread into an array because it is read twice, and a generator is spent after one pass.
  const own = [...linesOf(leg)];
  // A leg without a number gets no `legIndex` field rather than an undefined one.
  for (const line of own) lines.push(definedFields({ ...line, legIndex: leg.index, recordId: leg.recordId }));
  return own.filter(({ code }) => SUBSTANTIVE.has(code)).length;
}

function* linesOf(leg: CallLeg): Generator<ExplanationLine> {
  if (leg.kind === 'media-session') {
    // A session yields this line alone; its voice apps and answers are not read.
    yield lineOf('session-telemetry', { from: nameOf(leg.from), to: nameOf(leg.to) });
    return;
  }
  if (leg.kind === 'direct-routing') yield* directRoutingLines(leg);
  if (leg.kind === 'pstn') yield* pstnLines(leg);
  for (const { kind, guid = NOT_GIVEN } of leg.voiceApps) {
    if (kind === 'unknownApp') yield lineOf('unknown-app', { guid });
  }
  yield* voiceAppLines(leg);
  for (const answer of leg.answers) yield answerLine(answer, leg);
}

function* directRoutingLines({
  direction,
  from,
  to,
  party,
  technical = {},
  callType = '',
}: CallLeg): Generator<ExplanationLine> {
  const { sbcFqdn = NOT_GIVEN, success, finalSipCode, phrase = '' } = technical;
  const args = { from: textOf(from), to: textOf(to), party: nameOf(party), sbc: sbcFqdn, type: callType };
  // A missing direction falls to inbound.
  yield lineOf(direction === 'outbound' ? 'dr-outbound' : 'dr-inbound', args);
  // An unknown success stays silent as well; only a stated failure earns a second line.
  if (success !== false) return;
  const code = isTechnicalSipFailure(success, finalSipCode) ? 'dr-failed' : 'dr-not-connected';
  yield lineOf(code, { code: finalSipCode ?? NOT_GIVEN, phrase });
}

function* pstnLines({
  pstnNumbers,
  party,
  callType = '',
  operator,
  connectivity,
}: CallLeg): Generator<ExplanationLine> {
  const numbers = { a: textOf(pstnNumbers?.callerId), b: textOf(pstnNumbers?.destination) };
  yield lineOf('pstn-row', { ...numbers, party: nameOf(party), type: callType });
  if (operator) yield lineOf('pstn-operator', { operator, conn: connectivity?.value ?? '' });
}

function* voiceAppLines(leg: CallLeg): Generator<ExplanationLine> {
  const attendant = leg.voiceApps.find(({ kind }) => kind === 'aa');
  const queue = leg.voiceApps.find(({ kind }) => kind === 'cq');
  const aaOutcome = outcomeOf(leg, 'aa');
  const cqOutcome = outcomeOf(leg, 'cq');
  const target = classifyAaResult(aaOutcome?.raw)?.target;

  if (attendant) yield lineOf('entered-aa', { name: appName(attendant), field: attendant.field });
  if (aaOutcome) yield resultLine('aa-result', aaOutcome);
  // A transfer to `self` leads nowhere new, and a named queue already shows where the call went.
  // `transferred_to_user` without a queue gives the target `user`, but not which user.
  if (aaOutcome?.cls === 'transferred' && !queue && target && target !== 'cq' && target !== 'self') {
    yield lineOf('transfer-target-unknown', { target }, 'unknown');
  }
  // Naming both apps proves no transfer by itself: without an attendant result `target` is
  // undefined and the line appears, while a result that points to a queue suppresses it.
  if (attendant && queue && target !== 'cq') yield lineOf('aa-to-cq-unconfirmed', {}, 'inferred');
  if (queue) yield lineOf('entered-cq', { name: appName(queue), field: queue.field });
  if (cqOutcome) yield resultLine('cq-result', cqOutcome);
}

function resultLine(code: ExplanationCode, { raw = '', cls }: CallOutcome): ExplanationLine {
  return lineOf(code, { raw, cls });
}

function answerLine({ kind, who, talkTimeSec }: CallAnswer, leg: CallLeg): ExplanationLine {
  if (kind !== 'human')
    return lineOf(kind === 'service' ? 'service-answered' : 'established-no-human', { who: textOf(who) });
  if (who) return lineOf('answered-by', { who: who.value, talk: talkTimeSec ?? '' });
  // A person answered but is not named, so the queue's raw result is given instead, for example
  // `Agent Answered`.
  return lineOf('answered-unknown', { raw: outcomeOf(leg, 'cq')?.raw ?? '' });
}

function outcomeOf(leg: CallLeg, scope: OutcomeScope): CallOutcome | undefined {
  return leg.outcomes.find((outcome) => outcome.scope === scope);
}

function textOf(party: CallParty | undefined): string {
  return party?.value ?? NOT_GIVEN;
}

function nameOf(party: CallParty | undefined): string {
  // An empty `display` is kept, since `??` passes over only null and undefined.
  return party?.display ?? textOf(party);
}
