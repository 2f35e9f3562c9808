/*
 * Puts a switch in a row with its label, and optionally an icon and a description. The row is a
 * `label` element, so a click on the text also works the switch.
 */
import type { LucideIcon } from 'lucide-react';
import type { ReactNode } from 'react';
import { IconChip } from '../layout/IconChip';
import { Switch, type SwitchProps } from './Switch';
import styles from './SwitchRow.module.css';

export interface SwitchRowProps extends SwitchProps {
  readonly description?: ReactNode;
  readonly icon?: LucideIcon;
}

/**
 * `control.label` is both the visible text and the switch's `aria-label`, which keeps the
 * description out of its name.
 */
export function SwitchRow({ description, icon, ...control }: SwitchRowProps) {
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the switch is its control, and gets every click on the row once
    <label className={styles.row}>
      {icon && <IconChip icon={icon} />}
      <span className={styles.text}>
        <span className={styles.label}>{control.label}</span>
        {description && <span className={styles.description}>{description}</span>}
      </span>
      <Switch {...control} />
    </label>
  );
}
