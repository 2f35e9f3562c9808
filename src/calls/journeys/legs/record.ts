import type { CallRecord } from '../../dataset/record';
import type { ConfigIndexEntry } from '../configIndex';
import type { CallDirection } from '../results/telephony';
import type { CallOutcome, Evidence } from '../vocabulary';

/** A source row, or one session of a Graph call record, read with the meaning that its source documents. */
export interface CallLeg {
  readonly id: string;
  readonly recordId: string;
  readonly runId: string;
  readonly source: CallRecord['source'];
  readonly kind: 'voice-app' | 'direct-routing' | 'pstn' | 'media-session';
  /** The leg number that the source gives. */
  readonly index?: number;
  readonly startUtc?: string;
  readonly endUtc?: string;
  readonly inviteUtc?: string;
  readonly failureUtc?: string;
  /** The start time as the source wrote it, to be read in `zone`. */
  readonly originalStart?: string;
  readonly zone: string;
  readonly voiceApps: readonly VoiceAppRef[];
  readonly durations: readonly LegDuration[];
  readonly outcomes: readonly LegOutcome[];
  readonly answers: readonly CallAnswer[];
  readonly ids: readonly LegIdentifier[];
  /** Essential fields that the run mapped and this row leaves empty. */
  readonly missing: readonly string[];
  /** The leg started within the source's known delay, so a later export may say more. */
  readonly provisional: boolean;
  readonly connectivity?: LegConnectivity;
  readonly callType?: string;
  readonly direction?: CallDirection;
  readonly from?: CallParty;
  readonly to?: CallParty;
  /** The Teams user or resource account that a Direct Routing or PSTN row belongs to. */
  readonly party?: CallParty;
  readonly technical?: LegTechnical;
  /** Apart from `from` and `to`: the PSTN exports do not say consistently which side each number is. */
  readonly pstnNumbers?: { readonly callerId?: CallParty; readonly destination?: CallParty };
  readonly operator?: string;
}

export type LegOutcome = Required<CallOutcome>;

export interface VoiceAppRef {
  /** "unknownApp" is named by a GUID that the configuration does not know. */
  readonly kind: 'aa' | 'cq' | 'resourceAccount' | 'unknownApp';
  readonly name?: string;
  readonly resourceAccount?: string;
  readonly guid?: string;
  readonly field: string;
  readonly evidence: Evidence;
  /** The identity of the attendant or queue in the snapshot. */
  readonly configRef?: string;
  readonly configKind?: ConfigIndexEntry['kind'];
}

export type PartyKind = 'phone' | 'user' | 'unknown' | 'agentUsername' | 'resourceAccount' | 'application';

export interface CallParty {
  readonly kind: PartyKind;
  readonly value: string;
  readonly sourceMasked: boolean;
  readonly e164: boolean;
  readonly field: string;
  readonly evidence: Evidence;
  readonly display?: string;
}

export interface CallAnswer {
  /** An agent, a resource account, or a connection that proves no person. */
  readonly kind: 'human' | 'service' | 'established';
  readonly who?: CallParty;
  readonly legIndex?: number;
  readonly atUtc?: string;
  readonly evidence: Evidence;
  readonly basis: 'agent-username' | 'cq-result-answered' | 'bot-leg-success' | 'leg-success' | 'pstn-connected';
  readonly talkTimeSec?: number;
}

export interface LegDuration {
  /** "invite-to-end" includes the ringing; "connected" does not. */
  readonly kind: 'aa-portion' | 'cq-portion' | 'talk-time' | 'invite-to-end' | 'connected' | 'session';
  readonly seconds: number;
  readonly field: string;
  readonly suppliedBy?: 'operator' | 'microsoft';
}

export interface LegTechnical {
  readonly sbcFqdn?: string;
  readonly finalSipCode?: number;
  readonly finalSubcode?: number;
  readonly phrase?: string;
  readonly success?: boolean;
  readonly mediaBypass?: boolean;
  readonly mediaRegion?: string;
  readonly signalingRegion?: string;
}

export interface LegConnectivity {
  readonly value: 'DirectRouting' | 'CallingPlan' | 'OperatorConnect' | 'TeamsPhoneMobile' | 'Web' | 'Unknown';
  readonly raw: string;
  readonly evidence: Evidence;
}

export interface LegIdentifier {
  /** An id type of the source's profile, "sourceRow" or "graphSessionId". */
  readonly type: string;
  readonly value: string;
}
