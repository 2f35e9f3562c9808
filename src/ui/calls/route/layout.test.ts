/*
 * Checks where the layout puts boxes and how curves and labels run between them. Routes are
 * written in shorthand, one letter for a node and two for an edge, and most results are read back
 * as level and column instead of pixels. The curve and label tests pass bare points.
 */
import { expect, test } from 'vitest';
import type { ConfigHint } from '../../../calls/journeys/explanation/configuredTargets';
import type { JourneyNode } from '../../../calls/journeys/routes/record';
import { labelPoint, path } from './curves';
import { COL_W, LEVEL_H, layout, NODE_W, PAD, type RouteLayout } from './layout';

/** A capital letter is a node that the configuration knows. */
function node(id: string): JourneyNode {
  return { id, kind: 'cq', label: id, evidence: 'observed', configRef: /[A-Z]/.test(id) ? id : undefined };
}

/**
 * "ab bc" stands for an edge from a to b and one from b to c.
 */
function layoutOf(ids: string, links: string, hints: readonly ConfigHint[] = []): RouteLayout {
  const edges = (links.match(/\w\w/g) ?? []).map((link) => ({ from: link.charAt(0), to: link.charAt(1) }));
  return layout([...ids].map(node), edges, hints);
}

/**
 * Undoes the layout's arithmetic: a box at x 248, y 96 reads as 1,1, the level first and then the
 * column.
 */
function cells({ placed }: RouteLayout): string {
  return placed.map(({ id, x, y }) => `${id}:${(y - PAD) / LEVEL_H},${(x - PAD) / COL_W}`).join(' ');
}

// Three columns are 12 + 2 × 236 + 210 + 12 = 706 wide. In the cycle, b is worked out while a
// still counts as 0, so b gets 1 and a gets 2.
test.each([
  ['no nodes', '', '', '', [234, 72]],
  ['no edges', 'abc', '', 'a:0,0 b:0,1 c:0,2', [706, 72]],
  ['a short cut beside a chain', 'dabc', 'ad ab bc cd', 'd:3,0 a:0,0 b:1,0 c:2,0', [234, 324]],
  ['a cycle', 'ab', 'ab ba', 'a:2,0 b:1,0', [234, 240]],
])('levels and columns with %s', (_, ids, links, expected, size) => {
  const drawing = layoutOf(ids, links);
  expect(cells(drawing)).toBe(expected);
  expect([drawing.w, drawing.h]).toEqual(size);
});

// The observed c already holds column 0 of level 2, so the ghosts start at column 1. Without a
// capital letter there is no anchor, and the hints are dropped.
test('the first four hints hang under the last configured node, beside what was observed', () => {
  const hints = [...'123456'].map((key): ConfigHint => ({ from: 'B', to: `Exit ${key}`, via: 'menu', key }));
  const drawing = layoutOf('ABc', 'AB Bc', hints);
  expect(cells(drawing)).toBe('A:0,0 B:1,0 c:2,0 g0:2,1 g1:2,2 g2:2,3 g3:2,4');
  expect(drawing.placed.at(-1)).toMatchObject({ label: 'Exit 4', note: 'menu 4', ghost: true });
  expect(drawing.ghostEdges.map(({ from, to }) => from + to)).toEqual(['Bg0', 'Bg1', 'Bg2', 'Bg3']);
  expect(cells(layoutOf('ab', 'ab', hints))).toBe('a:0,0 b:1,0');
});

test('a very long chain, met at its far end, does not overflow the stack', () => {
  const length = 150_000;
  const nodes = Array.from({ length }, (_, place) => node(String(place)));
  // Each node leads to the one before it, so the walk starts at node 0 and must go through the
  // whole chain before it can settle a level.
  const edges = nodes.slice(1).map(({ id }, place) => ({ from: id, to: String(place) }));
  expect(layout(nodes, edges, []).placed[0]?.y).toBe(PAD + (length - 1) * LEVEL_H);
});

test('an edge bends down to a lower box, goes round one in between, and loops to one on its own level', () => {
  expect(path({ x: 12, y: 12 }, { x: 248, y: 96 })).toBe('M117,60 C117,78 353,78 353,96');
  expect(path({ x: 12, y: 12 }, { x: 12, y: 180 })).toBe('M12,36 C-3,36 -3,204 12,204');
  expect(path({ x: 248, y: 12 }, { x: 12, y: 12 })).toBe('M458,36 C476,36 476,36 222,36');
});

test('a call that fails at one SBC and goes on at another has each of its labels in a place of its own', () => {
  const cell = (column: number, level: number) => ({ x: column * COL_W, y: level * LEVEL_H });
  const labels = [
    labelPoint(cell(0, 0), cell(0, 1)),
    labelPoint(cell(0, 0), cell(1, 1)),
    labelPoint(cell(1, 0), cell(0, 1)),
  ];
  // Each pair is compared once. The last two labels share x 349 but lie at y 76 and y 61, 15 apart
  // where 12 is enough.
  const overlaps = labels.flatMap((one, at) =>
    labels.slice(at + 1).filter(({ x, y }) => Math.abs(x - one.x) < NODE_W && Math.abs(y - one.y) < 12),
  );
  expect(overlaps).toEqual([]);
});
