/*
 * Draws one customer as a row of the list. Only the profile is passed in; the row looks up the
 * latest export itself and derives the counts and the status with its help. The name button opens
 * the customer, as the row itself has no click handler. The star beside the name merely shows the
 * favourite flag, which is flipped from an entry among the actions.
 */
import { Star } from 'lucide-react';
import { memo } from 'react';
import type { CustomerProfile } from '../../../core/profiles/record';
import { classes } from '../../../core/text';
import { knownCounts } from '../../../snapshot/counts';
import { Avatar } from '../../shell/kit/brand/Avatar';
import { Badge } from '../../shell/kit/figures/Badge';
import { formatNumber, relativeTime } from '../../shell/language/format';
import { useT } from '../../shell/language/useT';
import { store } from '../../shell/store/useStore';
import { toggleFavorite } from '../actions/profiles';
import { CustomerActions } from './CustomerActions';
import styles from './CustomerList.module.css';
import { customerStatus } from './status/customerStatus';
import { useLatestExports } from './status/useLatestExports';

/**
 * Pairs the key of a count with the key of its caption, in column order. CustomerList draws its
 * heads from the same table, so an entry added here gives both a head and a cell. The const
 * assertion keeps the keys literal, so they can index the texts and the counts.
 */
export const COUNT_COLUMNS = [
  { count: 'autoAttendants', head: 'colAttendants' },
  { count: 'callQueues', head: 'colQueues' },
  { count: 'users', head: 'colUsers' },
  { count: 'assignedNumbers', head: 'colNumbers' },
] as const;

/**
 * With memo, a redraw of the list around it passes the row by while the profile object stays the
 * same; the hooks inside can still redraw it.
 */
export const CustomerRow = memo(function CustomerRow({ profile }: { readonly profile: CustomerProfile }) {
  const { profiles } = useT();
  const latest = useLatestExports().get(profile.id);
  // Without an export this stays undefined, and each Count then gets undefined instead of 0.
  const counts = latest && knownCounts(latest);
  const { id, name, tenantDomain, contactName, favorite, lastExportAt } = profile;
  const status = customerStatus(profile, latest);
  const favoriteLabel = favorite ? profiles.unfavorite : profiles.makeFavorite;
  return (
    <div className={classes(styles.columns, styles.row)}>
      <Avatar profile={profile} size={38} />
      <div className={styles.lines}>
        <span className={styles.heading}>
          <button type="button" className="truncate row-opener" onClick={() => store().openCustomer(id)}>
            {name}
          </button>
          {favorite && <Star size={13} className={styles.star} role="img" aria-label={profiles.favorite} />}
        </span>
        <span className="truncate muted">
          {tenantDomain || profiles.tenantUnknown}
          {contactName && ` · ${contactName}`}
        </span>
      </div>
      {COUNT_COLUMNS.map(({ count, head }) => (
        <div key={count} className={styles.countColumn}>
          <span className="sr-only">{profiles[head]}</span> <Count v={counts?.[count]} />
        </div>
      ))}
      <div className={classes(styles.lines, styles.statusColumn)}>
        <Badge tone={status.tone} dot>
          {status.label}
        </Badge>
        <span className="truncate faint">{lastExportAt ? relativeTime(lastExportAt) : '—'}</span>
      </div>
      <CustomerActions
        profile={profile}
        beforeEdit={[{ label: favoriteLabel, icon: Star, onSelect: () => toggleFavorite(profile) }]}
      />
    </div>
  );
});

/**
 * Tells unknown from zero: undefined is faint, while 0 is styled as a number.
 */
export function Count({ v }: { readonly v?: number }) {
  return <span className={v === undefined ? 'faint' : 'nums'}>{formatNumber(v)}</span>;
}
