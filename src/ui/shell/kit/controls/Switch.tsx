/*
 * Draws an on/off switch that holds no state. A click reports the opposite of `checked`, and the
 * knob only moves when the caller passes the new value.
 */
import { motion } from 'motion/react';
import { spring } from '../../appearance/motion';
import styles from './Switch.module.css';

export interface SwitchProps {
  readonly checked: boolean;
  readonly onChange: (checked: boolean) => void;
  readonly label: string;
  readonly disabled?: boolean;
}

/**
 * With `initial={false}` a switch that mounts checked has its knob at 16 straight away, without
 * sliding there.
 */
export function Switch({ checked, onChange, label, disabled }: SwitchProps) {
  return (
    <button
      type="button"
      role="switch"
      className={styles.track}
      aria-checked={checked}
      aria-label={label}
      disabled={disabled}
      onClick={() => onChange(!checked)}
    >
      <motion.span className={styles.knob} initial={false} animate={{ x: checked ? 16 : 0 }} transition={spring} />
    </button>
  );
}
