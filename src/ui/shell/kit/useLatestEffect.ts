import { type DependencyList, type EffectCallback, useEffect } from 'react';

/** Wraps what is done with an answer, so that nothing is done with a late one. */
type Latest = <Args extends unknown[], Result>(act: (...args: Args) => Result) => (...args: Args) => Result | undefined;

/** An effect that asks for something. An answer is late once `deps` have changed, or the component has gone. */
export function useLatestEffect(ask: (latest: Latest) => ReturnType<EffectCallback>, deps: DependencyList): void {
  useEffect(() => {
    let wanted = true;
    const end = ask(
      (act) =>
        (...args) =>
          wanted ? act(...args) : undefined,
    );
    return () => {
      wanted = false;
      end?.();
    };
    // biome-ignore lint/correctness/useExhaustiveDependencies: the linter checks the list of each caller
  }, deps);
}
