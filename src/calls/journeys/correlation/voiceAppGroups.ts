import { appendTo } from '../../../core/collections';
import type { CallRecord } from '../../dataset/record';
import type { CallLeg, LegIdentifier } from '../legs/record';
import { textNumbering } from '../textNumbering';
import type { Evidence } from '../vocabulary';
import { recordsOf } from './legRecords';
import type { LegGroup } from './record';

export interface CallIdentifier extends LegIdentifier {
  readonly evidence: Evidence;
}

/** The legs that have one identifier, as the first of them wrote it. */
interface Call extends CallIdentifier {
  readonly legs: CallLeg[];
}

const SINGLE_ROW = { family: 'voice-app', basis: 'single-record', evidence: 'observed' } as const;

/** Nobody documents what a column mapped by hand holds, so a link through it is only inferred. */
export function idOfVaac(leg: CallLeg, record?: CallRecord): CallIdentifier | undefined {
  const { conferenceId, documentId, dialogId, callId } = record?.values ?? {};
  const evidence = leg.source === 'manual' ? 'inferred' : 'correlated';
  if (conferenceId) return { type: 'conferenceId', value: conferenceId, evidence };
  if (documentId) return { type: 'vaacDocumentId', value: documentId, evidence };
  if (dialogId) return { type: 'vaacDialogId', value: dialogId, evidence };
  return callId ? { type: 'sourceRow', value: callId, evidence: 'inferred' } : undefined;
}

/** By call identifier; the standard report has none, and there the start time within one run must do. */
export function groupVoiceApp(legs: readonly CallLeg[], records: readonly CallRecord[]): LegGroup[] {
  const recordAt = recordsOf(legs, records);
  const calls: Call[] = [];
  const numberOf = textNumbering(legs.length);
  const byStart = new Map<string, CallLeg[]>();
  for (const [at, leg] of legs.entries()) {
    const id = idOfVaac(leg, recordAt[at]);
    if (!id) {
      appendTo(byStart, `${leg.runId}|${leg.startUtc}`, leg);
      continue;
    }
    const { type, value, evidence } = id;
    const number = numberOf(`${type}|${value.toLowerCase()}`);
    const call = calls[number];
    if (call) call.legs.push(leg);
    else calls.push({ type, value, evidence, legs: [leg] });
  }
  return calls.map(identifierGroup).concat([...byStart.values()].flatMap(startTimeGroups));
}

function identifierGroup({ type: idType, value, evidence, legs }: Call): LegGroup {
  if (legs.length === 1)
    return { legs, family: 'voice-app', basis: 'single-record', evidence: 'observed', idType, value };
  return { legs, family: 'voice-app', basis: 'call-identifier', evidence, idType, value };
}

/** A leg number that repeats or is missing may mean several calls in the same second; then nothing is guessed. */
function startTimeGroups(legs: readonly CallLeg[]): LegGroup[] {
  if (legs.length === 1) return [{ legs, ...SINGLE_ROW }];
  const numbers = new Set(legs.map(({ index }) => index));
  if (numbers.size === legs.length && !numbers.has(undefined)) {
    return [{ legs, family: 'voice-app', basis: 'start-time', evidence: 'inferred' }];
  }
  return legs.map((leg) => ({ legs: [leg], ...SINGLE_ROW, ambiguous: true }));
}
