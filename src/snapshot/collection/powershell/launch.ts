import type { ChildProcess, SpawnOptions } from 'node:child_process';
import { APP_NAME } from '../../../core/constants';
import { powershellEnv, powershellExe } from '../../../core/system/powershellExe';
import { killProcessGroup, killProcessTree } from './childProcess';
import { findProgram, findWindowsPowerShell } from './programs';

/** How a script is started on this computer, and how it is ended by force. */
export interface Launch {
  readonly program: string;
  readonly args: readonly string[];
  readonly options: SpawnOptions;
  readonly kill: (child: ChildProcess) => void;
}

const HIDDEN_SWITCHES = ['-NoLogo', '-NoProfile', '-NonInteractive', '-ExecutionPolicy', 'Bypass'];
const CONSOLE_SWITCHES = '-NoLogo -NoProfile -STA -WindowStyle Normal -ExecutionPolicy Bypass -File';

/** `task` is what PowerShell is to do: a switch, such as "-File", and its value. */
export function hiddenLaunch(task: readonly [string, string], cwd?: string): Launch {
  const options: SpawnOptions = { cwd, stdio: ['ignore', 'pipe', 'pipe'], windowsHide: true };
  const program = findWindowsPowerShell();
  if (!program) return pwshLaunch(task, options);
  return {
    program,
    args: [...HIDDEN_SWITCHES, ...task],
    options: { ...options, env: powershellEnv() },
    kill: killProcessTree,
  };
}

/** Only the interpreter's `start` gives PowerShell a console window of its own. */
export function consoleLaunch(scriptPath: string, cwd: string): Launch {
  const options: SpawnOptions = { cwd, stdio: 'ignore', windowsHide: false };
  const program = findWindowsPowerShell() && findProgram('cmd.exe');
  if (!program) return pwshLaunch(['-File', scriptPath], options);
  return {
    program,
    args: ['/c', `start "${APP_NAME} login" /wait "${powershellExe()}" ${CONSOLE_SWITCHES} "${scriptPath}"`],
    options: {
      ...options,
      env: powershellEnv(),
      // Verbatim arguments leave the program's own path unquoted too, so it goes by its bare name.
      argv0: 'cmd.exe',
      windowsVerbatimArguments: true,
      // In our terminal it would end when that is closed, and with it our only hold on the console that it opened.
      detached: true,
    },
    kill: killProcessTree,
  };
}

/** PowerShell 7, without a window: the sign-in opens a browser by itself. */
function pwshLaunch(task: readonly [string, string], options: SpawnOptions): Launch {
  return {
    program: 'pwsh',
    args: [...HIDDEN_SWITCHES, ...task],
    // Detached means a process group of its own; on Windows it means no console, and PowerShell quits without one.
    options: { ...options, detached: process.platform !== 'win32' },
    kill: killProcessGroup,
  };
}
