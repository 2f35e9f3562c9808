import { registerCallHandlers } from './calls';
import { registerIpcHandlers } from './general';
import { registerSbcHandlers } from './sbc';

export function registerAllHandlers(): void {
  registerIpcHandlers();
  registerSbcHandlers();
  registerCallHandlers();
}
