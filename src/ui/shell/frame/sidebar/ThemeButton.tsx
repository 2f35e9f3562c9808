/*
 * Switches between the light and dark theme, with an icon and tooltip that name the theme a click
 * leads to. The icons turn as they swap.
 */
import { Moon, Sun } from 'lucide-react';
import { motion } from 'motion/react';
import { useSyncExternalStore } from 'react';
import { followSystemScheme, showsDark } from '../../appearance/appearance';
import { ease } from '../../appearance/motion';
import { toggleTheme } from '../../appearance/toggleTheme';
import { useFadeSwap } from '../../appearance/useFadeSwap';
import { Button } from '../../kit/controls/Button';
import { useT } from '../../language/useT';
import { useStore } from '../../store/useStore';
import styles from './Sidebar.module.css';

const transition = { duration: 0.22, ease };
const TURN = {
  hidden: { opacity: 0, rotate: -90, scale: 0.6 },
  show: { opacity: 1, rotate: 0, scale: 1, transition },
  exit: { opacity: 0, rotate: 90, scale: 0.6, transition },
};

export function ThemeButton() {
  const { shell } = useT();
  const theme = useStore((state) => state.theme);
  // What shows can depend on the system as well as on the stored theme, so the button listens to
  // both: the store re-renders it, and the system scheme is subscribed to here.
  const dark = useSyncExternalStore(followSystemScheme, () => showsDark(theme));
  // Each swap has its own id, used as the key below, so a new icon mounts and plays its entrance.
  const glyph = useFadeSwap(dark, dark ? <Sun /> : <Moon />, TURN);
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
      <motion.span key={String(glyph.id)} className={styles.glyph} {...glyph.fade}>
        {glyph.content}
      </motion.span>
    </Button>
  );
}
