/*
 * Shows the customers as a card with a line of column heads above a virtual list of CustomerRow.
 * Heads and rows share the columns style and COUNT_COLUMNS, so the counts keep the same order in
 * both. The heads are hidden from screen readers, as each row carries its own count captions.
 */
import type { CustomerProfile } from '../../../core/profiles/record';
import { classes } from '../../../core/text';
import { Card } from '../../shell/kit/layout/cards/Card';
import { VirtualList } from '../../shell/kit/lists/VirtualList';
import { useT } from '../../shell/language/useT';
import styles from './CustomerList.module.css';
import { COUNT_COLUMNS, CustomerRow } from './CustomerRow';

/**
 * One height for all rows, so a change to what CustomerRow shows may need a change here.
 */
const ROW_HEIGHT = 63;

export function CustomerList({ customers }: { readonly customers: readonly CustomerProfile[] }) {
  const { profiles, shell } = useT();
  return (
    <Card pad={false} className={styles.card}>
      <div className={classes(styles.columns, styles.head)} aria-hidden>
        <span />
        <span>{shell.views.customer}</span>
        {COUNT_COLUMNS.map(({ head }) => (
          <span key={head} className={styles.countColumn}>
            {profiles[head]}
          </span>
        ))}
        <span className={styles.statusColumn}>{profiles.colStatus}</span>
      </div>
      <VirtualList items={customers} rowHeight={ROW_HEIGHT} keyOf={({ id }) => id}>
        {(profile) => <CustomerRow profile={profile} />}
      </VirtualList>
    </Card>
  );
}
