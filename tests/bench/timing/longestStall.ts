import { monitorEventLoopDelay } from 'node:perf_hooks';
import { sleep } from '../../../src/core/clock';

/** The longest that another request would have waited during the work. */
export async function longestStallMs(work: () => Promise<unknown>): Promise<number> {
  const delays = monitorEventLoopDelay();
  delays.enable();
  // A delay is recorded between two turns, so there must be one before and one after.
  await sleep(50);
  await work();
  await sleep(50);
  delays.disable();
  return delays.max / 1e6;
}
