import type { ReactNode } from 'react';
import { formatNumber } from '../shell/language/format';
import { useT } from '../shell/language/useT';

const DRAWN_ITEMS = 100;

interface FirstOfProps<Item> {
  readonly items: readonly Item[];
  readonly children: (item: Item, place: number) => ReactNode;
}

/** A list that is short on a device, but that a file can make long enough to freeze the window. */
export function FirstOf<Item>({ items, children }: FirstOfProps<Item>) {
  return (
    <>
      {items.slice(0, DRAWN_ITEMS).map(children)}
      <ShownOf shown={DRAWN_ITEMS} total={items.length} />
    </>
  );
}

interface ShownOfProps {
  /** What is counted, unless the place makes that plain. */
  readonly label?: string;
  readonly shown: number;
  readonly total: number;
}

/** Says that some are left out, if they are. */
export function ShownOf({ label, shown, total }: ShownOfProps) {
  const { common } = useT();
  if (total <= shown) return null;
  return (
    <div className="faint">
      {label && `${label} · `}
      {common.shownOf(formatNumber(shown), formatNumber(total))}
    </div>
  );
}
