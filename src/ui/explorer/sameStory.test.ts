/*
 * Checks that three independent readings of one tenant agree: the simulator, the circuit and the
 * trace. Circuit and trace are each reduced to a function that lists the ways out of a node, and
 * `told` walks those ways into lines of text. `simulated` makes the same lines from the
 * simulator's steps. The lists are compared in order, so numbers and menu options must also come
 * in the same order everywhere.
 */
import { describe, expect, it } from 'vitest';
import { circuitOf } from '../../models/circuit/build';
import type { CircuitNode, PeriodKey } from '../../models/circuit/model';
import { numberRef } from '../../models/refs';
import { trace } from '../../models/trace/engine/trace';
import { buildTracePack } from '../../models/trace/pack/build';
import { largeSampleSnapshot } from '../../snapshot/demo/samples';
import type { SimInput } from './simulator/engine/record';
import { simulateCall } from './simulator/engine/simulateCall';

// Every possible call to every number is told as one line, such as "n:+3292470000 aa:main [2] cq:sales".

const tenant = largeSampleSnapshot();
/**
 * An account without a number yields an empty list, which `flatMap` drops.
 */
const numbers = tenant.resourceAccounts.flatMap(({ phoneNumber }) => phoneNumber ?? []);
const { lanes } = circuitOf(tenant, 'all', 'en');
/**
 * Prepared once, as all the cases read from the same index.
 */
const index = trace.prepare(buildTracePack(tenant, 'en'));
/**
 * The date part of the first holiday's start, from which the third moment below is made.
 */
const holiday = tenant.autoAttendants.flatMap(({ holidays }) => holidays)[0]?.startDate?.slice(0, 10);

/**
 * The kind is widened to a string, so that nodes of circuit and trace both fit, and the made-up
 * kind `none` too.
 */
type Place = Pick<CircuitNode, 'label' | 'ref'> & { readonly kind: string };
type Way = { readonly key?: string; readonly to: Place | undefined };

/** The title of the simulator's last step, for a call that ends at such a place. */
function endTitle({ kind, label }: Place, from: string): string {
  // The same end has another title after a queue: an outside number is "Forwarded to …" there and
  // "External number …" after a menu.
  const fromQueue = from.startsWith('cq:');
  const titles: Record<string, string> = {
    disconnect: 'Call ended',
    operator: 'To operator',
    announcement: 'Announcement',
    unknown: 'Unknown destination',
    voicemail: fromQueue ? 'Voicemail' : `Voicemail: ${label}`,
    external: fromQueue ? `Forwarded to ${label}` : `External number ${label}`,
    user: fromQueue ? `Forwarded to ${label}` : `To ${label}`,
    none: from.startsWith('n:') ? 'Dead end' : 'No menu options',
  };
  // A kind without a title is told by its own name.
  return titles[kind] ?? kind;
}

/**
 * Gives one line for each path from the node to an end. A menu with two options that both end the
 * call gives two lines, each starting with the attendant and the key.
 */
function told(waysFrom: (ref: string) => Way[], ref: string, before: readonly string[] = []): string[] {
  // `before` holds the path so far and not all visited nodes, so two options may lead to the same
  // queue without being taken for a loop.
  if (before.includes(ref)) return [`${ref} Loop detected`];
  const ways = waysFrom(ref);
  // A node without ways out ends the line, as a queue does when its fallbacks are not followed.
  if (ways.length === 0) return [ref];
  // A way without a place stands for a dead end; the default makes it an end of kind `none`.
  return ways.flatMap(({ key, to = { kind: 'none', label: '' } }) => {
    // Attendants and queues are walked further; any other place closes the line with its title.
    const goesOn = to.ref && /^(aa|cq):/.test(to.ref);
    const rests = goesOn ? told(waysFrom, to.ref, [...before, ref]) : [endTitle(to, ref)];
    return rests.map((rest) => (key ? `${ref} [${key}] ${rest}` : `${ref} ${rest}`));
  });
}

/** Those of the first of the periods that there are any for. */
function inPeriod<Item extends { periods?: readonly PeriodKey[] }>(items: readonly Item[], periods: PeriodKey[]) {
  // The order of the periods is their precedence. For holiday, closed, always, the closed items
  // are taken when there are none for a holiday; without any match the result is empty.
  const period = periods.find((wanted) => items.some((item) => item.periods?.includes(wanted)));
  return items.filter((item) => period && item.periods?.includes(period));
}

function circuitWays(ref: string, periods: PeriodKey[]): Way[] {
  // A lane is found by its main block as well as by any of its entries, so this works for numbers,
  // attendants and queues.
  const lane = lanes.find(({ entries, main }) => [...entries, main].some((block) => block.ref === ref));
  if (ref.startsWith('n:')) return [{ to: lane?.main }];
  const flow = inPeriod(lane?.main.children ?? [], periods)[0]?.children[0];
  // Ports and children run side by side: the key of a child is that of the port at the same
  // position.
  return flow?.children.map((to, position) => ({ key: flow.ports?.[position]?.key, to })) ?? [];
}

function traceWays(ref: string, periods: PeriodKey[], unanswered: boolean): Way[] {
  // The index holds positions in the list of edges, not the edges themselves.
  const edges = (index.out.get(ref) ?? []).flatMap((position) => index.pack.edges[position] ?? []);
  if (ref.startsWith('n:')) return [{ to: index.byRef.get(edges[0]?.to ?? '') }];
  // A queue with agents is left by its timeout rule, one without agents by its rule for no agents.
  const rule = edges.some(({ role }) => role === 'agent') ? 'timeout' : 'noAgent';
  // An attendant's edges depend on the period. Those of a queue count only in the test where
  // nobody answers.
  const taken = ref.startsWith('aa:')
    ? inPeriod(edges, periods)
    : edges.filter(({ role }) => unanswered && role === rule);
  // Other edges may carry a key too, but a line shows keys for menus alone.
  return taken.map(({ role, key, to }) => ({ key: role === 'menu' ? key : undefined, to: index.byRef.get(to) }));
}

function simulated(input: SimInput): string[] {
  const { steps } = simulateCall(tenant, input);
  const options = steps.at(-1)?.options;
  // A last step with options is a menu that waits for a key. The call is then played again from
  // the start for each option, with that key added, until no menu is left waiting.
  if (options) return options.flatMap(({ key }) => simulated({ ...input, keys: [...input.keys, key] }));
  const words = [numberRef(input.entry)];
  for (const { kind, title, nodeId = '' } of steps) {
    // These steps supply the reference of the node; a loop also gets its title below, as in
    // `told`.
    if (kind === 'time' || kind === 'queue' || title === 'Loop detected') words.push(nodeId);
    // Without an assumption about the agents the story stops at the queue, just where circuit and
    // trace stop.
    if (kind === 'queue' && !input.assume) break;
    // "Key 2" becomes "[2]". This relies on the English titles, hence the fixed language of the
    // input.
    if (kind === 'menu' && title.startsWith('Key ')) words.push(`[${title.replace('Key ', '')}]`);
    if (kind === 'end' || kind === 'warning') words.push(title);
  }
  return [words.join(' ')];
}

// The periods are listed by hand for each moment, as circuit and trace know periods and not times.
describe.each<[string, string, PeriodKey[]]>([
  ['on a Wednesday morning', '2026-03-04T09:00Z', ['open', 'always']],
  ['on a Sunday night', '2026-03-08T02:00Z', ['closed', 'always']],
  ['in the night of a holiday', `${holiday}T02:00Z`, ['holiday', 'closed', 'always']],
])('the large demo tenant %s', (_, moment, periods) => {
  const calls = (assume?: SimInput['assume']) =>
    numbers.flatMap((entry) => simulated({ entry, at: new Date(moment), keys: [], lang: 'en', assume }));
  const stories = (waysFrom: (ref: string) => Way[]) => numbers.flatMap((number) => told(waysFrom, numberRef(number)));

  it('is told alike by simulator, circuit and trace, up to the queue', () => {
    const heard = calls();
    // There must be more lines than numbers, which shows that at least one menu was split into its
    // options.
    expect(heard.length).toBeGreaterThan(numbers.length);
    expect(stories((ref) => circuitWays(ref, periods))).toEqual(heard);
    expect(stories((ref) => traceWays(ref, periods, false))).toEqual(heard);
  });

  it('is told alike by simulator and trace when nobody answers', () => {
    // The circuit is left out here, because its ways take no account of unanswered queues.
    expect(stories((ref) => traceWays(ref, periods, true))).toEqual(calls({ agentsAvailable: false }));
  });
});
