import { numberRef } from '../../../models/refs';
import type { ColumnGraph } from '../../../models/routing/columnGraph';
import type { EntryPoint, SimStep } from './engine/record';

export type Route = ReadonlySet<string> | undefined;

/** The blocks of the call graph that a call passes; nothing when there are none, so that none is dimmed. */
export function routeOf(entry: EntryPoint | undefined, steps: readonly SimStep[]): Route {
  const route = new Set(steps.flatMap(({ nodeId }) => nodeId ?? []));
  if (entry?.id.startsWith('+')) route.add(numberRef(entry.id));
  return route.size > 0 ? route : undefined;
}

/** A column of more than `room` blocks is cut short, so in such a graph the blocks of the route go on top. */
export function withRouteInView(graph: ColumnGraph, route: Route, room: number): ColumnGraph {
  if (!route || graph.columns.every(({ nodes }) => nodes.length <= room)) return graph;
  const columns = graph.columns.map(({ title, nodes }) => ({
    title,
    nodes: nodes.toSorted((a, b) => Number(route.has(b.id)) - Number(route.has(a.id))),
  }));
  return { ...graph, columns };
}
