import type { CollectorName, Snapshot } from './record';

/** The first of the collectors that failed; what depends on it is not assessed rather than empty. */
export function firstFailedCollector(
  errors: Snapshot['errors'] | undefined,
  collectors: readonly CollectorName[],
): CollectorName | undefined {
  return collectors.find((collector) => errors?.[collector]);
}
