import type { Variants } from 'motion/react';
import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

/** With the variants "hidden", "show" and "exit". */
export type Fade = Variants & { readonly exit: { readonly transition: { readonly duration: number } } };

/**
 * When `id` changes, the old content fades out before the new one comes. Key one motion element by the `id` that this
 * answers, and give it `fade`. On a timer: `AnimatePresence` stays blank when its child changes just as a fade ends.
 */
export function useFadeSwap<Id>(id: Id, content: ReactNode, variants: Fade, onSwap?: () => void) {
  const [shown, setShown] = useState({ id, first: true });
  const leaving = id !== shown.id;
  const lastContent = useRef(content);
  useLayoutEffect(() => {
    if (!leaving) lastContent.current = content;
  });

  const showNext = useEffectEvent(() => {
    setShown({ id, first: false });
    onSwap?.();
  });
  const exitMs = variants.exit.transition.duration * 1000;
  // Anew for what is shown: the next change can come just as one ends, and then `leaving` never turned false.
  useEffect(() => {
    if (!leaving) return;
    const timer = setTimeout(() => showNext(), exitMs);
    return () => clearTimeout(timer);
  }, [leaving, shown.id, exitMs]);

  return {
    id: shown.id,
    content: leaving ? lastContent.current : content,
    fade: { variants, initial: shown.first ? false : 'hidden', animate: leaving ? 'exit' : 'show' },
  };
}
