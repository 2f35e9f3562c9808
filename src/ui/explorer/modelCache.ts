import { oncePer } from '../../core/collections';
import type { Snapshot } from '../../snapshot/record';

/**
 * `build`, run once for each snapshot and each choice of its other arguments (language, period), so that a tab that is
 * opened again shows at once. A snapshot never changes, and its models are forgotten together with it.
 */
export function cachedModel<Choices extends readonly string[], Model>(
  build: (snapshot: Snapshot, ...choices: Choices) => Model,
): (snapshot: Snapshot, ...choices: Choices) => Model {
  const modelsOf = oncePer<Snapshot, Map<string, Model>>(() => new Map());
  return (snapshot, ...choices) => {
    const models = modelsOf(snapshot);
    const key = JSON.stringify(choices);
    const model = models.get(key) ?? build(snapshot, ...choices);
    models.set(key, model);
    return model;
  };
}
