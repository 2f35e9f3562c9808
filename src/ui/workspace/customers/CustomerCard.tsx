/*
 * Draws one customer as a card that opens the customer when clicked. The profile gives the name,
 * tenant, favourite flag and export time, while the optional latest export feeds the health ring,
 * the four figures and the report entry. Clicks bubble up to one handler on the card, which
 * ignores those from parts marked data-actions. Without an export the card still draws, with the
 * ring left out and the report entry disabled.
 */
import { FileText } from 'lucide-react';
import { motion } from 'motion/react';
import type { MouseEvent } from 'react';
import type { HistoryEntry } from '../../../core/history/record';
import type { CustomerProfile } from '../../../core/profiles/record';
import { classes } from '../../../core/text';
import { knownCounts } from '../../../snapshot/counts';
import { itemVariants } from '../../shell/appearance/motion';
import { Avatar } from '../../shell/kit/brand/Avatar';
import { MiniRing } from '../../shell/kit/figures/MiniRing';
import { Card } from '../../shell/kit/layout/cards/Card';
import { formatNumber, relativeTime } from '../../shell/language/format';
import { useT } from '../../shell/language/useT';
import { store } from '../../shell/store/useStore';
import { toggleFavorite } from '../actions/profiles';
import { useHealth } from '../health/useHealth';
import { CustomerActions } from './CustomerActions';
import styles from './CustomerCard.module.css';
import { FavoriteStar } from './FavoriteStar';
import { StatusBadge } from './status/StatusBadge';

const LIFT = { y: -3, transition: { type: 'spring', stiffness: 400, damping: 30 } } as const;

export interface CustomerCardProps {
  readonly profile: CustomerProfile;
  /** The customer's latest export. */
  readonly last?: HistoryEntry;
}

/**
 * The show label for the variants comes down from the motion element around the cards, which
 * CustomerGrid provides.
 */
export function CustomerCard({ profile, last }: CustomerCardProps) {
  const { short, counts } = useT().common;
  // Undefined when there is no export, so the four figures come out as unknown rather than as
  // zero.
  const known = last && knownCounts(last);

  // A click on the star lands on the svg inside the button, so closest climbs to the element with
  // data-actions and the customer is not opened. A click on the name finds no such ancestor and
  // opens it. The instanceof test is needed because an event target need not be an Element.
  function open({ target }: MouseEvent) {
    if (!(target instanceof Element && target.closest('[data-actions]'))) store().openCustomer(profile.id);
  }

  return (
    <motion.article className={styles.cell} aria-label={profile.name} variants={itemVariants} whileHover={LIFT}>
      <Card className={styles.card} hover spotlight onClick={open}>
        <Header profile={profile} last={last} />
        <div className={styles.figures}>
          <Mini k={short.aa} v={known?.autoAttendants} title={counts.autoAttendants} />
          <Mini k={short.cq} v={known?.callQueues} title={counts.callQueues} />
          <Mini k={short.users} v={known?.users} title={counts.voiceUsers} />
          <Mini k={short.numbers} v={known?.assignedNumbers} title={counts.assignedNumbers} />
        </div>
        <Footer profile={profile} last={last} />
      </Card>
    </motion.article>
  );
}

function Header({ profile, last }: CustomerCardProps) {
  const { profiles } = useT();
  // Hooks may not be called conditionally, so this runs without an export too and only the ring is
  // held back.
  const { score } = useHealth(last);
  // A record may lack the flag, but FavoriteStar requires a boolean, hence the default.
  const { name, tenantDomain, lastExportAt, favorite = false } = profile;
  return (
    <div className={styles.header}>
      <Avatar profile={profile} size={44} />
      <div className={styles.identity}>
        {/* The button lets the keyboard in; its click reaches the card. */}
        <button type="button" className={classes(styles.name, 'truncate')}>
          {name}
        </button>
        <span className="truncate muted">{tenantDomain || profiles.tenantUnknown}</span>
      </div>
      {last && <MiniRing score={score} size={38} />}
      <FavoriteStar
        favorite={favorite}
        className={styles.star}
        aria-label={profiles.favorite}
        tip={favorite ? profiles.unfavorite : profiles.favorite}
        data-actions
        onClick={() => toggleFavorite(profile)}
      />
      <span className={classes(styles.lastExport, 'truncate faint')}>
        {lastExportAt ? profiles.lastExport(relativeTime(lastExportAt)) : profiles.noExportYet}
      </span>
    </div>
  );
}

export interface MiniProps {
  /** The short caption. */
  readonly k: string;
  readonly v?: number;
  readonly title: string;
}

/**
 * Only a missing value is faint: 0 is a known count and looks like other numbers.
 */
export function Mini({ k, v, title }: MiniProps) {
  return (
    <div className={styles.mini} data-tip={title}>
      <b className={classes('nums', v === undefined && 'faint')}>{formatNumber(v)}</b>
      <span className="eyebrow">{k}</span>
    </div>
  );
}

function Footer({ profile, last }: CustomerCardProps) {
  const { profiles } = useT();
  // The entry is disabled without an export; the check also narrows last, so its path and id can
  // be read.
  const openReport = () => last && store().openViewer(last.htmlPath, last.id);
  return (
    <div className={styles.footer}>
      <StatusBadge profile={profile} />
      <CustomerActions
        profile={profile}
        afterEdit={[{ label: profiles.lastReport, icon: FileText, disabled: !last, onSelect: openReport }]}
      />
    </div>
  );
}
