/*
 * Shows an export while it runs: a ring with the percentage, the current step, the time that has
 * passed, the list of steps and the terminal lines. RunningView turns the progress record from the
 * store into one set of figures, which the ring, the data flow and the step indicator share, so
 * they agree with each other. The clock and the terminal read the store themselves, so a tick of
 * the clock redraws just the clock.
 */
import { Clock, KeyRound } from 'lucide-react';
import { useDeferredValue, useEffect, useState } from 'react';
import { ProgressRing } from '../../../shell/kit/figures/ProgressRing';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { formatDuration } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import { useStore } from '../../../shell/store/useStore';
import { stepLabel } from '../../steps';
import { TerminalPreview } from '../terminal/TerminalPreview';
import { DataFlow } from './DataFlow';
import { ProgressIndicator } from './ProgressIndicator';
import styles from './RunningView.module.css';
import { type RunFigures, runFigures } from './runFigures';

export function RunningView() {
  const t = useT();
  // The record is null until the first progress comes. The figures then say connecting, 0 percent
  // and a first step that is running.
  const figures = runFigures(useStore((state) => state.exportProgress));
  const { connecting, items, current, steps } = figures;
  // With no step running, the label falls back to the general busy text.
  const label = current ? stepLabel(current, t) : t.exporting.busy;
  return (
    <div className={styles.view}>
      <div className={styles.flow}>
        <DataFlow connecting={connecting} items={items} label={label} />
      </div>
      <Card className={styles.progress}>
        <div className={styles.summary}>
          <Dial figures={figures} />
          <div role="status">
            <p key={label} className={styles.current}>
              {label}
            </p>
            {connecting && <p className={styles.hint}>{t.exporting.loginHint}</p>}
          </div>
          <Elapsed />
        </div>
        <ProgressIndicator steps={steps} />
      </Card>
      <div className={styles.terminal}>
        <LiveTerminal />
      </div>
    </div>
  );
}

/**
 * The count leaves out failed and skipped steps: with 10 steps of which 1 failed, it ends at 9 of
 * 10.
 */
function Dial({ figures: { connecting, percent, done, steps } }: { readonly figures: RunFigures }) {
  const { exporting } = useT();
  return (
    <ProgressRing percent={percent} size={176} stroke={11} indeterminate={connecting}>
      <span className={styles.percent}>
        {connecting ? (
          <KeyRound size={32} color="var(--accent)" />
        ) : (
          <>
            {percent}
            <small>%</small>
          </>
        )}
      </span>
      <span className={styles.hint}>{connecting ? exporting.signingIn : exporting.stepsOf(done, steps.length)}</span>
    </ProgressRing>
  );
}

function Elapsed() {
  const startedAt = useStore((state) => state.exportStartedAt);
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    // Each tick reads the clock again instead of adding a second, so late ticks do not make the
    // time drift.
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, []);
  return (
    <p role="timer" className={styles.elapsed}>
      <Clock size={13} />
      {formatDuration(startedAt === null ? 0 : now - startedAt)}
    </p>
  );
}

/** On its own and deferred, so that a burst of lines holds up nothing else. */
function LiveTerminal() {
  const lines = useDeferredValue(useStore((state) => state.terminalLines));
  return <TerminalPreview lines={lines} live />;
}
