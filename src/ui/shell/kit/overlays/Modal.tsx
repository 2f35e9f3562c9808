import { AnimatePresence, motion, useIsPresent } from 'motion/react';
import { type MouseEvent, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { classes } from '../../../../core/text';
import { holdFocus, type ModalKind, returnPath } from './focusStack';
import styles from './Modal.module.css';
import { useEscape } from './useEscape';

interface LayerProps {
  readonly kind: ModalKind;
  readonly onClose: () => void;
  /** The panel, with the role of a dialog. */
  readonly children: ReactNode;
}

const BACKDROP_SECONDS = { dialog: 0.18, sheet: 0.2 } as const;

/** What a dialog and a sheet share: the layer, the backdrop, Escape and the focus. */
export function Modal({ open, ...layer }: LayerProps & { readonly open: boolean }) {
  useEscape(open, layer.onClose);
  // Every opening is a new layer, also while the last one is still fading out.
  const [last, setLast] = useState({ open, changes: 0 });
  if (open !== last.open) setLast({ open, changes: last.changes + 1 });

  return <AnimatePresence>{open && <Layer key={last.changes} {...layer} />}</AnimatePresence>;
}

function Layer({ kind, onClose, children }: LayerProps) {
  const layer = useRef<HTMLDivElement>(null);
  const present = useIsPresent();
  // Noted before the first draw: a child with autoFocus has the focus by the time that effects run.
  const [returnTo] = useState(returnPath);

  useLayoutEffect(() => {
    if (present && layer.current) return holdFocus({ kind, layer: layer.current, returnTo });
  }, [present, kind, returnTo]);

  // A double click opens the layer with its first press; the second is not meant for what has come under the pointer.
  const wasPressed = useRef(false);
  function skipSecondPress(event: MouseEvent) {
    if (event.detail < 2) wasPressed.current = true;
    if (wasPressed.current) return;
    event.preventDefault();
    event.stopPropagation();
  }

  function onBackdropPress(event: MouseEvent) {
    // The press would otherwise take away the focus that closing has just given back.
    event.preventDefault();
    onClose();
  }

  return createPortal(
    <div
      ref={layer}
      className={classes(styles.layer, styles[kind])}
      onMouseDownCapture={skipSecondPress}
      onClickCapture={skipSecondPress}
    >
      <motion.div
        className={styles.backdrop}
        initial={{ opacity: 0 }}
        animate={{ opacity: 1 }}
        exit={{ opacity: 0 }}
        transition={{ duration: BACKDROP_SECONDS[kind] }}
        onMouseDown={onBackdropPress}
      />
      {children}
    </div>,
    document.body,
  );
}
