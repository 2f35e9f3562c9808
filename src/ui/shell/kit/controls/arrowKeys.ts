import type { KeyboardEvent } from 'react';

const STEPS = {
  row: new Map([
    ['ArrowLeft', -1],
    ['ArrowRight', 1],
  ]),
  column: new Map([
    ['ArrowUp', -1],
    ['ArrowDown', 1],
  ]),
} as const;

type Direction = keyof typeof STEPS;

/** Where a key leads among `count` items, going round at the ends. `current` is -1 while none has the focus. */
export function indexAfterKey(key: string, direction: Direction, current: number, count: number): number | undefined {
  if (key === 'Home') return 0;
  if (key === 'End') return count - 1;
  const step = STEPS[direction].get(key);
  if (step === undefined) return undefined;
  return (Math.max(current + step, -1) + count) % count;
}

/** Moves the focus among the enabled buttons of `group`. Keys with a modifier are left to the hotkeys. */
export function moveFocus(event: KeyboardEvent, group: Element, direction: Direction): void {
  if (event.altKey || event.ctrlKey || event.metaKey) return;
  const buttons = [...group.querySelectorAll<HTMLElement>('button:enabled')];
  const current = buttons.findIndex((button) => button.matches(':focus'));
  const next = indexAfterKey(event.key, direction, current, buttons.length);
  if (next === undefined) return;
  event.preventDefault();
  event.stopPropagation();
  buttons[next]?.focus();
  // Sideways, the browser leaves a button that is partly in view where it is.
  if (direction === 'row') buttons[next]?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}
