import { readStepMarker, type StepChange } from './markers';
import { type ExportProgress, type ExportStep, phaseOf, STEP_IDS, type StepId } from './progress';

export interface ProgressTexts {
  readonly steps: Readonly<Record<StepId, string>>;
  readonly done: string;
}

export interface ProgressListener {
  onProgress(progress: ExportProgress): void;
  onLine(line: string): void;
}

/** Keeps the step list of one export and tells the listener of every change. */
export interface ProgressTracker {
  mark(id: StepId, change: StepChange, terminalLine?: string): void;
  /** Passes on the lines of a chunk of console output, and follows the markers among them. */
  readOutput(chunk: string): void;
  finish(): void;
}

export function trackProgress(texts: ProgressTexts, listener: ProgressListener): ProgressTracker {
  let steps: readonly ExportStep[] = STEP_IDS.map((id) => ({ id, label: texts.steps[id], status: 'pending' }));

  function mark(id: StepId, change: StepChange, terminalLine?: string): void {
    // What follows in a step that failed does not make up for it.
    const follow = (step: ExportStep) => ({
      ...step,
      ...change,
      ...(step.status === 'error' && { status: step.status }),
    });
    steps = steps.map((step) => (step.id === id ? follow(step) : step));
    listener.onProgress({
      phase: phaseOf(id),
      currentStep: texts.steps[id],
      steps,
      percent: percentOf(steps),
      ...(terminalLine !== undefined && { terminalLine }),
    });
  }

  function readOutput(chunk: string): void {
    for (const line of chunk.split(/\r?\n/)) {
      if (line.trim() === '') continue;
      listener.onLine(line);
      const marker = readStepMarker(line);
      if (marker) mark(marker.step, marker.change, line);
    }
  }

  function finish(): void {
    listener.onProgress({ phase: 'done', currentStep: texts.done, steps, percent: 100 });
  }

  return { mark, readOutput, finish };
}

function percentOf(steps: readonly ExportStep[]): number {
  const ended = steps.filter(({ status }) => status !== 'pending' && status !== 'running');
  return Math.round((ended.length * 100) / steps.length);
}
