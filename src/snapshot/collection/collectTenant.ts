import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { logger } from '../../core/log';
import type { MainTexts } from '../../core/messages/main';
import { COLLECTORS } from '../record';
import { obstacleToScripts } from './powershell/obstacle';
import { configuredTimeoutMs, MIN_CONSOLE_TIMEOUT_MS, type PowerShellResult, runPowerShell } from './powershell/runner';
import type { ProgressTracker } from './progressTracker';
import { connectAndCollectScript } from './scripts/scripts';
import { extractConnectError } from './signIn';

/** The time-out setting is meant per step, and one console runs them all. */
const TIMEOUTS_PER_CONSOLE = 8;

export interface Collection {
  readonly tenantId: string | undefined;
  /** Receives one file per collector. */
  readonly folder: string;
  readonly texts: MainTexts;
  readonly progress: ProgressTracker;
  readonly signal?: AbortSignal;
}

/**
 * Runs the console in which the user signs in and the script reads the tenant. Fails when that leaves nothing: a
 * console that the user closes can end with exit code 0.
 */
export async function collectTenant(collection: Collection): Promise<void> {
  const { tenantId, folder, progress, signal } = collection;
  const result = await runPowerShell(connectAndCollectScript(tenantId, folder), {
    interactive: true,
    timeoutMs: Math.max(TIMEOUTS_PER_CONSOLE * configuredTimeoutMs(), MIN_CONSOLE_TIMEOUT_MS),
    signal,
    onStdout: progress.readOutput,
  });
  if (result.timedOut) {
    // Only then: what a console collected that ended by itself is whole, also when the program closes right after.
    signal?.throwIfAborted();
    logger.warn('Export timeout');
  }
  if (result.code !== 0) logger.warn('PowerShell exit code', result.code);

  const failure = await failureOf(result, collection);
  if (failure) {
    progress.mark('connecting', { status: 'error', error: failure }, failure);
    throw new Error(failure);
  }
  progress.mark('connecting', { status: 'done' });
}

async function failureOf(result: PowerShellResult, { folder, texts, signal }: Collection): Promise<string | undefined> {
  // The first thing that the script does is to write a line.
  const obstacle = result.stdout ? undefined : await obstacleToScripts(texts, signal);
  const failure = obstacle ?? extractConnectError(result, texts);
  if (failure || hasCollected(folder)) return failure;
  return result.timedOut ? texts.nothingInTime : texts.nothingCollected;
}

function hasCollected(folder: string): boolean {
  return COLLECTORS.some((collector) => existsSync(join(folder, `${collector}.json`)));
}
