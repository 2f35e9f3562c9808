/*
 * Draws the bar at the top of the window: the brand, the trail to the current page, a badge and
 * the search button. The trail and the flag behind the badge come from `useCrumbs`, which derives
 * both from the store, so the bar keeps no state of its own. The search button merely sets the
 * store's palette flag.
 */
import { Lock, Search } from 'lucide-react';
import { motion } from 'motion/react';
import { ease } from '../appearance/motion';
import { BrandMark } from '../kit/brand/BrandMark';
import { Wordmark } from '../kit/brand/Wordmark';
import { Kbd } from '../kit/controls/Kbd';
import { useT } from '../language/useT';
import { store } from '../store/useStore';
import { useCrumbs } from './crumbs';
import styles from './TitleBar.module.css';

export function TitleBar() {
  const { shell } = useT();
  // Each list item is keyed by position and the text inside it by its words. Going from
  // "Customers, Acme Corp" to "Customers, Newco" therefore remounts and fades in the second text
  // alone, while the first stays still.
  const { crumbs, moment } = useCrumbs();
  return (
    <header className={styles.bar}>
      <div className={styles.brand}>
        <BrandMark size={22} variant="tile" />
        <Wordmark size={12.5} inline />
      </div>
      <nav className={styles.trail} aria-label={shell.location}>
        <ol>
          {crumbs.map((crumb, position) => (
            <li key={position} aria-current={position === crumbs.length - 1 ? 'page' : undefined}>
              <motion.span
                key={crumb}
                className="truncate"
                initial={{ opacity: 0, y: 4 }}
                animate={{ opacity: 1, y: 0 }}
                transition={{ duration: 0.18, ease }}
              >
                {crumb}
              </motion.span>
            </li>
          ))}
        </ol>
      </nav>
      {moment && (
        <span className={styles.moment} data-tip={shell.momentTip} data-tip-side="bottom">
          <Lock size={11} />
          {shell.moment}
        </span>
      )}
      <div className={styles.rest}>
        <button
          type="button"
          className={styles.search}
          data-tip={shell.searchTip}
          data-tip-side="bottom"
          onClick={() => store().setPaletteOpen(true)}
        >
          <Search size={14} />
          <span className="truncate">{shell.searchPlaceholder}</span>
          <Kbd>Ctrl</Kbd>
          <Kbd>K</Kbd>
        </button>
      </div>
    </header>
  );
}
