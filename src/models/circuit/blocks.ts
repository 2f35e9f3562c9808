/*
 * Builds the tree of blocks for a circuit, from a phone number or its absence to the places where
 * a call ends. `blockSource` prepares the lookups and the id counter, and `mainNode` then starts
 * from a lane's subject: an attendant opens into periods, each with its flow, and the flow into
 * menu options. Queues and references to other attendants are leaves, so the descent ends there.
 * The functions ending in Node create blocks through `make`; those ending in Block return plain
 * data without an id, so they can be used without a source.
 */
import { indexBy } from '../../core/collections';
import type { Lang } from '../../core/languages';
import { L } from '../../core/messages/logic';
import { capitalised, normalizePhone } from '../../core/text';
import { assertNever, definedFields } from '../../core/values';
import { directorySearchOf } from '../../snapshot/callFlows';
import { codeText } from '../../snapshot/codeText';
import { accountsKnown, type Destination } from '../../snapshot/failedCollector';
import type { AutoAttendant, CallFlow, CallQueue, MenuOption, ResourceAccount, Snapshot } from '../../snapshot/record';
import { operatorText, readableTarget } from '../../snapshot/targetText';
import { attendantRef, type CallTarget, destinationRef, numberRef, operatorRef, queueRef } from '../refs';
import { timeZoneText } from '../schedule/timeZone';
import { type AttendantBranch, attendantBranches, periodText } from './branches';
import type { DialIn, LanePlan, LaneSubject } from './lanePlan';
import type { CircuitNode, LaneGroup, PeriodFilter, PeriodKey } from './model';
import { portsOf } from './ports';
import { queueFallback } from './queueFallback';
import { lostOperator, optionAction, optionTarget, type TargetResolver } from './targets';

/** What the blocks of one circuit are made from. */
export interface BlockSource {
  readonly lang: Lang;
  /**
   * Neither this nor `users` is read by name below. They travel along because the whole source is
   * handed to `portsOf` and `accountsKnown`.
   */
  readonly errors: Snapshot['errors'];
  readonly resolver: TargetResolver;
  readonly users: Snapshot['users'];
  /**
   * Keyed by identity. An id that is not in here makes `targetNode` give up, and the option is
   * then drawn as an end block.
   */
  readonly queues: ReadonlyMap<string, CallQueue>;
  /**
   * Holds attendants that have a lane of their own; the index is both shown in the reference text
   * and stored as its `lane`.
   */
  readonly attendantLanes: ReadonlyMap<string, { readonly name: string; readonly index: number }>;
  /** Gives a block the next id; children are made before their parent. */
  readonly make: (block: Block) => CircuitNode;
}

/**
 * A block before it has an id. Children may be left out, and `make` then fills in an empty list.
 */
export type Block = Omit<CircuitNode, 'id' | 'children'> & Partial<Pick<CircuitNode, 'children'>>;

/**
 * Ids are unique within one source only, since each call starts counting at 0. Use the same source
 * for all blocks of a circuit.
 */
export function blockSource(snapshot: Snapshot, resolver: TargetResolver, plan: LanePlan, lang: Lang): BlockSource {
  const attendantLanes = new Map<string, { name: string; index: number }>();
  for (const { subject, index } of plan.lanes) {
    if (subject.kind === 'aa') attendantLanes.set(subject.attendant.identity, { name: subject.attendant.name, index });
  }
  // Shared by every call of `make` on this source. For an attendant with one period and a flow
  // without options, a fresh source gives c0 to the end, c1 to the greeting, c2 to the period and
  // c3 to the attendant.
  let made = 0;
  return {
    lang,
    errors: snapshot.errors,
    resolver,
    users: snapshot.users,
    queues: indexBy(snapshot.callQueues, ({ identity }) => identity),
    attendantLanes,
    // An empty `sub` and a false `warn` both become undefined, so callers can pass a plain
    // condition or a possibly empty text.
    make: ({ sub, warn, children = [], ...block }) =>
      definedFields({ id: `c${made++}`, ...block, sub: sub || undefined, warn: warn || undefined, children }),
  };
}

export function numberNode({ make }: BlockSource, { number, account, end }: DialIn): CircuitNode {
  const sub = account.displayName;
  return make({ kind: 'number', label: number, sub, ref: numberRef(number), warn: end === 'unlinked' });
}

/**
 * An unknown group means the data was not collected, so it gets no warning. A warning is kept for
 * the unused group; any other group gets the neutral text.
 */
export function noNumberNode({ make, lang }: BlockSource, group: LaneGroup): CircuitNode {
  const { flow: texts, graph } = L(lang);
  if (group === 'unknown') return make({ kind: 'nonumber', label: texts.cols.number, sub: graph.notCollected });
  const unused = group === 'unused';
  return make({
    kind: 'nonumber',
    label: texts.noNumber,
    sub: unused ? texts.unusedSub : texts.noNumberSub,
    warn: unused,
  });
}

/**
 * The `assertNever` branch makes the compiler reject a new kind of subject until it has a case
 * here.
 */
export function mainNode(source: BlockSource, subject: LaneSubject, filter: PeriodFilter): CircuitNode {
  switch (subject.kind) {
    case 'aa':
      return attendantNode(source, subject.attendant, filter);
    case 'cq':
      return queueNode(source, subject.queue);
    case 'none':
      return noTargetNode(source, subject.dialIn);
    default:
      return assertNever(subject);
  }
}

/**
 * An account that ends in an application is drawn as a transfer to that account. Of the other ends
 * only "unlinked" is a finding with a warning; the rest are shown as not collected.
 */
function noTargetNode({ make, resolver, lang }: BlockSource, { account, end }: DialIn): CircuitNode {
  if (end === 'application') return make(accountBlock(account, resolver, lang));
  const { sim, graph } = L(lang);
  const isDead = end === 'unlinked';
  return make({
    kind: 'none',
    label: isDead ? capitalised(sim.notLinked) : graph.notCollected,
    sub: account.displayName,
    warn: isDead,
  });
}

/** What a key that leads to the account itself ends in. */
export function accountBlock(
  { displayName: destination, objectId: destinationId }: ResourceAccount,
  resolver: TargetResolver,
  lang: Lang,
): Block {
  // The account is dressed up as a transfer, so both share one set of rules. Its kind does not
  // match the user pattern in `transferBlock`, so a block that gets that far takes its subtitle
  // from `codeText`.
  return transferBlock({ destination, destinationId, destinationKind: 'Resource account' }, resolver, lang);
}

/**
 * A queue is a leaf: its fallback is a note, not a child, so queues that refer to each other
 * cannot make the tree endless. Zero agents gives a warning.
 */
function queueNode({ make, lang }: BlockSource, queue: CallQueue): CircuitNode {
  return make({
    kind: 'cq',
    label: queue.name,
    sub: L(lang).flow.agents(queue.agents.length),
    note: queueFallback(queue, lang),
    ref: queueRef(queue.identity),
    warn: queue.agents.length === 0,
  });
}

function attendantNode(source: BlockSource, attendant: AutoAttendant, filter: PeriodFilter): CircuitNode {
  // Filters the periods inside each branch first, then drops branches left with none. Only after
  // that are blocks made, so hidden periods use up no ids.
  const periods = attendantBranches(attendant)
    .map(({ flow, periods }) => ({ flow, periods: periods.filter((period) => isWanted(period, filter)) }))
    .filter((branch) => branch.periods.length > 0)
    .map((branch) => periodNode(source, attendant, branch));
  // An empty account list is a warning only if the accounts are known; otherwise the list says
  // nothing about the attendant. If the filter leaves no period, one placeholder takes their
  // place, so there is always a child.
  return source.make({
    kind: 'aa',
    label: attendant.name,
    sub: [attendant.languageId, timeZoneText(attendant.timeZone, source.lang)].filter(Boolean).join(' · '),
    ref: attendantRef(attendant.identity),
    warn: attendant.resourceAccounts.length === 0 && accountsKnown(source),
    children: periods.length > 0 ? periods : [noPeriodNode(source, attendant, filter)],
  });
}

/**
 * "always" counts as open time: it passes the filters "all" and "open", but not "holiday".
 */
function isWanted(period: PeriodKey, filter: PeriodFilter): boolean {
  return filter === 'all' || filter === (period === 'always' ? 'open' : period);
}

/**
 * A branch can carry several periods with one flow, so that flow is drawn once beneath them all.
 */
export function periodNode(
  source: BlockSource,
  attendant: AutoAttendant,
  { periods, flow }: AttendantBranch,
): CircuitNode {
  return source.make({
    kind: 'period',
    ...periodText(attendant, periods, source.lang),
    ref: attendantRef(attendant.identity),
    periods,
    children: [flowNode(source, attendant, flow)],
  });
}

/**
 * Explains why the filter left nothing. The holiday filter reports that there are no holidays,
 * even for an attendant that is always closed; with another filter, such an attendant is labelled
 * as always closed.
 */
function noPeriodNode({ make, lang }: BlockSource, attendant: AutoAttendant, filter: PeriodFilter): CircuitNode {
  const { flow: texts, graph } = L(lang);
  const hours = attendant.alwaysClosed ? graph.alwaysClosed : texts.notApplicable;
  const label = filter === 'holiday' ? texts.noHolidays : hours;
  return make({ kind: 'period', label, ref: attendantRef(attendant.identity), periods: [] });
}

/**
 * Yields one of three shapes: a warning when there is no flow, a direct block when the caller has
 * nothing to choose, or a menu with ports.
 */
function flowNode(source: BlockSource, attendant: AutoAttendant, flow: CallFlow | undefined): CircuitNode {
  const { make, lang } = source;
  const texts = L(lang).flow;
  const ref = attendantRef(attendant.identity);
  if (!flow) return make({ kind: 'none', label: texts.noFlow, ref, warn: true });

  // A missing or empty greeting becomes undefined, which lets the `??` fallbacks below supply a
  // standard text.
  const greeting = flow.greeting ? `“${flow.greeting}”` : undefined;
  const search = directorySearchOf(flow);
  // Plain data at this point; it gets an id only where it is passed to `make`.
  const directory: Block | undefined = search && {
    kind: 'directory',
    label: texts.directory[search],
    sub: texts.directorySub[search],
  };
  // Without options the call ends in the directory search if there is one, and otherwise in a
  // block that warns that no action is set.
  if (flow.menuOptions.length === 0) {
    const end = make(directory ?? { kind: 'none', label: texts.noAction, warn: true });
    return make({ kind: 'direct', label: texts.greeting, sub: greeting, ref, children: [end] });
  }

  const ports = portsOf(flow, attendant, source);
  const children = flow.menuOptions.map((option) => destinationNode(source, attendant, option));
  // A single "auto" port means there is no menu to draw. The label depends on the outcome: a user
  // or queue counts as connecting, a lone disconnect or announcement does not.
  if (ports.length === 1 && ports[0]?.key === 'auto') {
    const connects = children.some(({ kind }) => kind !== 'disconnect' && kind !== 'announcement');
    const label = connects ? texts.direct : texts.auto;
    return make({ kind: 'direct', label, sub: greeting ?? texts.directSub, ref, children });
  }
  // Port and child are added as a pair, so both lists grow together. This must happen before the
  // menu is made, because its subtitle counts the ports: three plus the directory gives 4.
  if (directory) {
    ports.push({ key: '…', hint: directory.label });
    children.push(make(directory));
  }
  return make({ kind: 'menu', label: texts.menu, sub: greeting ?? texts.menuSub(ports.length), ref, ports, children });
}

/**
 * Tries the resolved attendant or queue first. Both no target and a target that cannot be drawn
 * lead to the end block, so each option gets a block.
 */
function destinationNode(source: BlockSource, attendant: AutoAttendant, option: MenuOption): CircuitNode {
  const target = optionTarget(option, attendant, source.resolver);
  const node = target && targetNode(source, target);
  if (node) return node;
  return source.make(endBlock(attendant, option, source));
}

/**
 * A queue is drawn in full at each place that leads to it, with a new id each time. An attendant
 * becomes a reference to its lane instead, which keeps two attendants that point to each other
 * from recursing forever.
 */
function targetNode(source: BlockSource, { kind, id }: CallTarget): CircuitNode | undefined {
  if (kind === 'cq') {
    const queue = source.queues.get(id);
    return queue && queueNode(source, queue);
  }
  const lane = source.attendantLanes.get(id);
  if (!lane) return undefined;
  const texts = L(source.lang).flow;
  const sub = `${texts.aaRef} · ${texts.seeLane(lane.index)}`;
  return source.make({ kind: 'aaRef', label: lane.name, sub, ref: attendantRef(id), lane: lane.index });
}

/** Where an option ends that leads to no attendant or queue. */
export function endBlock(
  attendant: AutoAttendant,
  option: MenuOption,
  { resolver, lang }: Pick<BlockSource, 'resolver' | 'lang'>,
): Block {
  const texts = L(lang).flow;
  // The switch runs on the action that `optionAction` derives, and `assertNever` makes the
  // compiler demand a case for each new one.
  const action = optionAction(option);
  switch (action) {
    case 'disconnect':
      return { kind: 'disconnect', label: texts.hangUp };
    case 'operator':
      return operatorBlock(attendant, resolver, lang);
    case 'announcement':
      return { kind: 'announcement', label: texts.announcement, sub: option.destination };
    case 'transfer':
      return transferBlock(option, resolver, lang);
    default:
      return assertNever(action);
  }
}

/** The attendant's operator, if that is no attendant or queue. */
export function operatorBlock(attendant: AutoAttendant, resolver: TargetResolver, lang: Lang): Block {
  // Checked first, because a lost operator is drawn by the transfer rules, including their
  // warnings, and not as a working operator.
  const lost = lostOperator(attendant, resolver);
  if (lost) return transferBlock(lost, resolver, lang);
  const logic = L(lang);
  return {
    kind: 'operator',
    label: logic.flow.operator,
    sub: operatorText(attendant, logic),
    ref: operatorRef(attendant),
  };
}

/** What a transfer that reaches no attendant or queue ends in. */
export function transferBlock(
  transfer: Destination & Pick<MenuOption, 'destinationKind'>,
  { endOf }: Pick<TargetResolver, 'endOf'>,
  lang: Lang,
): Block {
  const logic = L(lang);
  const { flow: texts, graph, sim } = logic;
  const { destinationId, destinationKind = '' } = transfer;
  // A name of only spaces is trimmed to nothing and ends as unknown, before `endOf` is asked.
  const name = transfer.destination?.trim();
  const unknown: Block = { kind: 'unknown', label: texts.unknown, sub: texts.unknownSub, warn: true };
  if (!name) return unknown;
  const kind = endOf(transfer);
  // Data that was not collected is no fault in the configuration, so this unknown block carries an
  // explanation and no warning.
  if (kind === 'uncollected') {
    const ref = destinationRef('more', graph.notCollected);
    return { kind: 'unknown', label: readableTarget(name) || texts.unknown, sub: graph.notCollected, ref };
  }
  if (kind === 'unlinked')
    return { kind: 'none', label: capitalised(sim.notLinked), sub: normalizePhone(name), warn: true };
  // The normalised number serves as both label and reference, so the two agree.
  if (kind === 'external') {
    const number = normalizePhone(name);
    return { kind: 'external', label: number, sub: texts.external, ref: destinationRef('external', number) };
  }
  if (kind === 'voicemail') {
    const label = readableTarget(name) || graph.sharedVoicemail;
    return { kind: 'voicemail', label, sub: texts.voicemail, ref: destinationRef('voicemail', name, destinationId) };
  }
  // Reuses the block for a missing name, but adds a reference because here a name does exist.
  if (kind === 'unknown') return { ...unknown, ref: destinationRef('more', graph.unknownDestination) };
  // Whatever is left is drawn as a user block. An empty kind, or one containing "user" or
  // "gebruiker" in any case, gets the user text: "EndUser" matches, "Resource account" does not
  // and goes through `codeText`.
  const sub = /gebruiker|user|^$/i.test(destinationKind) ? texts.user : codeText(destinationKind, logic);
  return { kind: 'user', label: name, sub, ref: destinationRef('user', name, destinationId) };
}
