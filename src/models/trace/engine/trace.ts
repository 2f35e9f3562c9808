import { digits, fold } from './folding';
import { entries, inbound } from './inbound';
import { outbound } from './outbound';
import { pathText } from './pathText';
import { prepare } from './prepare';
import { queryDigits } from './query';
import { ORDER, search } from './search';
import { periodOk } from './steps';

export type TraceEngine = ReturnType<typeof traceCore>;

/** Searches and walks a trace pack. All that it imports is bundled into every report page, so keep that small. */
export function traceCore() {
  return { fold, digits, queryDigits, prepare, search, periodOk, inbound, outbound, entries, pathText, ORDER } as const;
}

export const trace: TraceEngine = /* @__PURE__ */ traceCore();
