import { Moon, Sun } from 'lucide-react';
import { AnimatePresence, motion } from 'motion/react';
import { useSyncExternalStore } from 'react';
import { followSystemScheme, showsDark } from '../../appearance/appearance';
import { ease } from '../../appearance/motion';
import { toggleTheme } from '../../appearance/toggleTheme';
import { Button } from '../../kit/controls/Button';
import { useT } from '../../language/useT';
import { useStore } from '../../store/useStore';
import styles from './Sidebar.module.css';

export function ThemeButton() {
  const { shell } = useT();
  const theme = useStore((state) => state.theme);
  const dark = useSyncExternalStore(followSystemScheme, () => showsDark(theme));
  return (
    <Button
      variant="ghost"
      size="sm"
      icon
      tip={dark ? shell.lightTheme : shell.darkTheme}
      tipSide="right"
      aria-label={shell.toggleTheme}
      onClick={toggleTheme}
    >
      <AnimatePresence mode="wait" initial={false}>
        <motion.span
          key={String(dark)}
          className={styles.glyph}
          initial={{ opacity: 0, rotate: -90, scale: 0.6 }}
          animate={{ opacity: 1, rotate: 0, scale: 1 }}
          exit={{ opacity: 0, rotate: 90, scale: 0.6 }}
          transition={{ duration: 0.22, ease }}
        >
          {dark ? <Sun /> : <Moon />}
        </motion.span>
      </AnimatePresence>
    </Button>
  );
}
