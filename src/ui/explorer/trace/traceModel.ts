/*
 * Builds the trace pack of a snapshot in one language, indexes it and takes the totals from that
 * same index, all behind cachedModel.
 */
import type { Lang } from '../../../core/languages';
import { cachedModel } from '../../../models/modelCache';
import { traceTotals } from '../../../models/trace/browsing';
import { prepare } from '../../../models/trace/engine/search/prepare';
import { buildTracePack } from '../../../models/trace/pack/build';

export const traceModelOf = cachedModel((snapshot, lang: Lang) => {
  const ix = prepare(buildTracePack(snapshot, lang));
  return { ix, totals: traceTotals(ix) };
});
