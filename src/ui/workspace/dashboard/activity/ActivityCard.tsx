/*
 * Lists the first exports of the history as a timeline, or a note when there are none.
 * ActivityCard limits the list and offers the way to the full one; each ActivityItem opens its
 * report in the viewer and marks exports that need a reservation.
 */
import { Activity, ArrowRight } from 'lucide-react';
import { motion } from 'motion/react';
import { type HistoryEntry, isDemoExport } from '../../../../core/history/record';
import { classes } from '../../../../core/text';
import { knownCounts } from '../../../../snapshot/counts';
import { itemVariants, listVariants } from '../../../shell/appearance/motion';
import { Button } from '../../../shell/kit/controls/Button';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../../shell/kit/layout/cards/CardHeader';
import { formatNumber, relativeTime } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import { store, useStore } from '../../../shell/store/useStore';
import { CardNote } from '../CardNote';
import styles from './ActivityCard.module.css';

const ITEM_LIMIT = 7;

export function ActivityCard() {
  const { dashboard } = useT();
  // Taken in the order of the store and not sorted here, so the first seven entries there are the
  // ones that show.
  const history = useStore((state) => state.history);
  // With 7 entries nothing is left out and this is false, which renders nothing; the eighth brings
  // the button.
  const toAll = history.length > ITEM_LIMIT && (
    <Button variant="ghost" size="sm" onClick={() => store().setView('reports')}>
      {dashboard.all}
      <ArrowRight />
    </Button>
  );
  return (
    <Card>
      <CardHeader icon={Activity} title={dashboard.activity} subtitle={dashboard.activitySub} actions={toAll} />
      {history.length === 0 ? (
        <CardNote>{dashboard.noExportsRun}</CardNote>
      ) : (
        <motion.ol className={styles.timeline} variants={listVariants} initial="hidden" animate="show">
          {history.slice(0, ITEM_LIMIT).map((entry) => (
            <ActivityItem key={entry.id} entry={entry} />
          ))}
        </motion.ol>
      )}
    </Card>
  );
}

function ActivityItem({ entry }: { readonly entry: HistoryEntry }) {
  const { customer, dashboard } = useT();
  const { id, htmlPath, customerName, createdAt, partial } = entry;
  const { autoAttendants, callQueues, users } = knownCounts(entry);
  // A demo export reads as demo data even if it is partial too. A complete, real export gives a
  // falsy value, which drops both the marker's style and the note below.
  const reservation = isDemoExport(entry) ? customer.demoData : partial && dashboard.partialLower;
  // The item sets no initial or animate of its own: motion passes "hidden" and "show" down from
  // the list, and that is what lets the list time its items.
  return (
    <motion.li className={styles.item} variants={itemVariants}>
      <button type="button" className={styles.opener} onClick={() => store().openViewer(htmlPath, id)}>
        <span className={classes(styles.marker, reservation && styles.partial)} />
        <span className={classes(styles.name, 'truncate')}>{customerName}</span>
        <span className="faint">{relativeTime(createdAt)}</span>
        <span className={styles.figures}>
          {dashboard.activityLine(formatNumber(autoAttendants), formatNumber(callQueues), formatNumber(users))}
          {reservation && (
            <>
              {' · '}
              <span className={styles.partial}>{reservation}</span>
            </>
          )}
          <ArrowRight size={13} className={styles.arrow} />
        </span>
      </button>
    </motion.li>
  );
}
