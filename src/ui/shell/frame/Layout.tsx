/*
 * Draws the window around the current page: title bar, sidebar and the overlays. The overlays
 * stand beside the page area, so a change of view does not mount them anew. `PageArea` fades from
 * one view to the next and holds the error boundary, so a crashed page leaves the frame and the
 * overlays in place.
 */
import { motion } from 'motion/react';
import type { ReactNode } from 'react';
import { useShallow } from 'zustand/react/shallow';
import { ProfileEditor } from '../../workspace/customers/editor/ProfileEditor';
import { pageVariants } from '../appearance/motion';
import { useFadeSwap } from '../appearance/useFadeSwap';
import { ShortcutsDialog } from '../hotkeys/ShortcutsDialog';
import { useHotkeys } from '../hotkeys/useHotkeys';
import { catchFocus } from '../kit/layout/catchFocus';
import { TooltipLayer } from '../kit/overlays/TooltipLayer';
import { ConfirmDialog } from '../overlays/ConfirmDialog';
import { ToastHub } from '../overlays/ToastHub';
import { CommandPalette } from '../palette/CommandPalette';
import { QuickExportDialog } from '../palette/QuickExportDialog';
import { subjectOf } from '../store/subject';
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
  // The store holds the profile being edited, so any page can open the editor without passing
  // props through the frame.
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

function PageArea({ children }: { readonly children: ReactNode }) {
  const view = useStore((state) => state.view);
  // Until the old page has faded out, 0.14 s, `id` and `content` are still those of the old view.
  // Everything below must use them and not `view` or `children`.
  const { id, content, fade } = useFadeSwap(view, children, pageVariants);
  // `CrashCatcher` compares subjects by identity. `useShallow` keeps the same object while its
  // fields are equal; a new one at every draw would clear a crash at once.
  const subject = useStore(useShallow(subjectOf));
  // Taken from the shown `id`, so a leaving page keeps its own layout to the end of its fade.
  const fullBleed = FULL_BLEED.has(id);
  return (
    <motion.div
      key={id}
      ref={catchFocus}
      tabIndex={-1}
      className={fullBleed ? styles.fullBleed : styles.scrolling}
      {...fade}
    >
      <ErrorBoundary subject={subject}>
        {fullBleed ? content : <div className={styles.column}>{content}</div>}
      </ErrorBoundary>
    </motion.div>
  );
}
