import { motion } from 'motion/react';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { ProfileEditor } from '../../workspace/customers/editor/ProfileEditor';
import { pageVariants } from '../appearance/motion';
import { ShortcutsDialog } from '../hotkeys/ShortcutsDialog';
import { useHotkeys } from '../hotkeys/useHotkeys';
import { catchFocus } from '../kit/layout/catchFocus';
import { TooltipLayer } from '../kit/overlays/TooltipLayer';
import { ConfirmDialog } from '../overlays/ConfirmDialog';
import { ToastHub } from '../overlays/ToastHub';
import { CommandPalette } from '../palette/CommandPalette';
import { QuickExportDialog } from '../palette/QuickExportDialog';
import { useStore } from '../store/useStore';
import type { ViewId } from '../store/views';
import { ErrorBoundary } from './ErrorBoundary';
import styles from './Layout.module.css';
import { Sidebar } from './sidebar/Sidebar';
import { TitleBar } from './TitleBar';

/** Views whose page fills the whole area and scrolls by itself. */
export const FULL_BLEED: ReadonlySet<ViewId> = new Set(['viewer']);

/** What surrounds every page, with the overlays that any page can open. */
export function Layout({ children }: { readonly children: ReactNode }) {
  useHotkeys();
  const editorProfile = useStore((state) => state.editorProfile);
  const closeEditor = useStore((state) => state.closeEditor);
  return (
    <div className={styles.window}>
      <TitleBar />
      <div className={styles.row}>
        <Sidebar />
        <main className={styles.stage}>
          <div className={styles.backdrop} aria-hidden />
          <PageArea>{children}</PageArea>
        </main>
      </div>
      <CommandPalette />
      <QuickExportDialog />
      <ShortcutsDialog />
      <ConfirmDialog />
      <ProfileEditor initial={editorProfile} onClose={closeEditor} />
      <ToastHub />
      <TooltipLayer />
    </div>
  );
}

/** The old page fades out first. On a timer: `AnimatePresence` stays blank when the view changes just as a fade ends. */
function PageArea({ children }: { readonly children: ReactNode }) {
  const view = useStore((state) => state.view);
  const [shown, setShown] = useState({ view, page: children });
  const leaving = view !== shown.view;
  const showNext = useEffectEvent(() => setShown({ view, page: children }));
  useEffect(() => {
    if (!leaving) return;
    const timer = setTimeout(() => showNext(), pageVariants.exit.transition.duration * 1000);
    return () => clearTimeout(timer);
  }, [leaving]);

  const fullBleed = FULL_BLEED.has(shown.view);
  return (
    <motion.div
      key={shown.view}
      ref={catchFocus}
      tabIndex={-1}
      className={fullBleed ? styles.fullBleed : styles.scrolling}
      variants={pageVariants}
      initial="hidden"
      animate={leaving ? 'exit' : 'show'}
    >
      <ErrorBoundary>{fullBleed ? shown.page : <div className={styles.column}>{shown.page}</div>}</ErrorBoundary>
    </motion.div>
  );
}
