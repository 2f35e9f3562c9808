import { motion } from 'motion/react';
import { type ReactNode, useMemo } from 'react';
import { inChunks } from '../../../../core/collections';
import { itemVariants, STAGGERED_ITEMS, staggerDelay } from '../../appearance/motion';
import { useWidth } from '../layout/useWidth';
import styles from './VirtualGrid.module.css';
import { VirtualList } from './VirtualList';

export interface VirtualGridProps<Item> {
  readonly items: readonly Item[];
  /** A fair guess in pixels. */
  readonly rowHeight: number;
  /** There are as many columns as fit at this width; one without it. */
  readonly columnWidth?: number;
  /** Less room between the items: for rows rather than cards. */
  readonly dense?: boolean;
  readonly children: (item: Item) => ReactNode;
}

/** How far beyond the view rows are drawn, in pixels. */
const REACH = 1000;

/** Cards or rows that enter one after another. Only what is near the view is drawn. */
export function VirtualGrid<Item>({ items, rowHeight, columnWidth, dense, children }: VirtualGridProps<Item>) {
  const [boxRef, width] = useWidth();
  const columns = columnWidth ? Math.max(1, Math.floor(width / columnWidth)) : 1;
  const rows = useMemo(() => inRowsOf(columns, items), [columns, items]);
  return (
    <div ref={boxRef} className={styles.grid} data-dense={dense || undefined}>
      <VirtualList items={rows} rowHeight={rowHeight} overscan={Math.ceil(REACH / rowHeight)}>
        {(row, rowIndex) => (
          <div className={styles.row} style={{ gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))` }}>
            {row.map(({ item, index }) => (
              <motion.div
                key={index}
                className={styles.cell}
                initial={rowIndex < STAGGERED_ITEMS && itemVariants.hidden}
                animate={{
                  ...itemVariants.show,
                  transition: { ...itemVariants.show.transition, delay: staggerDelay(index) },
                }}
              >
                {children(item)}
              </motion.div>
            ))}
          </div>
        )}
      </VirtualList>
    </div>
  );
}

function inRowsOf<Item>(columns: number, items: readonly Item[]) {
  const placed = items.map((item, index) => ({ item, index }));
  return inChunks(placed, columns);
}
