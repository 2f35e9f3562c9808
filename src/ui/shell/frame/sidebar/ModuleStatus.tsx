import { ShieldAlert, ShieldCheck } from 'lucide-react';
import { useT } from '../../language/useT';
import { store, useStore } from '../../store/useStore';
import { NavItem } from './NavItem';
import styles from './Sidebar.module.css';

export function ModuleStatus({ collapsed }: { readonly collapsed: boolean }) {
  const { shell } = useT();
  const installed = useStore((state) => state.moduleInstalled);
  const version = useStore((state) => state.moduleVersion);
  const { Icon, tone, text } = {
    false: { Icon: ShieldAlert, tone: 'warn', text: shell.moduleMissing },
    true: { Icon: ShieldCheck, tone: 'ok', text: shell.moduleVersion(version ?? '') },
    null: { Icon: ShieldCheck, tone: undefined, text: shell.moduleChecking },
  }[`${installed}` as const];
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
