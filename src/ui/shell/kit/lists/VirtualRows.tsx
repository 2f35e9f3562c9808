import type { ComponentProps } from 'react';
import styles from './Table.module.css';
import { useVirtualRows, type VirtualProps } from './useVirtualRows';

export interface VirtualRowsProps<Item> extends VirtualProps<Item> {
  readonly rowProps?: (item: Item, index: number) => ComponentProps<'tr'>;
}

/** The body of a `Table` that draws only what is seen. The children give the cells of one row. */
export function VirtualRows<Item>({ children, rowProps, ...source }: VirtualRowsProps<Item>) {
  const { listRef, rows, before, after } = useVirtualRows(source);
  return (
    <tbody ref={listRef} className={styles.virtual}>
      {before > 0 && <tr style={{ height: before }} />}
      {rows.map(({ item, index, key, measured }) => (
        <tr key={key} {...rowProps?.(item, index)} {...measured}>
          {children(item, index)}
        </tr>
      ))}
      {after > 0 && <tr style={{ height: after }} />}
    </tbody>
  );
}
