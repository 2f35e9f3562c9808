import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { sleep } from '../../../core/clock';
import { logger } from '../../../core/log';
import { loadSettings } from '../../../core/settings/store';
import { withTempFolder } from '../../../core/storage/tempFolder';
import { escapePs } from '../quoting';
import { consoleLaunch, hiddenLaunch } from './launch';
import { tailLogFile } from './logTail';
import { supervise } from './supervise';

export interface PowerShellResult {
  /** −1 when the process could not be started, null when it ended without an exit code. */
  readonly code: number | null;
  /** Of a console: what the script appended to the session log. */
  readonly stdout: string;
  readonly stderr: string;
  /** The runner ended the process: its time was up, it asked for parameters, or the signal was given. */
  readonly timedOut: boolean;
}

export interface PowerShellOptions {
  /** Runs the script in a console of its own, where the user can sign in. */
  readonly interactive?: boolean;
  readonly timeoutMs?: number;
  readonly cwd?: string;
  /** Ends the run early, like a time-out. */
  readonly signal?: AbortSignal;
  readonly onStdout?: (chunk: string) => void;
  /** Never called for a console, which has no error stream. */
  readonly onStderr?: (chunk: string) => void;
}

/** A sign-in with a second factor takes its time, however low the setting is. */
export const MIN_CONSOLE_TIMEOUT_MS = 600_000;

const RUN_FOLDER_PREFIX = 'qua-ps-';
const LAST_LINES_MS = 250;
const PARAMETER_PROMPT = /Supply values for the following parameters/i;

/** Whatever goes wrong with PowerShell is in the result; this fails only when the script cannot be written. */
export async function runPowerShell(script: string, options: PowerShellOptions = {}): Promise<PowerShellResult> {
  if (options.interactive) return runInteractivePowerShell(script, options);
  const timeoutMs = options.timeoutMs ?? configuredTimeoutMs();
  return withTempFolder(RUN_FOLDER_PREFIX, (folder) => {
    const scriptPath = writeScript(folder, script);
    logger.debug('PowerShell (non-interactive) starten', { scriptPath, timeoutMs });
    return spawnPiped(scriptPath, timeoutMs, options);
  });
}

export async function spawnPiped(
  scriptPath: string,
  timeoutMs: number,
  options: PowerShellOptions = {},
): Promise<PowerShellResult> {
  let stdout = '';
  let stderr = '';
  const { code, stopped, startFailure } = await supervise(hiddenLaunch(['-File', scriptPath], options.cwd), {
    timeoutMs,
    signal: options.signal,
    onStdout(chunk) {
      stdout += chunk;
      options.onStdout?.(chunk);
    },
    onStderr(chunk) {
      stderr += chunk;
      options.onStderr?.(chunk);
    },
  });
  return { code, stdout, stderr: startFailure ? `${stderr}\n${startFailure}` : stderr, timedOut: stopped };
}

/** A console's streams are its own, so the script appends what we must see to the file named by `$LogFile`. */
export async function runInteractivePowerShell(
  script: string,
  options: PowerShellOptions = {},
): Promise<PowerShellResult> {
  const timeoutMs = options.timeoutMs ?? Math.max(configuredTimeoutMs(), MIN_CONSOLE_TIMEOUT_MS);
  return withTempFolder(RUN_FOLDER_PREFIX, (folder) => {
    const logPath = join(folder, 'session.log');
    writeFileSync(logPath, '');
    const scriptPath = writeScript(folder, `$LogFile = '${escapePs(logPath)}'\r\n${script}`);
    logger.info('Interactieve PowerShell starten (nieuw consolevenster)', { scriptPath, logPath });
    return followConsole({ scriptPath, logPath, timeoutMs, cwd: options.cwd ?? folder }, options);
  });
}

interface ConsoleRun {
  readonly scriptPath: string;
  readonly logPath: string;
  readonly timeoutMs: number;
  readonly cwd: string;
}

async function followConsole(run: ConsoleRun, { signal, onStdout }: PowerShellOptions): Promise<PowerShellResult> {
  const prompted = new AbortController();
  let stdout = '';
  const tail = tailLogFile(run.logPath, (chunk) => {
    stdout += chunk;
    onStdout?.(chunk);
    if (prompted.signal.aborted || !PARAMETER_PROMPT.test(chunk)) return;
    logger.error('PowerShell vroeg om verplichte parameters; proces gestopt');
    prompted.abort();
  });

  const { code, stopped, startFailure } = await supervise(consoleLaunch(run.scriptPath, run.cwd), {
    timeoutMs: run.timeoutMs,
    signal: signal ? AbortSignal.any([signal, prompted.signal]) : prompted.signal,
  });
  if (startFailure) logger.error('Interactieve PowerShell start mislukt', startFailure);
  await sleep(LAST_LINES_MS);
  tail.stop();
  return { code, stdout, stderr: startFailure ?? '', timedOut: stopped || prompted.signal.aborted };
}

export function configuredTimeoutMs(): number {
  return loadSettings().powershellTimeoutSeconds * 1000;
}

/** Without a byte-order mark Windows PowerShell reads a script in the system's code page. */
function writeScript(folder: string, script: string): string {
  const path = join(folder, 'script.ps1');
  writeFileSync(path, `\uFEFF${script}\n`);
  return path;
}
