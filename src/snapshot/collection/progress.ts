import type { HistoryEntry } from '../../core/history/record';
import type { Snapshot } from '../record';

export const STEP_IDS = [
  'connecting',
  'resourceAccounts',
  'autoAttendants',
  'callQueues',
  'phoneNumbers',
  'users',
  'emergencyLocations',
  'directRouting',
  'generating',
] as const;

export type StepId = (typeof STEP_IDS)[number];

export type StepStatus = 'pending' | 'running' | 'done' | 'error' | 'skipped';

/** One line of the progress list. */
export interface ExportStep {
  readonly id: StepId;
  readonly label: string;
  readonly status: StepStatus;
  /** The number of items in the latest file of this step. */
  readonly count?: number;
  /** Once set it stays, and so does the status. */
  readonly error?: string;
}

export interface ExportProgress {
  readonly phase: 'connecting' | 'collecting' | 'generating' | 'done';
  /** The label of the step that changed. */
  readonly currentStep: string;
  readonly steps: readonly ExportStep[];
  readonly percent: number;
  /** The line that caused the change. */
  readonly terminalLine?: string;
}

export function phaseOf(id: StepId): ExportProgress['phase'] {
  return id === 'connecting' || id === 'generating' ? id : 'collecting';
}

/** An export that fails answers with an error instead. */
export interface ExportResult {
  readonly success: true;
  readonly partial: boolean;
  readonly snapshot: Snapshot;
  readonly history: HistoryEntry;
  readonly htmlPath: string;
  readonly jsonPath: string;
}
