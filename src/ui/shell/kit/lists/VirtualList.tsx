import { classes } from '../../../../core/text';
import { useVirtualRows, type VirtualProps } from './useVirtualRows';
import styles from './VirtualList.module.css';

/** A list that draws only what is seen. It does not scroll itself, but follows the nearest ancestor that does. */
export function VirtualList<Item>({
  children,
  className,
  ...source
}: VirtualProps<Item> & { readonly className?: string }) {
  const { listRef, rows, before, after } = useVirtualRows(source);
  return (
    <ul ref={listRef} className={classes(styles.list, className)} style={{ paddingTop: before, paddingBottom: after }}>
      {rows.map(({ item, index, key, measured }) => (
        <li key={key} className={styles.row} aria-posinset={index + 1} aria-setsize={source.items.length} {...measured}>
          {children(item, index)}
        </li>
      ))}
    </ul>
  );
}
