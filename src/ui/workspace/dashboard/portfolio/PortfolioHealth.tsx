/*
 * Ranks the customers by the health score of their latest export, lowest first, with the average
 * beside the title. PortfolioHealth computes the ranking on each render and starts reading a
 * snapshot for an entry whose tally is not stored. When that answer arrives the scores are
 * computed again, so rows can change places. PortfolioHealthRow draws one customer and asks
 * knownHealth for the same figures the ranking used.
 */
import { HeartPulse } from 'lucide-react';
import { motion } from 'motion/react';
import { type HistoryEntry, isDemoExport } from '../../../../core/history/record';
import type { CustomerProfile } from '../../../../core/profiles/record';
import { ease, spring, staggerDelay } from '../../../shell/appearance/motion';
import { snapshotState, useSnapshot } from '../../../shell/boot/useSnapshot';
import { Avatar } from '../../../shell/kit/brand/Avatar';
import { Meter } from '../../../shell/kit/figures/Meter';
import { MiniRing } from '../../../shell/kit/figures/MiniRing';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../../shell/kit/layout/cards/CardHeader';
import { scoreTone } from '../../../shell/kit/tone';
import { useT } from '../../../shell/language/useT';
import { store, useStore } from '../../../shell/store/useStore';
import { useLatestExports } from '../../customers/status/useLatestExports';
import { knownHealth } from '../../health/useHealth';
import { CardNote } from '../CardNote';
import { averageScore, healthRanking } from './healthRanking';
import styles from './PortfolioHealth.module.css';

/**
 * Cuts the rows drawn, not the average or the reading of snapshots, which both go through the
 * whole ranking.
 */
const ROW_LIMIT = 7;

export function PortfolioHealth() {
  const { dashboard } = useT();
  const profiles = useStore((state) => state.profiles);
  // Customers without an export are absent, so an empty ranking means there is nothing to assess,
  // not that all is well.
  const ranking = healthRanking(profiles, useLatestExports());
  // Null until some score is known. The ring is therefore tested against null, as 0 is a real
  // average that must be shown.
  const average = averageScore(ranking);
  // Entries without a tally are read one by one: each answer draws the card again, which asks for the next.
  useSnapshot(ranking.find(({ entry }) => !entry.health && snapshotState(entry.jsonPath).loading)?.entry.jsonPath);
  return (
    <Card>
      <CardHeader
        icon={HeartPulse}
        title={dashboard.healthTitle}
        subtitle={dashboard.healthSub}
        actions={average !== null && <MiniRing score={average} size={42} label={dashboard.averageScore(average)} />}
      />
      {ranking.length === 0 ? (
        <CardNote>{dashboard.nothingToAssess}</CardNote>
      ) : (
        <ol className={styles.rows}>
          {ranking.slice(0, ROW_LIMIT).map(({ profile, entry }, index) => (
            <PortfolioHealthRow key={profile.id} profile={profile} entry={entry} index={index} />
          ))}
        </ol>
      )}
    </Card>
  );
}

export interface PortfolioHealthRowProps {
  readonly profile: CustomerProfile;
  readonly entry: HistoryEntry;
  readonly index: number;
}

/**
 * Exported with its own props, so it can be drawn outside the card. The index gives both the delay
 * of the entrance and the signal that the row has moved.
 */
export function PortfolioHealthRow({ profile, entry, index }: PortfolioHealthRowProps) {
  const { dashboard, customer } = useT();
  // The two are unknown in different cases: without a tally the line shows an ellipsis, while a
  // tally of nothing but unknown checks has a text and still no score.
  const { tally, score } = knownHealth(entry);
  // Later rows start later. The meter adds a tenth of a second to this, so it fills after its row
  // has begun to appear.
  const delay = staggerDelay(index, 0.05);
  // layoutDependency makes Motion measure the row when its index changes and not on each render.
  // The move has a spring of its own, so it is not held back by the entrance delay. An unknown
  // score draws an empty bar without a tone, which keeps it apart from a score of 0.
  return (
    <motion.li
      layout="position"
      layoutDependency={index}
      initial={{ opacity: 0, x: -8 }}
      animate={{ opacity: 1, x: 0 }}
      transition={{ duration: 0.36, ease, delay, layout: spring }}
    >
      <button type="button" className={styles.row} onClick={() => store().openCustomer(profile.id)}>
        <Avatar profile={profile} size={30} />
        <span className={styles.middle}>
          <span className="truncate">{profile.name}</span>
          <span className={styles.tally}>
            {isDemoExport(entry) && `${customer.demoData} · `}
            {tally ? dashboard.healthLine(tally.fail, tally.warn, tally.unknown ?? 0) : '…'}
          </span>
          <Meter
            className={styles.bar}
            value={score ?? 0}
            max={100}
            tone={score === null ? undefined : scoreTone(score)}
            delay={0.1 + delay}
          />
        </span>
        <MiniRing score={score} size={34} stroke={3.5} />
      </button>
    </motion.li>
  );
}
