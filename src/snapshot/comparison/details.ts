/*
 * Turns two states of one item into a readable text of its differences. Labelled pairs of old and
 * new values go through compact, which drops the pairs that are equal after norm, and joinDetails
 * joins the remaining parts with "; " while skipping those that are false or empty. Names of
 * targets and holders first pass through gaps.targets and then toldApart, so that a new name alone
 * makes no difference while another target under the same name can. Values worked out from the
 * lists of other collectors are guarded by gaps.collected.
 */
import type { LogicTexts } from '../../core/messages/logic';
import { norm, normalizePhone } from '../../core/text';
import { entryOf } from '../../core/values';
import { codeText } from '../codeText';
import { mapRoutingMethod } from '../parsing/codes';
import { extractGuid } from '../parsing/readers';
import { isSet, type QueueRule, queueOutcome } from '../queueRules';
import type {
  CallQueue,
  EmergencyLocation,
  PhoneNumber,
  PstnGateway,
  QueueAgent,
  ResourceAccount,
  VoiceRoute,
  VoiceRoutingPolicy,
  VoiceUser,
} from '../record';
import { holderName, ruleTargetText } from '../targetText';
import { compact, describePair, inOnePart, joinDetails, sameSet } from './differences';
import { type Gaps, type Pair, toldApart } from './gaps';

// Each function says what differs between two states of one item, or nothing when they are alike.

export function accountDetails(
  older: ResourceAccount,
  newer: ResourceAccount,
  logic: LogicTexts,
  gaps: Gaps,
): string | undefined {
  const texts = logic.diff;
  const linksCollected = gaps.collected('associations', 'autoAttendants', 'callQueues');
  const ids: Pair = [older.associatedId, newer.associatedId];
  // When id A was named "Sales" and is now "Support", targets gives "Support" for both sides and
  // the pair drops out. toldApart must come after it, as it looks for equal names with different
  // ids.
  const links = toldApart(gaps.targets([older.associatedName, newer.associatedName], ids), ids, logic, gaps);
  return joinDetails([
    compact([
      [texts.name, older.displayName, newer.displayName],
      [texts.number, older.phoneNumber, newer.phoneNumber],
    ]),
    linksCollected && compact([[texts.linked, ...links]]),
    compact([[texts.license, older.licenseStatus, newer.licenseStatus]]),
  ]);
}

export function queueDetails(older: CallQueue, newer: CallQueue, logic: LogicTexts, gaps: Gaps): string | undefined {
  const texts = logic.diff;
  const routing = ({ routingMethod }: CallQueue) =>
    entryOf(logic.routing, mapRoutingMethod(routingMethod)) ?? routingMethod;
  // Zero seconds is a real waiting time and gets a duration text; only an absent timeout stays
  // undefined, which is shown as a dash.
  const wait = ({ timeoutSeconds }: CallQueue) =>
    timeoutSeconds === undefined ? undefined : logic.duration(timeoutSeconds);
  // The rule is compared only when isSet holds for it on both sides, so that one side without it
  // does not read as a change.
  const bothTell = isSet(older, 'noAgent') && isSet(newer, 'noAgent');
  return joinDetails([
    compact([
      [texts.name, older.name, newer.name],
      [texts.routing, routing(older), routing(newer)],
      [texts.timeout, wait(older), wait(newer)],
      [texts.timeoutAction, ...ruleTargets('timeout', older, newer, logic, gaps)],
      [texts.overflow, older.overflowThreshold, newer.overflowThreshold],
      [texts.overflowAction, ...ruleTargets('overflow', older, newer, logic, gaps)],
    ]),
    bothTell && compact([[texts.noAgentAction, ...ruleTargets('noAgent', older, newer, logic, gaps)]]),
    agentDetails(older.agents, newer.agents, logic),
  ]);
}

/**
 * Gives the texts to compare for one rule: the action together with the name of its target. The
 * field names are built from the rule, so "timeout" reads timeoutAction, timeoutDestination and
 * timeoutDestinationId.
 */
function ruleTargets(rule: QueueRule, older: CallQueue, newer: CallQueue, logic: LogicTexts, gaps: Gaps): Pair {
  const idKey = `${rule}DestinationId` as const;
  const nameKey = `${rule}Destination` as const;
  const ids: Pair = [older[idKey], newer[idKey]];
  const [from, to] = gaps.targets([older[nameKey], newer[nameKey]], ids);
  // Tells the sides apart by object reference, so older and newer must be two different objects.
  const target = (queue: CallQueue) => (queue === older ? from : to);
  const shown = (queue: CallQueue, name = target(queue)) => ruleTargetText(queue[`${rule}Action`], name, logic);
  const [before, after] = [shown(older), shown(newer)];
  const outcomeOf = (queue: CallQueue) => queueOutcome(queue[`${rule}Action`], target(queue));
  // compact would drop two equal texts although the calls end differently, so the side whose
  // outcome is not "Forward" is written again without the name.
  if (norm(before) === norm(after) && outcomeOf(older) !== outcomeOf(newer)) {
    // The same person, called in the one and left a message in the other.
    const end = (queue: CallQueue) => (outcomeOf(queue) === 'Forward' ? shown(queue) : shown(queue, ''));
    return [end(older), end(newer)];
  }
  // Two targets of which only the ids are known read alike.
  const unnamed = [from, to].map(extractGuid);
  // This works on ids found in the names themselves, so it also catches a pair without destination
  // ids, which toldApart would return unchanged.
  const isOther = before === after && unnamed.every(Boolean) && unnamed[0] !== unnamed[1];
  if (isOther) return [before, logic.diff.other(after)];
  return toldApart([before, after], ids, logic, gaps);
}

/**
 * With Ann added to three agents this gives "3 → 4 (+Ann)" after the label, and removed agents
 * follow in brackets of their own. No colon is put before the arrow, so detailParts can keep the
 * text as a phrase.
 */
function agentDetails(
  older: readonly QueueAgent[],
  newer: readonly QueueAgent[],
  { diff: texts, sim }: LogicTexts,
): string | undefined {
  // Repeats count but have no name to show: Ann listed twice and then once gives "2 → 1" without
  // brackets.
  if (sameSet(older.map(agentKey), newer.map(agentKey))) return undefined;
  const added = agentsMissingFrom(older, newer, '+', sim.unknown);
  const removed = agentsMissingFrom(newer, older, '−', sim.unknown);
  return `${texts.agents} ${older.length} → ${newer.length}${added}${removed}`;
}

function agentKey(agent: QueueAgent): string {
  return norm(agent.objectId || agent.userPrincipalName || agent.displayName);
}

function agentsMissingFrom(
  others: readonly QueueAgent[],
  agents: readonly QueueAgent[],
  sign: string,
  nameless: string,
): string {
  const known = new Set(others.map(agentKey));
  const names = agents
    .filter((agent) => !known.has(agentKey(agent)))
    .map((agent) => agent.displayName || agent.userPrincipalName || nameless);
  return names.length > 0 ? ` (${sign}${inOnePart(names.join(', '))})` : '';
}

function lineOf({ lineUri, telephoneNumber }: VoiceUser): string {
  return normalizePhone(lineUri || telephoneNumber);
}

export function userDetails(
  older: VoiceUser,
  newer: VoiceUser,
  { diff: texts }: LogicTexts,
  { collected }: Gaps,
): string | undefined {
  return joinDetails([
    compact([
      [texts.name, older.displayName, newer.displayName],
      [texts.number, lineOf(older), lineOf(newer)],
      [texts.voiceRouting, older.voiceRoutingPolicy, newer.voiceRoutingPolicy],
      [texts.callingPolicy, older.callingPolicy, newer.callingPolicy],
      [texts.dialPlan, older.dialPlan, newer.dialPlan],
    ]),
    collected('phoneNumbers', 'emergencyLocations') &&
      !sameLocation(older, newer) &&
      compact([[texts.emergencyLocation, older.emergencyLocation, newer.emergencyLocation]]),
  ]);
}

/** Older versions named a place after its address. */
function sameLocation(older: VoiceUser | PhoneNumber, newer: VoiceUser | PhoneNumber): boolean {
  // Two absent ids do not make the same place; then the names are compared.
  return Boolean(older.locationId) && norm(older.locationId) === norm(newer.locationId);
}

export function gatewayDetails(older: PstnGateway, newer: PstnGateway, logic: LogicTexts): string | undefined {
  const texts = logic.diff;
  const yesNo = (flag?: boolean) => codeText(flag?.toString(), logic);
  return compact([
    [texts.enabled, yesNo(older.enabled), yesNo(newer.enabled)],
    [texts.sipOptions, yesNo(older.sendSipOptions), yesNo(newer.sendSipOptions)],
    [texts.maxSessions, older.maxConcurrentSessions, newer.maxConcurrentSessions],
  ]);
}

export function routeDetails(older: VoiceRoute, newer: VoiceRoute, { diff: texts }: LogicTexts): string | undefined {
  const before = older.onlinePstnGatewayList;
  const after = newer.onlinePstnGatewayList;
  // The gateway lists are compared as sets, so "a, b" against "b, a" makes no difference.
  // describePair is called without compact, as the lists are already known to differ.
  return joinDetails([
    compact([
      [texts.priority, older.priority, newer.priority],
      [texts.pattern, older.numberPattern, newer.numberPattern],
    ]),
    !sameSet(before, after) && describePair([texts.gateways, before.join(', '), after.join(', ')]),
  ]);
}

export function policyDetails(
  older: VoiceRoutingPolicy,
  newer: VoiceRoutingPolicy,
  { diff: texts }: LogicTexts,
): string | undefined {
  if (sameSet(older.pstnUsages, newer.pstnUsages)) return undefined;
  return `${texts.usages}: ${older.pstnUsages.join(', ')} → ${newer.pstnUsages.join(', ')}`;
}

/**
 * Unlike userDetails this need not ask for phoneNumbers: that is the source of its own section,
 * which compareSnapshots skips when it failed.
 */
export function numberDetails(
  older: PhoneNumber,
  newer: PhoneNumber,
  logic: LogicTexts,
  gaps: Gaps,
): string | undefined {
  const texts = logic.diff;
  const ids: Pair = [older.assignedPstnTargetId, newer.assignedPstnTargetId];
  const holders = toldApart(gaps.targets([holderName(older), holderName(newer)], ids), ids, logic, gaps);
  const place = (number: PhoneNumber) => number.locationName || number.placeName;
  return joinDetails([
    compact([[texts.assigned, ...holders]]),
    gaps.collected('emergencyLocations') &&
      !sameLocation(older, newer) &&
      compact([[texts.location, place(older), place(newer)]]),
  ]);
}

export function locationDetails(
  older: EmergencyLocation,
  newer: EmergencyLocation,
  { diff: texts }: LogicTexts,
  { collected }: Gaps,
): string | undefined {
  // The count depends on these two lists. When either failed, a location present in both snapshots
  // gives no change at all.
  if (!collected('users', 'phoneNumbers')) return undefined;
  return compact([[texts.assigned, older.assignedCount, newer.assignedCount]]);
}
