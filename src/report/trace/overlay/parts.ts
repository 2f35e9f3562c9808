/** The fixed elements of the overlay, as `shell.ts` writes them. */
export interface OverlayParts {
  readonly root: HTMLElement;
  readonly input: HTMLInputElement;
  readonly chips: HTMLElement;
  readonly period: HTMLElement;
  readonly counter: HTMLElement;
  readonly list: HTMLElement;
  readonly detail: HTMLElement;
}

/**
 * Gives all parts or none, so callers need not check single elements.
 */
export function findParts(): OverlayParts | undefined {
  // The order must match the destructuring below, because `map` keeps positions; a swapped pair of
  // ids would put elements under the wrong names without an error.
  const ids = ['tx', 'tx-q', 'tx-chips', 'tx-period', 'tx-count', 'tx-list', 'tx-detail'];
  const [root, input, chips, period, counter, list, detail] = ids.map((id) => document.getElementById(id));
  if (!(root && input instanceof HTMLInputElement && chips && period && counter && list && detail)) return undefined;
  return { root, input, chips, period, counter, list, detail };
}
