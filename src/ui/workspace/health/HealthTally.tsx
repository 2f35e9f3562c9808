/*
 * Shows how many checks have each severity, with an icon and a word beside the number. The word is
 * a function of the count, so a language can tell one from many.
 */
import { classes } from '../../../core/text';
import { healthTally } from '../../../snapshot/health/score';
import type { HealthCheck } from '../../../snapshot/record';
import { useT } from '../../shell/language/useT';
import styles from './HealthTally.module.css';
import { SeverityIcon } from './SeverityIcon';

/**
 * This is the order on screen. The first three are listed even at 0, but unknown only above 0. The
 * literal types let the compiler check the text keys built from them, such as failLower.
 */
const SEVERITIES = ['fail', 'warn', 'pass', 'unknown'] as const;

export interface HealthTallyProps {
  readonly checks: readonly HealthCheck[];
  readonly column?: boolean;
}

export function HealthTally({ checks, column = false }: HealthTallyProps) {
  const { health } = useT().reports;
  const tally = healthTally(checks);
  return (
    <ul className={classes(styles.tally, column && styles.column)}>
      {SEVERITIES.filter((severity) => severity !== 'unknown' || tally.unknown > 0).map((severity) => (
        <li key={severity} className={styles.entry}>
          <SeverityIcon severity={severity} size={15} />
          <b className={styles.count}>{tally[severity]}</b> {health[`${severity}Lower`](tally[severity])}
        </li>
      ))}
    </ul>
  );
}
