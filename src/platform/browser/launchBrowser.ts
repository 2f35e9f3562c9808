import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { createRequire } from 'node:module';
import type { Readable, Writable } from 'node:stream';
import type { BrowserContext, ConnectOverCDPTransport } from 'playwright-core';
import { sleep } from '../../core/clock';
import { startT } from '../messages';
import { onShutdown } from '../shutdown';
import { findBrowser } from './findBrowser';
import { pipeTransport } from './pipeTransport';
import { browserSwitches } from './switches';

/** Once a browser has answered it soon shows its page, unless a policy keeps that from the driver. */
export const PAGE_LIMIT_MS = 15_000;
const QUIT_LIMIT_MS = 3000;
const KEPT_OUTPUT_LENGTH = 2000;
/** What the browser says when the environment names a display that is not there. */
const NO_DISPLAY = /Missing X server|Failed to connect to Wayland display/;
/** What it says when a policy forbids to drive it, or to start it without a window. */
const FORBIDDEN = /disallowed by the system admin/;

export interface RunningBrowser {
  readonly context: BrowserContext;
  /** Completes when the browser's process has ended. */
  close(): Promise<void>;
}

/**
 * Starts the installed browser on a profile folder of its own; it ends with this process at the latest.
 * The driver only connects to it: started by the driver, a browser gets a test's settings in place of the user's.
 */
export async function launchBrowser(
  profileFolder: string,
  switches: readonly string[],
  env = process.env,
): Promise<RunningBrowser> {
  const child = spawn(findBrowser(), [...browserSwitches(profileFolder), ...switches], {
    env,
    stdio: ['ignore', 'ignore', 'pipe', 'pipe', 'pipe'],
  });
  const ended = lastWordsOf(child);
  const fromBrowser = child.stdio[4] as Readable;
  const transport = pipeTransport(child.stdio[3] as Writable, fromBrowser);
  const connecting = connectDriver(transport, profileFolder);

  const close = async () => {
    const kill = setTimeout(() => child.kill('SIGKILL'), QUIT_LIMIT_MS);
    transport.close();
    await ended;
    clearTimeout(kill);
    withdraw();
  };
  const withdraw = onShutdown(close);

  try {
    const endedEarly = ended.then((lastWords) => Promise.reject(new Error(lastWords)));
    return { context: await Promise.race([connecting, endedEarly, stallOf(fromBrowser)]), close };
  } catch (error) {
    await close();
    throw new Error(explainFailure(await ended, child.pid, error), { cause: error });
  }
}

/** Fails when a browser answers but does not get ready. A slow start only has the driver's own, longer limit. */
async function stallOf(fromBrowser: Readable): Promise<never> {
  await once(fromBrowser, 'data');
  await sleep(PAGE_LIMIT_MS);
  throw new DOMException('The browser does not get ready.', 'TimeoutError');
}

async function connectDriver(transport: ConnectOverCDPTransport, artifactsDir: string): Promise<BrowserContext> {
  // Loading the driver takes as long as starting the browser, so it is done meanwhile. `import` takes 0.2 s longer.
  const { chromium }: typeof import('playwright-core') = createRequire(import.meta.url)('playwright-core');
  // Without a folder for artifacts the driver makes a temporary one, which a crash would leave behind.
  const browser = await chromium.connectOverCDP(transport, { noDefaults: true, isLocal: true, artifactsDir });
  const [context] = browser.contexts();
  if (!context) throw new Error('The browser has no profile open.');
  return context;
}

function explainFailure(lastWords: string, pid: number | undefined, error: unknown): string {
  if (NO_DISPLAY.test(lastWords)) return startT().noDisplay;
  const isLate = error instanceof Error && error.name === 'TimeoutError';
  if (isLate || FORBIDDEN.test(lastWords)) return startT().browserRefuses;
  return startT().browserFailed(reasonIn(lastWords, pid));
}

/** On Linux the browser's main thread tells why it gives up, and its helpers then go on about its end. */
function reasonIn(lastWords: string, pid: number | undefined): string {
  const lines = lastWords.split('\n');
  const fromMainThread = lines.filter((line) => line.startsWith(`[${pid}:${pid}:`));
  return fromMainThread.map((line) => line.replace(/^\S+ /, '')).join('; ') || lines.slice(-1).join();
}

/** Completes when the process has ended, or could not start, with the last things that it had to say. */
function lastWordsOf(child: ChildProcess): Promise<string> {
  let output = '';
  child.stderr?.setEncoding('utf8').on('data', (chunk: string) => {
    output += chunk;
    // It may stay open, deaf to the driver, and go on about other things.
    if (FORBIDDEN.test(output)) child.kill('SIGKILL');
    else output = output.slice(-KEPT_OUTPUT_LENGTH);
  });
  return new Promise((resolve) => {
    child.on('error', (error) => resolve(error.message));
    child.on('exit', (code, signal) => resolve(output.trim() || `exit ${code ?? signal}`));
  });
}
