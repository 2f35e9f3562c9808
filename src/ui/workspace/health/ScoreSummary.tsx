import { healthScore } from '../../../snapshot/health/score';
import type { HealthCheck } from '../../../snapshot/record';
import { ProgressRing } from '../../shell/kit/figures/ProgressRing';
import { scoreTone } from '../../shell/kit/tone';
import { useT } from '../../shell/language/useT';
import { HealthTally } from './HealthTally';
import { ScoreCaption } from './ScoreCaption';
import styles from './ScoreSummary.module.css';

interface ScoreSummaryProps {
  readonly checks: readonly HealthCheck[];
  /** Draws a faint ring with a dash in place of the score. */
  readonly blank?: boolean;
}

/** The health score in a ring, beside the checks that it comes from. */
export function ScoreSummary({ checks, blank = false }: ScoreSummaryProps) {
  const { customer } = useT();
  const { score } = healthScore(checks);
  return (
    <div className={styles.summary}>
      <ProgressRing percent={score} size={104} stroke={9} color={`var(--${blank ? 'faint' : scoreTone(score)})`}>
        <div className={styles.centre}>
          <b className="nums">{blank ? '–' : score}</b>
          <span className="eyebrow">{customer.score}</span>
        </div>
      </ProgressRing>
      <div className={styles.words}>
        <HealthTally checks={checks} column />
        <ScoreCaption checks={checks} />
      </div>
    </div>
  );
}
