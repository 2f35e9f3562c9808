/*
 * Supplies ready-made snapshot parts, health checks and comparisons for tests. Each exported
 * constant is a function, made by `builder`, that returns a default object with the caller's
 * fields laid over it. Some defaults refer to each other by identity, so changing one may call for
 * the same change in its counterpart.
 */
import type { Draft } from '../../src/core/values';
import type { SnapshotChange, SnapshotComparison } from '../../src/snapshot/comparison/record';
import {
  type AutoAttendant,
  type CallFlow,
  type CallQueue,
  type EmergencyLocation,
  emptySnapshot,
  type HealthCheck,
  type MenuOption,
  type PhoneNumber,
  type PstnGateway,
  type QueueAgent,
  type ResourceAccount,
  type Snapshot,
  type VoiceRoute,
  type VoiceRoutingPolicy,
  type VoiceUser,
} from '../../src/snapshot/record';

// Each builder fills only the required fields, so a test names exactly what matters to it.

function builder<Item>(defaults: () => Draft<Item>): (fields?: Partial<Draft<Item>>) => Draft<Item> {
  // Calling `defaults` anew each time keeps a test that alters a list from affecting the next
  // object. The merge is shallow: a given list or group replaces the default entirely, and a field
  // given as `undefined` overwrites its default.
  return (fields) => ({ ...defaults(), ...fields });
}

export const snapshot = builder<Snapshot>(() =>
  emptySnapshot({
    id: 'snapshot-1',
    profileId: 'profile-1',
    createdAt: '2026-03-02T09:00:00.000Z',
    customerName: 'Acme',
    tenantDomain: 'acme.example',
  }),
);

/**
 * Every call returns the same identity, so a test with two attendants must tell them apart itself.
 * The same goes for the other builders.
 */
export const attendant = builder<AutoAttendant>(() => ({
  identity: 'aa-1',
  name: 'Main menu',
  businessHours: [],
  holidays: [],
  resourceAccounts: [],
  audioFiles: [],
}));

export const flow = builder<CallFlow>(() => ({ name: 'Default', menuOptions: [] }));

export const option = builder<MenuOption>(() => ({ voiceResponses: [], action: 'TransferCallToTarget' }));

/**
 * Starts without agents; the default `agent` is not in it until a test puts it there.
 */
export const queue = builder<CallQueue>(() => ({
  identity: 'cq-1',
  name: 'Sales',
  agents: [],
  timeoutDestination: '',
  overflowDestination: '',
  noAgentDestination: '',
  resourceAccounts: [],
}));

/**
 * Has the same principal name as the default `user`, so the two match without further fields.
 */
export const agent = builder<QueueAgent>(() => ({ userPrincipalName: 'ann@acme.example' }));

export const user = builder<VoiceUser>(() => ({
  displayName: 'Ann',
  userPrincipalName: 'ann@acme.example',
  featureTypes: [],
}));

export const account = builder<ResourceAccount>(() => ({
  identity: '',
  objectId: 'ra-1',
  displayName: 'Front door',
  userPrincipalName: 'front.door@acme.example',
  applicationId: '',
  applicationType: '',
  associatedType: 'None',
}));

export const phoneNumber = builder<PhoneNumber>(() => ({ telephoneNumber: '+3221234567', capability: [] }));

/**
 * The identity and `fqdn` are equal but separate; overriding one leaves the other as it was.
 */
export const gateway = builder<PstnGateway>(() => ({ identity: 'sbc.acme.example', fqdn: 'sbc.acme.example' }));

/**
 * Lists no gateway and no usage, so it shares none with the default `policy` until a test gives
 * both the same one.
 */
export const route = builder<VoiceRoute>(() => ({ identity: 'National', pstnUsages: [], onlinePstnGatewayList: [] }));

export const policy = builder<VoiceRoutingPolicy>(() => ({
  identity: 'Tag:National',
  pstnUsages: [],
  assignedUserCount: 0,
}));

export const emergencyLocation = builder<EmergencyLocation>(() => ({ identity: 'loc-1', assignedCount: 0 }));

/**
 * `count` is not derived from `items`, so a test that adds items has to set both.
 */
export const healthCheck = builder<HealthCheck>(() => ({
  id: 'ra-no-number',
  title: 'Title',
  description: 'Description',
  category: 'numbers',
  recommendation: 'Recommendation',
  severity: 'pass',
  count: 0,
  items: [],
}));

/**
 * Describes the default `user` as added, by the same identity and label.
 */
export const change = builder<SnapshotChange>(() => ({
  section: 'users',
  kind: 'added',
  identity: 'ann@acme.example',
  label: 'Ann',
}));

/**
 * The right side carries the id and time of the default `snapshot`; the left side is dated 28 days
 * earlier.
 */
export const comparison = builder<SnapshotComparison>(() => ({
  leftId: 'snapshot-0',
  rightId: 'snapshot-1',
  leftDate: '2026-02-02T09:00:00.000Z',
  rightDate: '2026-03-02T09:00:00.000Z',
  customerName: 'Acme',
  changes: [],
  skipped: [],
}));
