/*
 * Lays out the page from which an export of one customer is started. The buttons hand over to
 * `runExport`, which writes the course of the run to the store, and the selectors here read it
 * back as disabled buttons, a notice about another run or the last failure. The cards beside it
 * show the previous export and an option for calls.
 */
import { CircleAlert, FlaskConical, Rocket } from 'lucide-react';
import type { CustomerProfile } from '../../../../core/profiles/record';
import { afterName } from '../../../../core/text';
import { Button } from '../../../shell/kit/controls/Button';
import { Spinner } from '../../../shell/kit/controls/Spinner';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { Notice } from '../../../shell/kit/layout/Notice';
import { useT } from '../../../shell/language/useT';
import { exportingCustomer } from '../../../shell/store/exportingCustomer';
import { store, useStore } from '../../../shell/store/useStore';
import { isOwnRun, ownFailure } from '../phases';
import { runExport } from '../runExport';
import { CallExportOption } from './CallExportOption';
import { PreviousExport } from './PreviousExport';
import { Readiness } from './Readiness';
import styles from './ReadyView.module.css';

export function ReadyView({ customer }: { readonly customer: CustomerProfile }) {
  const { exporting } = useT();
  // True for a run of any customer. `runExport` ignores a start while one is running, so both
  // buttons are disabled rather than left without effect.
  const busy = useStore((state) => state.exportRunning);
  const otherRunning = useStore((state) => state.exportRunning && !isOwnRun(state));
  // Null means that there is no failure to show. Any text brings up the notice and turns the label
  // of the main button into a retry.
  const failure = useStore(ownFailure);
  // Compared with false on purpose: null means that the check is still going on, and the title
  // should not call the page unready by then. The answer changes the title but leaves the buttons
  // enabled.
  const moduleMissing = useStore((state) => state.moduleInstalled === false);
  return (
    <div className={styles.columns}>
      <Card className={styles.start}>
        {otherRunning && <OtherRun />}
        {failure !== null && (
          <Notice tone="fail" icon={CircleAlert} title={exporting.previousFailed}>
            <p className={styles.failure}>{failure}</p>
          </Notice>
        )}
        <div>
          <h2 className={styles.title}>{moduleMissing ? exporting.notReadyTitle : exporting.readyTitle}</h2>
          <p className="muted">{exporting.readyBody}</p>
        </div>
        <Readiness customer={customer} />
        <div className={styles.buttons}>
          <Button size="lg" disabled={busy} onClick={() => runExport(customer.id)}>
            <Rocket />
            {failure === null ? exporting.connectExport : exporting.retry}
          </Button>
          <Button size="lg" variant="secondary" disabled={busy} onClick={() => runExport(customer.id, true)}>
            <FlaskConical />
            {exporting.demoReport}
          </Button>
        </div>
      </Card>
      <PreviousExport profileId={customer.id} />
      <CallExportOption profile={customer} />
    </div>
  );
}

/**
 * Names the customer whose export is running and offers a way to that customer's page. Without a
 * customer it shows the text for an unknown name, and the button is left out because there is no
 * id to pass to `prepareExport`.
 */
function OtherRun() {
  const { exporting, common } = useT();
  // Missing when the customer was deleted while its export runs.
  const other = useStore(exportingCustomer);
  const view = other && (
    <Button size="sm" variant="secondary" onClick={() => store().prepareExport(other.id)}>
      {exporting.view}
    </Button>
  );
  return (
    <Notice tone="accent" actions={view}>
      <div className={styles.otherRun}>
        <Spinner />
        <p>
          {exporting.otherRunningA} <strong>{other?.name ?? common.unknown}</strong>
          {afterName(other?.name ?? '', exporting.otherRunningB)}
        </p>
      </div>
    </Notice>
  );
}
