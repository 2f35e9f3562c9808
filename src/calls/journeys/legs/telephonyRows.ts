/*
 * Fills a draft leg from one telephony row, with one reader for Direct Routing rows and another
 * for PSTN rows. Both set the direction and the Teams side before the answers, because
 * `connection` reads these back from the leg. A Direct Routing row is judged by its success cell,
 * a PSTN row by its connected time. Readings that go through `remembered` are shared between rows
 * with the same text, so later steps must replace such arrays on a leg and not change them in
 * place.
 */
import type { Draft } from '../../../core/values';
import type { CallRecord, RecordValues } from '../../dataset/record';
import type { ConfigIndex } from '../configIndex';
import { remembered } from '../remembered';
import { drCallType, parseSuccess, pstnCallType } from '../results/telephony';
import { sharing } from '../sharing';
import { clean } from '../sourceText';
import { duration, legOutcome, present, sipDetails, successOutcome } from './facts';
import { identityOf, voiceApp } from './parties';
import type { CallAnswer, CallLeg, LegConnectivity, LegDuration, LegTechnical, VoiceAppRef } from './record';

/**
 * Legs of one source share this object, so a change to the connectivity of one leg would show in
 * the others.
 */
const ADMIN_CENTER_TRUNK: LegConnectivity = { value: 'DirectRouting', raw: 'TAC Direct Routing', evidence: 'observed' };
const GRAPH_TRUNK: LegConnectivity = { value: 'DirectRouting', raw: 'getDirectRoutingCalls', evidence: 'observed' };

const inviteToEnd = remembered((text) => present(duration('invite-to-end', text, 'durationSec')));
const successOutcomes = remembered((text) => present(successOutcome(text)));

const technicalOf = sharing(
  (
    sbcFqdn?: string,
    mediaRegion?: string,
    signalingRegion?: string,
    mediaBypass?: string,
    success?: string,
    finalSipCode?: string,
    finalSubcode?: string,
    finalSipPhrase?: string,
  ): LegTechnical =>
    Object.assign(sipDetails({ sbcFqdn, finalSipCode, finalSubcode, finalSipPhrase, success }), {
      mediaBypass: parseSuccess(mediaBypass),
      mediaRegion,
      signalingRegion,
    }),
);

/**
 * The address wins over the name as the identity. With both, the party has the address as value
 * and the name as display. With a name alone, that name is value and display, and `field` says
 * "userDisplayName".
 */
const teamsSideOf = sharing((config: ConfigIndex | undefined, bot: boolean, upn?: string, displayName?: string) => {
  const [field, text] = upn ? ['userUpn', upn] : ['userDisplayName', displayName];
  const party: Draft<CallLeg>['party'] = identityOf(text, field, 'observed', bot ? 'resourceAccount' : 'user');
  if (party && displayName) party.display = displayName;
  // The lookup asks for an attendant, but the row names just an account. So a found application is
  // relabelled "resourceAccount" and keeps its other fields, such as `configRef`, while
  // "unknownApp" stays as it is.
  const app = bot ? voiceApp('aa', undefined, text, field, field, config) : undefined;
  return {
    party,
    voiceApps: present<VoiceAppRef>(app && app.kind !== 'unknownApp' ? { ...app, kind: 'resourceAccount' } : app),
  };
});

export function readDirectRoutingRow(leg: Draft<CallLeg>, { source, values }: CallRecord, config?: ConfigIndex): void {
  const { direction, bot } = drCallType(values.callType);
  leg.kind = 'direct-routing';
  leg.callType = values.callType;
  leg.direction = direction;
  leg.from = identityOf(values.callerNumber, 'callerNumber');
  leg.to = identityOf(values.calleeNumber, 'calleeNumber');
  readTeamsParty(leg, values, bot, config);
  leg.technical = technicalOf(
    values.sbcFqdn,
    values.mediaRegion,
    values.signalingRegion,
    values.mediaBypass,
    values.success,
    values.finalSipCode,
    values.finalSubcode,
    values.finalSipPhrase,
  );
  leg.durations = inviteToEnd(values.durationSec);
  leg.outcomes = successOutcomes(values.success);
  // A failed or unread success cell leaves the answers as they were in the draft.
  if (leg.technical.success) leg.answers = [connection(leg, bot, bot ? 'bot-leg-success' : 'leg-success')];
  leg.connectivity = source === 'tac-direct-routing' ? ADMIN_CENTER_TRUNK : GRAPH_TRUNK;
}

export function readPstnRow(leg: Draft<CallLeg>, { values }: CallRecord, config?: ConfigIndex): void {
  const { direction, bot } = pstnCallType(values.callType, values.direction);
  leg.kind = 'pstn';
  leg.callType = values.callType;
  leg.direction = direction;
  // The two numbers go here and not into `from` and `to`, so `connection` finds no `to` set by
  // this reader when the call is outgoing.
  leg.pstnNumbers = {
    callerId: identityOf(values.pstnCallerId, 'pstnCallerId'),
    destination: identityOf(values.pstnDestinationNumber, 'pstnDestinationNumber'),
  };
  readTeamsParty(leg, values, bot, config);
  leg.operator = values.operator;
  leg.connectivity = operatorConnectivity(clean(values.operator));

  // These exports have no result column: the connected time is all that tells.
  const time = duration('connected', values.durationSec, 'durationSec', supplierOf(values.durationSource));
  // A cell without a readable time, such as "n/a", says nothing about the call, so no outcome or
  // answer is written. Zero seconds is a readable time and goes on to become "not-connected".
  if (!time) return;
  const connected = time.seconds > 0;
  leg.durations = [time];
  leg.outcomes = present(
    legOutcome(connected ? 'connected' : 'not-connected', String(time.seconds), 'durationSec', 'leg'),
  );
  if (connected) leg.answers = [connection(leg, bot, 'pstn-connected')];
}

function readTeamsParty(leg: Draft<CallLeg>, values: RecordValues, bot: boolean, config?: ConfigIndex): void {
  const { party, voiceApps } = teamsSideOf(config, bot, values.userUpn, values.userDisplayName);
  leg.party = party;
  leg.voiceApps = voiceApps;
}

/** The Teams side made an outgoing call itself, and a PSTN row does not say which of its numbers was called. */
function connection({ direction, party, to, startUtc }: CallLeg, bot: boolean, basis: CallAnswer['basis']): CallAnswer {
  // An incoming call to a bot gives "service" with the Teams party as `who`. An outgoing one gives
  // "established" with the called number, even for a bot.
  const outgoing = direction === 'outbound';
  const kind = bot && !outgoing ? 'service' : 'established';
  return { kind, who: outgoing ? to : party, atUtc: startUtc, evidence: 'observed', basis };
}

function supplierOf(text?: string): LegDuration['suppliedBy'] {
  const word = clean(text).toLowerCase();
  return word === 'operator' || word === 'microsoft' ? word : undefined;
}

/**
 * "microsoft" in any case gives "CallingPlan", another name such as "Proxitel" gives
 * "OperatorConnect", and `raw` keeps the spelling of the row.
 */
function operatorConnectivity(raw: string): LegConnectivity | undefined {
  if (!raw) return undefined;
  return { value: raw.toLowerCase() === 'microsoft' ? 'CallingPlan' : 'OperatorConnect', raw, evidence: 'observed' };
}
