import type { TraceIndex } from '../../../models/trace/engine/record';
import type { TraceEngine } from '../../../models/trace/engine/trace';
import type { TraceKind } from '../../../models/trace/pack/record';
import type { TracePageData } from '../pageData';

/** What the report page holds for the overlay; read once and never changed. */
export interface TracePage extends TracePageData {
  readonly engine: TraceEngine;
  readonly index: TraceIndex;
  readonly totals: { readonly attention: number; readonly unreachable: number };
}

/** None when the page was cut short or edited; the report then simply reads without search. */
export function readTracePage(): TracePage | undefined {
  const engine = (globalThis as { QUA_TRACE_CORE?: TraceEngine }).QUA_TRACE_CORE;
  const { pack, t, icons } = pageData();
  if (!engine || !pack || !t || !icons) return undefined;
  const totals = {
    attention: pack.nodes.filter((node) => node.warn).length,
    unreachable: pack.nodes.filter((node) => node.group === 'unused').length,
  };
  return { pack, t, icons, engine, index: engine.prepare(pack), totals };
}

function pageData(): Partial<TracePageData> {
  try {
    return JSON.parse(document.getElementById('qua-trace-data')?.textContent ?? '') ?? {};
  } catch {
    return {};
  }
}

export function countOfKinds({ index }: TracePage, kinds: readonly TraceKind[]): number {
  return kinds.reduce((sum, kind) => sum + (index.hayByKind.get(kind)?.length ?? 0), 0);
}

/** The one node at which calls are ended, if any call is. */
export function callEndRef({ index }: TracePage): string | undefined {
  return index.hayByKind.get('disconnect')?.[0]?.node.ref;
}
