import { followMovedExports } from '../../core/history/store';
import type { AppWindow } from '../../platform/window/appWindow';
import type { OperationName } from '../bridge/contract';
import type { FilingHandlers } from '../bridge/handlers';
import { sendTo } from '../bridge/push';
import { takeUntoldExports } from '../export/unsavedExports';
import { registerCallHandlers } from './calls';
import { registerIpcHandlers } from './general';
import { registerSbcHandlers } from './sbc';

/** Does not compile while an operation of the contract has no handler, or one that is never registered. */
export function registerAllHandlers(): FilingHandlers<OperationName> {
  return { ...registerIpcHandlers(), ...registerSbcHandlers(), ...registerCallHandlers() };
}

/** Once for each start, before the first answer. */
export function lookAfterExports(window: AppWindow): void {
  followMovedExports();
  for (const path of takeUntoldExports()) sendTo(window, 'unsavedExport', path);
}
