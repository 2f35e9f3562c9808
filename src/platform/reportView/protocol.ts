/** The first message of a frame to the page around it. "opened" brings the port that carries all further ones. */
export type Greeting = 'opened' | 'missing';

export interface Matches {
  /** Counted from 1; 0 when there is no match. */
  readonly active: number;
  readonly total: number;
}

export type KeyPress = Pick<KeyboardEvent, 'key' | 'code' | 'ctrlKey' | 'metaKey' | 'shiftKey' | 'altKey'>;

export type FindMove = 'first' | 'next' | 'previous';

export type ViewOrder =
  | { readonly kind: 'find'; readonly text: string; readonly move: FindMove }
  | { readonly kind: 'stopFinding' }
  | { readonly kind: 'print' };

export type ViewEvent =
  | { readonly kind: 'ready' }
  | { readonly kind: 'found'; readonly text: string; readonly matches: Matches }
  | { readonly kind: 'key'; readonly press: KeyPress };
