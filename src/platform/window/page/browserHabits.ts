import { isBrowserKey } from '../browserKeys';

/** Takes away what the browser itself would do with an event; the page's own handlers still get it. */
export function suppressBrowserHabits(): void {
  suppress('contextmenu', () => true);
  suppress('keydown', isBrowserKey);
  suppress('wheel', (event) => event.ctrlKey);
  // The browser opens a file or link that is dropped anywhere but in a text field.
  suppress('dragover', isStrayDrop);
  suppress('drop', isStrayDrop);
}

function suppress<Type extends keyof WindowEventMap>(type: Type, applies: (event: WindowEventMap[Type]) => boolean) {
  addEventListener(type, (event) => applies(event) && event.preventDefault(), { capture: true, passive: false });
}

function isStrayDrop({ target, dataTransfer }: DragEvent): boolean {
  if (!(target instanceof Element)) return true;
  return !target.matches(dataTransfer?.types.includes('Files') ? 'input[type=file]' : ':read-write');
}
