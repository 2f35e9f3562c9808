/*
 * Draws the card above a customer's import: a version picker, the facts of the selected import and
 * the buttons passed in as children. It keeps no state of its own; a pick goes out through
 * onSelect and comes back as a new selected entry. With nothing selected, just the icon, title and
 * buttons remain.
 */
import { Cable, FileText } from 'lucide-react';
import type { ReactNode } from 'react';
import type { SbcIndexEntry } from '../../../sbc/store/entry';
import { Select } from '../../shell/kit/fields/Select';
import { Card } from '../../shell/kit/layout/cards/Card';
import { IconChip } from '../../shell/kit/layout/IconChip';
import { formatDateTime } from '../../shell/language/format';
import { useT } from '../../shell/language/useT';
import styles from './ImportCard.module.css';

interface ImportCardProps {
  readonly entries: readonly SbcIndexEntry[];
  readonly selected?: SbcIndexEntry;
  readonly inReport: boolean;
  readonly onSelect: (id: string) => void;
  /** The buttons. */
  readonly children: ReactNode;
}

export function ImportCard({ entries, selected, inReport, onSelect, children }: ImportCardProps) {
  const t = useT().sbcUi.customerTab;
  // The import time is part of the label, because two versions can carry the same file name.
  const options = entries.map(({ id, fileName, importedAt }) => ({
    value: id,
    label: `${fileName} · ${formatDateTime(importedAt)}`,
  }));
  // The picker appears from the second import on, as the facts already name a single one. Software
  // version and board are left out when the entry has none.
  return (
    <Card className={styles.card}>
      <IconChip icon={Cable} size="lg" />
      <div className={styles.text}>
        <div className={styles.line}>
          <h2 className="section-title">{t.title}</h2>
          {selected && options.length > 1 && (
            <Select
              className={styles.versions}
              aria-label={t.title}
              value={selected.id}
              options={options}
              onChange={onSelect}
            />
          )}
        </div>
        {selected && (
          <p className={styles.facts}>
            <b className="muted">{selected.fileName}</b>
            <span>{t.imported(formatDateTime(selected.importedAt))}</span>
            {selected.softwareVersion && <code>{selected.softwareVersion}</code>}
            {selected.board && <code>{selected.board}</code>}
            {inReport && (
              <span>
                <FileText size={12} /> {t.inReport}
              </span>
            )}
          </p>
        )}
      </div>
      <div className={styles.buttons}>{children}</div>
    </Card>
  );
}
