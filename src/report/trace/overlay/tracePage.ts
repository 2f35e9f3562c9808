import { parseOrNothing } from '../../../core/values';
import { type TraceTotals, traceTotals } from '../../../models/trace/browsing';
import type { TraceIndex } from '../../../models/trace/engine/record';
import type { TraceEngine } from '../../../models/trace/engine/trace';
import type { TracePageData } from '../pageData';

/** What the report page holds for the overlay; read once and never changed. */
export interface TracePage extends TracePageData {
  readonly engine: TraceEngine;
  readonly index: TraceIndex;
  readonly totals: TraceTotals;
}

/** None when the page was cut short or edited; the report then simply reads without search. */
export function readTracePage(): TracePage | undefined {
  const engine = (globalThis as { QUA_TRACE_CORE?: TraceEngine }).QUA_TRACE_CORE;
  const { pack, t, icons } = pageData();
  if (!engine || !pack || !t || !icons) return undefined;
  const index = engine.prepare(pack);
  return { pack, t, icons, engine, index, totals: traceTotals(index) };
}

/** A count as the report's language writes it; the texts of that language are not at hand in the page. */
export function grouped(count: number): string {
  return count.toLocaleString(document.documentElement.lang);
}

function pageData(): Partial<TracePageData> {
  return parseOrNothing(document.getElementById('qua-trace-data')?.textContent ?? '') ?? {};
}
