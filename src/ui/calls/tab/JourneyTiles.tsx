/*
 * Turns the statistics of a window into a row of tiles with animated figures. A plain function
 * first builds the list of figures, and the component then adds labels, colours and notes. Some
 * figures are taken as they are, others are added up from the counts by outcome.
 */
import { motion } from 'motion/react';
import type { JourneyStats } from '../../../calls/journeys/analysis/stats';
import type { OutcomeClass } from '../../../calls/journeys/vocabulary';
import type { CallTexts } from '../../../calls/texts/callTexts';
import { itemVariants, listVariants } from '../../shell/appearance/motion';
import { CountUp } from '../../shell/kit/figures/CountUp';
import type { Tone } from '../../shell/kit/tone';
import { useCallText } from '../display/useCallText';
import type { WindowOverview } from '../worker/protocol';
import styles from './cards.module.css';

interface Tile {
  /**
   * Serves as the key of the label and of the React element, so no two tiles may share one.
   */
  readonly key: keyof CallTexts['stats'];
  readonly value: number;
  /**
   * Applies only to a value above zero: a window with no technical failures shows a plain 0, not
   * one coloured as a failure.
   */
  readonly tone?: Tone;
}

function tilesOf(stats: JourneyStats): Tile[] {
  // An outcome that did not occur may have no entry, and it counts as 0.
  const count = (cls: OutcomeClass) => stats.byOutcome[cls] ?? 0;
  // Three outcomes share the overflow tile: 2 overflows, 1 timeout and no entry for missing agents
  // make 3. The answered tile does not use the outcome counts but the separate figure for known
  // agents.
  return [
    { key: 'journeys', value: stats.journeys },
    { key: 'legs', value: stats.legs },
    { key: 'answered', value: stats.answeredByKnownAgent, tone: 'ok' },
    { key: 'abandoned', value: count('abandoned'), tone: 'warn' },
    { key: 'overflowTimeout', value: count('overflow') + count('timeout') + count('no-agents'), tone: 'warn' },
    { key: 'technical', value: stats.technicalFailures, tone: 'fail' },
    { key: 'unknown', value: count('unknown') },
    { key: 'provisional', value: stats.provisional },
  ];
}

export function JourneyTiles({ overview }: { readonly overview: WindowOverview }) {
  const texts = useCallText();
  return (
    <div>
      <motion.dl className={styles.tiles} variants={listVariants} initial="hidden" animate="show">
        {tilesOf(overview.stats).map(({ key, value, tone }) => (
          <motion.div key={key} className={styles.tile} variants={itemVariants}>
            <dt>{texts.stats[key]}</dt>
            <dd data-tone={value > 0 ? tone : undefined}>
              <CountUp value={value} />
            </dd>
          </motion.div>
        ))}
      </motion.dl>
      <p className={styles.note}>{texts.statsNote}</p>
      {overview.countsTwice && <p className={styles.note}>{texts.countedTwice}</p>}
    </div>
  );
}
