import type { LogicTexts } from '../../core/messages/logic';
import { norm, normalizePhone } from '../../core/text';
import { entryOf } from '../../core/values';
import { callFlowsOf, directorySearchOf } from '../callFlows';
import { codeText } from '../codeText';
import { mapRoutingMethod } from '../parsing/codes';
import { extractGuid } from '../parsing/readers';
import { type QueueRule, queueOutcome } from '../queueRules';
import type {
  AutoAttendant,
  CallFlow,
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
import { holderName, operatorText, ruleTargetText } from '../targetText';
import { compact, describePair, inOnePart, joinDetails, sameSet } from './differences';
import type { Gaps } from './gaps';

// Each function says what differs between two states of one item, or nothing when they are alike.

export function accountDetails(
  older: ResourceAccount,
  newer: ResourceAccount,
  logic: LogicTexts,
  gaps: Gaps,
): string | undefined {
  const texts = logic.diff;
  const linksCollected = gaps.collected('associations', 'autoAttendants', 'callQueues');
  const links = toldApart(
    [older.associatedName, newer.associatedName],
    [older.associatedId, newer.associatedId],
    logic,
    gaps,
  );
  return joinDetails([
    compact([[texts.number, older.phoneNumber, newer.phoneNumber]]),
    linksCollected && compact([[texts.linked, ...links]]),
    compact([[texts.license, older.licenseStatus, newer.licenseStatus]]),
  ]);
}

type Pair = readonly [older: string | undefined, newer: string | undefined];

/** Two targets may read alike, and yet be two. */
function toldApart(names: Pair, ids: Pair, { diff }: LogicTexts, { lasting }: Gaps): Pair {
  const [before, after] = names;
  const [olderId, newerId] = ids.map(lasting);
  const isOther = after && norm(before) === norm(after) && olderId && newerId && olderId !== newerId;
  return isOther ? [before, diff.other(after)] : names;
}

const FLOW_LABELS = [
  ['businessHoursCallFlow', 'flowBusiness'],
  ['afterHoursCallFlow', 'flowAfterHours'],
  ['holidayCallFlow', 'flowHoliday'],
  ['defaultCallFlow', 'flowDefault'],
] as const;

export function attendantDetails(
  older: AutoAttendant,
  newer: AutoAttendant,
  logic: LogicTexts,
  gaps: Gaps,
): string | undefined {
  const texts = logic.diff;
  const { collected, named } = gaps;
  const operator = (attendant: AutoAttendant) =>
    operatorText({ ...attendant, operator: named(attendant.operator) }, logic);
  const zone = ({ timeZone }: AutoAttendant) => entryOf(logic.timeZones, norm(timeZone)) ?? timeZone;
  const announced = [older, newer].every(tellsAnnouncements);
  const signatureOf: Signature = (flow) => flowSignature(flow, gaps, announced);
  const operators = toldApart([operator(older), operator(newer)], [older.operatorId, newer.operatorId], logic, gaps);
  const holidaysChanged = collected('autoAttendantHolidays') && !sameSet(holidayKeys(older), holidayKeys(newer));
  const changedFlows = FLOW_LABELS.filter(([role]) =>
    role === 'holidayCallFlow'
      ? holidayFlowChanged(older, newer, signatureOf)
      : signatureOf(older[role]) !== signatureOf(newer[role]),
  );
  return joinDetails([
    compact([
      [texts.language, older.languageId, newer.languageId],
      [texts.timeZone, zone(older), zone(newer)],
      [texts.operator, ...operators],
    ]),
    hoursChanged(older, newer) && texts.hoursChanged,
    holidaysChanged && texts.holidays(older.holidays.length, newer.holidays.length),
    ...changedFlows.map(([, label]) => texts.flowChanged(texts[label])),
  ]);
}

function hoursChanged(older: AutoAttendant, newer: AutoAttendant): boolean {
  const bothTell = older.alwaysClosed !== undefined && newer.alwaysClosed !== undefined;
  return !sameSet(hourKeys(older), hourKeys(newer)) || (bothTell && older.alwaysClosed !== newer.alwaysClosed);
}

/** Older versions wrote the midnight that ends a day as "00:00". */
function hourKeys({ businessHours }: AutoAttendant): string[] {
  return businessHours.map(({ day, ranges }) => {
    const times = ranges.map((range) => range.replace(/–00:00$/, '–24:00')).sort();
    return `${norm(day)}:${times.join(',')}`;
  });
}

function holidayKeys({ holidays }: AutoAttendant): string[] {
  return holidays.map(({ name, startDate = '', endDate = '' }) => name + startDate + endDate);
}

type Signature = (flow?: CallFlow) => string;

function holidayFlowChanged(older: AutoAttendant, newer: AutoAttendant, signatureOf: Signature): boolean {
  const before = holidaySignatures(older, signatureOf);
  const after = holidaySignatures(newer, signatureOf);
  if (before.size > 0 && after.size > 0) {
    return [...after].some(([holiday, signature]) => (before.get(holiday) ?? signature) !== signature);
  }
  // A snapshot of an older version has one holiday flow, and does not tell whose it is.
  const known = new Set([...before.values(), signatureOf(older.holidayCallFlow)]);
  return ![...after.values(), signatureOf(newer.holidayCallFlow)].some((signature) => known.has(signature));
}

/** By the name of the holiday. */
function holidaySignatures({ holidays }: AutoAttendant, signatureOf: Signature): Map<string, string> {
  const signatures = new Map<string, string>();
  for (const { name, callFlow } of holidays) if (callFlow) signatures.set(name, signatureOf(callFlow));
  return signatures;
}

/** Older versions kept no text of an announcement. */
function tellsAnnouncements(attendant: AutoAttendant): boolean {
  const options = callFlowsOf(attendant).flatMap(({ menuOptions }) => menuOptions);
  return options.every(({ action, destination }) => action !== 'Announcement' || destination);
}

/** The greeting, where each key leads and whether callers can ask for a colleague; names and prompts are no change. */
export function flowSignature(
  flow?: CallFlow,
  { named, lasting }: Pick<Gaps, 'named' | 'lasting'> = { named: (target) => target, lasting: () => undefined },
  withAnnouncements = true,
): string {
  if (!flow) return '';
  const options = flow.menuOptions.map((option) => {
    const isDropped = option.action === 'Announcement' && !withAnnouncements;
    const destination = isDropped ? undefined : named(option.destination);
    return [option.dtmfResponse, option.action, destination, lasting(option.destinationId)].map(norm).join('>');
  });
  // Older versions wrote the type where there was nothing to hear.
  const greeting = flow.greeting === flow.greetingType ? undefined : flow.greeting;
  return `${norm(greeting)}#${options.sort().join('|')}#${directorySearchOf(flow) ?? ''}`;
}

export function queueDetails(older: CallQueue, newer: CallQueue, logic: LogicTexts, gaps: Gaps): string | undefined {
  const texts = logic.diff;
  const routing = ({ routingMethod }: CallQueue) =>
    entryOf(logic.routing, mapRoutingMethod(routingMethod)) ?? routingMethod;
  const wait = ({ timeoutSeconds }: CallQueue) =>
    timeoutSeconds === undefined ? undefined : logic.duration(timeoutSeconds);
  return joinDetails([
    compact([
      [texts.routing, routing(older), routing(newer)],
      [texts.timeout, wait(older), wait(newer)],
      [texts.timeoutAction, ...ruleTargets('timeout', older, newer, logic, gaps)],
      [texts.overflow, older.overflowThreshold, newer.overflowThreshold],
      [texts.overflowAction, ...ruleTargets('overflow', older, newer, logic, gaps)],
    ]),
    agentDetails(older.agents, newer.agents, logic),
  ]);
}

function ruleTargets(rule: QueueRule, older: CallQueue, newer: CallQueue, logic: LogicTexts, gaps: Gaps): Pair {
  const target = (queue: CallQueue) => gaps.named(queue[`${rule}Destination`]);
  const shown = (queue: CallQueue, to = target(queue)) => ruleTargetText(queue[`${rule}Action`], to, logic);
  const [before, after] = [shown(older), shown(newer)];
  const outcomeOf = (queue: CallQueue) => queueOutcome(queue[`${rule}Action`], target(queue));
  if (norm(before) === norm(after) && outcomeOf(older) !== outcomeOf(newer)) {
    // The same person, called in the one and left a message in the other.
    const end = (queue: CallQueue) => (outcomeOf(queue) === 'Forward' ? shown(queue) : shown(queue, ''));
    return [end(older), end(newer)];
  }
  // Two targets of which only the ids are known read alike.
  const ids = [older, newer].map((queue) => extractGuid(target(queue)));
  const isOther = before === after && ids.every(Boolean) && ids[0] !== ids[1];
  if (isOther) return [before, logic.diff.other(after)];
  const idKey = `${rule}DestinationId` as const;
  return toldApart([before, after], [older[idKey], newer[idKey]], logic, gaps);
}

function agentDetails(
  older: readonly QueueAgent[],
  newer: readonly QueueAgent[],
  { diff: texts, sim }: LogicTexts,
): string | undefined {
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

export function numberDetails(
  older: PhoneNumber,
  newer: PhoneNumber,
  logic: LogicTexts,
  gaps: Gaps,
): string | undefined {
  const texts = logic.diff;
  const holder = (number: PhoneNumber) => gaps.named(holderName(number));
  const holders = toldApart(
    [holder(older), holder(newer)],
    [older.assignedPstnTargetId, newer.assignedPstnTargetId],
    logic,
    gaps,
  );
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
  if (!collected('users', 'phoneNumbers')) return undefined;
  return compact([[texts.assigned, older.assignedCount, newer.assignedCount]]);
}
