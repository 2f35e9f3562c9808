/*
 * Binds one `NavEntry` to the store: its text, highlight and count are read from there, and a
 * click sets its view.
 */
import { useT } from '../../language/useT';
import { store, useStore } from '../../store/useStore';
import { isLit, type NavEntry } from '../navigation';
import { NavItem } from './NavItem';

interface PageEntryProps {
  readonly entry: NavEntry;
  readonly collapsed: boolean;
}

/** The way to one of the main pages. */
export function PageEntry({ entry, collapsed }: PageEntryProps) {
  const title = useT().shell.views[entry.view];
  const lit = useStore(({ view, navStack }) => isLit(entry, view, navStack));
  // Undefined shows no count, and neither does zero, as `NavItem` tests the number for truth.
  const count = useStore(({ profiles, history }) => {
    if (entry.view === 'profiles') return profiles.length;
    return entry.view === 'reports' ? history.length : undefined;
  });
  // The collapsed tooltip also names the shortcut, such as "(Ctrl 1)" for the dashboard.
  return (
    <NavItem
      icon={<entry.icon />}
      label={title}
      active={lit}
      collapsed={collapsed}
      count={count}
      tip={collapsed ? `${title} (Ctrl ${entry.key})` : undefined}
      onClick={() => store().setView(entry.view)}
    />
  );
}
