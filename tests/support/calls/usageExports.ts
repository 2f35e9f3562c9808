/*
 * Generates the same made-up calls twice, as a CSV file and as Graph JSON. Each call is described
 * once, as a list of cells that carry both spellings, and `exportsOf` splits these into the two
 * files. The call's number decides its ids, type, minute and caller, so a given count and day
 * produce the same content each time.
 */
import { twoDigits } from '../../../src/core/clock';
import { type CallFixture, csvFile, FIXTURE_DAY, graphFile } from './calls';

/** One value as the admin center writes it under a heading, and as Graph does under a property. */
type Cell = readonly [heading: string, text: string, property: string, value: unknown];

/** The same calls, as the admin center and as Graph export them. */
export interface UsageExports {
  readonly center: CallFixture;
  readonly graph: CallFixture;
}

/**
 * Per entry: the type in the CSV file, the type in Graph, and whether the call succeeded.
 */
const TRUNK_CALLS = [
  ['dr_in', 'ByotIn', true],
  ['dr_in_bot', 'ByotInUcap', true],
  ['dr_in', 'ByotIn', false],
  ['dr_out_user_forwarding', 'ByotOutUserForwarding', true],
] as const;
const PLAN_CALLS = ['user_in', 'ucap_in', 'user_out', 'oc_ucap_in'];

/**
 * Call 0 is invited at 10:00:01, starts at 10:00:05 and ends at 10:00:50. Call 2 failed, so it has
 * an invite at 10:02:01 and a failure at 10:02:07, but no start or end.
 */
export function trunkExports(calls: number, day = FIXTURE_DAY): UsageExports {
  return exportsOf(calls, (call) => {
    // The types repeat every four calls, so call 6 fails like call 2.
    const [center, graph, success] = TRUNK_CALLS[call % TRUNK_CALLS.length] ?? TRUNK_CALLS[0];
    return [
      ['CorrelationId', `c${call}`, 'correlationId', `c${call}`],
      time('Invite time', 'inviteDateTime', day, call, 1),
      time('Start time', 'startDateTime', day, call, success && 5),
      time('Failure time', 'failureDateTime', day, call, !success && 7),
      time('End time', 'endDateTime', day, call, success && 50),
      ['Success', success ? 'Yes' : 'No', 'successfulCall', success],
      text('Caller Number', 'callerNumber', `+32470${100_000 + call}`),
      text('Callee Number', 'calleeNumber', '+3220000100'),
      ['Call type', center, 'callType', graph],
      ['Final SIP code', success ? '0' : '503', 'finalSipCode', success ? 0 : 503],
      text('SBC FQDN', 'trunkFullyQualifiedDomainName', 'sbc.example.com'),
    ];
  });
}

/**
 * The duration of 45 is written by hand and must stay the difference between the start and end
 * seconds, 5 and 50. `usage-3` appears only in the CSV file; the same call has the id `row-3` in
 * Graph.
 */
export function planExports(calls: number, day = FIXTURE_DAY): UsageExports {
  return exportsOf(calls, (call) => [
    ['UsageId', `usage-${call}`, 'callDurationSource', 'microsoft'],
    text('Call ID', 'callId', `${call}_7@192.0.2.1`),
    text('Caller ID', 'callerNumber', `+32470${100 + call}***`),
    text('Destination Number', 'calleeNumber', '+3220000200'),
    text('Call Type', 'callType', PLAN_CALLS[call % PLAN_CALLS.length] ?? ''),
    time('Start Time', 'startDateTime', day, call, 5),
    time('End Time', 'endDateTime', day, call, 50),
    ['Duration Seconds', '45', 'duration', 45],
    text('Operator', 'operator', 'Microsoft'),
  ]);
}

function exportsOf(calls: number, cellsOf: (call: number) => readonly Cell[]): UsageExports {
  const rows = Array.from({ length: calls }, (_, call) => cellsOf(call));
  // The first call supplies the headings for all, so `cellsOf` must return the same cells in the
  // same order for every call. With no calls, only the UPN heading remains.
  const heads = rows[0]?.map(([heading]) => heading) ?? [];
  const items = rows.map((cells, at) => ({
    id: `row-${at}`,
    userPrincipalName: 'main@example.com',
    ...Object.fromEntries(cells.map(([, , property, value]) => [property, value])),
  }));
  // Cells are joined without quoting, so no text may contain a comma, a quote or a line break.
  return {
    center: csvFile(
      `${heads.join()},UPN`,
      ...rows.map((cells) => `${cells.map(([, written]) => written).join()},main@example.com`),
    ),
    graph: graphFile({ value: items }),
  };
}

function text(heading: string, property: string, value: string): Cell {
  return [heading, value, property, value];
}

/** A minute for each call. Graph adds a fraction of a second, and writes "no time" as the year 1. */
function time(heading: string, property: string, day: string, call: number, second: number | false): Cell {
  // Compared with `false` itself, since 0 is a valid second.
  if (second === false) return [heading, '', property, '0001-01-01T00:00:00Z'];
  // Call 61 falls at 11:01. Call 839 gets 23:59, the last minute that fits in the day.
  const whole = `${day}T${twoDigits(10 + Math.floor(call / 60))}:${twoDigits(call % 60)}:${twoDigits(second)}`;
  return [heading, `${whole}Z`, property, `${whole}.7654321Z`];
}
