/*
 * Warns that the Teams module is missing or could not be checked, and offers a new check. The
 * store decides both whether the banner is there and which of the two cases it tells of. The
 * button moves the focus out of the banner before it starts the check.
 */
import { RefreshCw, ShieldAlert } from 'lucide-react';
import { AnimatePresence, motion } from 'motion/react';
import type { MouseEvent } from 'react';
import { ease } from '../../shell/appearance/motion';
import { Button } from '../../shell/kit/controls/Button';
import { Card } from '../../shell/kit/layout/cards/Card';
import { IconChip } from '../../shell/kit/layout/IconChip';
import { useT } from '../../shell/language/useT';
import { useStore } from '../../shell/store/useStore';
import { recheckModule } from '../actions/recheckModule';
import { InstallCommand } from './InstallCommand';
import { shellName } from './installation';
import styles from './ModuleBanner.module.css';

/** A section of a `Page` that is there while the Teams module is missing, or could not be checked. */
export function ModuleBanner() {
  const { settings, shell } = useT();
  const { banner, recheck } = settings;
  // Strictly false, so a state that is not known yet shows no banner, and neither does an error
  // alone.
  const missing = useStore((state) => state.moduleInstalled === false);
  // With an error the banner shows the error text and leaves out the install command, since a
  // failed check does not prove that the module is missing.
  const error = useStore((state) => state.moduleError);
  return (
    <AnimatePresence initial={false}>
      {missing && (
        <motion.div
          className={styles.fold}
          initial={{ height: 0, opacity: 0 }}
          animate={{ height: 'auto', opacity: 1 }}
          exit={{ height: 0, opacity: 0 }}
          transition={{ duration: 0.3, ease }}
        >
          <Card className={styles.banner} data-tone="warn">
            <IconChip icon={ShieldAlert} tone="warn" size="lg" />
            <div className={styles.text}>
              <h2 className="section-title">{error ? shell.moduleUnchecked : banner.title}</h2>
              <p className={styles.body}>{error || banner.body(shellName())}</p>
              <div className={styles.remedy}>
                {!error && <InstallCommand />}
                <Button variant="secondary" size="sm" onClick={checkAgain}>
                  <RefreshCw />
                  {recheck}
                </Button>
              </div>
            </div>
          </Card>
        </motion.div>
      )}
    </AnimatePresence>
  );
}

/** The banner folds away during the check, so the page around it takes the focus. */
function checkAgain({ currentTarget }: MouseEvent): void {
  // Must come before the check, while the button is still in the document and its ancestors can be
  // searched. Without an ancestor that has tabindex -1 the focus stays where it is.
  currentTarget.closest<HTMLElement>('[tabindex="-1"]')?.focus({ preventScroll: true });
  void recheckModule();
}
