/**
 * Holds the selected node and a limited trail of earlier ones, in pure functions that return the
 * same object when nothing changes.
 */
const MAX_TRAIL = 31;

export interface Selection {
  readonly selected?: string;
  /** Earlier selections, newest last. */
  readonly trail: readonly string[];
}

export function pick(selection: Selection, ref: string, remember = true): Selection {
  const { selected, trail } = selection;
  if (ref === selected) return selection;
  // The slice drops the oldest step once the trail is full.
  return { selected: ref, trail: remember && selected ? [...trail, selected].slice(-MAX_TRAIL) : trail };
}

export function back(selection: Selection): Selection {
  const { trail } = selection;
  return trail.length > 0 ? { selected: trail.at(-1), trail: trail.slice(0, -1) } : selection;
}
