/*
 * Runs small hand-made lanes through `layoutCallFlow` and compares the result with coordinates
 * worked out by hand. `block`, `period` and `lane` build the model, so a case states only what
 * matters to it. Node lists follow the drawing order, in which the blocks of the branches come
 * before the attendant and the entries come last. A change to a default size or gap therefore
 * shifts the expected numbers in several cases.
 */
import { expect, it } from 'vitest';
import type { CircuitLane, CircuitNode, CircuitNodeKind, LaneGroup, PeriodKey } from '../model';
import { layoutCallFlow } from './layout';

const block = (kind: CircuitNodeKind, id: string, ...children: CircuitNode[]): CircuitNode => ({
  id,
  kind,
  label: id,
  children,
});
const period = (key: PeriodKey, flow: CircuitNode) => ({ ...block('period', key, flow), periods: [key] });

/**
 * The cast widens the default to `LaneGroup`; without it the inferred parameter type would accept
 * no other group. Entry ids restart at n0 in each lane.
 */
function lane(main: CircuitNode, { entries = 1, group = 'reachable' as LaneGroup, index = 1 } = {}): CircuitLane {
  return { group, index, main, entries: Array.from({ length: entries }, (_, at) => block('number', `n${at}`)) };
}

it('divides the width over five columns, also without lanes', () => {
  const { cols, ...rest } = layoutCallFlow({ lanes: [] }, { width: 1000, lang: 'en' });
  expect(cols.map(({ title, x, w }) => `${title} ${x.toFixed(2)} ${w.toFixed(2)}`)).toEqual([
    'Dial-in number 0.00 144.96',
    'Attendant 190.96 148.22',
    'When? 385.17 143.33',
    'Greeting & menu 574.50 187.31',
    'Destination 807.81 192.19',
  ]);
  // With no lanes the cursor never moves, so the height is the default header of 34.
  expect(rest).toEqual({ width: 1000, height: 34, nodes: [], links: [], lanes: [], groups: [], chips: [] });
});

it('runs a number straight across to its queue', () => {
  // The band starts at 34 and the padding of 14 puts the boxes at 48. Its height is 58 + 2 * 14 =
  // 86, and the gap of 10 below it also counts: 34 + 86 + 10 = 130. Without `lang` the chip text
  // is in the default language.
  expect(layoutCallFlow({ lanes: [lane(block('cq', 'queue'))] }, { width: 1000 })).toMatchObject({
    height: 130,
    nodes: [
      { col: 4, y: 48, h: 58 },
      { col: 0, y: 48 },
    ],
    links: [{ from: 'n0', to: 'queue', d: 'M145,77 H807.8', lane: 1 }],
    chips: [{ x: expect.closeTo(456.84), y: 77, text: 'Rechtstreeks naar de wachtrij', lane: 1 }],
    lanes: [{ index: 1, group: 'reachable', y: 34, h: 86 }],
    groups: [],
  });
});

it('stacks the branches of an attendant and centres it between them', () => {
  const main = block(
    'aa',
    'aa',
    period('open', block('menu', 'menu', block('cq', 'sales'), block('user', 'ann'))),
    period('closed', block('direct', 'direct', block('voicemail', 'box'))),
  );
  // Four gaps of 20 leave 500 of the width, so equal weights give five columns of exactly 100.
  const { nodes, links, height, chips } = layoutCallFlow(
    { lanes: [lane(main)] },
    { width: 580, nodeH: 44, pitch: 50, colGap: 20, headerH: 0, menuHead: 40, weights: [1, 1, 1, 1, 1] },
  );
  // The menu is 40 + 50 + 44 + 8 = 142 high and starts at 14. The next branch follows 18 below it,
  // at 174. The attendant is centred between the two period centres, (101 + 196) / 2 = 148.5, so
  // its top is at 126.5.
  expect(nodes.map(({ node, x, y, h, tone, portY }) => [node.id, x, y, h, tone, portY])).toEqual([
    ['open', 240, 79, 44, 'open', undefined],
    ['menu', 360, 14, 142, 'open', [76, 126]],
    ['sales', 480, 54, 44, 'open', undefined],
    ['ann', 480, 104, 44, 'open', undefined],
    ['closed', 240, 174, 44, 'closed', undefined],
    ['direct', 360, 174, 44, 'closed', undefined],
    ['box', 480, 174, 44, 'closed', undefined],
    ['aa', 120, 126.5, 44, undefined, undefined],
    ['n0', 0, 126.5, 44, undefined, undefined],
  ]);
  expect(links.map(({ from, to, d, tone, port }) => [from, to, d, tone, port])).toEqual([
    ['open', 'menu', 'M340,101 H360', 'open', undefined],
    ['menu', 'sales', 'M460,76 H480', 'open', 0],
    ['menu', 'ann', 'M460,126 H480', 'open', 1],
    ['closed', 'direct', 'M340,196 H360', 'closed', undefined],
    ['direct', 'box', 'M460,196 H480', 'closed', undefined],
    ['aa', 'open', 'M220,148.5 H220 Q230,148.5 230,138.5 V111 Q230,101 240,101 H240', 'open', undefined],
    ['aa', 'closed', 'M220,148.5 H220 Q230,148.5 230,158.5 V186 Q230,196 240,196 H240', 'closed', undefined],
    ['n0', 'aa', 'M100,148.5 H120', undefined, undefined],
  ]);
  expect({ height, chips }).toEqual({ height: 242, chips: [] });
});

it('puts all that leads to the branches beside the first, when a page can end between them', () => {
  const menu = (id: string, ...keys: string[]) => block('menu', id, ...keys.map((key) => block('user', key)));
  const main = block('aa', 'aa', period('open', menu('day', 'a', 'b')), period('closed', menu('night', 'c', 'd')));
  // Each menu is 54 + 70 + 58 + 8 = 190 high, so both branches with their gap take 398, more than
  // the 300 of a page.
  const { nodes } = layoutCallFlow({ lanes: [lane(main, { entries: 4 })] }, { width: 1000, headerH: 0, pageH: 300 });
  // Gives top edges, in drawing order. They compare like centres here, because the blocks asked
  // for are equally high.
  const heightsOf = (...ids: string[]) => nodes.filter(({ node }) => ids.includes(node.id)).map(({ y }) => y);
  const [open] = heightsOf('open');
  expect(heightsOf('aa')).toEqual([open]);
  // Centred on the attendant, the last of four entries would stand below the first branch. It is
  // held back until its bottom meets that of the menu, which lies 8 below the last destination.
  expect(heightsOf('n3')).toEqual(heightsOf('b').map((y) => y + 8));
});

it('makes room for entries that rise above a single row', () => {
  const main = block('aa', 'aa', block('period', 'placeholder'));
  const { nodes, links, lanes } = layoutCallFlow({ lanes: [lane(main, { entries: 3 })] }, { width: 1000 });
  // The entries are 70 apart around the attendant, so the first rises 70 above it. The whole lane
  // then moves down until that entry, not the attendant, is at 48.
  expect(nodes.map(({ node, y }) => `${node.id} ${y}`)).toEqual([
    'placeholder 118',
    'aa 118',
    'n0 48',
    'n1 118',
    'n2 188',
  ]);
  // Index 1 is the link of the first entry, as the attendant's link to its period is drawn before
  // it.
  expect(links[1]?.d).toBe('M145,77 H158 Q168,77 168,87 V137 Q168,147 178,147 H191');
  expect(lanes).toMatchObject([{ y: 34, h: 226 }]);
});

it('heads each group once there is more than one', () => {
  const groups: LaneGroup[] = ['reachable', 'reachable', 'unused'];
  const lanes = groups.map((group, at) => lane(block('none', 'nowhere'), { group, index: at + 1 }));
  const layout = layoutCallFlow({ lanes }, { width: 1000, lang: 'en' });
  // A heading stands 6 below the cursor and takes 34, so the first lane starts at 34 + 34 = 68.
  // The second lane is of the same group and gets no heading of its own.
  expect(layout.groups).toEqual([
    { group: 'reachable', label: 'Reachable through a dial-in number', y: 40, count: 2 },
    { group: 'unused', label: 'Not reachable', y: 266, count: 1 },
  ]);
  expect(layout.lanes.map(({ y }) => y)).toEqual([68, 164, 294]);
  // The main block is drawn just before the single entry of its lane, hence the last but one. A
  // "none" stands in the attendant column.
  expect(layout.nodes.at(-2)).toMatchObject({ lane: 3, col: 1, y: 308 });
});
