/*
 * Sums up what changed between two states of one auto attendant in a single text. Plain fields are
 * set side by side, while opening hours, holidays and call flows are first turned into strings in
 * which order does not count. What only one of the snapshots can tell is kept out, partly with the
 * help of the gaps between the two. A flow is merely reported as changed, without saying how.
 */
import type { LogicTexts } from '../../core/messages/logic';
import { norm } from '../../core/text';
import { entryOf } from '../../core/values';
import { callFlowsOf, directorySearchOf } from '../callFlows';
import type { AutoAttendant, CallFlow } from '../record';
import { operatorText } from '../targetText';
import { compact, joinDetails, sameSet } from './differences';
import { type Gaps, type Pair, toldApart } from './gaps';

/**
 * The order here is the order in which changed flows are reported. The literal types let each pair
 * index both the attendant and the texts.
 */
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
  const operatorIds: Pair = [older.operatorId, newer.operatorId];
  const [from, to] = gaps.targets([older.operator, newer.operator], operatorIds);
  const operator = (attendant: AutoAttendant, name?: string) => {
    // Older versions did not keep what kind of target it is.
    const { operatorType } = attendant.operatorId === newer.operatorId ? newer : attendant;
    // The name comes from the gaps, not from the attendant, so that both sides are named by the
    // same rules.
    return operatorText({ ...attendant, operator: name, operatorType }, logic);
  };
  const zone = ({ timeZone }: AutoAttendant) => entryOf(logic.timeZones, norm(timeZone)) ?? timeZone;
  // One announcement without text on either side takes the texts out of every signature on both
  // sides; otherwise the newer text would show as a change.
  const announced = [older, newer].every(tellsAnnouncements);
  const signatureOf: Signature = (flow) => flowSignature(flow, gaps, announced);
  const operators = toldApart([operator(older, from), operator(newer, to)], operatorIds, logic, gaps);
  // A failed holiday collector leaves an empty list, which would otherwise read as holidays that
  // were removed.
  const holidaysChanged = gaps.collected('autoAttendantHolidays') && !sameSet(holidayKeys(older), holidayKeys(newer));
  // An absent flow has the signature "", and a present but empty one still has its two "#" signs,
  // so a flow that comes or goes counts as changed.
  const changedFlows = FLOW_LABELS.filter(([role]) =>
    role === 'holidayCallFlow'
      ? holidayFlowChanged(older, newer, signatureOf)
      : signatureOf(older[role]) !== signatureOf(newer[role]),
  );
  return joinDetails([
    compact([
      [texts.name, older.name, newer.name],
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
  // Undefined means that the snapshot does not tell, which is not the same as false.
  const bothTell = older.alwaysClosed !== undefined && newer.alwaysClosed !== undefined;
  return !sameSet(hourKeys(older), hourKeys(newer)) || (bothTell && older.alwaysClosed !== newer.alwaysClosed);
}

/** Older versions wrote the midnight that ends a day as "00:00". */
function hourKeys({ businessHours }: AutoAttendant): string[] {
  return businessHours.map(({ day, ranges }) => {
    // Only the end of a range is rewritten: "18:00–00:00" becomes "18:00–24:00", and a range that
    // starts at midnight keeps its start. The sort works on the new array, not on the snapshot.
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
    // A holiday without a flow in the older snapshot falls back on its own signature and so counts
    // as unchanged; added and removed holidays are reported by their keys instead.
    return [...after].some(([holiday, signature]) => (before.get(holiday) ?? signature) !== signature);
  }
  // A snapshot of an older version has one holiday flow, and does not tell whose it is.
  const known = new Set([...before.values(), signatureOf(older.holidayCallFlow)]);
  // One flow found on both sides is enough for no change. With only "mobile" before, and
  // "christmas" and "mobile" after, "mobile" settles it. Without any holiday flow both sides hold
  // "", which matches too.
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
    // A lasting id goes before the name, so a destination that was only renamed keeps its
    // signature.
    const destination = isDropped ? undefined : (lasting(option.destinationId) ?? named(option.destination));
    return [option.dtmfResponse, option.action, destination].map(norm).join('>');
  });
  // Older versions wrote the type where there was nothing to hear.
  const greeting = flow.greeting === flow.greetingType ? undefined : flow.greeting;
  // Sorting makes the order of the menu options irrelevant.
  return `${norm(greeting)}#${options.sort().join('|')}#${directorySearchOf(flow) ?? ''}`;
}
