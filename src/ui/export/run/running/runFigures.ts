import { sum } from '../../../../core/numbers';
import type { ExportProgress, ExportStep } from '../../../../snapshot/collection/progress';
import { exportSteps } from '../../steps';

export interface RunFigures {
  readonly steps: readonly ExportStep[];
  readonly connecting: boolean;
  readonly percent: number;
  readonly current?: ExportStep;
  /** Unlike `percent`, without the steps that failed or were skipped. */
  readonly done: number;
  readonly items: number;
}

/** What the running view shows, also before the first record has come. */
export function runFigures(progress: ExportProgress | null): RunFigures {
  const steps = progress?.steps.length ? progress.steps : stepsAtStart();
  return {
    steps,
    connecting: !progress || progress.phase === 'connecting',
    percent: progress?.percent ?? 0,
    current: steps.find(({ status }) => status === 'running'),
    done: steps.filter(({ status }) => status === 'done').length,
    items: sum(steps.map(({ count = 0 }) => count)),
  };
}

function stepsAtStart(): ExportStep[] {
  return exportSteps().map((step, index) => ({ ...step, status: index === 0 ? 'running' : 'pending' }));
}
