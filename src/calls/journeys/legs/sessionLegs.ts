import { definedFields } from '../../../core/values';
import type { CallRecord, ImportRun } from '../../dataset/record';
import type { GraphIdentity, GraphSession } from '../../dataset/rows/graphCall';
import { bareLeg } from './bareLeg';
import type { CallLeg, CallParty, LegDuration } from './record';
import { toLeg } from './toLeg';

/** Sessions count by position: Graph gives one session id to an attendant and its queue alike. */
export function sessionLegs(record: CallRecord, run?: ImportRun): CallLeg[] {
  if (!record.graph) return [toLeg(record, run)];
  const whole = bareLeg(record, run);
  return record.graph.sessions.map((session, position) =>
    definedFields<CallLeg>({
      ...whole,
      id: `${record.id}:s${position}`,
      kind: 'media-session',
      index: position + 1,
      startUtc: session.startUtc ?? whole.startUtc,
      endUtc: session.endUtc ?? whole.endUtc,
      durations: sessionDurations(session),
      ids: [
        { type: 'graphCallRecordId', value: record.values.rowId ?? '' },
        { type: 'graphSessionId', value: session.id },
      ],
      from: session.caller && sessionParty(session.caller),
      to: session.callee && sessionParty(session.callee),
    }),
  );
}

function sessionDurations({ startUtc = '', endUtc = '' }: GraphSession): LegDuration[] {
  const seconds = (Date.parse(endUtc) - Date.parse(startUtc)) / 1000;
  return Number.isNaN(seconds) ? [] : [{ kind: 'session', seconds: Math.max(0, seconds), field: 'rowId' }];
}

function sessionParty({ kind, id, display }: GraphIdentity): CallParty {
  return definedFields<CallParty>({
    kind,
    value: id ?? display ?? '?',
    sourceMasked: false,
    e164: false,
    field: 'rowId',
    evidence: 'observed',
    display,
  });
}
