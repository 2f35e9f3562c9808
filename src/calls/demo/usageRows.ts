import { FIRST_USER, HEAD_OFFICE_NUMBER, RECEPTION_NUMBER } from '../../snapshot/demo/sampleNames';
import { correlationId, type DemoNames, personName } from './names';
import type { DemoClock, DemoRow } from './row';

interface TrunkCall {
  readonly key: string;
  readonly ago: number;
  readonly user: readonly [userPart: string, displayName: string];
  readonly from: string;
  readonly to: string;
  readonly type: string;
  readonly seconds?: number;
  readonly failure?: readonly [code: string, subcode: string, phrase: string];
  readonly shared?: string;
  readonly transfer?: string;
}

const SECOND_AGENT_NUMBER = '+3231234502';
/** The usage report itself hides the last digits of outside numbers. */
const OUTSIDE = { a: '+3247012***', b: '+3248655***', c: '+3249933***', d: '+3247788***', e: '+3246821***' };

export function directRoutingRows(names: DemoNames, at: DemoClock): DemoRow[] {
  return trunkCalls(names).map(({ key, ago, user, from, to, type, seconds = 2, failure, shared, transfer }) => ({
    CorrelationId: correlationId(key),
    'Microsoft Entra ObjectId': '',
    UPN: `${user[0]}@${names.domain}`,
    'Display Name': user[1],
    'User country': 'BE',
    'Invite time': at(ago),
    'Start time': at(ago, 1),
    'Failure time': failure ? at(ago, 2) : '',
    'End time': failure ? '' : at(ago, seconds),
    'Duration (seconds)': String(seconds),
    Success: failure ? 'No' : 'Yes',
    'Caller Number': from,
    'Callee Number': to,
    'Call type': type,
    'Call Direction': type.includes('out') ? 'Outbound' : 'Inbound',
    'Azure region for Media': 'EUWE',
    'Azure region for Signaling': 'EUNO',
    'Final SIP code': failure?.[0] ?? '0',
    'Final Microsoft subcode': failure?.[1] ?? '540000',
    'Final SIP Phrase': failure?.[2] ?? 'BYE',
    'SBC FQDN': names.sbc,
    'Media bypass': 'No',
    'Shared correlation ID': shared ? correlationId(shared) : '',
    'Administrative Units': '',
    'Transfer or Correlation ID': transfer ? correlationId(transfer) : '',
  }));
}

function trunkCalls({ aa, aaRa, cq, cqRa, agents: [first, second] }: DemoNames): TrunkCall[] {
  const toAttendant = { user: [aaRa, aa], to: HEAD_OFFICE_NUMBER, type: 'dr_in_bot' } as const;
  const toQueue = { user: [cqRa, cq], to: RECEPTION_NUMBER, type: 'dr_in_bot' } as const;
  const toSecond = { user: [second, personName(second)], to: SECOND_AGENT_NUMBER, type: 'dr_in' } as const;
  const ofFirst = { user: [first, personName(first)], shared: 'd2' } as const;
  const passedOn = { type: 'dr_out_user_transfer', transfer: 'd2' };
  return [
    // The queue's own leg of the first call-flow row: a service answered, not a person.
    { key: 'd1', ago: 1310, ...toQueue, from: OUTSIDE.a, seconds: 239 },
    { key: 'd2', ago: 720, ...ofFirst, type: 'dr_in', from: OUTSIDE.b, to: FIRST_USER.number, seconds: 95 },
    { key: 'd3', ago: 719, ...ofFirst, ...passedOn, from: FIRST_USER.number, to: OUTSIDE.c, seconds: 160 },
    { key: 'd4', ago: 455, ...toAttendant, from: OUTSIDE.d, failure: ['503', '560503', 'Service Unavailable'] },
    // The caller gives up, which is no technical fault.
    { key: 'd5', ago: 300, ...toSecond, from: OUTSIDE.a, failure: ['487', '0', 'Request Terminated'] },
    // Two calls at once from what looks like one number.
    { key: 'd6', ago: 150, ...toAttendant, from: OUTSIDE.a, seconds: 42 },
    { key: 'd7', ago: 150, ...toAttendant, from: OUTSIDE.a, seconds: 13 },
  ];
}

export function pstnRows({ aa, aaRa, domain }: DemoNames, at: DemoClock): DemoRow[] {
  return [
    {
      UsageId: correlationId('p1'),
      'Call ID': 'demo-call-1',
      'Conference ID': '',
      'User Location': 'BE',
      'Microsoft Entra ObjectId': '',
      UPN: `${aaRa}@${domain}`,
      'User Display Name': aa,
      'Caller ID': HEAD_OFFICE_NUMBER,
      'Call Type': 'ucap_in',
      'Call Direction': 'Inbound',
      'Number Type': 'Service',
      'Domestic/International': 'Domestic',
      'Destination Dialed': 'Belgium',
      'Destination Number': OUTSIDE.e,
      'External Country': 'BE',
      'Start Time': at(860),
      'End Time': at(860, 75),
      'Duration Seconds': '75',
      'Connection Fee': '0',
      Charge: '0',
      Currency: 'EUR',
      Capability: 'MCOEV_VIRTUALUSER',
      Operator: 'Demo Operator Connect',
      'Source of Call Duration': 'Operator',
      'Administrative Units': '',
    },
  ];
}
