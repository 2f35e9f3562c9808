/*
 * Decides which lanes a circuit gets, in which group and in what order, before any block is made.
 * planLanes first turns phone numbers into dial-ins and collects the refs that menus, queue rules
 * and operators lead to. It then gives each attendant, and each queue that needs one, a lane whose
 * group follows from those refs and from which lists were fetched. The array keeps the order of
 * making, and numbered adds the order of display as an index.
 */
import { groupBy, indexBy } from '../../core/collections';
import { type Lang, localeOf } from '../../core/languages';
import { asksForKey } from '../../snapshot/callFlows';
import { accountsKnown, callersKnown } from '../../snapshot/failedCollector';
import { rulesInForce } from '../../snapshot/queueRules';
import type { AutoAttendant, CallFlow, CallQueue, ResourceAccount, Snapshot } from '../../snapshot/record';
import { attendantRef, type CallTarget, queueRef, targetRef } from '../refs';
import { attendantBranches } from './branches';
import { holidayFlows } from './holidayFlows';
import { LANE_GROUPS, type LaneGroup } from './model';
import { type AccountEnd, accountEnd, operatorTarget, optionTarget, ruleTarget, type TargetResolver } from './targets';

/**
 * One phone number and where it leads. dialInsOf fills either target or end, not both, and end may
 * be missing too.
 */
export interface DialIn {
  readonly number: string;
  readonly account: ResourceAccount;
  readonly target?: CallTarget;
  /** Where a call ends when there is no target. */
  readonly end?: AccountEnd;
}

/**
 * What the main block of a lane shows; "none" is for a number that leads to no attendant or queue.
 */
export type LaneSubject =
  | { readonly kind: 'aa'; readonly attendant: AutoAttendant }
  | { readonly kind: 'cq'; readonly queue: CallQueue }
  | { readonly kind: 'none'; readonly dialIn: DialIn };

export interface PlannedLane {
  readonly group: LaneGroup;
  readonly subject: LaneSubject;
  /**
   * Empty in every group but reachable. Several numbers of one subject share its lane.
   */
  readonly dialIns: readonly DialIn[];
  /**
   * Counts from 1 in the order of display, across the groups.
   */
  readonly index: number;
}

/** Which lanes a circuit has. It looks at every period, so a period filter never moves or renumbers a lane. */
export interface LanePlan {
  /** In the order of the resource accounts. */
  readonly dialIns: readonly DialIn[];
  /** In the order in which their blocks are made; `index` gives the order of display. */
  readonly lanes: readonly PlannedLane[];
}

type UnnumberedLane = Omit<PlannedLane, 'index'>;

export function planLanes(snapshot: Snapshot, resolver: TargetResolver, lang: Lang): LanePlan {
  const dialIns = dialInsOf(snapshot, resolver);
  // Dial-ins without a target have no ref to be found by and get their own lanes below.
  const dialled = groupBy(dialIns, ({ target }) => target && targetRef(target));
  const drawn = drawnRefs(snapshot, resolver);
  // Operators count as reached but not as drawn: a queue that is only an operator still needs a
  // lane to be seen, though not as unused.
  const reached = new Set([...drawn, ...operatorRefs(snapshot, resolver)]);
  const { compare } = new Intl.Collator(localeOf(lang));
  const byName = (a: { name: string }, b: { name: string }) => compare(a.name, b.name);

  // The order of the checks matters. A known number settles the group, then a failed account list
  // makes it unknown, and only after that does it count whether something leads here. If the
  // callers are not fully known, nothing is called unused.
  function laneOf(subject: LaneSubject, ref: string): UnnumberedLane {
    const entries = dialled.get(ref);
    if (entries) return { group: 'reachable', subject, dialIns: entries };
    if (!accountsKnown(snapshot)) return { group: 'unknown', subject, dialIns: [] };
    const isReached = reached.has(ref) || !callersKnown(snapshot);
    return { group: isReached ? 'noNumber' : 'unused', subject, dialIns: [] };
  }
  const attendantLane = (attendant: AutoAttendant) =>
    laneOf({ kind: 'aa', attendant }, attendantRef(attendant.identity));
  const queueLane = (queue: CallQueue) => laneOf({ kind: 'cq', queue }, queueRef(queue.identity));
  const attendants = snapshot.autoAttendants.toSorted(byName).map(attendantLane);

  // The filters on reachable split each list in two, so no subject gets two lanes. A queue with a
  // number keeps its lane even if a menu also draws it.
  const lanes = numbered([
    ...attendants.filter(({ group }) => group === 'reachable'),
    ...snapshot.callQueues
      .toSorted(byName)
      .map(queueLane)
      .filter(({ group }) => group === 'reachable'),
    ...dialIns.filter(({ target }) => !target).map(laneWithoutTarget),
    ...attendants.filter(({ group }) => group !== 'reachable'),
    // A queue that a menu or another queue reaches is shown there, and needs no lane.
    ...snapshot.callQueues
      .filter(({ identity }) => !drawn.has(queueRef(identity)))
      .map(queueLane)
      .filter(({ group }) => group !== 'reachable'),
  ]);
  return { dialIns, lanes };
}

/** The first resource account of a number speaks for it. */
export function dialInsOf(snapshot: Snapshot, resolver: TargetResolver): DialIn[] {
  // An account without a phone number, or with an empty one, gives no dial-in.
  const accounts = indexBy(snapshot.resourceAccounts, ({ phoneNumber }) => phoneNumber || undefined);
  return [...accounts].map(([number, account]) => {
    const target = resolver.raTarget(account);
    return { number, account, target, end: target ? undefined : accountEnd(account, snapshot) };
  });
}

function laneWithoutTarget(dialIn: DialIn): UnnumberedLane {
  return { group: 'reachable', subject: { kind: 'none', dialIn }, dialIns: [dialIn] };
}

/** What any menu leads to, and what a queue passes calls on to. */
function drawnRefs({ autoAttendants, callQueues }: Snapshot, resolver: TargetResolver): Set<string> {
  // An attendant whose menu leads to itself counts as reached, unlike the queues below.
  const fromMenus = autoAttendants.flatMap((attendant) =>
    playedFlows(attendant)
      .flatMap(({ menuOptions }) => menuOptions)
      .map((option) => optionTarget(option, attendant, resolver)),
  );
  // A rule that passes calls back to its own queue is left out, or that queue would count as drawn
  // elsewhere and lose its lane.
  const fromQueues = callQueues.flatMap((queue) =>
    rulesInForce(queue)
      .map((rule) => ruleTarget(queue, rule, resolver))
      .filter((target) => target?.kind !== 'cq' || target.id !== queue.identity),
  );
  return new Set([...fromMenus, ...fromQueues].flatMap((target) => (target ? targetRef(target) : [])));
}

/** After three wrong keys a caller gets the operator, which no menu has to say. */
function operatorRefs({ autoAttendants }: Snapshot, resolver: TargetResolver): string[] {
  // Menus that ask for no key cannot get a wrong one, so their operator does not count.
  return autoAttendants
    .filter((attendant) => playedFlows(attendant).some(asksForKey))
    .flatMap((attendant) => {
      const target = operatorTarget(attendant, resolver);
      return target && target.id !== attendant.identity ? targetRef(target) : [];
    });
}

/**
 * The branches hold only the flow of the first holiday, so the flows of the other holidays are
 * added. Some flows appear twice, which makes no difference to the refs collected in a set.
 */
function playedFlows(attendant: AutoAttendant): CallFlow[] {
  return [...attendantBranches(attendant), ...holidayFlows(attendant)].flatMap(({ flow }) => flow ?? []);
}

/**
 * Works on copies, as it fills in the index afterwards. The lanes are walked per group in the
 * order of LANE_GROUPS, but returned in the order received: lanes of the groups unused and
 * noNumber, in that order, get the indexes 2 and 1.
 */
function numbered(lanes: readonly UnnumberedLane[]): PlannedLane[] {
  const planned = lanes.map((lane) => ({ ...lane, index: 0 }));
  const displayed = LANE_GROUPS.flatMap((group) => planned.filter((lane) => lane.group === group));
  for (const [position, lane] of displayed.entries()) lane.index = position + 1;
  return planned;
}
