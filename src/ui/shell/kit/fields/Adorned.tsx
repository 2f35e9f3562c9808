import type { LucideIcon } from 'lucide-react';
import type { ReactNode } from 'react';
import { classes } from '../../../../core/text';
import styles from './field.module.css';

export interface Adornments {
  readonly icon?: LucideIcon;
  /** Stands inside the field, at its right end. */
  readonly trailing?: ReactNode;
  /** Goes to the outer element, which decides the width. */
  readonly className?: string;
}

export function Adorned({ icon: Icon, trailing, className, children }: Adornments & { readonly children: ReactNode }) {
  return (
    <span className={classes(styles.adorned, className)}>
      {Icon && <Icon size={15} className={styles.leading} />}
      {children}
      {trailing && <span className={styles.trailing}>{trailing}</span>}
    </span>
  );
}
