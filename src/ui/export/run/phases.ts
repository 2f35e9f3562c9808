import type { ExportProgress } from '../../../snapshot/collection/progress';
import type { StoreFields } from '../../shell/store/state';

export const PHASES = ['prepare', 'connect', 'collect', 'report'] as const;

const PHASE_INDEX: Readonly<Record<ExportProgress['phase'], number>> = {
  connecting: 1,
  collecting: 2,
  generating: 3,
  done: 2,
};

/** The running or last export is that of the export page's customer. */
export function isOwnRun({ exportProfileId, selectedProfileId }: StoreFields): boolean {
  return exportProfileId === selectedProfileId;
}

/** Why the last export of the export page's customer failed. */
export function ownFailure(state: StoreFields): string | null {
  return isOwnRun(state) ? state.exportError : null;
}

/** The active one of `PHASES` for the export page's customer; past the last once there is a result. */
export function phaseIndex(state: StoreFields): number {
  if (!isOwnRun(state)) return 0;
  if (state.lastResult) return PHASES.length;
  // Without any progress, an export failed before the sign-in.
  if (!state.exportRunning && (state.exportError === null || !state.exportProgress)) return 0;
  return PHASE_INDEX[state.exportProgress?.phase ?? 'connecting'];
}
