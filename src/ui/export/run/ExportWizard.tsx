/*
 * Takes one customer through an export on a single page, switching between a ready, a running and
 * a result view. The store holds one run for the whole program, so what is shown of it is first
 * checked to belong to the selected customer. Header and content read that state separately, and
 * `runExport` starts the next round from the result. When the view changes, the page scrolls back
 * to its top and the new view takes the focus.
 */
import { ArrowLeft, Rocket } from 'lucide-react';
import { motion } from 'motion/react';
import { useRef } from 'react';
import type { CustomerProfile } from '../../../core/profiles/record';
import { pageVariants } from '../../shell/appearance/motion';
import { useFadeSwap } from '../../shell/appearance/useFadeSwap';
import { Avatar } from '../../shell/kit/brand/Avatar';
import { Button } from '../../shell/kit/controls/Button';
import { catchFocus } from '../../shell/kit/layout/catchFocus';
import { EmptyState } from '../../shell/kit/layout/EmptyState';
import { Page } from '../../shell/kit/layout/Page';
import { PageHeader } from '../../shell/kit/layout/PageHeader';
import { useT } from '../../shell/language/useT';
import { store, useStore } from '../../shell/store/useStore';
import { ModuleBanner } from '../../workspace/module/ModuleBanner';
import styles from './ExportWizard.module.css';
import { PhaseStepper } from './PhaseStepper';
import { isOwnRun, ownFailure, phaseIndex } from './phases';
import { ReadyView } from './ready/ReadyView';
import { ResultStep } from './result/ResultStep';
import { runExport } from './runExport';
import { RunningView } from './running/RunningView';

export function ExportWizard() {
  // Undefined when nothing is selected or the selected profile no longer exists; both lead to
  // `NoCustomer`.
  const customer = useStore((state) => state.profiles.find(({ id }) => id === state.selectedProfileId));
  const page = useRef<HTMLDivElement>(null);
  if (!customer) return <NoCustomer />;
  return (
    <Page ref={page} className={styles.page}>
      <Header customer={customer} />
      <ModuleBanner />
      {/* The buttons stand at the bottom of a view, and what the next one has to say at its top. */}
      <Content customer={customer} onChange={() => page.current?.scrollIntoView()} />
    </Page>
  );
}

function NoCustomer() {
  const { exporting } = useT();
  return (
    <EmptyState
      icon={Rocket}
      title={exporting.noCustomer}
      body={exporting.noCustomerBody}
      action={<Button onClick={() => store().setQuickExportOpen(true)}>{exporting.pickCustomer}</Button>}
    />
  );
}

function Header({ customer }: { readonly customer: CustomerProfile }) {
  const { exporting, common } = useT();
  // The demo flag describes the last run, whoever it was for, so it counts only when that run is
  // this customer's.
  const demo = useStore((state) => isOwnRun(state) && state.exportDemo);
  const failed = useStore(ownFailure) !== null;
  // The selector returns a number, so progress within one phase does not render the header again.
  const index = useStore(phaseIndex);
  return (
    <PageHeader
      leading={
        <>
          <Button variant="ghost" icon tip={common.backAlt} tipSide="bottom" onClick={() => store().goBack()}>
            <ArrowLeft />
          </Button>
          <Avatar profile={customer} size={48} />
        </>
      }
      eyebrow={demo ? exporting.demoExport : exporting.exportEyebrow}
      title={customer.name}
      actions={<PhaseStepper index={index} failed={failed} />}
    />
  );
}

/**
 * The store values are read on every render, before any view is chosen, because hooks may not be
 * called conditionally.
 */
function Content({ customer, onChange }: { readonly customer: CustomerProfile; readonly onChange: () => void }) {
  // Another customer's result is treated as none, which brings up the ready view here.
  const result = useStore((state) => (isOwnRun(state) ? state.lastResult : null));
  const running = useStore((state) => isOwnRun(state) && state.exportRunning);
  const durationMs = useStore((state) => state.exportDurationMs);
  const demo = useStore((state) => state.exportDemo);

  // A result goes before a run in progress, and the ready view is what remains. The keys matter:
  // `view.key` tells `useFadeSwap` which view this is, so each branch needs its own.
  function chooseView() {
    if (!result) return running ? <RunningView key="running" /> : <ReadyView key="ready" customer={customer} />;
    // Repeats the run in the same mode, demo or real.
    const again = () => void runExport(customer.id, demo);
    // Offered only after a demo; it leaves out the demo argument to start a real export for the
    // same customer.
    const connect = demo ? () => void runExport(customer.id) : undefined;
    return <ResultStep key="result" result={result} durationMs={durationMs} onAgain={again} onConnect={connect} />;
  }

  const view = chooseView();
  // The `id` used as key makes React mount a new element for another view, so the ref runs again
  // and the entrance starts afresh. `initial` stands after the spread and therefore overrides one
  // from `fade`.
  const { id, content, fade } = useFadeSwap(view.key, view, pageVariants, onChange);
  return (
    <motion.div key={id} ref={catchFocus} tabIndex={-1} className={styles.view} {...fade} initial="hidden">
      {content}
    </motion.div>
  );
}
