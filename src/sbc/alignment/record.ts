import type { CollectorName, PstnGateway, VoiceRoute, VoiceRoutingPolicy } from '../../snapshot/record';

/** In the order in which they are listed and counted. */
export const ALIGNMENT_STATUSES = ['match', 'mismatch', 'unknown', 'info'] as const;

export type AlignmentStatus = (typeof ALIGNMENT_STATUSES)[number];

export type MatchStrategy = 'localHostName' | 'sipGroupName' | 'domain' | 'onlyMicrosoftPeer';

export type CheckId =
  'fqdn' | 'proxies' | 'tls' | 'listenPort' | 'options' | 'srtp' | 'bypass' | 'enabled' | 'teamsMode' | 'certificate';

/** One value on one side of a check. */
export interface CheckValue {
  /** The cmdlet's property or the SBC's column. */
  readonly field: string;
  readonly value: string;
  /** The row of the import that holds the value. */
  readonly objectId?: string;
}

export interface AlignmentCheck {
  readonly id: CheckId;
  readonly status: AlignmentStatus;
  readonly teams: readonly CheckValue[];
  readonly sbc: readonly CheckValue[];
  /** On the `proxies` check: the Microsoft proxies that the peer lacks. */
  readonly note?: string;
}

export interface GatewayAlignment {
  readonly gateway: PstnGateway;
  readonly peerId?: string;
  readonly matchedBy?: MatchStrategy;
  readonly checks: readonly AlignmentCheck[];
  readonly routes: readonly VoiceRoute[];
  readonly policies: readonly VoiceRoutingPolicy[];
  readonly users: number;
}

/** The gateways of a snapshot, held against an SBC configuration. */
export interface SbcAlignment {
  readonly snapshotDate: string;
  readonly gateways: readonly GatewayAlignment[];
  /** The ids of the Microsoft peers that serve no gateway. */
  readonly unmatchedPeers: readonly string[];
  readonly tally: Readonly<Record<AlignmentStatus, number>>;
  /** Those of the snapshot's failed collectors that the alignment depends on; see `assessed`. */
  readonly failedCollectors: readonly CollectorName[];
}
