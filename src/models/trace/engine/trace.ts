import { digits, fold } from './search/folding';
import { prepare } from './search/prepare';
import { queryDigits } from './search/query';
import { ORDER, search } from './search/search';
import { entries, inbound } from './walks/inbound';
import { outbound } from './walks/outbound';
import { pathText } from './walks/pathText';
import { periodOk } from './walks/steps';

export type TraceEngine = ReturnType<typeof traceCore>;

/** Searches and walks a trace pack. All that it imports is bundled into every report page, so keep that small. */
export function traceCore() {
  return { fold, digits, queryDigits, prepare, search, periodOk, inbound, outbound, entries, pathText, ORDER } as const;
}

export const trace: TraceEngine = /* @__PURE__ */ traceCore();
