/*
 * Heads a customer's page with the way back, the avatar and name, a line of status and details,
 * and the actions on the customer. The components here take the profile as a prop and keep no
 * state of their own; what the user does goes out through the store or the profile actions. The
 * latest export is merely passed on to the menu, where it decides whether a report can be opened.
 */
import { ArrowLeft, Copy, Ellipsis, FileText, Pencil, Trash2 } from 'lucide-react';
import { motion } from 'motion/react';
import type { HistoryEntry } from '../../../../core/history/record';
import type { CustomerProfile } from '../../../../core/profiles/record';
import { spring } from '../../../shell/appearance/motion';
import { Avatar } from '../../../shell/kit/brand/Avatar';
import { Button } from '../../../shell/kit/controls/Button';
import { Menu } from '../../../shell/kit/controls/Menu';
import { Badge } from '../../../shell/kit/figures/Badge';
import { useT } from '../../../shell/language/useT';
import { store } from '../../../shell/store/useStore';
import { deleteProfile, duplicateProfile, toggleFavorite } from '../../actions/profiles';
import { FavoriteStar } from '../../customers/FavoriteStar';
import { StatusBadge } from '../../customers/status/StatusBadge';
import { CopyChip } from '../copyControls';
import styles from './CustomerHeader.module.css';
import { ExportButton } from './ExportButton';

interface CustomerHeaderProps {
  readonly profile: CustomerProfile;
  /**
   * Absent while there is no export to open; the menu entry for it is then disabled.
   */
  readonly latest?: HistoryEntry;
}

export function CustomerHeader({ profile, latest }: CustomerHeaderProps) {
  const { common, customer, profiles } = useT();
  // A profile can lack this flag, which then counts as false. The star keeps the same aria-label
  // in both states, and only its tip changes between adding and removing.
  const { favorite = false } = profile;
  return (
    <header className={styles.header}>
      <div className={styles.lead}>
        <Button icon variant="ghost" tip={common.backAlt} onClick={store().goBack}>
          <ArrowLeft />
        </Button>
        <motion.div initial={{ scale: 0.8, opacity: 0 }} animate={{ scale: 1, opacity: 1 }} transition={spring}>
          <Avatar profile={profile} size={52} />
        </motion.div>
      </div>
      <div>
        <div className="eyebrow">{customer.eyebrow}</div>
        <div className={styles.name}>
          <h1>{profile.name}</h1>
          <FavoriteStar
            favorite={favorite}
            size="md"
            aria-label={profiles.favorite}
            tip={favorite ? profiles.unfavorite : profiles.favorite}
            onClick={() => toggleFavorite(profile)}
          />
        </div>
      </div>
      <StatusLine profile={profile} />
      <div className={styles.actions}>
        <MoreActions profile={profile} latest={latest} />
        <Button variant="secondary" onClick={() => store().openEditor(profile)}>
          <Pencil />
          {common.edit}
        </Button>
        <ExportButton profileId={profile.id} />
      </div>
    </header>
  );
}

/**
 * The domain, the tenant ID and the tags are optional: a chip appears only for a value that is not
 * empty, and missing tags count as an empty list. The spread turns the iterator from entries()
 * into an array of pairs of place and tag, which can then be mapped.
 */
function StatusLine({ profile }: CustomerHeaderProps) {
  const { customer } = useT();
  return (
    <div className={styles.status}>
      <StatusBadge profile={profile} />
      {profile.tenantDomain && <CopyChip label={customer.domain} value={profile.tenantDomain} />}
      {profile.tenantId && <CopyChip label={customer.tenantId} value={profile.tenantId} mono />}
      {/* An imported profile can hold a tag twice, so the place is the key. */}
      {[...(profile.tags ?? []).entries()].map(([place, tag]) => (
        <Badge key={place}>{tag}</Badge>
      ))}
    </div>
  );
}

function MoreActions({ profile, latest }: CustomerHeaderProps) {
  const { customer, profiles } = useT();

  // Leaves the page only if deleteProfile resolves to a truthy value; otherwise the user stays
  // with the customer. The await is essential, since a promise is itself truthy and the page would
  // be left before the outcome is known.
  async function deleteAndLeave() {
    if (await deleteProfile(profile)) store().goBack();
  }

  return (
    <Menu
      trigger={(toggle) => (
        <Button icon variant="secondary" tip={customer.moreActions} onClick={toggle}>
          <Ellipsis />
        </Button>
      )}
      items={[
        {
          label: customer.openLatest,
          icon: FileText,
          disabled: !latest,
          // The entry is already disabled without an export, but that tells the compiler nothing,
          // so the check here also narrows the type of latest.
          onSelect: () => latest && store().openViewer(latest.htmlPath, latest.id),
        },
        { label: profiles.duplicate, icon: Copy, onSelect: () => duplicateProfile(profile) },
        'sep',
        { label: customer.deleteCustomer, icon: Trash2, tone: 'fail', onSelect: deleteAndLeave },
      ]}
    />
  );
}
