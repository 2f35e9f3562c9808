/*
 * Shows a short selection of customers as cards, with a button that leads to the full list.
 * featuredCustomers chooses and orders them from the profiles in the store, and each card gets the
 * latest export of its customer from a map keyed by profile id.
 */
import { ArrowRight } from 'lucide-react';
import { motion } from 'motion/react';
import { listVariants } from '../../../shell/appearance/motion';
import { Button } from '../../../shell/kit/controls/Button';
import { CardHeader } from '../../../shell/kit/layout/cards/CardHeader';
import { useT } from '../../../shell/language/useT';
import { store, useStore } from '../../../shell/store/useStore';
import { CustomerCard } from '../../customers/CustomerCard';
import { useLatestExports } from '../../customers/status/useLatestExports';
import styles from './FeaturedCustomers.module.css';
import { featuredCustomers } from './portfolio';

export function FeaturedCustomers() {
  const { dashboard } = useT();
  const profiles = useStore((state) => state.profiles);
  // A customer without an export has no entry in this map, so its card is given undefined as the
  // last export.
  const latest = useLatestExports();
  // Switches the view in the store at the click, so the button needs no subscription of its own.
  const toAll = (
    <Button variant="ghost" size="sm" onClick={() => store().setView('profiles')}>
      {dashboard.allCustomers}
      <ArrowRight />
    </Button>
  );
  return (
    <section>
      <CardHeader
        className={styles.header}
        title={dashboard.customersTitle}
        subtitle={dashboard.customersSub}
        actions={toAll}
      />
      {/* An entrance of their own: the page's has begun before these cards are drawn, and would leave them hidden. */}
      <motion.div className={styles.cards} variants={listVariants} initial="hidden" animate="show">
        {featuredCustomers(profiles).map((profile) => (
          <CustomerCard key={profile.id} profile={profile} last={latest.get(profile.id)} />
        ))}
      </motion.div>
    </section>
  );
}
