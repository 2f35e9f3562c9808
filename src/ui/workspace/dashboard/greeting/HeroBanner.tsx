/*
 * Draws the top of the dashboard: date, greeting, a one-sentence summary and the main actions.
 * HeroBanner puts the parts together, useSummary builds the sentence from the customer and history
 * counts, and ModulePill reports whether the MicrosoftTeams module was found. Each part selects
 * its own state from the store, so a change in the module state redraws the pill without the
 * banner.
 */
import { Plus, Rocket, Shield, ShieldAlert } from 'lucide-react';
import { motion } from 'motion/react';
import { fullStop } from '../../../../core/text';
import { ease } from '../../../shell/appearance/motion';
import { Button } from '../../../shell/kit/controls/Button';
import { PageHeader } from '../../../shell/kit/layout/PageHeader';
import { greeting, longToday, relativeTime } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import { store, useStore } from '../../../shell/store/useStore';
import { openNewCustomer } from '../../actions/profiles';
import styles from './HeroBanner.module.css';

export function HeroBanner() {
  const { dashboard } = useT();
  const summary = useSummary();
  const actions = (
    <>
      <ModulePill />
      <Button variant="secondary" onClick={openNewCustomer}>
        <Plus />
        {dashboard.newCustomer}
      </Button>
      <Button onClick={() => store().setQuickExportOpen(true)}>
        <Rocket />
        {dashboard.newExport}
      </Button>
    </>
  );
  return (
    <motion.div initial={{ opacity: 0, y: 8 }} animate={{ opacity: 1, y: 0 }} transition={{ duration: 0.4, ease }}>
      <PageHeader eyebrow={longToday()} title={greeting()} description={summary} actions={actions} />
    </motion.div>
  );
}

/**
 * Selects the number of profiles instead of the array, so editing a customer does not redraw the
 * banner.
 */
function useSummary(): string {
  const { dashboard } = useT();
  const customers = useStore((state) => state.profiles.length);
  const history = useStore((state) => state.history);
  if (customers === 0) return dashboard.heroEmpty;
  // Takes the first entry as the latest export, which relies on the history being kept newest
  // first.
  const [newest] = history;
  const latest = newest ? dashboard.heroLatest(relativeTime(newest.createdAt), newest.customerName) : '';
  // The optional second part is appended directly, so any space between the two must come from the
  // texts. fullStop is applied once, to the joined sentence.
  return fullStop(dashboard.heroSummary(customers, history.length) + latest);
}

function ModulePill() {
  const { dashboard, shell } = useT();
  // Matters only while installed is false, where it separates a check that failed from a module
  // that is missing.
  const unchecked = useStore((state) => Boolean(state.moduleError));
  const installed = useStore((state) => state.moduleInstalled);
  const found = useStore((state) => `MicrosoftTeams ${state.moduleVersion ?? ''}`);
  // The state has three values, and null means that the check has not finished. Turning it into a
  // string makes null, false and true usable as keys of one table, and the const assertion lets
  // the compiler verify that each has an entry.
  const {
    icon: Icon,
    color,
    text,
  } = {
    null: { icon: Shield, color: 'var(--faint)', text: dashboard.moduleChecking },
    false: {
      icon: ShieldAlert,
      color: 'var(--warn)',
      text: unchecked ? shell.moduleUnchecked : dashboard.moduleMissing,
    },
    true: { icon: Shield, color: 'var(--ok)', text: found },
  }[`${installed}` as const];
  // Once the module is found the tip repeats name and version; before that it names the module the
  // pill is about.
  return (
    <span className={styles.pill} data-tip={installed ? found : dashboard.moduleName} data-tip-side="bottom">
      <Icon size={14} color={color} />
      {text}
    </span>
  );
}
