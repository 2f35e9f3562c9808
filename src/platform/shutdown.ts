import { sleep } from '../core/clock';
import { logger } from '../core/log';

type Cleanup = () => unknown;

const CLEANUP_LIMIT_MS = 5000;

const cleanups = new Set<Cleanup>();
let shuttingDown = false;

/** Has `cleanup` run, and awaited, before the process ends. Answers the function that withdraws it. */
export function onShutdown(cleanup: Cleanup): () => void {
  cleanups.add(cleanup);
  return () => void cleanups.delete(cleanup);
}

/** Closing the application asks the work to stop, and waits until it has ended and so left nothing behind. */
export function untilShutdown<Result>(work: (signal: AbortSignal) => Promise<Result>): Promise<Result> {
  const closing = new AbortController();
  const running = work(closing.signal);
  const withdraw = onShutdown(() => {
    closing.abort();
    return Promise.allSettled([running]);
  });
  return running.finally(withdraw);
}

/** Runs all cleanups side by side and ends the process; one that fails or hangs holds up no other. */
export async function shutDown(exitCode = 0): Promise<void> {
  if (shuttingDown) return;
  shuttingDown = true;
  await Promise.race([Promise.all([...cleanups].map(runCleanup)), sleep(CLEANUP_LIMIT_MS)]);
  process.exit(exitCode);
}

/** Windows sends SIGHUP when the console window is closed, and SIGBREAK for Ctrl+Break. */
export function shutDownOnSignals(): void {
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP', 'SIGBREAK'] as const) process.on(signal, () => void shutDown());
}

async function runCleanup(cleanup: Cleanup): Promise<void> {
  try {
    await cleanup();
  } catch (error) {
    logger.warn('Opruimen bij afsluiten mislukt', error);
  }
}
