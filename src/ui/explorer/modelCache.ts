import type { Snapshot } from '../../snapshot/record';

/**
 * `build`, run once for each snapshot and each choice of its other arguments (language, period), so that a tab that is
 * opened again shows at once. A snapshot never changes, and its models are forgotten together with it.
 */
export function cachedModel<Choices extends readonly string[], Model>(
  build: (snapshot: Snapshot, ...choices: Choices) => Model,
): (snapshot: Snapshot, ...choices: Choices) => Model {
  const bySnapshot = new WeakMap<Snapshot, Map<string, Model>>();
  return (snapshot, ...choices) => {
    const models = bySnapshot.get(snapshot) ?? new Map<string, Model>();
    const key = JSON.stringify(choices);
    const model = models.get(key) ?? build(snapshot, ...choices);
    bySnapshot.set(snapshot, models.set(key, model));
    return model;
  };
}
