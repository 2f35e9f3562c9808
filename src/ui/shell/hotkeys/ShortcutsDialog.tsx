/*
 * Shows the shortcut list in a dialog whose open state lives in the store, so that any part of the
 * UI can open it.
 */
import { Keyboard } from 'lucide-react';
import { Dialog } from '../kit/overlays/Dialog';
import { DialogHeader } from '../kit/overlays/DialogHeader';
import { useT } from '../language/useT';
import { store, useStore } from '../store/useStore';
import { ShortcutList } from './ShortcutList';
import styles from './ShortcutsDialog.module.css';

/**
 * Needs nothing from a render, so one function serves both the dialog and its header.
 */
const close = () => store().setShortcutsOpen(false);

export function ShortcutsDialog() {
  const { shell } = useT();
  const open = useStore((state) => state.shortcutsOpen);
  return (
    <Dialog open={open} onClose={close} width={560} label={shell.shortcuts}>
      <DialogHeader icon={Keyboard} tone="accent" title={shell.shortcuts} onClose={close} />
      <div className={styles.body}>
        <ShortcutList />
      </div>
    </Dialog>
  );
}
