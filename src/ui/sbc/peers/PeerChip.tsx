/*
 * Shows a peer's name as a chip; the glyph and the Teams tone appear only when `microsoft` is set.
 */
import styles from './marks.module.css';
import { TeamsGlyph } from './TeamsGlyph';

interface PeerChipProps {
  readonly name: string;
  readonly microsoft?: boolean;
}

export function PeerChip({ name, microsoft = false }: PeerChipProps) {
  return (
    <span className={styles.peer} data-tone={microsoft ? 'teams' : undefined}>
      {microsoft && <TeamsGlyph size={11} />}
      <span className="truncate">{name}</span>
    </span>
  );
}
