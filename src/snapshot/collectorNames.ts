import type { Lang } from '../core/languages';
import { collectorError } from '../core/messages/collectorErrors';
import { L } from '../core/messages/logic';
import { capitalised } from '../core/text';
import { entryOf } from '../core/values';
import type { Snapshot } from './record';

/** As it stands in a sentence. Older snapshots can name a collector by its file. */
export function collectorName(collector: string, lang: Lang): string {
  const key = collector.replace(/\.json$/, '');
  return entryOf(L(lang).collectors, key) ?? key;
}

/** What a partial snapshot lacks; empty for a complete one. */
export function failedCollectorNames(errors: Snapshot['errors'], lang: Lang): string {
  return Object.keys(errors)
    .map((collector) => collectorName(collector, lang))
    .join(', ');
}

/** The same one by one, each with the reason. */
export function collectorFailures(errors: Snapshot['errors'], lang: Lang): { name: string; error: string }[] {
  return Object.entries(errors).map(([collector, error]) => ({
    name: capitalised(collectorName(collector, lang)),
    error: collectorError(error, lang),
  }));
}
