/*
 * Lays out a customer's overview from the export history. The first entry that exportsThatCount
 * returns decides between a full picture of the latest export and a prompt to make one; the
 * exports and the contact follow in both cases. LatestExport loads the snapshot once and shares it
 * between the bar and the health card, while the timeline, the figures and the trend work from the
 * history entries alone.
 */
import { Play } from 'lucide-react';
import { motion } from 'motion/react';
import { exportsThatCount, type HistoryEntry } from '../../../../core/history/record';
import type { CustomerProfile } from '../../../../core/profiles/record';
import { classes } from '../../../../core/text';
import { knownCounts } from '../../../../snapshot/counts';
import { itemVariants } from '../../../shell/appearance/motion';
import { useSnapshot } from '../../../shell/boot/useSnapshot';
import { Button } from '../../../shell/kit/controls/Button';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { catchFocus } from '../../../shell/kit/layout/catchFocus';
import { EmptyState } from '../../../shell/kit/layout/EmptyState';
import { useT } from '../../../shell/language/useT';
import { countsBefore, previousExport } from '../../../shell/store/history';
import { store } from '../../../shell/store/useStore';
import { ExportsCard } from '../exports/ExportsCard';
import { SnapshotTimeline } from '../exports/SnapshotTimeline';
import { ContactCard } from './ContactCard';
import { HealthCard } from './HealthCard';
import { KeyFigures } from './KeyFigures';
import styles from './Overview.module.css';
import { SnapshotBar } from './SnapshotBar';
import { TrendCard, type TrendCardProps } from './TrendCard';

export function Overview({ profile, exports, ...trend }: TrendCardProps & { readonly profile: CustomerProfile }) {
  // Two lists are in use: this one feeds the latest export, the timeline, the figures and the
  // trend, while ExportsCard gets the full one, so an export left out here is still listed there.
  // If this list is empty, latest is undefined and FirstExport is drawn.
  const shown = exportsThatCount(exports);
  const [latest] = shown;
  return (
    <>
      {latest ? <LatestExport latest={latest} exports={shown} {...trend} /> : <FirstExport profileId={profile.id} />}
      <motion.div className={classes(styles.pair, styles.uneven)} variants={itemVariants}>
        <ExportsCard profileId={profile.id} exports={exports} />
        <ContactCard profile={profile} />
      </motion.div>
    </>
  );
}

function LatestExport({ latest, ...trend }: TrendCardProps & { readonly latest: HistoryEntry }) {
  // Only the bar and the health card depend on this load. The rest is drawn at once from the entry
  // and from trend.exports, in which previousExport also looks for the predecessor.
  const loaded = useSnapshot(latest.jsonPath);
  return (
    <>
      <SnapshotBar entry={latest} snapshot={loaded.snapshot} />
      <SnapshotTimeline exports={trend.exports} />
      <KeyFigures counts={knownCounts(latest)} previous={countsBefore(latest, previousExport(latest, trend.exports))} />
      <motion.div className={styles.pair} variants={itemVariants}>
        <TrendCard {...trend} />
        <HealthCard checkedAt={latest.createdAt} {...loaded} />
      </motion.div>
    </>
  );
}

/**
 * As an imported value, catchFocus is the same ref at each draw. A function written inline would
 * be called again by React at every redraw of the button.
 */
function FirstExport({ profileId }: { readonly profileId: string }) {
  const { customer } = useT();
  const start = (
    <Button ref={catchFocus} onClick={() => store().prepareExport(profileId)}>
      <Play />
      {customer.firstExport}
    </Button>
  );
  return (
    <Card>
      <EmptyState compact icon={Play} title={customer.noExportTitle} body={customer.noExportBody} action={start} />
    </Card>
  );
}
