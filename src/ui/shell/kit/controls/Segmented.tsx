/*
 * Shows a row of options with a pill behind the selected one. The caller holds the value: a click
 * reports the option through `onChange`, and the pill moves once the new `value` comes in. The
 * arrow keys only move the focus, through `moveFocus`, and do not select.
 */
import type { LucideIcon } from 'lucide-react';
import { motion } from 'motion/react';
import { type ReactNode, useId } from 'react';
import { classes } from '../../../../core/text';
import { spring } from '../../appearance/motion';
import { moveFocus } from './arrowKeys';
import styles from './Segmented.module.css';

export interface SegmentedOption<Value> {
  readonly value: Value;
  /** Without one, `tip` names the option. */
  readonly label?: ReactNode;
  readonly icon?: LucideIcon;
  readonly tip?: string;
}

export interface SegmentedProps<Value> {
  readonly value: Value;
  readonly onChange: (value: Value) => void;
  readonly options: readonly SegmentedOption<Value>[];
  /** Names the control for a screen reader. */
  readonly label?: string;
  readonly className?: string;
}

export function Segmented<Value extends string | number>({
  value,
  onChange,
  options,
  label,
  className,
}: SegmentedProps<Value>) {
  // An id for each control keeps the pill of one from sliding over to another.
  const pillId = useId();
  // This is -1 if no option has the value. Then there is no pill, and the first option becomes the
  // one that Tab reaches, as otherwise the keyboard could not enter the control.
  const active = options.findIndex((option) => option.value === value);
  return (
    <div
      role="tablist"
      aria-label={label}
      className={classes(styles.track, className)}
      onKeyDown={(event) => moveFocus(event, event.currentTarget, 'row')}
    >
      {options.map(({ icon: Icon, ...option }, index) => (
        <button
          key={option.value}
          type="button"
          role="tab"
          className={styles.option}
          aria-selected={index === active}
          aria-label={option.label ? undefined : option.tip}
          tabIndex={index === Math.max(active, 0) ? 0 : -1}
          data-tip={option.tip}
          onClick={() => onChange(option.value)}
        >
          {index === active && (
            <motion.span className={styles.pill} layoutId={pillId} layoutDependency={value} transition={spring} />
          )}
          {Icon && <Icon size={15} />}
          {option.label}
        </button>
      ))}
    </div>
  );
}
