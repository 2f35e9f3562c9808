/*
 * Lists the tabs of one customer's workspace in groups, below a way back to all customers and a
 * plate that names the customer. The time of the latest snapshot is looked up once in
 * `CustomerNav` and decides both what the plate says and which tabs can be opened. Each `TabEntry`
 * reads the open tab from the store itself and writes it back there on a click.
 */
import { ArrowLeft, Grip } from 'lucide-react';
import type { CustomerProfile } from '../../../../core/profiles/record';
import { classes } from '../../../../core/text';
import { TAB_ICONS, TABS_WITHOUT_SNAPSHOT, WORKSPACE_GROUPS } from '../../../workspace/tabs';
import { Avatar } from '../../kit/brand/Avatar';
import { formatDateTime } from '../../language/format';
import { useT } from '../../language/useT';
import { latestOf } from '../../store/history';
import { store, useStore } from '../../store/useStore';
import type { CustomerTabId } from '../../store/views';
import styles from './CustomerNav.module.css';
import { NavGroup } from './NavGroup';
import { NavItem } from './NavItem';

interface CustomerNavProps {
  readonly profile: CustomerProfile;
  readonly collapsed: boolean;
}

/** Takes the place of the main navigation while a customer's workspace is open. */
export function CustomerNav({ profile, collapsed }: CustomerNavProps) {
  const { shell } = useT();
  const history = useStore((state) => state.history);
  // Undefined for a customer without a snapshot. Every tab outside `TABS_WITHOUT_SNAPSHOT` is then
  // disabled.
  const takenAt = latestOf(profile.id, history)?.createdAt;
  return (
    <>
      <NavItem
        family="tabs"
        icon={<ArrowLeft />}
        label={shell.allCustomers}
        collapsed={collapsed}
        onClick={() => store().setView('profiles')}
      />
      <CustomerPlate profile={profile} takenAt={takenAt} collapsed={collapsed} />
      {WORKSPACE_GROUPS.map(({ id, tabs }) => (
        <NavGroup key={id} title={shell.workspace[id]} collapsed={collapsed}>
          {tabs.map((tab) => (
            <TabEntry
              key={tab}
              tab={tab}
              disabled={!takenAt && !TABS_WITHOUT_SNAPSHOT.has(tab)}
              collapsed={collapsed}
            />
          ))}
        </NavGroup>
      ))}
    </>
  );
}

function CustomerPlate({ profile, takenAt, collapsed }: CustomerNavProps & { readonly takenAt?: string }) {
  const { shell } = useT();
  // There is room for the avatar alone, so the name moves to the tooltip and to the label that
  // screen readers get.
  if (collapsed) {
    return (
      <div className={styles.alone} role="img" aria-label={profile.name} data-tip={profile.name} data-tip-side="right">
        <Avatar profile={profile} size={30} />
      </div>
    );
  }
  // Without a snapshot the last row says so, and its tooltip, which explains the snapshot time, is
  // left out.
  return (
    <div className={styles.plate}>
      <Avatar profile={profile} size={30} />
      <div className={styles.names}>
        <strong className="truncate">{profile.name}</strong>
        {profile.tenantDomain && <span className="truncate faint">{profile.tenantDomain}</span>}
      </div>
      <div className={classes(styles.taken, 'mono')} data-tip={takenAt && shell.momentTip} data-tip-side="right">
        <Grip size={11} />
        <span className="truncate">{takenAt ? formatDateTime(takenAt) : shell.noSnapshot}</span>
      </div>
    </div>
  );
}

interface TabEntryProps {
  readonly tab: CustomerTabId;
  readonly disabled: boolean;
  readonly collapsed: boolean;
}

function TabEntry({ tab, disabled, collapsed }: TabEntryProps) {
  const { shell, customer } = useT();
  // Selecting a boolean rather than the tab's id means that a switch re-renders just the entry
  // left and the entry opened.
  const active = useStore((state) => state.customerTab === tab);
  const Icon = TAB_ICONS[tab];
  // An expanded disabled entry tells in its tooltip why it can't be opened. When collapsed, `tip`
  // stays undefined so that `NavItem` falls back to the label, which is out of sight then.
  return (
    <NavItem
      family="tabs"
      icon={<Icon />}
      label={customer.tabs[tab]}
      active={active}
      disabled={disabled}
      collapsed={collapsed}
      tip={disabled && !collapsed ? shell.noSnapshot : undefined}
      onClick={() => store().setCustomerTab(tab)}
    />
  );
}
