/*
 * Draws the phases of an export as numbered steps, with a tick for those that are done. The caller
 * supplies the position and whether the run failed; nothing is remembered here.
 */
import { Check } from 'lucide-react';
import { useT } from '../../shell/language/useT';
import styles from './PhaseStepper.module.css';
import { PHASES } from './phases';

export function PhaseStepper({ index, failed }: { readonly index: number; readonly failed: boolean }) {
  const { phases } = useT().exporting;
  // A failure colours only the active step; the ones before it stay 'ok'.
  const activeTone = failed ? 'fail' : 'accent';
  return (
    <ol className={styles.stepper}>
      {PHASES.map((phase, position) => {
        // With index 2 the first two steps are done, the third is active and the fourth has no
        // tone. An index equal to the number of phases makes all of them done and none active.
        const done = position < index;
        const active = position === index;
        const tone = done ? 'ok' : activeTone;
        return (
          <li
            key={phase}
            className={styles.phase}
            aria-current={active ? 'step' : undefined}
            data-tone={done || active ? tone : undefined}
          >
            {position > 0 && <span className={styles.connector} />}
            <span className={styles.pill}>
              <span className={styles.badge}>
                {done ? (
                  <Check size={11} strokeWidth={3.5} role="img" aria-label="✓" />
                ) : (
                  <span className={styles.number}>{position + 1}</span>
                )}
              </span>
              {phases[phase]}
            </span>
          </li>
        );
      })}
    </ol>
  );
}
