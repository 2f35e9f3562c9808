/*
 * Edits a whole number by typing or with two buttons. `useEntry` holds the typed text and is given
 * the way to read it and `onCommit`. Typed and stepped numbers both pass through `allowed`.
 */
import { Minus, Plus } from 'lucide-react';
import { clamp } from '../../../../core/numbers';
import { useT } from '../../language/useT';
import styles from './NumberField.module.css';
import { useEntry } from './useEntry';

export interface NumberFieldProps {
  readonly value: number;
  readonly onCommit: (value: number) => Promise<void> | void;
  readonly min: number;
  readonly max: number;
  readonly step?: number;
  readonly suffix?: string;
  /** Names the input for a screen reader. */
  readonly label?: string;
}

export function NumberField({ value, onCommit, min, max, step = 1, suffix, label }: NumberFieldProps) {
  const { common } = useT();
  // Clamped after rounding, so that the limits have the last word.
  const allowed = (wanted: number) => clamp(Math.round(wanted), min, max);
  // Empty text and "0" both read as 0 and fall back to `min`: from 1 to 99, "" gives 1 and "250"
  // gives 99.
  const { entry, setEntry, commit, leave } = useEntry(value, (text) => allowed(Number(text) || min), onCommit);
  // The buttons step from `value`, not from the typed text.
  const choose = (wanted: number) => commit(allowed(wanted));

  return (
    <span className={styles.field}>
      <span className={styles.stepper}>
        <button type="button" aria-label={common.decrease} onClick={() => choose(value - step)}>
          <Minus size={14} />
        </button>
        <input
          inputMode="numeric"
          autoComplete="off"
          aria-label={label ?? suffix}
          value={entry}
          onChange={(event) => setEntry(event.target.value.replace(/\D/g, ''))}
          onBlur={leave}
          onKeyDown={(event) => {
            // Leaving the input runs `leave`, so Enter takes the same route as a click elsewhere.
            if (event.key === 'Enter') event.currentTarget.blur();
          }}
        />
        <button type="button" aria-label={common.increase} onClick={() => choose(value + step)}>
          <Plus size={14} />
        </button>
      </span>
      {suffix && <span className="faint">{suffix}</span>}
    </span>
  );
}
