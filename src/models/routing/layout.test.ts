/*
 * Checks the layout of column graphs by exact coordinates: sizes, centring, link curves, and what
 * is cut or left out. Small builders make the graphs, and most cases share one set of sizes so
 * that the sums can be followed by hand.
 */
import { describe, expect, it } from 'vitest';
import { type ColumnGraph, type GraphColumn, isEmptyGraph } from './columnGraph';
import { layoutGraph } from './layout';

const REPORT = { width: 688, colGap: 36, headerH: 38, nodeH: 62, gap: 16 };

/**
 * The ids are the title and the row from 0, so the last of `column('b', 20)` is "b19".
 */
function column(title: string, count: number): GraphColumn {
  const ids = Array.from({ length: count }, (_, row) => `${title}${row}`);
  return { title, nodes: ids.map((id) => ({ id, kind: 'box', label: id })) };
}

function graph(columns: GraphColumn[], ...links: [from: string, to: string][]): ColumnGraph {
  return { columns, links: links.map(([from, to]) => ({ from, to })) };
}

describe('layoutGraph', () => {
  it('centres equal columns on the tallest and curves the links between them', () => {
    const columns = [column('p', 1), column('u', 2), column('r', 3), column('g', 1)];
    const layout = layoutGraph(graph(columns, ['p0', 'u0'], ['p0', 'g0']), REPORT);

    // Three rows take 3 × 62 + 2 × 16 = 218; with the header of 38 and 4 below, that is 260.
    expect(layout).toMatchObject({ width: 688, height: 260 });
    // Three gaps of 36 leave 580 for four columns, 145 each.
    expect(layout.columns).toMatchObject([0, 181, 362, 543].map((x) => ({ x, w: 145 })));
    // A lone node sits (218 − 62) / 2 = 78 below the header, at 116; a pair is 140 high and starts
    // at 77.
    expect(layout.nodes.map(({ y }) => y)).toEqual([116, 77, 155, 38, 116, 194, 116]);
    expect(layout.nodes[2]).toEqual({ id: 'u1', kind: 'box', label: 'u1', col: 1, x: 181, y: 155, w: 145, h: 62 });
    expect(layout.links).toEqual([
      { from: 'p0', to: 'u0', d: 'M145.0,147.0 C169.0,147.0 157.0,108.0 181.0,108.0' },
      { from: 'p0', to: 'g0', d: 'M145.0,147.0 C344.0,147.0 344.0,147.0 543.0,147.0' },
    ]);
  });

  it('has default sizes, and rounds a half up', () => {
    // The default column gap of 52 leaves 100.25 for each column, which is written as 100.3.
    const layout = layoutGraph(graph([column('a', 1), column('b', 2)], ['a0', 'b1']), { width: 252.5, headerH: 0 });
    expect(layout.links[0]?.d).toBe('M100.3,49.0 C126.3,49.0 126.3,76.0 152.3,76.0');
  });

  it('ends a column that is too long in a "more" node, without the links to what it hides', () => {
    const long = graph([column('a', 14), column('b', 20)], ['a13', 'b12'], ['a13', 'b13']);
    const layout = layoutGraph(long, { ...REPORT, lang: 'en' });

    // A column has room for 14 rows: "a" shows all of its nodes, "b" shows 13 and a "more" node
    // for the other 7.
    expect(layout.nodes).toHaveLength(28);
    expect(layout.nodes.filter(({ kind }) => kind === 'more')).toMatchObject([
      { id: 'more:b', label: '+7 more', sub: 'See details further on' },
    ]);
    // The counts still include what is hidden. "b12" is the last node shown, so only its link
    // remains.
    expect(layout.columns.map(({ count }) => count)).toEqual([14, 20]);
    expect(layout.links.map(({ to }) => to)).toEqual(['b12']);
  });

  it('leaves out links that do not run from left to right between two nodes', () => {
    // One link runs backwards, one stays in its column, and "constructor" is no node's id, though
    // plain objects inherit a property of that name.
    const odd = graph([column('a', 2), column('b', 1)], ['b0', 'a0'], ['a0', 'a1'], ['a0', 'constructor']);
    expect(layoutGraph(odd, REPORT).links).toEqual([]);
  });

  it('ends a link at the later of two nodes with one id', () => {
    const twin = { id: 'twin', kind: 'box', label: 'Twin' };
    const layout = layoutGraph(graph([column('a', 1), { title: 'b', nodes: [twin, twin] }], ['a0', 'twin']), REPORT);
    // The twins stand at 38 and 116; the middle of the later one is 116 + 31 = 147.
    expect(layout.links[0]?.d).toMatch(/ 362\.0,147\.0$/);
  });

  it('keeps empty columns one row high', () => {
    expect(layoutGraph(graph([column('a', 0), column('b', 0)]), REPORT).height).toBe(38 + 62 + 4);
  });
});

it('calls a graph empty when no column has a node', () => {
  // A graph without columns is empty too, as `every` holds for an empty list.
  const graphs = [graph([]), graph([column('a', 0)]), graph([column('a', 0), column('b', 1)])];
  expect(graphs.map(isEmptyGraph)).toEqual([true, true, false]);
});
