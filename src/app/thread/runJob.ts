import { Worker } from 'node:worker_threads';
import { logger } from '../../core/log';
import { loadSettings } from '../../core/settings/store';
import { markUnread } from '../../core/storage/unreadStores';
import { errorKind } from '../../core/text';
import type { JobOrder, JobResult, Jobs } from './jobs';
import script from './main?thread';

/** Four times the usual room for new objects: a job makes millions, and fewer of them are then copied. */
const resourceLimits = { maxYoungGenerationSizeMb: 192 };

/**
 * Runs a job in a thread, so that other requests are answered meanwhile. The thread's end frees its memory, and a job
 * that runs out of it fails alone. A job on a data set belongs inside `inTurn`.
 */
export function runJob<Name extends keyof Jobs>(
  name: Name,
  ...args: Parameters<Jobs[Name]>
): Promise<ReturnType<Jobs[Name]>> {
  return new Promise((resolve, reject) => {
    const order: JobOrder = { name, args, logLevel: loadSettings().logLevel };
    const thread = new Worker(script, { eval: true, workerData: order, stdout: true, resourceLimits });
    thread.stdout.on('data', (lines) => console.log(String(lines).trimEnd()));
    thread.once('message', ({ answer, unreadStores }: JobResult) => {
      for (const path of unreadStores) markUnread(path);
      thread.once('exit', () => resolve(answer as ReturnType<Jobs[Name]>));
    });
    thread.once('messageerror', reject);
    thread.once('error', reject);
  });
}

/** For a job that never fails itself: its thread still can, when the memory runs out. */
export function skipped(warning: string): (error: unknown) => undefined {
  return (error) => void logger.warn(warning, errorKind(error));
}
