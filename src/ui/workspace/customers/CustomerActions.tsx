/*
 * Offers the commands for one customer: a menu to edit, duplicate or delete, and a separate button
 * that prepares an export. The caller can add entries on either side of "Edit", while deletion
 * stays last, behind a separator. The commands go to the store or the profile actions, and no
 * state is kept here.
 */
import { Copy, Ellipsis, Pencil, Play, Trash2 } from 'lucide-react';
import type { CustomerProfile } from '../../../core/profiles/record';
import { Button } from '../../shell/kit/controls/Button';
import { Menu, type MenuItem } from '../../shell/kit/controls/Menu';
import { useT } from '../../shell/language/useT';
import { store } from '../../shell/store/useStore';
import { deleteProfile, duplicateProfile } from '../actions/profiles';
import styles from './CustomerActions.module.css';

export interface CustomerActionsProps {
  readonly profile: CustomerProfile;
  /** Further menu entries, around "Edit". */
  readonly beforeEdit?: readonly MenuItem[];
  /**
   * Like beforeEdit it defaults to no entries, and its items appear in the order given, ahead of
   * "Duplicate".
   */
  readonly afterEdit?: readonly MenuItem[];
}

/** The menu and the export button at the end of a customer's card or row. */
export function CustomerActions({ profile, beforeEdit = [], afterEdit = [] }: CustomerActionsProps) {
  // Deleting from here does not navigate afterwards, unlike in the menu of the customer's own
  // page, which goes back once the profile is gone.
  const { profiles, common } = useT();
  return (
    <div className={styles.actions} data-actions>
      <Menu
        trigger={(toggle) => (
          <Button icon variant="ghost" size="sm" tip={profiles.more} onClick={toggle}>
            <Ellipsis />
          </Button>
        )}
        items={[
          ...beforeEdit,
          { label: common.edit, icon: Pencil, onSelect: () => store().openEditor(profile) },
          ...afterEdit,
          { label: profiles.duplicate, icon: Copy, onSelect: () => duplicateProfile(profile) },
          'sep',
          { label: common.delete, icon: Trash2, tone: 'fail', onSelect: () => deleteProfile(profile) },
        ]}
      />
      <Button variant="secondary" size="sm" onClick={() => store().prepareExport(profile.id)}>
        <Play />
        {profiles.exportBtnShort}
      </Button>
    </div>
  );
}
