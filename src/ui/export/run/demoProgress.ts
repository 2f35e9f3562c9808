import { sleep } from '../../../core/clock';
import type { Draft } from '../../../core/values';
import type { ExportProgress, ExportStep, StepId } from '../../../snapshot/collection/progress';
import { tr } from '../../shell/language/useT';
import { store } from '../../shell/store/useStore';
import { exportSteps } from '../steps';

interface DemoStep {
  readonly phase: ExportProgress['phase'];
  readonly ms: number;
  readonly count?: number;
}

const SCRIPT: Readonly<Record<StepId, DemoStep>> = {
  connecting: { phase: 'connecting', ms: 650 },
  resourceAccounts: { phase: 'collecting', ms: 260, count: 6 },
  autoAttendants: { phase: 'collecting', ms: 260, count: 4 },
  callQueues: { phase: 'collecting', ms: 260, count: 7 },
  phoneNumbers: { phase: 'collecting', ms: 260, count: 128 },
  users: { phase: 'collecting', ms: 260, count: 96 },
  emergencyLocations: { phase: 'collecting', ms: 260, count: 5 },
  directRouting: { phase: 'collecting', ms: 260, count: 3 },
  generating: { phase: 'generating', ms: 260 },
};

/** The back end reports no progress for a demo export, so the page plays some. After `signal` it writes nothing more. */
export async function simulateDemoProgress(signal?: AbortSignal): Promise<void> {
  const { appendTerminal } = store();
  const steps = exportSteps().map((step): Draft<ExportStep> => ({ ...step, status: 'pending' }));
  appendTerminal(tr().exporting.demoNote);
  for (const step of steps) {
    const { phase, ms, count } = SCRIPT[step.id];
    step.status = 'running';
    publish(phase, step.label, steps);
    appendTerminal(`##STEP##${step.label}`);
    await sleep(ms);
    if (signal?.aborted) return;
    step.status = 'done';
    if (!count) continue;
    step.count = count;
    appendTerminal(`##OK##${step.id}##${count}`);
  }
  publish('done', steps.at(-1)?.label ?? '', steps);
}

function publish(phase: ExportProgress['phase'], currentStep: string, steps: readonly ExportStep[]): void {
  const done = steps.filter(({ status }) => status === 'done').length;
  const percent = Math.round((done / steps.length) * 100);
  store().setExportProgress({ phase, currentStep, steps: steps.map((step) => ({ ...step })), percent });
}
