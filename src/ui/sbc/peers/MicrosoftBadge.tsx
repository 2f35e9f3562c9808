/*
 * Marks a peer as Microsoft with a glyph and a translated label, and explains it in a tip.
 */
import { useT } from '../../shell/language/useT';
import styles from './marks.module.css';
import { TeamsGlyph } from './TeamsGlyph';

export function MicrosoftBadge() {
  const { peer } = useT().sbcUi;
  return (
    <span className={styles.pill} data-tone="teams" data-tip={peer.microsoftTip}>
      <TeamsGlyph size={11} /> {peer.microsoft}
    </span>
  );
}
