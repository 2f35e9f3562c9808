import type { OperationName } from '../bridge/contract';
import type { FilingHandlers } from '../bridge/handlers';
import { registerCallHandlers } from './calls';
import { registerIpcHandlers } from './general';
import { registerSbcHandlers } from './sbc';

/** Does not compile while an operation of the contract has no handler, or one that is never registered. */
export function registerAllHandlers(): FilingHandlers<OperationName> {
  return { ...registerIpcHandlers(), ...registerSbcHandlers(), ...registerCallHandlers() };
}
