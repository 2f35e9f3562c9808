/*
 * Turns a snapshot into four columns of nodes and the links between them. Exits are gathered
 * first, for attendants, queues and numbers, each with the id where it starts; they then give both
 * the links and the destination nodes. Doubles are removed before the columns are ordered, because
 * the order depends on the links. One resolver serves all steps, so that a name leads to the same
 * target wherever it is used.
 */
import { indexBy } from '../../../core/collections';
import { type Lang, localeOf } from '../../../core/languages';
import { L } from '../../../core/messages/logic';
import { phoneText } from '../../../core/text';
import { entryOf } from '../../../core/values';
import { flowOnHoliday } from '../../../models/circuit/holidayFlows';
import { type DialIn, dialInsOf } from '../../../models/circuit/lanePlan';
import type { PeriodFilter } from '../../../models/circuit/model';
import { targetResolver } from '../../../models/circuit/targets';
import { cachedModel } from '../../../models/modelCache';
import { attendantRef, numberRef, queueRef } from '../../../models/refs';
import type { ColumnGraph, GraphNode } from '../../../models/routing/columnGraph';
import { callFlowsOf } from '../../../snapshot/callFlows';
import { accountsKnown } from '../../../snapshot/failedCollector';
import type { AutoAttendant, CallFlow, CallQueue, Snapshot } from '../../../snapshot/record';
import { orderColumns } from './columnOrder';
import { type Exit, numberExits, optionExit, queueExits } from './exits';

/** Dial-in numbers, attendants, queues and destinations. Its ids are the references that circuit blocks carry. */
export type CallGraph = ColumnGraph;

/**
 * An entry can be undefined when no flow is found, so callers have to allow for that.
 */
export function flowsFor(attendant: AutoAttendant, period: PeriodFilter): (CallFlow | undefined)[] {
  const { businessHoursCallFlow, defaultCallFlow, afterHoursCallFlow, holidays } = attendant;
  switch (period) {
    case 'open':
      return [businessHoursCallFlow ?? defaultCallFlow];
    case 'closed':
      return [afterHoursCallFlow ?? defaultCallFlow];
    case 'holiday':
      // The same flow may be listed twice here; callGraph merges equal links afterwards.
      return [flowOnHoliday(attendant), ...holidays.map(({ callFlow }) => callFlow)];
    default:
      return callFlowsOf(attendant);
  }
}

export function callGraph(snapshot: Snapshot, period: PeriodFilter = 'all', lang: Lang = 'nl'): CallGraph {
  const resolver = targetResolver(snapshot);
  const dialIns = dialInsOf(snapshot, resolver);
  const attendantExits = (attendant: AutoAttendant) =>
    flowsFor(attendant, period)
      .flatMap((flow) => flow?.menuOptions ?? [])
      .flatMap((option) => optionExit(option, attendant, resolver, lang) ?? []);
  // The order of these three groups is the order of the links, and it decides which exit is the
  // first to describe a shared destination.
  const ways = [
    ...snapshot.autoAttendants.flatMap((aa) => leaving(attendantRef(aa.identity), attendantExits(aa))),
    ...snapshot.callQueues.flatMap((cq) => leaving(queueRef(cq.identity), queueExits(cq, resolver, lang))),
    ...dialIns.flatMap((dialIn) => leaving(numberRef(dialIn.number), numberExits(dialIn, resolver, lang))),
  ];
  // The line break keeps the two ids apart, so that "a" + "bc" and "ab" + "c" stay different keys.
  // The destination node is left out of the link, as it goes into its own column.
  const links = firstOfEach(ways, ({ from, to }) => `${from}\n${to}`).map(({ from, to }) => ({ from, to }));

  const nodes = {
    numbers: dialIns.map(numberNode),
    attendants: snapshot.autoAttendants.map((attendant) => attendantNode(attendant, snapshot, lang)),
    queues: snapshot.callQueues.map((queue) => queueNode(queue, lang)),
    destinations: firstOfEach(
      ways.flatMap(({ destination }) => destination ?? []),
      ({ id }) => id,
    ),
  };
  // Names are compared by the rules of the language, so that accented letters sort beside their
  // plain forms.
  const ordered = orderColumns(nodes, links, new Intl.Collator(localeOf(lang)));
  // Keyed by column name for the lookup below. Numbers and destinations have no entry.
  const errors = { attendants: snapshot.errors.autoAttendants, queues: snapshot.errors.callQueues };
  const columns = (['numbers', 'attendants', 'queues', 'destinations'] as const).map((column) => ({
    title: L(lang).graph[column],
    nodes: ordered[column],
    error: entryOf(errors, column),
  }));
  return { columns, links };
}

/**
 * Has no defaults, unlike callGraph: callers state the period and the language.
 */
export const callGraphOf = cachedModel((snapshot, period: PeriodFilter, lang: Lang) =>
  callGraph(snapshot, period, lang),
);

/**
 * Searches the columns from left to right. An undefined id finds nothing, so an optional selection
 * can be passed as it is.
 */
export function findNode(graph: ColumnGraph, id: string | undefined): GraphNode | undefined {
  return graph.columns.flatMap(({ nodes }) => nodes).find((node) => node.id === id);
}

/** The name of a queue's routing method, or the method itself when it has none. */
export function routingName({ routingMethod }: CallQueue, lang: Lang): string | undefined {
  return entryOf(L(lang).routing, routingMethod) ?? routingMethod;
}

/**
 * Drops exits that lead back to their start, such as a menu option that returns to its own menu,
 * and with them the destination they carry.
 */
function leaving(from: string, exits: readonly Exit[]) {
  return exits.filter(({ to }) => to !== from).map((exit) => ({ from, ...exit }));
}

/**
 * Keeps the order of first appearance. With "Bob" before "BOB" under one key, "Bob" stays.
 */
function firstOfEach<Item>(items: readonly Item[], keyOf: (item: Item) => string): Item[] {
  return [...indexBy(items, keyOf).values()];
}

function numberNode({ number, account, end }: DialIn): GraphNode {
  // An account that leads nowhere still gets its node, but with a warning.
  const warn = end === 'unlinked';
  return { id: numberRef(number), kind: 'number', label: phoneText(number), sub: account.displayName, warn };
}

function attendantNode(attendant: AutoAttendant, snapshot: Snapshot, lang: Lang): GraphNode {
  const { identity, name, businessHours, alwaysClosed, resourceAccounts } = attendant;
  const texts = L(lang).graph;
  const withoutHours = alwaysClosed ? texts.alwaysClosed : texts.alwaysOpen;
  // Set hours go first; `alwaysClosed` only matters when the list of hours is empty.
  const sub = businessHours.length > 0 ? texts.openDays(businessHours.length) : withoutHours;
  // An empty list proves nothing when the accounts could not be read, so the warning needs both
  // conditions.
  const warn = resourceAccounts.length === 0 && accountsKnown(snapshot);
  return { id: attendantRef(identity), kind: 'aa', label: name, sub, warn };
}

function queueNode(queue: CallQueue, lang: Lang): GraphNode {
  return { id: queueRef(queue.identity), kind: 'cq', label: queue.name, sub: routingName(queue, lang) };
}
