import { Check } from 'lucide-react';
import styles from './TickBox.module.css';

/** Only the look of a ticked or empty box: the button around it has the name and the state. */
export function TickBox({ checked }: { readonly checked: boolean }) {
  return (
    <span className={styles.box} data-checked={checked || undefined}>
      {checked && <Check size={12} className={styles.tick} />}
    </span>
  );
}
