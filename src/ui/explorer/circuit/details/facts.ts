/*
 * Gathers what the detail panel tells about a node of the call graph. factsOf goes by the kind of
 * the node, finds the record in the snapshot that belongs to its id, and turns that into labelled
 * rows and sometimes a list. Nodes of other kinds get only their subtitle, as a remark.
 * neighboursOf reads the graph itself and needs no snapshot. A missing value is left undefined in
 * its row, and the view decides how to show it.
 */
import { COLON } from '../../../../core/languages';
import { attendantRef, numberRef, queueRef } from '../../../../models/refs';
import type { ColumnGraph, GraphNode } from '../../../../models/routing/columnGraph';
import { keepsHours, weekHours, weekMinutes } from '../../../../models/schedule/openingHours';
import { formatHours } from '../../../../models/schedule/timeOfDay';
import { timeZoneText } from '../../../../models/schedule/timeZone';
import { codeText } from '../../../../snapshot/codeText';
import { goesByPresence } from '../../../../snapshot/queuePresence';
import { isSet, type QueueRule } from '../../../../snapshot/queueRules';
import type { AutoAttendant, CallQueue, Snapshot } from '../../../../snapshot/record';
import { operatorText, ruleEndText } from '../../../../snapshot/targetText';
import type { UiDictionary } from '../../../shell/language/dictionary';
import { routingName } from '../../graph/callGraph';

export interface Item {
  readonly text: string;
  /** Follows the text, in faint type. */
  readonly aside?: string;
}

export interface List {
  readonly title: string;
  readonly items: readonly Item[];
}

export interface Facts {
  /**
   * The label also serves as the React key of its row, so the labels within one table have to
   * differ.
   */
  readonly rows?: readonly (readonly [label: string, value: string | number | undefined])[];
  readonly list?: List;
  readonly remark?: string;
}

/**
 * The reference is made anew from each record and compared with the id, so the id is never taken
 * apart. An attendant or queue without a record gives no facts at all.
 */
export function factsOf({ id, kind, sub }: GraphNode, snapshot: Snapshot, t: UiDictionary): Facts {
  if (kind === 'aa') {
    const attendant = snapshot.autoAttendants.find(({ identity }) => attendantRef(identity) === id);
    return attendant ? attendantFacts(attendant, t) : {};
  }
  if (kind === 'cq') {
    const queue = snapshot.callQueues.find(({ identity }) => queueRef(identity) === id);
    return queue ? queueFacts(queue, t) : {};
  }
  return kind === 'number' ? numberFacts(id, snapshot, t) : { remark: sub };
}

/** The nodes at the far end of the links that come in and go out, in the order of the links. */
export function neighboursOf({ columns, links }: ColumnGraph, id: string): Record<'inbound' | 'outbound', GraphNode[]> {
  // Indexed once, so that each link takes a lookup and not a search through the columns. A link
  // whose far end is not among the nodes is dropped, and two links to the same node list it twice.
  const nodes = new Map(columns.flatMap((column) => column.nodes).map((node) => [node.id, node]));
  return {
    inbound: links.filter(({ to }) => to === id).flatMap(({ from }) => nodes.get(from) ?? []),
    outbound: links.filter(({ from }) => from === id).flatMap(({ to }) => nodes.get(to) ?? []),
  };
}

function attendantFacts(attendant: AutoAttendant, { viz: { detail }, logic, lang }: UiDictionary): Facts {
  const week = weekHours(attendant, lang);
  const hasHours = keepsHours(attendant);
  // A day with hours reads 'Monday: 09:00 – 12:00, 13:00 – 17:00'. One without ends at the colon,
  // and its 'closed' goes in the aside.
  const days = week.map(({ long, ranges }) =>
    ranges.length > 0
      ? { text: long + COLON[lang] + ranges.map(({ text }) => text).join(', ') }
      : { text: long + COLON[lang], aside: detail.closed },
  );
  return {
    rows: [
      [detail.language, attendant.languageId],
      [detail.timeZone, timeZoneText(attendant.timeZone, lang)],
      [detail.operator, operatorText(attendant, logic)],
      [detail.hours, hasHours ? detail.perWeek(formatHours(weekMinutes(week), lang)) : detail.alwaysOpen],
      [detail.holidays, attendant.holidays.length],
    ],
    // Without business hours every day would read "closed", under "Always open".
    list: hasHours ? { title: detail.hoursPerDay, items: days } : undefined,
  };
}

function queueFacts(queue: CallQueue, { viz: { detail }, customer, common, logic, lang }: UiDictionary): Facts {
  const { agents, timeoutSeconds, overflowThreshold } = queue;
  const after = (rule: QueueRule) => ruleEndText(queue, rule, logic);
  // Has three outcomes: undefined must stay apart from false, or a queue that does not tell would
  // read as "no".
  const presence = goesByPresence(queue);
  // Only an explicit false counts as signed out, here and in the list: of three agents with true,
  // false and undefined, two are signed in. Seconds and threshold are compared with undefined
  // because 0 is a real value.
  return {
    rows: [
      [detail.routing, routingName(queue, lang)],
      [detail.agents, detail.agentsLine(agents.length, agents.filter(({ optIn }) => optIn !== false).length)],
      [detail.timeout, timeoutSeconds === undefined ? undefined : detail.timeoutLine(timeoutSeconds, after('timeout'))],
      [
        detail.overflow,
        overflowThreshold === undefined ? undefined : detail.overflowLine(overflowThreshold, after('overflow')),
      ],
      [detail.noAgents, isSet(queue, 'noAgent') ? after('noAgent') : undefined],
      [detail.presence, presence === undefined ? undefined : common[presence ? 'yes' : 'no']],
    ],
    list: {
      title: detail.agents,
      items: agents.map(({ displayName, userPrincipalName, optIn }) => ({
        text: displayName || userPrincipalName || customer.unknownAgent,
        aside: optIn === false ? ` · ${detail.signedOut}` : undefined,
      })),
    },
  };
}

function numberFacts(id: string, snapshot: Snapshot, { viz: { detail }, logic }: UiDictionary): Facts {
  // Accounts without a number are passed over before a reference is made. The account and the
  // inventory entry are sought apart, so either may be missing while the rows of the other are
  // still filled.
  const account = snapshot.resourceAccounts.find(({ phoneNumber }) => phoneNumber && numberRef(phoneNumber) === id);
  const listed = snapshot.phoneNumbers.find(({ telephoneNumber }) => numberRef(telephoneNumber) === id);
  // An empty location name gives way to the place name too, which ?? would not allow.
  return {
    rows: [
      [detail.resourceAccount, account?.displayName],
      [detail.upn, account?.userPrincipalName],
      [detail.license, account?.licenseStatus],
      [detail.emergencyLocation, listed?.locationName || listed?.placeName],
      [detail.numberType, codeText(listed?.numberType, logic)],
    ],
  };
}
