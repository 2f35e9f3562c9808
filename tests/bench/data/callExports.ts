/*
 * Generates the two kinds of call CSV that the benchmarks import. Every cell follows from the row
 * number through remainders, so the same size and end time give the same file, with a known mix of
 * outcomes. Both generators spread their rows evenly over 30 days and derive ids from row numbers,
 * which lets a later row point back to the call before it.
 */
import { MINUTE, utcText } from '../../../src/calls/time/instants';
import { formatInZone } from '../../../src/calls/time/localText';

export const BUSY_ZONE = 'Europe/Brussels';

const PERIOD_MS = 30 * 24 * 60 * MINUTE;
const QUEUE_RESULTS = ['Agent Answered', 'Agent Answered', 'Abandoned', 'Agent Answered', 'Timed Out', 'No Agents'];

const CALL_FLOW_HEADER = [
  'Start Time,Leg,Teams Phone Agent / Auto Attendant Resource Account,Call Duration (seconds),Call Result',
  'Call Queue Resource Account,Call Queue Call Duration (seconds),Call Queue Call Result',
  'Agent Username,Talk Time (seconds),Conference ID',
].join(',');

const DIRECT_ROUTING_HEADER = [
  'CorrelationId,UPN,Display Name,Invite time,Start time,Failure time,End time,Duration (seconds),Success',
  'Caller Number,Callee Number,Call type,Call Direction,Final SIP code,Final Microsoft subcode,Final SIP Phrase',
  'SBC FQDN,Media bypass,Shared correlation ID,Transfer or Correlation ID',
].join(',');

/** A month of call-flow details up to `endMs`, in the local time of `BUSY_ZONE`. Every fourth call has two legs. */
export function callFlowCsv(rows: number, endMs: number): string {
  return csvOf(CALL_FLOW_HEADER, rows, (row) => {
    // Five rows make four calls: rows 0 to 2 stand alone, and rows 3 and 4 are the two legs of
    // call 3, sharing its start and id.
    const isSecondLeg = row % 5 === 4;
    const call = isSecondLeg ? row - 1 : row;
    // The first leg of a pair overflows, which explains the second. Other rows cycle through six
    // results, half of them answered.
    const result = row % 5 === 3 ? 'Overflowed' : QUEUE_RESULTS[row % QUEUE_RESULTS.length];
    return [
      formatInZone(startOf(call, rows, endMs), BUSY_ZONE),
      isSecondLeg ? 2 : 1,
      ...(isSecondLeg ? ['', '', ''] : [`aa-site${call % 12}`, 5 + (row % 20), 'Transferred (CQ)']),
      `cq-team${row % 40}`,
      3 + (row % 90),
      result,
      ...(result === 'Agent Answered' ? [`agent.number${row % 200}`, 20 + (row % 400)] : ['', '']),
      guidOf(call),
    ];
  });
}

/** A month of Direct Routing usage up to `endMs`. Every tenth row transfers the call before it, and some calls fail. */
export function directRoutingCsv(rows: number, endMs: number): string {
  return csvOf(DIRECT_ROUTING_HEADER, rows, (row) => {
    const isTransfer = row % 10 === 9;
    const call = isTransfer ? row - 1 : row;
    // A transfer keeps its own time: row 19 starts one step after call 18, though it carries that
    // call's id and user.
    const invited = startOf(row, rows, endMs);
    const after = (seconds: number) => utcText(invited + seconds * 1000);
    const seconds = 10 + (row % 300);
    const numbers = [`+32470${String(row % 50_000).padStart(6, '0')}`, `+322000${1000 + (call % 500)}`];
    // Failed rows end in 0 or 5, while a transfer ends in 9 and its call in 8, so neither of that
    // pair fails.
    const failed = row % 25 === 0;
    return [
      guidOf(row),
      `user${call % 500}@busy.example`,
      `User ${call % 500}`,
      after(0),
      ...(failed ? ['', after(2), '', 2, 'No'] : [after(4), '', after(4 + seconds), seconds, 'Yes']),
      ...(isTransfer ? [...numbers.reverse(), 'dr_out_user_transfer', 'Outbound'] : [...numbers, 'dr_in', 'Inbound']),
      ...(failed ? [503, 560503, 'Service Unavailable'] : [0, 540000, 'BYE']),
      'sbc.busy.example',
      'No',
      guidOf(call),
      isTransfer ? guidOf(call) : '',
    ];
  });
}

/**
 * Cells are joined without quoting, so none may contain a comma or a line break.
 */
function csvOf(header: string, rows: number, cellsOf: (row: number) => unknown[]): string {
  return `${header}\r\n${Array.from({ length: rows }, (_, row) => cellsOf(row).join(',')).join('\r\n')}`;
}

/**
 * Row 0 falls 30 days before `endMs` and the last row just before it. With 300,000 rows the step
 * is 8.64 seconds.
 */
function startOf(row: number, rows: number, endMs: number): number {
  return endMs - Math.ceil(PERIOD_MS * (1 - row / rows));
}

function guidOf(number: number): string {
  return `${number.toString(16).padStart(8, '0')}-1111-4222-8333-0123456789ab`;
}
