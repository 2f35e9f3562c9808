/*
 * Turns one field into what the reader sees: a lock, a dash, a note on its state, or its text with
 * a label. The checks run in a fixed order, and whatever passes them all is a value that the row
 * really holds.
 */
import { Lock } from 'lucide-react';
import type { SbcField } from '../../../sbc/record';
import { Badge } from '../../shell/kit/figures/Badge';
import { useT } from '../../shell/language/useT';
import styles from './FieldValue.module.css';

/** Where labels and defaults come from, unless a field names a manual of its own. */
export const ENUM_SOURCE = 'AudioCodes SBC User’s Manual 7.40';

export interface FieldValueProps {
  readonly f: SbcField | undefined;
  /** For a table cell: leaves out what is known of a column that the file lacks. */
  readonly compact?: boolean;
}

export function FieldValue({ f, compact = false }: FieldValueProps) {
  const t = useT().sbc.value;
  // Has to come first, so that a masked field returns before its text or its default is reached.
  if (f?.masked) {
    return (
      <Badge className={styles.masked}>
        <Lock />
        {t.masked}
      </Badge>
    );
  }
  // In a table cell a column that the file lacks is just a dash; elsewhere it goes on to
  // `DocumentedDefault`.
  if (!f || (compact && f.state === 'not-in-file')) return <span className="faint">—</span>;
  if (f.state === 'empty') return <i className="faint">{t.empty}</i>;
  if (f.state === 'missing-in-row') return <Badge tone="warn">{t.missingInRow}</Badge>;
  if (f.state === 'not-in-file') return <DocumentedDefault f={f} />;
  return (
    <span>
      <span className={styles.text}>{f.text}</span>
      {f.enumLabel && (
        <span className={styles.label} data-tip={t.enumTip(f.enumSource ?? ENUM_SOURCE)}>
          {` ${f.enumLabel}`}
        </span>
      )}
    </span>
  );
}

/**
 * Only `undefined` counts as unknown, so an empty default is still shown as documented.
 */
function DocumentedDefault({ f: { documentedDefault, enumLabel } }: { readonly f: SbcField }) {
  const t = useT().sbc.value;
  return (
    <span className={styles.absent}>
      {`${t.notInFile} · `}
      {documentedDefault === undefined ? (
        t.defaultUnknown
      ) : (
        <span data-tip={t.enumTip(ENUM_SOURCE)}>
          {t.defaultDoc(documentedDefault)}
          {enumLabel && ` (${enumLabel})`}
        </span>
      )}
    </span>
  );
}
