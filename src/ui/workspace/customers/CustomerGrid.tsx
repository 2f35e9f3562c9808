import { motion } from 'motion/react';
import { memo, useSyncExternalStore } from 'react';
import { inChunks } from '../../../core/collections';
import type { CustomerProfile } from '../../../core/profiles/record';
import { VirtualList } from '../../shell/kit/lists/VirtualList';
import { CustomerCard } from './CustomerCard';
import styles from './CustomerGrid.module.css';
import { useLatestExports } from './status/useLatestExports';

/** The window widths from which one more card fits across. */
const COLUMN_STEPS = [768, 1280, 1536];
const ROW_HEIGHT = 210;

const MemoCard = memo(CustomerCard);

function columnCount(): number {
  return 1 + COLUMN_STEPS.filter((width) => window.innerWidth >= width).length;
}

function onResize(notify: () => void): () => void {
  window.addEventListener('resize', notify);
  return () => window.removeEventListener('resize', notify);
}

/** Cut into rows here rather than by the style sheet, so that only the rows in view are drawn. */
export function CustomerGrid({ customers }: { readonly customers: readonly CustomerProfile[] }) {
  const latest = useLatestExports();
  const columns = useSyncExternalStore(onResize, columnCount);
  const rows = inChunks(customers, columns);
  return (
    // Cards come and go with scrolling and typing, which is no entrance.
    <motion.div initial={false} animate="show">
      <VirtualList items={rows} rowHeight={ROW_HEIGHT} overscan={2}>
        {(row) => (
          <div className={styles.row} style={{ gridTemplateColumns: `repeat(${columns}, 1fr)` }}>
            {row.map((profile) => (
              <MemoCard key={profile.id} profile={profile} last={latest.get(profile.id)} />
            ))}
          </div>
        )}
      </VirtualList>
    </motion.div>
  );
}
