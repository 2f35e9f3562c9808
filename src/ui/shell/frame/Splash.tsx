/*
 * Shows the brand mark, the name, the author line and a keypad on a layer that fades in piece by
 * piece and leaves as a whole once `show` turns false. Delays count from the mount: the name moves
 * in from 0.5 s to 0.95 s, the author line from 0.7 s to 1.1 s.
 */
import { AnimatePresence, motion } from 'motion/react';
import { APP_AUTHOR } from '../../../core/constants';
import { ease } from '../appearance/motion';
import { BrandMark } from '../kit/brand/BrandMark';
import { Keypad } from '../kit/brand/Keypad';
import { Wordmark } from '../kit/brand/Wordmark';
import { shellMessages } from '../language/texts/shell';
import { useLang } from '../language/useLang';
import styles from './Splash.module.css';

/**
 * Shared by the layer and its content, so that both are gone at the same moment.
 */
const FADE_OUT = { duration: 0.45, ease };

/** Covers the window while the UI starts. */
export function Splash({ show }: { readonly show: boolean }) {
  // Not `useT`, which would have the texts of every screen loaded ahead of the splash.
  const t = shellMessages[useLang()];
  // `AnimatePresence` has to stay outside the condition, since it keeps the removed layer mounted
  // until its exit has run. `pointerEvents: 'none'` in that exit lets clicks through to the UI
  // below during the fade.
  return (
    <AnimatePresence>
      {show && (
        <motion.div className={styles.splash} exit={{ opacity: 0, pointerEvents: 'none' }} transition={FADE_OUT}>
          <motion.div
            className={styles.content}
            initial={{ opacity: 0 }}
            animate={{ opacity: 1, transition: { duration: 0.35 } }}
            exit={{ opacity: 0, scale: 1.04, transition: FADE_OUT }}
          >
            <BrandMark size={96} animate />
            <motion.div
              className={styles.name}
              initial={{ opacity: 0, y: 8 }}
              animate={{ opacity: 1, y: 0 }}
              transition={{ delay: 0.5, duration: 0.45, ease }}
            >
              <Wordmark size={24} />
            </motion.div>
            <motion.p
              className={styles.author}
              initial={{ opacity: 0 }}
              animate={{ opacity: 1 }}
              transition={{ delay: 0.7, duration: 0.4 }}
            >
              {t.splashBy(APP_AUTHOR)}
            </motion.p>
            <Keypad size={7} dial />
          </motion.div>
        </motion.div>
      )}
    </AnimatePresence>
  );
}
