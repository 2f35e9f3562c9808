import { nowIso } from '../core/clock';
import { APP_VERSION } from '../core/constants';
import type { Draft } from '../core/values';

// Field names are the keys of export.json. An optional field is absent when nothing is known, never null or empty.

/** The collectors whose failure makes a snapshot partial, in the order of its `errors`. */
export const COLLECTORS = [
  'resourceAccounts',
  'associations',
  'autoAttendants',
  'autoAttendantHolidays',
  'callQueues',
  'phoneNumbers',
  'users',
  'civicAddresses',
  'emergencyLocations',
  'gateways',
  'voiceRoutes',
  'voiceRoutingPolicies',
  'pstnUsages',
  'dialPlans',
  'callingPolicies',
] as const;

export type CollectorName = (typeof COLLECTORS)[number];

/** These only add to what the profile and the attendants tell, so their failure leaves a snapshot complete. */
export const AUXILIARY_COLLECTORS = ['tenant', 'schedules'] as const;

export type AuxiliaryCollectorName = (typeof AUXILIARY_COLLECTORS)[number];

/** One collected state of a tenant's voice configuration. It never changes once it is written. */
export interface Snapshot {
  readonly id: string;
  readonly profileId: string;
  readonly createdAt: string;
  readonly customerName: string;
  readonly tenantDomain: string;
  readonly tenantId?: string;
  readonly appVersion: string;
  /** True exactly when `errors` has an entry. */
  readonly partial: boolean;
  /** A list whose collector failed is not assessed rather than empty. */
  readonly errors: Readonly<Partial<Record<CollectorName, string>>>;
  readonly auxiliaryErrors?: Readonly<Partial<Record<AuxiliaryCollectorName, string>>>;
  readonly resourceAccounts: readonly ResourceAccount[];
  readonly autoAttendants: readonly AutoAttendant[];
  readonly callQueues: readonly CallQueue[];
  readonly users: readonly VoiceUser[];
  readonly gateways: readonly PstnGateway[];
  readonly voiceRoutes: readonly VoiceRoute[];
  readonly voiceRoutingPolicies: readonly VoiceRoutingPolicy[];
  readonly pstnUsages: readonly PstnUsage[];
  readonly dialPlans: readonly TenantDialPlan[];
  readonly civicAddresses: readonly CivicAddress[];
  readonly emergencyLocations: readonly EmergencyLocation[];
  readonly phoneNumbers: readonly PhoneNumber[];
  readonly callingPolicies: readonly CallingPolicy[];
  readonly healthChecks: readonly HealthCheck[];
}

export interface ResourceAccount {
  readonly identity: string;
  readonly objectId: string;
  readonly displayName: string;
  readonly userPrincipalName: string;
  readonly phoneNumber?: string;
  readonly applicationId: string;
  /** "Auto Attendant", "Call Queue", "Resource Account" or empty. */
  readonly applicationType: string;
  readonly usageLocation?: string;
  readonly licenseStatus?: string;
  /** The user list shows a licence for it. */
  readonly licensed?: true;
  readonly associatedType: 'AutoAttendant' | 'CallQueue' | 'Unknown' | 'None';
  readonly associatedName?: string;
  readonly associatedId?: string;
}

/** A resource account as listed on its attendant or queue. */
export interface ResourceAccountRef {
  readonly name: string;
  readonly upn: string;
  readonly phoneNumber?: string;
}

export interface AutoAttendant {
  readonly identity: string;
  readonly name: string;
  readonly languageId?: string;
  /** A Windows time-zone id. */
  readonly timeZone?: string;
  readonly voiceId?: string;
  readonly operator?: string;
  /** The operator's own id; names are not unique. */
  readonly operatorId?: string;
  /** Like a menu option's `destinationType`. Snapshots of older versions do not tell. */
  readonly operatorType?: string;
  readonly enableVoiceResponse?: boolean;
  /** Empty means always open, unless `alwaysClosed` is true. */
  readonly businessHours: readonly BusinessHoursSlot[];
  /** Snapshots of older versions do not tell. */
  readonly alwaysClosed?: boolean;
  readonly holidays: readonly HolidayEntry[];
  readonly defaultCallFlow?: CallFlow;
  /** Without it, the default flow serves the open period. */
  readonly businessHoursCallFlow?: CallFlow;
  readonly afterHoursCallFlow?: CallFlow;
  /** The flow of the first holiday that has one. */
  readonly holidayCallFlow?: CallFlow;
  readonly resourceAccounts: readonly ResourceAccountRef[];
  readonly dialScope?: string;
  readonly audioFiles: readonly string[];
}

export interface BusinessHoursSlot {
  /** The English weekday name. */
  readonly day: string;
  /** "08:30–17:00", with an en dash; a single time when only one end was readable. */
  readonly ranges: readonly string[];
}

export interface HolidayEntry {
  readonly name: string;
  readonly startDate?: string;
  readonly endDate?: string;
  /** What callers hear then. Without it, as in snapshots of older versions, the attendant's `holidayCallFlow` serves. */
  readonly callFlow?: CallFlow;
}

export interface CallFlow {
  readonly name: string;
  readonly greeting?: string;
  readonly greetingType?: string;
  readonly menuPrompt?: string;
  readonly menuOptions: readonly MenuOption[];
  readonly directorySearch?: string;
}

export interface MenuOption {
  /** "0" to "9", "*", "#", or "auto" when no key is pressed. */
  readonly dtmfResponse?: string;
  readonly voiceResponses: readonly unknown[];
  /** "DisconnectCall", "TransferCallToOperator", "TransferCallToTarget", "Announcement" or the cmdlet's own text. */
  readonly action: string;
  readonly destination?: string;
  /** "ApplicationEndpoint", "User", "ExternalPstn", "SharedVoicemail" or the cmdlet's own text. */
  readonly destinationType?: string;
  readonly destinationId?: string;
  /** "Auto attendant", "Call queue", "Resource account", "Gebruiker" or "Locatie", whatever the language. */
  readonly destinationKind?: string;
}

export interface CallQueue {
  readonly identity: string;
  readonly name: string;
  readonly languageId?: string;
  /** "Attendant", "Serial", "RoundRobin", "LongestIdle" or the cmdlet's own text. */
  readonly routingMethod?: string;
  readonly conferenceMode?: boolean;
  readonly presenceBasedRouting?: boolean;
  readonly allowOptOut?: boolean;
  readonly agents: readonly QueueAgent[];
  readonly greeting?: string;
  readonly greetingType?: string;
  readonly musicOnHold?: string;
  readonly musicOnHoldType?: string;
  readonly timeoutSeconds?: number;
  /** Like the other two actions, "Disconnect", "Forward", "Voicemail", "SharedVoicemail" or the cmdlet's own text. */
  readonly timeoutAction?: string;
  /** A name where one is known; the id beside it tells namesakes apart. */
  readonly timeoutDestination: string;
  readonly timeoutDestinationId?: string;
  readonly overflowThreshold?: number;
  readonly overflowAction?: string;
  readonly overflowDestination: string;
  readonly overflowDestinationId?: string;
  readonly noAgentAction?: string;
  readonly noAgentDestination: string;
  readonly noAgentDestinationId?: string;
  readonly resourceAccounts: readonly ResourceAccountRef[];
}

export interface QueueAgent {
  readonly objectId?: string;
  readonly displayName?: string;
  readonly userPrincipalName: string;
  readonly optIn?: boolean;
}

export interface VoiceUser {
  readonly objectId?: string;
  readonly displayName: string;
  readonly userPrincipalName: string;
  /** Without "tel:", but with its ";ext=" part. */
  readonly lineUri?: string;
  readonly telephoneNumber?: string;
  readonly extension?: string;
  readonly enterpriseVoiceEnabled?: boolean;
  /** May carry a "Tag:" prefix. */
  readonly voiceRoutingPolicy?: string;
  readonly callingPolicy?: string;
  readonly dialPlan?: string;
  /** Whoever has one calls out with the number and the emergency location of a resource account. */
  readonly sharedCallingPolicy?: string;
  readonly emergencyLocation?: string;
  readonly civicAddress?: string;
  readonly locationId?: string;
  readonly featureTypes: readonly string[];
  readonly licenseStatus?: string;
  readonly interpretedUserType?: string;
}

/** A Direct Routing SBC as the tenant knows it. */
export interface PstnGateway {
  readonly identity: string;
  readonly fqdn: string;
  readonly enabled?: boolean;
  readonly sipSignalingPort?: number;
  readonly maxConcurrentSessions?: number;
  readonly mediaBypass?: boolean;
  readonly failoverEnabled?: boolean;
  readonly forwardPai?: boolean;
  readonly sendSipOptions?: boolean;
}

export interface VoiceRoute {
  readonly identity: string;
  readonly priority?: number;
  readonly numberPattern?: string;
  readonly pstnUsages: readonly string[];
  readonly onlinePstnGatewayList: readonly string[];
}

export interface VoiceRoutingPolicy {
  readonly identity: string;
  readonly pstnUsages: readonly string[];
  readonly assignedUserCount: number;
}

export interface PstnUsage {
  readonly identity: string;
  readonly linkedRoutes: readonly string[];
}

export interface TenantDialPlan {
  readonly identity: string;
  readonly simpleName?: string;
  readonly normalizationRules: readonly NormalizationRule[];
}

export interface NormalizationRule {
  readonly name?: string;
  readonly pattern?: string;
  readonly translation?: string;
}

export interface CivicAddress {
  readonly identity: string;
  readonly companyName?: string;
  readonly houseNumber?: string;
  readonly street?: string;
  readonly city?: string;
  readonly postalCode?: string;
  readonly country?: string;
  readonly description?: string;
  readonly locationCount: number;
}

export interface EmergencyLocation {
  readonly identity: string;
  readonly civicAddressId?: string;
  readonly description?: string;
  readonly location?: string;
  readonly assignedCount: number;
}

export interface PhoneNumber {
  readonly telephoneNumber: string;
  readonly numberType?: string;
  readonly activationState?: string;
  readonly assignedPstnTargetId?: string;
  readonly assignedTo?: string;
  readonly assignmentCategory?: string;
  /** "UserAssigned", "ConferenceAssigned", "PolicyAssigned" and such. */
  readonly pstnAssignmentStatus?: string;
  readonly isoCountryCode?: string;
  readonly placeName?: string;
  readonly locationId?: string;
  readonly capability: readonly string[];
  readonly assignedDisplayName?: string;
  readonly locationName?: string;
}

export interface CallingPolicy {
  readonly identity: string;
  readonly description?: string;
}

export type Severity = 'pass' | 'warn' | 'fail' | 'unknown';

export interface HealthCheck {
  readonly id: string;
  readonly title: string;
  readonly description: string;
  readonly category: string;
  readonly recommendation: string;
  readonly severity: Severity;
  readonly count: number;
  readonly items: readonly string[];
  /** Why the rule was not assessed. */
  readonly reason?: string;
}

export interface SeverityTally {
  readonly pass: number;
  readonly warn: number;
  readonly fail: number;
  /** Tallies of older versions have none, which counts as 0. */
  readonly unknown?: number;
}

export function emptySnapshot(fields: Partial<Draft<Snapshot>> = {}): Draft<Snapshot> {
  return {
    id: '',
    profileId: '',
    createdAt: nowIso(),
    customerName: '',
    tenantDomain: '',
    appVersion: APP_VERSION,
    partial: false,
    errors: {},
    resourceAccounts: [],
    autoAttendants: [],
    callQueues: [],
    users: [],
    gateways: [],
    voiceRoutes: [],
    voiceRoutingPolicies: [],
    pstnUsages: [],
    dialPlans: [],
    civicAddresses: [],
    emergencyLocations: [],
    phoneNumbers: [],
    callingPolicies: [],
    healthChecks: [],
    ...fields,
  };
}
