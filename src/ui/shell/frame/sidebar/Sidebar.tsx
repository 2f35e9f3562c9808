/*
 * Lays out the sidebar: the new export button, the navigation, the running export, the settings,
 * the module's state and a row of tools. `Sidebar` reads the collapsed flag from the store and
 * passes it down to nearly all parts, so they change together with the width. The navigation in
 * the middle is either `MainNav` or, on a customer's page, `CustomerNav`.
 */
import { ChevronsLeft, ChevronsRight, Keyboard, Rocket } from 'lucide-react';
import { motion, useReducedMotionConfig } from 'motion/react';
import { Button } from '../../kit/controls/Button';
import { useT } from '../../language/useT';
import { store, useStore } from '../../store/useStore';
import { SETTINGS_NAV, SIDEBAR_NAV, SIDEBAR_W, SIDEBAR_W_COLLAPSED } from '../navigation';
import { CustomerNav } from './CustomerNav';
import { ExportStatusCard } from './ExportStatusCard';
import { Favorites } from './Favorites';
import { ModuleStatus } from './ModuleStatus';
import { NavItem } from './NavItem';
import { PageEntry } from './PageEntry';
import styles from './Sidebar.module.css';
import { ThemeButton } from './ThemeButton';

/**
 * With Motion's default mass of 1, critical damping is 2 × √420, about 41. At 42 the width
 * therefore settles without overshooting.
 */
const WIDTH_SPRING = { type: 'spring', stiffness: 420, damping: 42 } as const;

export function Sidebar() {
  const { shell } = useT();
  const collapsed = useStore((state) => state.sidebarCollapsed);
  // Also undefined when the customer's profile no longer exists, so the main navigation shows
  // instead of an empty workspace.
  const customer = useStore(({ view, profiles, detailProfileId }) =>
    view === 'customer' ? profiles.find(({ id }) => id === detailProfileId) : undefined,
  );
  // An element keeps the mode that it was mounted in, and the sidebar outlives a change of the setting.
  const transition = { ...WIDTH_SPRING, reduceMotion: Boolean(useReducedMotionConfig()) };
  // `initial={false}` starts the sidebar at its stored width without an animation. `layoutScroll`
  // on the navigation makes Motion allow for its scroll offset when the highlight glides between
  // entries.
  return (
    <motion.aside
      className={styles.sidebar}
      data-collapsed={collapsed}
      initial={false}
      animate={{ width: collapsed ? SIDEBAR_W_COLLAPSED : SIDEBAR_W }}
      transition={transition}
    >
      <NavItem
        className={styles.newExport}
        icon={<Rocket />}
        label={shell.newExport}
        trailing={<span className={styles.keys}>Ctrl E</span>}
        tip={collapsed ? shell.newExportTip : undefined}
        collapsed={collapsed}
        onClick={() => store().setQuickExportOpen(true)}
      />
      <motion.nav className={styles.nav} aria-label={shell.shortcutGroups.nav} layoutScroll>
        {customer ? <CustomerNav profile={customer} collapsed={collapsed} /> : <MainNav collapsed={collapsed} />}
      </motion.nav>
      <ExportStatusCard collapsed={collapsed} />
      <PageEntry entry={SETTINGS_NAV} collapsed={collapsed} />
      <ModuleStatus collapsed={collapsed} />
      <Tools collapsed={collapsed} />
    </motion.aside>
  );
}

/**
 * Favorites are part of the main navigation, so they give way with it to a customer's workspace.
 */
function MainNav({ collapsed }: { readonly collapsed: boolean }) {
  return (
    <>
      {SIDEBAR_NAV.map((entry) => (
        <PageEntry key={entry.view} entry={entry} collapsed={collapsed} />
      ))}
      <Favorites collapsed={collapsed} />
    </>
  );
}

function Tools({ collapsed }: { readonly collapsed: boolean }) {
  const { shell } = useT();
  // `as const` keeps the literal types that the button's props ask for.
  const look = { variant: 'ghost', size: 'sm', icon: true, tipSide: 'right' } as const;
  // The tooltip of the last button names what a click will do, while its label for screen readers
  // stays the same in both states.
  return (
    <div className={styles.tools}>
      <ThemeButton />
      <Button
        {...look}
        tip={shell.shortcutsTip}
        aria-label={shell.shortcuts}
        onClick={() => store().setShortcutsOpen(true)}
      >
        <Keyboard />
      </Button>
      <Button
        {...look}
        tip={collapsed ? shell.expand : shell.collapse}
        aria-label={shell.toggleSidebar}
        onClick={() => store().toggleSidebar()}
      >
        {collapsed ? <ChevronsRight /> : <ChevronsLeft />}
      </Button>
    </div>
  );
}
