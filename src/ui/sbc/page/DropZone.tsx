/*
 * Takes a file in two ways: dropped on the card, which leads to onFile, or through the button,
 * which merely calls onPick and leaves the choosing to the parent. While busy, the icon, the title
 * and the button change to show that a file is being read.
 */
import { FileSearch, FileUp, ShieldCheck } from 'lucide-react';
import { Button } from '../../shell/kit/controls/Button';
import { Spinner } from '../../shell/kit/controls/Spinner';
import { useFileDrop } from '../../shell/kit/fields/useFileDrop';
import { Card } from '../../shell/kit/layout/cards/Card';
import { catchFocus } from '../../shell/kit/layout/catchFocus';
import { useT } from '../../shell/language/useT';
import styles from './DropZone.module.css';

export interface DropZoneProps {
  /**
   * Changes the display alone. The drop handlers stay attached, so whoever receives onFile has to
   * turn away a second file.
   */
  readonly busy: boolean;
  readonly onPick: () => void;
  /**
   * The file may be missing, so the receiver must check for it before reading.
   */
  readonly onFile: (file?: File) => void;
}

export function DropZone({ busy, onPick, onFile }: DropZoneProps) {
  const { drop: t } = useT().sbc;
  const drop = useFileDrop(onFile);
  return (
    <Card className={styles.zone} {...drop}>
      <span className={styles.sweep} />
      <span className={styles.tile}>{busy ? <Spinner size={26} /> : <FileUp size={26} />}</span>
      <h2 className={styles.title} aria-live="polite">
        {busy ? t.reading : t.title}
      </h2>
      <span className="faint">{t.or}</span>
      <Button ref={catchFocus} size="lg" loading={busy} onClick={onPick}>
        {!busy && <FileSearch />} {t.choose}
      </Button>
      <p className={styles.hint}>{t.hint}</p>
      <p className={styles.local} data-tone="ok">
        <ShieldCheck size={14} /> {t.local}
      </p>
    </Card>
  );
}
