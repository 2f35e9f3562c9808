/*
 * Invites the user to link the import to a customer. The card keeps no state: what the picker
 * reports goes straight to `onLink`, and the caller decides what follows.
 */
import { Card } from '../../shell/kit/layout/cards/Card';
import { useT } from '../../shell/language/useT';
import { CustomerPicker } from '../CustomerPicker';
import type { TabContext } from '../page/tabViews';
import { TeamsGlyph } from '../peers/TeamsGlyph';
import styles from './TeamsCard.module.css';

/** The Teams tab of an import without a customer. */
export function LinkCard({ onLink }: Pick<TabContext, 'onLink'>) {
  const { customer: t } = useT().sbcUi;
  return (
    <Card className={styles.invitation} data-tone="teams">
      <span className={styles.tile}>
        <TeamsGlyph size={28} />
      </span>
      <h2 className="section-title">{t.link}</h2>
      <p className={styles.note}>{t.linkHint}</p>
      <CustomerPicker onChange={onLink} />
    </Card>
  );
}
