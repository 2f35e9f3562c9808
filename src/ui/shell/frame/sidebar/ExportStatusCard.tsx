/*
 * Shows the customer and the progress of a running export as a button that leads back to the
 * export page. The outer component decides whether there is anything to show and animates its
 * coming and going; `Progress` fills the expanded card, while the collapsed one has a spinner and
 * puts the same facts in its tooltip.
 */
import { AnimatePresence, motion } from 'motion/react';
import { exportStepLabel } from '../../../export/steps';
import { spring } from '../../appearance/motion';
import { Spinner } from '../../kit/controls/Spinner';
import { LiveDot } from '../../kit/figures/LiveDot';
import { useT } from '../../language/useT';
import { exportingCustomer } from '../../store/exportingCustomer';
import { store, useStore } from '../../store/useStore';
import styles from './ExportStatusCard.module.css';

/** Keeps the running export in sight on every page but its own. */
export function ExportStatusCard({ collapsed }: { readonly collapsed: boolean }) {
  const { shell } = useT();
  // Undefined hides the card, which is how it leaves when the export page opens.
  const customer = useStore((state) => (state.view === 'export' ? undefined : exportingCustomer(state)));
  const percent = useStore((state) => state.exportProgress?.percent ?? 0);
  // Computed while the card is hidden too, hence the optional name.
  const summary = `${shell.views.export} ${customer?.name}: ${percent}%`;
  return (
    <AnimatePresence>
      {customer && (
        <motion.button
          type="button"
          className={collapsed ? styles.compact : styles.card}
          aria-label={summary}
          data-tip={collapsed ? summary : undefined}
          data-tip-side="right"
          initial={{ opacity: 0, y: 16, scale: 0.96 }}
          animate={{ opacity: 1, y: 0, scale: 1 }}
          exit={{ opacity: 0, y: 10, scale: 0.97 }}
          transition={spring}
          onClick={() => store().prepareExport(customer.id)}
        >
          {collapsed ? <Spinner size={16} /> : <Progress name={customer.name} percent={percent} />}
        </motion.button>
      )}
    </AnimatePresence>
  );
}

function Progress({ name, percent }: { readonly name: string; readonly percent: number }) {
  const t = useT();
  const progress = useStore((state) => state.exportProgress);
  // Between steps, or before the first, none is running and the card says that it is connecting.
  const step = progress?.steps.find(({ status }) => status === 'running');
  // While connecting there is no share to draw, so a sweep runs instead of a bar. Later 40 percent
  // gives a width of "40%".
  const measured = progress !== null && progress.phase !== 'connecting';
  return (
    <>
      <span className={styles.head}>
        <LiveDot />
        <strong className="truncate">{name}</strong>
        <span className="nums">{percent}%</span>
      </span>
      <span className="truncate faint">{step ? exportStepLabel(step.id, t, step.label) : t.shell.connecting}</span>
      <span className={styles.track}>
        {measured ? (
          <span className={styles.fill} style={{ width: `${percent}%` }} />
        ) : (
          <span className={styles.sweep} />
        )}
      </span>
    </>
  );
}
