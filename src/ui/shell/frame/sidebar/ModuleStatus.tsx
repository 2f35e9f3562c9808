/*
 * Tells in one sidebar entry how the check for the module stands, and opens the settings on a
 * click. `lookOf` turns the store's fields into icon, tone and text.
 */
import { ShieldAlert, ShieldCheck } from 'lucide-react';
import type { UiDictionary } from '../../language/dictionary';
import { useT } from '../../language/useT';
import { store, useStore } from '../../store/useStore';
import { NavItem } from './NavItem';
import styles from './Sidebar.module.css';

function lookOf(
  installed: boolean | null,
  version: string | undefined,
  unchecked: boolean,
  shell: UiDictionary['shell'],
) {
  // Null means that no answer has come yet, so it must be told apart from false before the truth
  // test below.
  if (installed === null) return { Icon: ShieldCheck, tone: undefined, text: shell.moduleChecking };
  if (installed) return { Icon: ShieldCheck, tone: 'ok', text: shell.moduleVersion(version ?? '') };
  // An error turns "missing" into "unchecked", since a failed check doesn't prove that the module
  // is absent.
  return { Icon: ShieldAlert, tone: 'warn', text: unchecked ? shell.moduleUnchecked : shell.moduleMissing };
}

export function ModuleStatus({ collapsed }: { readonly collapsed: boolean }) {
  const { shell } = useT();
  const installed = useStore((state) => state.moduleInstalled);
  const version = useStore((state) => state.moduleVersion);
  const unchecked = useStore((state) => Boolean(state.moduleError));
  const { Icon, tone, text } = lookOf(installed, version, unchecked, shell);
  return (
    <NavItem
      className={styles.module}
      icon={<Icon data-tone={tone} />}
      label={text}
      trailing={installed && <span className={styles.found} />}
      collapsed={collapsed}
      onClick={() => store().setView('settings')}
    />
  );
}
