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

/** A leg without call identifier. */
interface LooseLeg {
  readonly leg: CallLeg;
  readonly alsoIn: CallRecord['alsoIn'];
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
export function groupVoiceApp(
  legs: readonly CallLeg[],
  records: readonly CallRecord[],
  takenById: ReadonlyMap<string, number> = new Map(),
): LegGroup[] {
  const recordAt = recordsOf(legs, records);
  const calls: Call[] = [];
  const numberOf = textNumbering(legs.length);
  const byStart = new Map<string | undefined, LooseLeg[]>();
  for (const [at, leg] of legs.entries()) {
    const id = idOfVaac(leg, recordAt[at]);
    if (!id) {
      appendTo(byStart, leg.startUtc, { leg, alsoIn: recordAt[at]?.alsoIn });
      continue;
    }
    const { type, value, evidence } = id;
    const number = numberOf(`${type}|${value.toLowerCase()}`);
    const call = calls[number];
    if (call) call.legs.push(leg);
    else calls.push({ type, value, evidence, legs: [leg] });
  }
  const sameStarts = [...byStart.values()].flatMap((loose) => asExported(loose, takenById));
  return calls.map(identifierGroup).concat(sameStarts.flatMap(startTimeGroups));
}

/**
 * Legs of one start as the run has them that holds most, and of equal ones the newest: a later export can bring a call's
 * missing leg. All runs together would hold a row twice that changed in between.
 */
function asExported(loose: readonly LooseLeg[], takenById: ReadonlyMap<string, number>): CallLeg[][] {
  if (loose.length === 1) return [loose.map(({ leg }) => leg)];
  const groups: CallLeg[][] = [];
  for (let rest = loose; rest.length > 0; ) {
    const runId = fullestRun(rest, takenById);
    const isHeld = ({ leg, alsoIn }: LooseLeg) => leg.runId === runId || alsoIn?.[runId] !== undefined;
    groups.push(rest.filter(isHeld).map(({ leg }) => (leg.runId === runId ? leg : { ...leg, runId })));
    rest = rest.filter((one) => !isHeld(one));
  }
  return groups;
}

function fullestRun(loose: readonly LooseLeg[], takenById: ReadonlyMap<string, number>): string {
  const rowsOf = new Map<string, number>();
  for (const { leg, alsoIn } of loose) {
    for (const runId of Object.keys({ ...alsoIn, [leg.runId]: 0 })) rowsOf.set(runId, (rowsOf.get(runId) ?? 0) + 1);
  }
  const takenOf = (runId: string) => takenById.get(runId) ?? 0;
  const [[fullest] = ['']] = [...rowsOf].sort(
    ([left, rows], [right, others]) => others - rows || takenOf(right) - takenOf(left),
  );
  return fullest;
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
