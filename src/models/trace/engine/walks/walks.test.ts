/*
 * Tests the walks over small graphs written as lists of links, through the same engine object that
 * callers use. Routes and trees are turned into short strings, so that an expected value reads as
 * the route or tree itself. One shared graph covers periods, rings and agents; the tests of limits
 * build their own.
 */
import { describe, expect, it } from 'vitest';
import { distinct } from '../../../../core/collections';
import type { TraceEdge } from '../../pack/record';
import type { TraceBranch, TraceIndex, TracePath } from '../record';
import { trace } from '../trace';
import type { InboundOptions } from './inbound';
import type { OutboundOptions } from './outbound';

/**
 * The fields override the defaults of `indexOf`, under which an edge has the role `menu` and no
 * periods, so it applies at every moment.
 */
type Link = readonly [from: string, to: string, fields?: Partial<TraceEdge>];

/** A node's label is its ref; one that begins with "+" is a dial-in number. */
function indexOf(...links: Link[]): TraceIndex {
  const refs = distinct(links.flatMap((link) => [link[0], link[1]]));
  return trace.prepare({
    v: 1,
    nodes: refs.map((ref) => ({ ref, kind: ref.startsWith('+') ? 'number' : 'aa', label: ref })),
    edges: links.map(([from, to, fields]) => ({ from, to, role: 'menu', ...fields })),
  });
}

const WORDS = { key: 'Key {k}', auto: 'Automatic' };
const times = <Item>(length: number, make: (index: number) => Item) => Array.from({ length }, (_, at) => make(at));

/**
 * The order of the rows matters: an edge's position here is the number the outbound tests expect,
 * such as 6 for Sales to Ann. Main and Site lead to each other, and +10 stands before +9 so that
 * sorted routes differ from pack order.
 */
const tenant = indexOf(
  ['+1', 'Main'],
  ['Main', 'Site', { periods: ['open'] }],
  ['+10', 'Site'],
  ['+9', 'Site'],
  ['Site', 'Main', { periods: ['closed', 'holiday'] }],
  ['Site', 'Sales', { periods: ['always'] }],
  ['Sales', 'Ann', { role: 'agent' }],
  ['Sales', 'Voicemail', { role: 'timeout' }],
  ['Spare', 'Ann', { role: 'agent' }],
  ['+5', 'Always closed'],
  ['Always closed', 'New desk', { periods: ['closed'] }],
);

describe('inbound', () => {
  function routes(index: TraceIndex, ref: string, options?: InboundOptions) {
    const { paths, orphans, truncated } = trace.inbound(index, ref, options);
    // No edge of the graphs used here has a `when`, key or text, so a line holds labels only.
    const line = (path: TracePath) => trace.pathText(index, path, WORDS).replaceAll(' → ', ' ');
    return [...paths.map(line), ...orphans.map((path) => `orphan ${line(path)}`), ...(truncated ? ['truncated'] : [])];
  }

  // On holidays Site has a flow of its own, to Main, so its "always" edge to Sales does not apply
  // and Sales is left as an orphan start. Main has no holiday flow and goes on with its open one,
  // which is why +1 still reaches Site then. When closed, that fallback does not exist and +1
  // drops out.
  it.each<[string, InboundOptions, string[]]>([
    ['Ann', {}, ['+9 Site Sales Ann', '+10 Site Sales Ann', '+1 Main Site Sales Ann', 'orphan Spare Ann']],
    ['Sales', { period: 'open' }, ['+9 Site Sales', '+10 Site Sales', '+1 Main Site Sales']],
    ['Voicemail', { period: 'closed' }, ['+9 Site Sales Voicemail', '+10 Site Sales Voicemail']],
    ['Voicemail', { period: 'holiday' }, ['orphan Sales Voicemail']],
    ['Site', { period: 'closed' }, ['+9 Site', '+10 Site']],
    ['Site', { period: 'holiday' }, ['+9 Site', '+10 Site', '+1 Main Site']],
    ['Main', { period: 'holiday' }, ['+1 Main', '+9 Site Main', '+10 Site Main']],
    ['Main', { period: 'open' }, ['+1 Main']],
    ['New desk', { period: 'open' }, ['+5 Always closed New desk']],
    ['Sales', { depth: 2 }, ['+9 Site Sales', '+10 Site Sales', 'truncated']],
    ['+9', {}, ['+9']],
    ['Spare', {}, []],
    ['__proto__', {}, []],
  ])('finds the routes to %s with %j', (ref, options, expected) => {
    expect(routes(tenant, ref, options)).toEqual(expected);
  });

  it('follows an agent edge only as the last step, and finds no start in a ring', () => {
    const index = indexOf(
      ['+1', 'Sales'],
      ['Sales', 'Ann', { role: 'agent' }],
      ['Ann', 'End'],
      ['A', 'B'],
      ['B', 'A'],
      ['B', 'End'],
    );
    // Sales to Ann would be an agent edge in mid-route, so the walk stops at Ann as an orphan. A
    // and B do have incoming edges, only from each other, so neither counts as a start.
    expect(routes(index, 'End')).toEqual(['orphan Ann End']);
  });

  // The target itself is the first visit, so 19,999 starts use up exactly 20,000 visits and one
  // more is cut off. Reaching the cap of 60 orphans does not set `truncated`, a 61st path does.
  // The count of numbers comes from `entries` and has no such cap.
  it.each([
    ['+', 60, [60, 60, 0, false]],
    ['+', 61, [61, 60, 0, true]],
    ['Menu ', 61, [0, 0, 60, false]],
    ['Menu ', 19_999, [0, 0, 60, false]],
    ['Menu ', 20_000, [0, 0, 60, true]],
  ])('keeps its limits, and counts all numbers, with starts named "%s", %i of them', (name, starts, expected) => {
    const { numbers, paths, orphans, truncated } = trace.inbound(
      indexOf(...times<Link>(starts, (at) => [name + at, 'End'])),
      'End',
    );
    expect([numbers, paths.length, orphans.length, truncated]).toEqual(expected);
  });

  it('walks twelve edges back and no further', () => {
    // The links run from +1 over M1 to M13, so M12 lies twelve edges from the number and M13
    // thirteen.
    const chain = indexOf(['+1', 'M1'], ...times<Link>(12, (at) => [`M${at + 1}`, `M${at + 2}`]));
    expect(trace.inbound(chain, 'M12')).toMatchObject({ paths: [{ start: '+1' }], truncated: false });
    expect(routes(chain, 'M13')).toEqual(['truncated']);
  });

  it('names each dial-in number once, however many routes there are', () => {
    // The doubled last link gives two routes per number, 802 in all, yet each number is listed
    // once.
    const index = indexOf(...times<Link>(401, (at) => [`+${at}`, 'Main']), ['Main', 'End'], ['Main', 'End']);
    expect(trace.entries(index, 'End')).toEqual(times(401, (at) => `+${at}`));
    expect(trace.entries(tenant, 'Main', 'open')).toEqual(['+1']);
    // Nearest first, and at equal distance in pack order, not by label as the routes are.
    expect(trace.entries(tenant, 'Ann')).toEqual(['+10', '+9', '+1']);
  });
});

describe('outbound', () => {
  // After the ref, `@` gives the positions of agent edges, `↻` marks a node already on the trail,
  // and `…` one whose further steps were left out.
  function outline({ ref, kids, agents, loop, more }: TraceBranch): string {
    const below = kids.map(outline).join(' ');
    return [ref, agents.length > 0 && `@${agents}`, loop && '↻', more && '…', below && `(${below})`]
      .filter(Boolean)
      .join('');
  }

  // With a budget of 2, Main is the second branch made and is not expanded, but Sales is still
  // added because Site was already under way. A budget of 3 lets Main expand first. Agents are
  // listed even where `…` cuts the rest, and a ref that no edge mentions gives a bare root.
  it.each<[string, OutboundOptions, string]>([
    ['Main', {}, 'Main(Site(Main↻ Sales@6(Voicemail)))'],
    ['+1', {}, '+1(Main(Site(Main↻ Sales@6…)))'],
    ['Site', { period: 'holiday' }, 'Site(Main(Site↻))'],
    ['Site', { period: 'open', depth: 1 }, 'Site(Sales@6…)'],
    ['Site', { budget: 2 }, 'Site(Main… Sales@6…)'],
    ['Site', { budget: 3 }, 'Site(Main(Site↻) Sales@6…)'],
    ['constructor', {}, 'constructor'],
  ])('grows the tree of %s with %j', (ref, options, expected) => {
    expect(outline(trace.outbound(tenant, ref, options))).toBe(expected);
  });

  it('tells by which edge each branch is reached', () => {
    // No edge leads to the root, hence -1.
    expect(trace.outbound(tenant, 'Site')).toMatchObject({ edge: -1, kids: [{ edge: 4 }, { edge: 5 }] });
  });
});

it('writes a route with the condition of every step', () => {
  // The steps cover, in turn, an entry whose `when` is dropped, a key with a hint, a text alone,
  // and all three parts with an automatic key.
  const index = indexOf(
    ['+1', 'Main', { role: 'entry', when: 'Never shown' }],
    ['Main', 'Sales', { when: 'Open', key: '1', hint: 'orders' }],
    ['Sales', 'Night', { role: 'timeout', text: 'No answer after 30 s' }],
    ['Night', 'Notice', { role: 'direct', when: 'Always', key: 'auto', text: 'Call again' }],
  );
  expect(trace.pathText(index, { start: '+1', edges: [0, 1, 2, 3] }, WORDS)).toBe(
    '+1 → Main → [Open · Key 1 orders] → Sales → [No answer after 30 s] → Night → [Always · Automatic · Call again] → Notice',
  );
  // A start that is not in the pack is printed as its ref.
  expect(trace.pathText(index, { start: 'aa:gone', edges: [] }, WORDS)).toBe('aa:gone');
});
