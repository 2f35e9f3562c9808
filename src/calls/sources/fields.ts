/** What a user may map by hand, in the order in which it is offered. */
export const MAPPABLE_FIELDS = [
  'startTime',
  'endTime',
  'inviteTime',
  'failureTime',
  'leg',
  'conferenceId',
  'documentId',
  'dialogId',
  'callId',
  'correlationId',
  'sharedCorrelationId',
  'transferCorrelationId',
  'usageId',
  'pstnCallId',
  'rowId',
  'callerNumber',
  'calleeNumber',
  'pstnCallerId',
  'pstnDestinationNumber',
  'aaName',
  'aaResourceAccount',
  'aaResult',
  'aaDurationSec',
  'cqName',
  'cqResourceAccount',
  'cqResult',
  'cqDurationSec',
  'cqFinalAction',
  'cqTargetType',
  'agentUsername',
  'talkTimeSec',
  'userUpn',
  'userDisplayName',
  'userObjectId',
  'callType',
  'direction',
  'durationSec',
  'success',
  'finalSipCode',
  'finalSubcode',
  'finalSipPhrase',
  'sbcFqdn',
  'mediaBypass',
  'operator',
  'durationSource',
  'numberType',
  'capability',
  'connectivity',
  'tenantId',
] as const;

/** Every field of a call record: the last three come only from the columns of a known source. */
export const CALL_FIELDS = [...MAPPABLE_FIELDS, 'mediaRegion', 'signalingRegion', 'version'] as const;

export type CallField = (typeof CALL_FIELDS)[number];

/** Something for some of the fields. The order of the keys counts. */
export type ByField<Value> = { readonly [Field in CallField]?: Value };

/** The header of the column that holds each field. */
export type ColumnMapping = ByField<string>;

export function isCallField(name: string): name is CallField {
  return (CALL_FIELDS as readonly string[]).includes(name);
}

export function fieldEntries<Value>(table: ByField<Value>): [CallField, Value][] {
  return Object.entries(table).filter(([, value]) => value !== undefined) as [CallField, Value][];
}
