import { healthScore, scoreWord } from '../../../snapshot/health/score';
import type { HealthCheck } from '../../../snapshot/record';
import { useT } from '../../shell/language/useT';
import styles from './ScoreCaption.module.css';

/** Says what a score is worth: its word, and how many checks it rests on. */
export function ScoreCaption({ checks }: { readonly checks: readonly HealthCheck[] }) {
  const { reports, lang } = useT();
  const { score, coverage, total } = healthScore(checks);
  return (
    <p className={styles.caption}>
      {coverage > 0
        ? reports.health.caption(scoreWord(score, coverage, lang), coverage, total)
        : reports.health.noneAssessed}
    </p>
  );
}
