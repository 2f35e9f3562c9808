/*
 * Splits a Graph call record into one leg per session. What the sessions share comes from a single
 * bare leg, and each session then supplies its own id, number, times, duration and parties. A
 * record without Graph data becomes one leg through `toLeg`.
 */
import { compareText } from '../../../core/text';
import { definedFields } from '../../../core/values';
import type { CallRecord, ImportRun } from '../../dataset/record';
import type { GraphIdentity, GraphSession } from '../../dataset/rows/graphCall';
import { bareLeg } from './bareLeg';
import type { CallLeg, CallParty, LegDuration } from './record';
import { toLeg } from './toLeg';

/** Sorts after every time. */
const NO_START = '~';

/** A session's id is its position: Graph gives one session id to an attendant and its queue alike. */
export function sessionLegs(record: CallRecord, run?: ImportRun): CallLeg[] {
  if (!record.graph) return [toLeg(record, run)];
  const whole = bareLeg(record, run);
  const numbers = numbersByStart(record.graph.sessions);
  // Ids follow the listed position and indexes follow the start time: sessions listed as 10:05,
  // 10:00 get ids ending in `s0`, `s1` but indexes 2, 1.
  return record.graph.sessions.map((session, position) =>
    definedFields<CallLeg>({
      ...whole,
      id: `${record.id}:s${position}`,
      kind: 'media-session',
      index: numbers.get(session),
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

/** Graph lists the sessions of a call in any order. */
function numbersByStart(sessions: readonly GraphSession[]): Map<GraphSession, number> {
  // `toSorted` leaves the record's own list in place, on which the position-based ids depend.
  const inOrder = sessions.toSorted((a, b) => compareText(a.startUtc ?? NO_START, b.startUtc ?? NO_START));
  // Keyed by the session object, since ids may repeat within a call.
  return new Map(inOrder.map((session, at) => [session, at + 1]));
}

function sessionDurations({ startUtc = '', endUtc = '' }: GraphSession): LegDuration[] {
  const seconds = (Date.parse(endUtc) - Date.parse(startUtc)) / 1000;
  // A missing time parses to NaN and gives no duration. An end before the start counts as 0
  // seconds, not a negative length.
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
