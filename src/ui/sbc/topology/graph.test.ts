/*
 * Tests the topology from imported text to drawn geometry: which rows become nodes, which
 * references become curves, how high the drawing is and what is left out of a huge one. A small
 * shared import serves the first tests, and the later ones build their own.
 */
import { expect, test } from 'vitest';
import { importedText, iniTable } from '../../../../tests/support/sbc';
import { clip } from '../clip';
import { drawingHeight, edgePath, partNear, rowY } from './geometry';
import { groupRoutes, topologyGraph } from './graph';

/**
 * One table and its reference are written in a different letter case on purpose, and 'Gone' names
 * a row that does not exist.
 */
const { nodes, edges } = topologyGraph(
  importedText(
    [
      iniTable('InterfaceTable', ['InterfaceName', 'IPAddress'], [['WAN', '$1$c2VjcmV0']]),
      iniTable(
        'SIPInterface',
        ['InterfaceName', 'NetworkInterface'],
        [
          ['Lost', 'Gone'],
          ['Out', 'WAN'],
        ],
      ),
      iniTable(
        'ProxySet',
        ['ProxyName', 'SBCIPv4SIPInterfaceName', 'SBCIPv6SIPInterfaceName'],
        [['Both', 'Out', 'Out']],
      ),
      iniTable(
        'ProxyIp',
        ['ProxySetId', 'IpAddress'],
        [
          [0, 'a.example'],
          [0, 'b.example'],
        ],
      ),
      iniTable('ipgroup', ['Name', 'PROXYSETNAME'], [['Teams', 'both']]),
    ].join(''),
  ),
);

test('rows stand in the column of their table, with a second line only for a plain value', () => {
  expect(nodes.map(({ label, col, row, sub }) => [label, col, row, sub])).toEqual([
    ['WAN', 0, 0, undefined],
    ['Lost', 1, 0, 'Gone'],
    ['Out', 1, 1, 'WAN'],
    ['Both', 2, 0, 'a.example, b.example'],
    ['Teams', 3, 0, undefined],
  ]);
});

// 'Both Out' appears twice because two columns of that row refer to the same interface, one curve
// for each.
test('every reference that finds its row is a curve, in whatever letter case the file is written', () => {
  expect(edges.map(({ from, to }) => `${from.label} ${to.label}`)).toEqual([
    'Out WAN',
    'Both Out',
    'Both Out',
    'Teams Both',
  ]);
  const [first = ''] = edges.map(edgePath);
  // WAN ends at x 210 and y 36 + 22 = 58; Out, in row 1 of the next column, starts at 263.33 and
  // 36 + 58 + 22 = 116. The middle is 236.67, and the pattern cuts off the decimals.
  expect(first.replace(/\.\d+/g, '')).toBe('M210,58 C236,58 236,116 263,116');
});

test('the drawing is as high as its longest column, and at least one row', () => {
  // Two rows give 36 + 2 × 58 + 8 = 160; no nodes still reserve one row, 36 + 58 + 8 = 102.
  expect([drawingHeight(nodes), drawingHeight([])]).toEqual([160, 102]);
});

test('a clipped text is as long as the limit', () => {
  expect([clip('abcd', 4), clip('abcde', 4)]).toEqual(['abcd', 'abc…']);
});

// An empty source is kept with status 'none', but an empty destination drops the route, and so
// does a table without the source column.
test('a route needs a source column and a destination', () => {
  const routesOf = (columns: string[], rows: string[][]) =>
    groupRoutes(importedText(iniTable('IP2IPRouting', columns, rows))).map(({ source, destination }) => [
      source.status,
      destination.value,
    ]);
  expect(
    routesOf(
      ['SrcIPGroupName', 'DestIPGroupName'],
      [
        ['Any', 'Gone'],
        ['Any', ''],
        ['', 'Gone'],
      ],
    ),
  ).toEqual([
    ['any', 'Gone'],
    ['none', 'Gone'],
  ]);
  expect(routesOf(['DestIPGroupName'], [['Gone']])).toEqual([]);
});

test('of a huge drawing only the part around the view is drawn, also where all curves meet', () => {
  const groups = Array.from({ length: 3000 }, (_, row) => [`G${row}`, 'Hub']);
  const graph = topologyGraph(
    importedText(
      iniTable('ProxySet', ['ProxyName'], [['Hub']]) + iniTable('IPGroup', ['Name', 'ProxySetName'], groups),
    ),
  );
  // Start, middle and end of the column. At row 0 the limit on incoming curves matters: 102 boxes,
  // 101 curves of their own and 400 others into Hub make 603, while row 1500 gives 201 boxes and
  // 201 curves.
  for (const row of [0, 1500, 2999]) {
    const part = partNear(graph, rowY(row));
    expect(part.nodes.map(({ label }) => label)).toContain(`G${row}`);
    expect(part.edges.map(({ from }) => from.label)).toContain(`G${row}`);
    expect(part.nodes.length + part.edges.length).toBeLessThan(1000);
  }
});
