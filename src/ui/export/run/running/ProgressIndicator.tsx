/*
 * Draws the steps of an export as an ordered list, with a glyph for the status, a label, an error
 * text if there is one and a count. The status of a step drives its row: it selects glyph and tone
 * from two tables and marks the running step for assistive technology.
 */
import { Check, Minus, X } from 'lucide-react';
import type { ReactNode } from 'react';
import type { ExportStep, StepStatus } from '../../../../snapshot/collection/progress';
import { Spinner } from '../../../shell/kit/controls/Spinner';
import { Badge } from '../../../shell/kit/figures/Badge';
import type { Tone } from '../../../shell/kit/tone';
import { formatNumber } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import { stepLabel } from '../../steps';
import styles from './ProgressIndicator.module.css';

/**
 * Typed as a full record, so a new status does not compile until it has a tone here and a glyph
 * below.
 */
export const toneOf: Readonly<Record<StepStatus, Tone | 'accent'>> = {
  pending: 'neutral',
  running: 'accent',
  done: 'ok',
  error: 'fail',
  skipped: 'warn',
};

const GLYPHS: Readonly<Record<StepStatus, ReactNode>> = {
  pending: <span className={styles.dot} />,
  running: <Spinner size={12} />,
  done: <Check size={12} />,
  error: <X size={12} />,
  skipped: <Minus size={12} />,
};

/**
 * The count is compared with undefined, so a step that found 0 items still gets its badge.
 */
export function ProgressIndicator({ steps }: { readonly steps: readonly ExportStep[] }) {
  const t = useT();
  return (
    <ol>
      {steps.map((step) => (
        <li
          key={step.id}
          className={styles.step}
          data-status={step.status}
          aria-current={step.status === 'running' ? 'step' : undefined}
        >
          {/* Keyed, so that it pops in anew. */}
          <StatusGlyph key={step.status} status={step.status} tone={toneOf[step.status]} />
          <div className={styles.text}>
            {stepLabel(step, t)}
            {step.error && <p className={styles.error}>{step.error}</p>}
          </div>
          {step.count !== undefined && (
            <Badge tone="ok" className={styles.count}>
              {formatNumber(step.count)}
            </Badge>
          )}
        </li>
      ))}
    </ol>
  );
}

/**
 * Takes the tone separately from the status, so a caller may colour a glyph differently from
 * `toneOf`.
 */
export function StatusGlyph({ status, tone }: { readonly status: StepStatus; readonly tone: Tone | 'accent' }) {
  return (
    <span className={styles.glyph} data-tone={tone}>
      {GLYPHS[status]}
    </span>
  );
}
