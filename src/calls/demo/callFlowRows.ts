import { conferenceId, type DemoNames } from './names';
import type { DemoClock, DemoRow } from './row';

type Stay = readonly [account: string, seconds: number, result: string];

interface Leg {
  readonly ago: number;
  readonly leg?: number;
  readonly aa?: Stay;
  readonly cq?: Stay;
  readonly talk?: readonly [agent: string, seconds: number];
  readonly call?: string;
}

const UNKNOWN_ATTENDANT = '7c1f4b52-9d3e-4a68-b0c7-2e5a8f61d934';
const TO_QUEUE = 'Transferred (CQ)';
const ANSWERED = 'Agent Answered';

export function callFlowRows(names: DemoNames, at: DemoClock): DemoRow[] {
  return legs(names).map(({ ago, leg = 1, aa, cq, talk, call }) => ({
    'Start Time': at(ago),
    Leg: String(leg),
    'Teams Phone Agent / Auto Attendant Resource Account': aa?.[0] ?? '',
    'Call Duration (seconds)': String(aa?.[1] ?? ''),
    'Call Result': aa?.[2] ?? '',
    'Call Queue Resource Account': cq?.[0] ?? '',
    'Call Queue Call Duration (seconds)': String(cq?.[1] ?? ''),
    'Call Queue Call Result': cq?.[2] ?? '',
    'Agent Username': talk?.[0] ?? '',
    'Talk Time (seconds)': String(talk?.[1] ?? ''),
    'Conference ID': call ? conferenceId(call) : '',
  }));
}

function legs({ aaRa, cqRa, cq2, agents: [first, second, third] }: DemoNames): Leg[] {
  const support = cq2.toLowerCase().replace(/\s+/g, '-');
  return [
    { call: 'c1', ago: 1310, aa: [aaRa, 21, TO_QUEUE], cq: [cqRa, 34, ANSWERED], talk: [first, 184] },
    { call: 'c2', ago: 1205, aa: [aaRa, 18, TO_QUEUE], cq: [cqRa, 71, 'Abandoned'] },
    // The queue times out back to the attendant, where the caller leaves.
    { call: 'c3', ago: 1090, aa: [aaRa, 15, TO_QUEUE], cq: [cqRa, 45, 'Timed Out'] },
    { call: 'c3', ago: 1090, leg: 2, aa: [aaRa, 12, 'Terminated (User)'] },
    { call: 'c4', ago: 905, cq: [cqRa, 3, 'Overflowed'] },
    { call: 'c4', ago: 905, leg: 2, cq: [support, 52, ANSWERED], talk: [third, 96] },
    { call: 'c5', ago: 780, aa: [aaRa, 9, 'Terminated (Disconnected)'] },
    // Two agents answer in turn.
    { call: 'c6', ago: 640, aa: [aaRa, 19, TO_QUEUE], cq: [cqRa, 12, ANSWERED], talk: [first, 47] },
    { call: 'c6', ago: 640, leg: 2, cq: [support, 28, ANSWERED], talk: [second, 312] },
    // The export lacks the second leg and the agent's name.
    { call: 'c7', ago: 505, aa: [aaRa, 14, TO_QUEUE], cq: [cqRa, 8, 'Overflowed'] },
    { call: 'c7', ago: 505, leg: 3, cq: [support, 40, ANSWERED] },
    // Two calls in one second, without an identifier.
    { ago: 380, aa: [aaRa, 11, TO_QUEUE], cq: [cqRa, 20, ANSWERED], talk: [second, 65] },
    { ago: 380, aa: [aaRa, 16, 'Terminated (No Caller Action)'] },
    // A nested attendant is reported under its GUID.
    { call: 'c10', ago: 260, aa: [UNKNOWN_ATTENDANT, 25, 'Transferred (User)'] },
    // Recent enough to be provisional.
    { call: 'c11', ago: 40, aa: [aaRa, 17, TO_QUEUE], cq: [cqRa, 61, 'No Agents'] },
  ];
}
