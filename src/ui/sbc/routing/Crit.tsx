/*
 * Shows the fields of a routing rule as small labelled values. `Crits` looks up a label for each
 * field and leaves the drawing to `Crit`, which adds the meaning of coded values and names the
 * column in a tip.
 */
import { entryOf } from '../../../core/values';
import type { SbcField } from '../../../sbc/record';
import { useT } from '../../shell/language/useT';
import styles from './rule.module.css';

interface CritProps {
  readonly f: SbcField;
  readonly label: string;
  readonly tone?: 'dest';
}

/** One condition of a rule, or one fact about its destination. */
export function Crit({ f, label, tone }: CritProps) {
  return (
    <span className={styles.crit} data-tone={tone === 'dest' ? 'accent' : 'neutral'} data-tip={f.column}>
      <span className="muted">{label}</span> <b className="mono truncate">{f.text}</b>{' '}
      {f.enumLabel && <span className={styles.meaning}>{f.enumLabel}</span>}
    </span>
  );
}

/**
 * A field whose key has no translated label shows the key itself. Keys must be unique within
 * `fields`, since React tells the items apart by them.
 */
export function Crits({ fields, tone }: Pick<CritProps, 'tone'> & { readonly fields: readonly SbcField[] }) {
  const { criteria } = useT().sbc.routing;
  return fields.map((f) => <Crit key={f.key} f={f} label={entryOf(criteria, f.key) ?? f.key} tone={tone} />);
}
