/*
 * Starts the worker for the call tab, offers it to everything below through context, and decides
 * between the analysis and an empty state. The outer component owns the worker; the inner one
 * holds the data set, the window choice, the mask and whether the wizard is open. An import by the
 * wizard or the folder card hands back a data set through the same setter, and the whole tab
 * renders from it.
 */
import { PhoneCall } from 'lucide-react';
import { useEffect, useState } from 'react';
import type { CustomerProfile } from '../../../core/profiles/record';
import type { Snapshot } from '../../../snapshot/record';
import { Card } from '../../shell/kit/layout/cards/Card';
import { catchFocus } from '../../shell/kit/layout/catchFocus';
import { EmptyState } from '../../shell/kit/layout/EmptyState';
import { reportFailure } from '../../shell/store/reportFailure';
import { store } from '../../shell/store/useStore';
import { useCallText } from '../display/useCallText';
import { ImportFolderCard } from '../runs/ImportFolderCard';
import { RunsList } from '../runs/RunsList';
import { ImportWizard } from '../wizard/ImportWizard';
import { CallWorkerContext } from '../worker/callRequests';
import { type CallWorker, startCallWorker } from '../worker/callWorker';
import { AnalysedCalls } from './AnalysedCalls';
import { DemoButton, ImportButton } from './CallsHeader';
import { LoadFailure, Loading } from './Progress';
import { useCallData } from './useCallData';
import { useWindowChoice } from './useWindowChoice';

export interface CallJourneyTabProps {
  readonly profile: CustomerProfile;
  readonly snapshot?: Snapshot;
  readonly onShowConfig: (ref: string) => void;
}

/** The Call Journey Explorer. A worker that lives as long as the tab holds the records and the journeys. */
export function CallJourneyTab(props: CallJourneyTabProps) {
  const { snapshot } = props;
  const [worker, setWorker] = useState<CallWorker>();
  // Runs again when the snapshot changes: the cleanup closes the old worker, and a new one starts
  // with the new snapshot.
  useEffect(() => {
    const started = startCallWorker();
    // Asked before the worker goes into state, so the snapshot request is issued ahead of those
    // from components that get this worker from the context. A failure is reported and does not
    // stop the tab.
    started.ask('setSnapshot', snapshot).catch(reportFailure);
    setWorker(started);
    // Handed to React as a bare function, so close must work without being called on its object.
    return started.close;
  }, [snapshot]);
  // The effect runs after the first render, so there is no worker yet at that point.
  if (!worker) return <Loading />;
  return (
    <CallWorkerContext value={worker}>
      <CustomerCalls {...props} />
    </CallWorkerContext>
  );
}

/**
 * Rendered inside the provider, so its hooks and children can reach the worker through the
 * context.
 */
function CustomerCalls({ profile, snapshot, onShowConfig }: CallJourneyTabProps) {
  const texts = useCallText();
  const data = useCallData(profile.id);
  const choice = useWindowChoice(profile, snapshot);
  const [wizardOpen, setWizardOpen] = useState(false);
  // The setting gives only the starting value, false if no settings are loaded. Switching the mask
  // later changes this state and not the setting.
  const [mask, setMask] = useState(() => store().settings?.defaultPdf.maskPii ?? false);
  const { dataset, setDataset } = data;
  const { zone } = choice;
  // A data set in hand is shown even if a failure is also set. Without one, a failure offers to
  // load again.
  if (!dataset) return data.failure ? <LoadFailure message={data.failure} onRetry={data.load} /> : <Loading />;

  // Decides which of the two layouts holds the buttons, and whether there is a list of runs at
  // all.
  const hasRuns = dataset.runs.length > 0;
  const demoButton = <DemoButton busy={data.busy} onClick={data.loadDemo} />;
  // The first import, and the deletion of the last, replace the button that the user came from.
  const importButton = <ImportButton ref={wizardOpen ? undefined : catchFocus} onClick={() => setWizardOpen(true)} />;
  const emptyActions = (
    <>
      {importButton}
      {demoButton}
    </>
  );
  // The folder card and the wizard stand outside the choice between analysis and empty state. They
  // keep their place in the tree when the first run arrives or the last goes, so React does not
  // remount them in the middle of an import.
  return (
    <>
      {hasRuns ? (
        <AnalysedCalls
          {...{ dataset, snapshot, choice, mask, demoButton, importButton, onShowConfig }}
          changing={data.changing}
          onMask={setMask}
        />
      ) : (
        <Card>
          <EmptyState icon={PhoneCall} title={texts.noData} body={texts.noDataBody} action={emptyActions} />
        </Card>
      )}
      <ImportFolderCard profile={profile} dataset={dataset} zone={zone} onDataset={setDataset} />
      {hasRuns && <RunsList dataset={dataset} zone={zone} onDelete={data.deleteRun} onConfirmZero={data.confirmZero} />}
      <ImportWizard
        open={wizardOpen}
        onClose={() => setWizardOpen(false)}
        profile={profile}
        zone={zone}
        mask={mask}
        onImported={setDataset}
      />
    </>
  );
}
