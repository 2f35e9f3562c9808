/*
 * Checks the drawing of a column graph on its markup: the sizes chosen for short and long columns,
 * the classes of links and nodes, and the masking of their texts.
 */
import { expect, test } from 'vitest';
import { captures, wordsOf, writeInEnglish } from '../../../../tests/support/fragments';
import { setMasking } from '../../../markup/masking';
import { graphHtml } from './graph';

writeInEnglish();

// Seven and eight nodes sit on either side of the switch from roomy to compact. Twenty nodes
// exceed the default limit of 14, yet the column title must still count 20.
test.each([
  [7, 7, '62'],
  [8, 8, '50'],
  [20, 14, '50'],
])('a column of %i nodes draws %i, each %s pixels high, and counts them all', (count, drawn, height) => {
  const nodes = Array.from({ length: count }, (_, index) => ({ id: `r${index}`, kind: 'route', label: 'Route' }));
  const html = graphHtml({ columns: [{ title: 'Routes', nodes }], links: [] });
  expect(captures(html, /top:[\d.]+px;height:(\d+)px/g)).toEqual(Array(drawn).fill(height));
  expect(html).toContain(`Routes<small>${count}</small>`);
});

test('a link takes the kind of its source, and a node is masked by its kind', () => {
  setMasking(true);
  const columns = [
    { title: 'From', nodes: [{ id: 'a', kind: 'policy', label: 'Head office', sub: 'All staff' }] },
    { title: 'To', nodes: [{ id: 'b', kind: 'user', label: 'Ann Peeters', sub: 'ann@x', warn: true }] },
  ];
  const html = graphHtml({ columns, links: [{ from: 'a', to: 'b' }] });
  // The link comes first because the link layer is written before the nodes. It runs from a to b
  // and so carries the policy class of a.
  expect(captures(html, /class="(g[ln] .*?)"/g)).toEqual(['gl gl-policy', 'gn gn-policy', 'gn gn-user warn']);
  expect(wordsOf(html)).toBe('From | 1 | To | 1 | Head office | All staff | A. P. | a***@x');
});
