/*
 * Draws one toast and removes it from the store when its time is up or the user closes it.
 * Hovering or focusing the toast holds it, which stops the timer and keeps the time that was left.
 * Closing by button also gives keyboard focus back to the element it came from.
 */
import { CircleCheck, CircleX, Info, TriangleAlert } from 'lucide-react';
import { motion } from 'motion/react';
import { type FocusEvent, useEffect, useRef, useState } from 'react';
import { Button } from '../kit/controls/Button';
import { IconChip } from '../kit/layout/IconChip';
import { CloseButton } from '../kit/overlays/CloseButton';
import type { Toast } from '../store/state';
import { store } from '../store/useStore';
import styles from './Toast.module.css';

const LOOKS = {
  ok: { icon: CircleCheck, tone: 'ok' },
  info: { icon: Info, tone: 'accent' },
  warn: { icon: TriangleAlert, tone: 'warn' },
  fail: { icon: CircleX, tone: 'fail' },
} as const;

const LIFETIME_MS = 5000;
const LIFETIME_WITH_ACTION_MS = 8000;

/** Dismisses the toast once it has been shown for its lifetime, not counting the time that it is held. */
function useExpiry(id: string, lifetime: number, held: boolean): void {
  // Only the first lifetime is taken, and a later change of the prop does not restart the count.
  // The ref carries the time left from one timer to the next.
  const remaining = useRef(lifetime);
  useEffect(() => {
    if (held) return;
    const since = performance.now();
    const timer = setTimeout(() => store().dismissToast(id), remaining.current);
    // Runs when the toast becomes held, before the effect runs again. A toast of 5,000 ms that is
    // hovered after 2,000 ms has 3,000 ms left once the pointer leaves.
    return () => {
      clearTimeout(timer);
      remaining.current -= performance.now() - since;
    };
  }, [id, held]);
}

export function ToastItem({ toast }: { readonly toast: Toast }) {
  const { id, title, body, actionLabel, onAction } = toast;
  const [hovered, setHovered] = useState(false);
  const [focused, setFocused] = useState(false);
  // Either one is enough: a toast that still has focus stays when the pointer leaves it.
  const held = hovered || focused;
  const lifetime = toast.duration ?? (onAction ? LIFETIME_WITH_ACTION_MS : LIFETIME_MS);
  useExpiry(id, lifetime, held);

  const { icon, tone } = LOOKS[toast.tone];
  const cameFrom = useRef<EventTarget>(null);
  function onFocus({ currentTarget, relatedTarget }: FocusEvent) {
    setFocused(true);
    // Focus events bubble up from the buttons inside, so a move from one of them to another also
    // arrives here. Only an element outside the toast is remembered, or closing would try to focus
    // a button that is about to vanish.
    if (relatedTarget && !currentTarget.contains(relatedTarget)) cameFrom.current = relatedTarget;
  }
  function dismiss() {
    // Focus moves before the toast goes, since removing the focused button would drop focus to the
    // page body.
    if (cameFrom.current instanceof HTMLElement) cameFrom.current.focus({ preventScroll: true });
    store().dismissToast(id);
  }
  function act() {
    // Dismissing comes first, so that focus set by the action itself is not taken back afterwards.
    dismiss();
    onAction?.();
  }
  return (
    <motion.div
      role="status"
      className={styles.toast}
      data-tone={tone}
      layout="position"
      initial={{ opacity: 0, x: 40, scale: 0.96 }}
      animate={{ opacity: 1, x: 0, scale: 1 }}
      exit={{ opacity: 0, x: 40, scale: 0.96, transition: { duration: 0.18 } }}
      transition={{ type: 'spring', stiffness: 420, damping: 32 }}
      onMouseEnter={() => setHovered(true)}
      onMouseLeave={() => setHovered(false)}
      onFocus={onFocus}
      onBlur={() => setFocused(false)}
    >
      <IconChip icon={icon} tone={tone} size="sm" className={styles.tile} />
      <div className={styles.words}>
        <strong>{title}</strong>
        {body && <p className="muted">{body}</p>}
        {actionLabel && onAction && (
          <Button variant="secondary" size="sm" onClick={act}>
            {actionLabel}
          </Button>
        )}
      </div>
      <CloseButton onClose={dismiss} />
      <span className={styles.countdown} data-held={held} style={{ animationDuration: `${lifetime}ms` }} />
    </motion.div>
  );
}
