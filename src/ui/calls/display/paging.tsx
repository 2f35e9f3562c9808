import { type MouseEvent, type ReactNode, useState } from 'react';
import { Button } from '../../shell/kit/controls/Button';
import styles from './paging.module.css';
import { useCallText } from './useCallText';

export const PAGE = 150;

export function MoreButton({ hidden, onClick }: { readonly hidden: number; readonly onClick: () => void }) {
  function showMore({ currentTarget }: MouseEvent) {
    // The button goes with the last page, so its section takes the focus.
    if (hidden <= PAGE) currentTarget.closest<HTMLElement>('section[tabindex]')?.focus({ preventScroll: true });
    onClick();
  }
  return (
    <Button variant="secondary" size="sm" onClick={showMore}>
      {useCallText().more(Math.min(PAGE, hidden))}
    </Button>
  );
}

/** The first page of a list, and the button that adds the next. Rows that share an id make journeys of thousands of legs. */
export function usePages<Item>(items: readonly Item[]): [shown: readonly Item[], more: ReactNode] {
  const [limit, setLimit] = useState(PAGE);
  if (items.length <= limit) return [items, null];
  const more = (
    <div className={styles.more}>
      <MoreButton hidden={items.length - limit} onClick={() => setLimit(limit + PAGE)} />
    </div>
  );
  return [items.slice(0, limit), more];
}
