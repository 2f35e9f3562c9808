/*
 * Keeps the target resolver, the call graph and the circuit for each snapshot, the last two also
 * by period and language. Callers share the same object, so they must not change it.
 */
import type { Lang } from '../../core/languages';
import { buildCallFlow } from '../../models/circuit/build';
import type { PeriodFilter } from '../../models/circuit/model';
import { targetResolver } from '../../models/circuit/targets';
import { callGraph } from './graph/callGraph';
import { cachedModel } from './modelCache';

export const targetsOf = cachedModel(targetResolver);

export const callGraphOf = cachedModel((snapshot, period: PeriodFilter, lang: Lang) =>
  callGraph(snapshot, period, lang),
);

export const circuitOf = cachedModel((snapshot, period: PeriodFilter, lang: Lang) =>
  buildCallFlow(snapshot, period, lang),
);
