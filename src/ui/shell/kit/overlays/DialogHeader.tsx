/*
 * Lays out the top of a dialog: an optional icon chip, then a level-two heading with an optional
 * description, then a close button if the caller passes a handler for it.
 */
import type { LucideIcon } from 'lucide-react';
import type { ReactNode } from 'react';
import { IconChip, type IconChipProps } from '../layout/IconChip';
import { CloseButton } from './CloseButton';
import styles from './DialogHeader.module.css';

export interface DialogHeaderProps {
  readonly icon?: LucideIcon;
  /**
   * Colours the icon chip, so it has no effect without `icon`.
   */
  readonly tone?: IconChipProps['tone'];
  readonly title: ReactNode;
  readonly description?: ReactNode;
  /** Given, the header has a close button. */
  readonly onClose?: () => void;
}

export function DialogHeader({ icon, tone = 'accent', title, description, onClose }: DialogHeaderProps) {
  return (
    <div className={styles.header}>
      {icon && <IconChip icon={icon} tone={tone} size="lg" />}
      <div className={styles.text}>
        <h2 className={styles.title}>{title}</h2>
        {description && <div className={styles.description}>{description}</div>}
      </div>
      {onClose && <CloseButton onClose={onClose} />}
    </div>
  );
}
