import { oncePer } from '../core/collections';
import { isMasking } from '../markup/masking';
import type { Snapshot } from '../snapshot/record';

/**
 * `build`, run once for each snapshot and each choice of its other arguments (language, period): a tab that is opened
 * again shows at once, and a report's chapters share their models. A snapshot never changes, and they go with it.
 * A masked report has models of its own, whose menu keys name nobody.
 */
export function cachedModel<Choices extends readonly string[], Model>(
  build: (snapshot: Snapshot, ...choices: Choices) => Model,
): (snapshot: Snapshot, ...choices: Choices) => Model {
  const modelsOf = oncePer<Snapshot, Map<string, Model>>(() => new Map());
  return (snapshot, ...choices) => {
    const models = modelsOf(snapshot);
    const key = JSON.stringify([isMasking(), ...choices]);
    const model = models.get(key) ?? build(snapshot, ...choices);
    models.set(key, model);
    return model;
  };
}
