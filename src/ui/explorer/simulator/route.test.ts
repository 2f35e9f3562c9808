/*
 * Checks which blocks a simulated call lights up in the call graph, and that those blocks move to
 * the top of a column that is too long.
 */
import { expect, it } from 'vitest';
import type { SimStep } from './engine/record';
import { routeOf, withRouteInView } from './route';

it('lights the visited blocks and the dialled number, and dims nothing when there are none', () => {
  const entry = (label: string) => ({ id: label, label, sub: '' });
  const visit: SimStep = { kind: 'queue', title: '', nodeId: 'cq:1' };
  expect(routeOf(entry('+321'), [])).toEqual(new Set(['n:+321']));
  expect(routeOf(entry('Front door'), [visit, visit])).toEqual(new Set(['cq:1']));
  expect(routeOf(entry('Front door'), [{ kind: 'end', title: '' }])).toBeUndefined();
});

// With room for 3, b and d are on the route and go before a and c; within each pair the old order
// stays. With room for 4 the column fits and is left alone.
it.each([
  [4, 'abcd'],
  [3, 'bdac'],
])('with room for %i blocks a column reads %s', (room, order) => {
  const nodes = [...'abcd'].map((id) => ({ id, kind: 'cq', label: id }));
  const { columns } = withRouteInView({ columns: [{ title: '', nodes }], links: [] }, new Set('db'), room);
  expect(columns[0]?.nodes.map(({ id }) => id).join('')).toBe(order);
});
