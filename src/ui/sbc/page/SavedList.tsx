/*
 * Lists the saved imports and lets the user open or remove one. The list passes both actions
 * through to its rows unchanged. A row looks up its customer by the profile id of the entry and
 * keeps its own busy flag, so that one slow import does not mark the others. Removing has no such
 * flag: it is handed to the parent at once.
 */
import { Cable, Trash2 } from 'lucide-react';
import { motion } from 'motion/react';
import { useState } from 'react';
import { classes } from '../../../core/text';
import type { SbcIndexEntry } from '../../../sbc/store/entry';
import { itemVariants, listVariants } from '../../shell/appearance/motion';
import { Avatar } from '../../shell/kit/brand/Avatar';
import { Button } from '../../shell/kit/controls/Button';
import { Spinner } from '../../shell/kit/controls/Spinner';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { useCatchFocus } from '../../shell/kit/layout/catchFocus';
import { IconChip } from '../../shell/kit/layout/IconChip';
import { formatDateTime } from '../../shell/language/format';
import { useT } from '../../shell/language/useT';
import { useProfile } from '../useCustomer';
import styles from './SavedList.module.css';

export interface SavedListProps {
  /** Absent until the back end has answered. */
  readonly saved?: readonly SbcIndexEntry[];
  /**
   * Must resolve even when the import can't be opened, since the row shows its spinner until then.
   */
  readonly onOpen: (entry: SbcIndexEntry) => Promise<void>;
  readonly onRemove: (entry: SbcIndexEntry) => void;
}

export function SavedList({ saved, ...actions }: SavedListProps) {
  const { saved: t } = useT().sbcUi;
  // The card has a tabIndex of -1 so that code can give it the focus without making it a stop for
  // the Tab key.
  const card = useCatchFocus<HTMLDivElement>(saved);
  // Three cases: while `saved` is undefined there is just the header, an empty array brings the
  // text for an empty list, and anything longer the rows. Showing the empty text before the answer
  // would be a false statement.
  return (
    <Card ref={card} tabIndex={-1}>
      <CardHeader title={t.title} subtitle={t.hint} />
      {saved?.length === 0 && <p className={styles.empty}>{t.empty}</p>}
      {saved && saved.length > 0 && (
        <motion.ul className={styles.list} variants={listVariants} initial="hidden" animate="show">
          {saved.map((entry) => (
            <SavedRow key={entry.id} entry={entry} {...actions} />
          ))}
        </motion.ul>
      )}
    </Card>
  );
}

function SavedRow({ entry, onOpen, onRemove }: Omit<SavedListProps, 'saved'> & { readonly entry: SbcIndexEntry }) {
  const { saved: t } = useT().sbcUi;
  // Without a matching profile, the row falls back to the "unlinked" text and the cable icon.
  const customer = useProfile(entry.profileId);
  const [opening, setOpening] = useState(false);
  // A missing version is filtered out before joining, so an entry without one shows two facts and
  // a single dot between them.
  const facts = [customer?.name ?? t.unlinked, formatDateTime(entry.importedAt), entry.softwareVersion];

  async function open() {
    // The button is marked aria-busy but not disabled, so a second click still arrives here and
    // has to be ignored.
    if (opening) return;
    setOpening(true);
    await onOpen(entry);
    setOpening(false);
  }

  return (
    <motion.li className={styles.row} variants={itemVariants}>
      <button type="button" className={styles.opener} aria-busy={opening} onClick={open}>
        {customer ? <Avatar profile={customer} size={30} /> : <IconChip icon={Cable} className={styles.chip} />}
        <span className={styles.text}>
          <span className={classes(styles.name, 'truncate')}>{entry.fileName}</span>
          <span className={styles.facts}>{facts.filter(Boolean).join(' · ')}</span>
        </span>
        {opening && <Spinner />}
      </button>
      <Button className={styles.remove} variant="ghost" size="sm" icon tip={t.remove} onClick={() => onRemove(entry)}>
        <Trash2 />
      </Button>
    </motion.li>
  );
}
