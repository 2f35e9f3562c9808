import { definedFields, isRecord } from '../../core/values';
import type { GraphCallSummary, GraphIdentity, GraphSession } from '../dataset/rows/graphCall';
import { parseSourceTime } from '../time/sourceTime';
import { listOf, propertiesOf, textOf } from './graphValues';

/** The members of an identity set, in the order in which they count. */
const IDENTITY_KINDS: readonly (readonly [string, GraphIdentity['kind']])[] = [
  ['user', 'user'],
  ['phone', 'phone'],
  ['application', 'application'],
  ['applicationInstance', 'resourceAccount'],
  ['guest', 'user'],
  ['acsUser', 'user'],
  ['spoolUser', 'user'],
];

export function reduceCallRecord(item: unknown): GraphCallSummary {
  const { type, modalities, participants_v2, participants, sessions } = propertiesOf(item);
  return definedFields({
    type: textOf(type) || undefined,
    modalities: Array.isArray(modalities) ? modalities.map(textOf) : undefined,
    // Graph sends the new list only to those who ask for it.
    participants: listOf(participants_v2 ?? participants).map(
      (entry): GraphIdentity => identityFromSet(entry) ?? { kind: 'unknown' },
    ),
    sessions: listOf(sessions).map(reduceSession),
  });
}

export function identityFromSet(set: unknown): GraphIdentity | undefined {
  if (!isRecord(set)) return undefined;
  const members = isRecord(set.identity) ? set.identity : set;
  for (const [key, kind] of IDENTITY_KINDS) {
    const member = members[key];
    if (isRecord(member)) return reduceIdentity(member, kind);
  }
  return isRecord(set.associatedIdentity) ? reduceIdentity(set.associatedIdentity, 'user') : { kind: 'unknown' };
}

function reduceIdentity(identity: Record<string, unknown>, kind: GraphIdentity['kind']): GraphIdentity {
  return definedFields({
    id: textOf(identity.id) || undefined,
    kind,
    display: textOf(identity.displayName) || undefined,
    tenantId: textOf(identity.tenantId) || undefined,
  });
}

function reduceSession(entry: unknown): GraphSession {
  const session = propertiesOf(entry);
  return definedFields({
    id: textOf(session.id),
    startUtc: sessionTime(session.startDateTime),
    endUtc: sessionTime(session.endDateTime),
    caller: endpointIdentity(session.caller),
    callee: endpointIdentity(session.callee),
    segmentCount: listOf(session.segments).length,
  });
}

/** Graph writes up to seven decimals or none, and such texts do not sort by time. */
function sessionTime(value: unknown): string | undefined {
  return parseSourceTime(textOf(value), { zone: 'UTC', dateFormat: 'iso' }).utc;
}

/** The associated identity is the person's own, not a set. A service has neither. */
function endpointIdentity(endpoint: unknown): GraphIdentity | undefined {
  const { identity, associatedIdentity } = isRecord(endpoint) ? endpoint : {};
  return identity || associatedIdentity ? identityFromSet({ identity, associatedIdentity }) : undefined;
}
