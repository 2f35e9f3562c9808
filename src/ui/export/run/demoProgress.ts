/*
 * Plays the progress of a demo export step by step, writing to the same store progress and
 * terminal that the page reads. It runs beside the real promise and takes the counts from its
 * snapshot.
 */
import { sleep } from '../../../core/clock';
import type { Draft } from '../../../core/values';
import {
  type ExportProgress,
  type ExportResult,
  type ExportStep,
  phaseOf,
  type StepId,
} from '../../../snapshot/collection/progress';
import { snapshotCounts } from '../../../snapshot/counts';
import { tr } from '../../shell/language/useT';
import { store } from '../../shell/store/useStore';
import { exportSteps } from '../steps';

const SIGN_IN_MS = 650;
const STEP_MS = 260;

/** The back end reports no progress for a demo export, so the page plays some, with the figures of what was made. */
export async function simulateDemoProgress(exporting: Promise<ExportResult>): Promise<void> {
  const { appendTerminal } = store();
  // Copies, since the loop changes `status` and `count` on these objects.
  const steps = exportSteps().map((step): Draft<ExportStep> => ({ ...step, status: 'pending' }));
  appendTerminal(tr().exporting.demoNote);
  for (const step of steps) {
    step.status = 'running';
    publish(phaseOf(step.id), step.label, steps);
    appendTerminal(`##STEP##${step.label}`);
    // Waits for both, so the first step lasts at least 650 ms and as long as the export itself;
    // after that the promise has settled and only the pause counts. If the export fails, the
    // rejection leaves the loop here.
    const [{ snapshot }] = await Promise.all([exporting, sleep(step.id === 'connecting' ? SIGN_IN_MS : STEP_MS)]);
    step.status = 'done';
    const counts: Partial<Record<StepId, number>> = {
      ...snapshotCounts(snapshot),
      directRouting: snapshot.gateways.length,
    };
    const count = counts[step.id];
    // Skips steps without a figure and those with 0 alike; they are done but get no count and no
    // result line.
    if (!count) continue;
    step.count = count;
    appendTerminal(`##OK##${step.id}##${count}`);
  }
  publish('done', steps.at(-1)?.label ?? '', steps);
}

function publish(phase: ExportProgress['phase'], currentStep: string, steps: readonly ExportStep[]): void {
  const done = steps.filter(({ status }) => status === 'done').length;
  // Counts finished steps only: 3 of 8 gives 37.5, rounded to 38.
  const percent = Math.round((done / steps.length) * 100);
  // Each step is copied again, because the loop goes on changing its own objects and the store
  // must not change along with them.
  store().setExportProgress({ phase, currentStep, steps: steps.map((step) => ({ ...step })), percent });
}
