/*
 * Draws the introduction with its two ways to begin, creating a customer or importing profiles,
 * and beside it the numbered steps of the work. Welcome holds the pitch and the buttons, and Steps
 * joins the icons from STEP_ICONS with the translated texts by position. Neither reads the store,
 * so when to show this is up to the caller.
 */
import { Plus, Upload } from 'lucide-react';
import { motion } from 'motion/react';
import { twoDigits } from '../../../../core/clock';
import { classes } from '../../../../core/text';
import { itemVariants } from '../../../shell/appearance/motion';
import { BrandMark } from '../../../shell/kit/brand/BrandMark';
import { Button } from '../../../shell/kit/controls/Button';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { IconChip } from '../../../shell/kit/layout/IconChip';
import { useT } from '../../../shell/language/useT';
import { importProfiles, openNewCustomer } from '../../actions/profiles';
import { STEP_ICONS } from '../tables';
import styles from './Welcome.module.css';

/**
 * The title comes in three parts so that the middle one can be highlighted while each language
 * keeps its own word order around it.
 */
export function Welcome() {
  const { dashboard } = useT();
  return (
    <Card className={styles.welcome}>
      <div className={styles.pitch}>
        <BrandMark size={56} animate />
        <h2 className={styles.title}>
          {dashboard.welcomeTitleA} <span className={styles.highlight}>{dashboard.welcomeTitleB}</span>{' '}
          {dashboard.welcomeTitleC}
        </h2>
        <p className="muted">{dashboard.welcomeBody}</p>
        <div className={styles.actions}>
          <Button size="lg" onClick={openNewCustomer}>
            <Plus />
            {dashboard.firstCustomer}
          </Button>
          <Button size="lg" variant="secondary" onClick={importProfiles}>
            <Upload />
            {dashboard.importProfiles}
          </Button>
        </div>
      </div>
      <Steps />
    </Card>
  );
}

/**
 * STEP_ICONS decides how many steps there are. The texts of a language must follow the same order,
 * and a text without an icon would not appear.
 */
function Steps() {
  const { steps } = useT().dashboard;
  // The items name variants but no initial or animate state, so their entrance follows a motion
  // parent outside this component. Their place counts from 0, hence the added 1 in the printed
  // number, and only the first chip gets the extra style.
  return (
    <ol className={styles.steps}>
      {STEP_ICONS.map((icon, place) => (
        <motion.li key={steps[place]?.title} className={styles.step} variants={itemVariants}>
          <IconChip icon={icon} size="lg" className={classes(place === 0 && styles.first)} />
          <div className={styles.stepText}>
            <h3>{steps[place]?.title}</h3>
            <p className={styles.stepBody}>{steps[place]?.body}</p>
          </div>
          <span className={classes(styles.position, 'mono faint')}>[{twoDigits(place + 1)}]</span>
        </motion.li>
      ))}
    </ol>
  );
}
