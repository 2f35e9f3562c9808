/*
 * Draws one step of the route with its icon, its text and, at a menu, a button for each option. It
 * has to sit inside an `AnimatePresence`, which keeps a removed step in the page until its exit
 * animation is done.
 */
import { motion, useIsPresent } from 'motion/react';
import { ease, staggerDelay } from '../../shell/appearance/motion';
import { Kbd } from '../../shell/kit/controls/Kbd';
import { useT } from '../../shell/language/useT';
import type { SimStep } from './engine/record';
import styles from './StepItem.module.css';
import { STEP_META } from './stepLook';

interface StepItemProps {
  readonly step: SimStep;
  /**
   * Counts from 0. It sets the grid row, so position 0 is row 1, and the delay with which the step
   * appears.
   */
  readonly position: number;
  readonly onPress: (key: string) => void;
}

/**
 * Option buttons are keyed by their place, so two options with the same key do not clash.
 */
export function StepItem({ step: { kind, title, detail, options }, position, onPress }: StepItemProps) {
  // The text shown in place of the key `auto`, which is not a key on a phone.
  const { auto } = useT().viz.sim;
  const { icon: Icon, tone } = STEP_META[kind];
  // True during the fade; `inert` then keeps the buttons of the old step from being pressed or
  // focused.
  const leaving = !useIsPresent();
  return (
    <motion.li
      className={styles.step}
      // A step that leaves fades in the cell of the one that takes its place.
      style={{ gridArea: `${position + 1} / 1` }}
      inert={leaving}
      initial={{ opacity: 0, x: -10 }}
      animate={{ opacity: 1, x: 0, transition: { duration: 0.3, ease, delay: staggerDelay(position, 0.04) } }}
      exit={{ opacity: 0, transition: { duration: 0.12 } }}
    >
      <span className={styles.glyph} style={{ color: `var(${tone})` }}>
        <Icon size={15} />
      </span>
      <div className={styles.text}>
        <b>{title}</b>
        {detail && <p className={styles.detail}>{detail}</p>}
        {options && (
          <div className={styles.options}>
            {options.map(({ key, label }, place) => (
              <button key={place} type="button" className={styles.option} onClick={() => onPress(key)}>
                <Kbd>{key === 'auto' ? auto : key}</Kbd> {label}
              </button>
            ))}
          </div>
        )}
      </div>
    </motion.li>
  );
}
