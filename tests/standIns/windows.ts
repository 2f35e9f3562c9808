import { mkdirSync, mkdtempSync, readdirSync, realpathSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterEach, beforeEach, vi } from 'vitest';
import { isRunning } from '../support/processes';
import { loggedCalls } from './callLog';

type Program = 'powershell.exe' | 'cmd.exe' | 'taskkill';

/** On Windows itself a script cannot pass for an ".exe". */
export const CAN_STAND_IN_FOR_WINDOWS = process.platform !== 'win32';

/** What the stand-in for PowerShell does in place of its script. */
export interface PowerShellAct {
  /** The items of collector files, by file name. */
  readonly collected?: Readonly<Record<string, readonly unknown[]>>;
  /** Appended to the session log. */
  readonly log?: string;
  readonly stdout?: string;
  readonly stderr?: string;
  readonly exitCode?: number;
  /** cmd.exe ends with 0 whatever PowerShell returned, as its `start /wait` can. */
  readonly codeIsLost?: boolean;
  readonly hangs?: boolean;
  /** Set by a group policy, which overrides the one that PowerShell is started with. */
  readonly groupPolicy?: 'AllSigned' | 'Restricted' | 'RemoteSigned';
  readonly survivesTaskkill?: boolean;
}

export interface WindowsCall {
  readonly program: Program;
  readonly path: string;
  readonly args: readonly string[];
  readonly cwd: string;
  readonly pid: number;
  readonly modulePath?: string;
  /** The text of the script that PowerShell was given. */
  readonly script?: string;
}

export interface WindowsStandIn {
  act(act: PowerShellAct): void;
  calls(program: Program): WindowsCall[];
  /** Takes a program off PATH, where all three are when a test begins. */
  remove(program: Program): void;
  /** Names a system root and puts the programs in their places under it. Answers the root. */
  moveToSystemRoot(): string;
  /** What is in the temporary folder, whose path holds a blank and an apostrophe. */
  tempFiles(): string[];
}

const PLACES: Readonly<Record<Program, string>> = {
  'powershell.exe': 'System32/WindowsPowerShell/v1.0',
  'cmd.exe': 'System32',
  taskkill: 'System32',
};
const PROGRAMS = Object.keys(PLACES) as Program[];

/** Gives each test a PATH with nothing but stand-ins for the programs of Windows, and a temporary folder of its own. */
export function useWindowsStandIn(): WindowsStandIn {
  let folder = '';
  const tempFolder = () => join(folder, "d'Hondt temp");
  const act = (next: PowerShellAct) => writeFileSync(join(folder, 'act.json'), JSON.stringify(next));
  const remove = (program: Program) => rmSync(join(folder, 'bin', program));

  beforeEach(() => {
    folder = realpathSync(mkdtempSync(join(tmpdir(), 'qua-windows-')));
    mkdirSync(tempFolder());
    writeFileSync(join(folder, 'calls.jsonl'), '');
    act({});
    for (const program of PROGRAMS) install(join(folder, 'bin', program));
    vi.stubEnv('WINDOWS_STAND_IN_DIR', folder);
    vi.stubEnv('PATH', join(folder, 'bin'));
    vi.stubEnv('SYSTEMROOT', undefined);
    vi.stubEnv('TMPDIR', tempFolder());
  });

  afterEach(() => {
    for (const { pid } of recordedCalls(folder)) if (isRunning(pid)) process.kill(pid, 'SIGKILL');
    vi.unstubAllEnvs();
    rmSync(folder, { recursive: true, force: true });
  });

  return {
    act,
    remove,
    calls: (program) => recordedCalls(folder).filter((call) => call.program === program),
    moveToSystemRoot() {
      const root = join(folder, 'Windows');
      for (const program of PROGRAMS) {
        remove(program);
        install(join(root, PLACES[program], program));
      }
      vi.stubEnv('SYSTEMROOT', root);
      return root;
    },
    tempFiles: () => readdirSync(tempFolder()),
  };
}

function install(path: string): void {
  const script = JSON.stringify(new URL('./windowsProgram.mjs', import.meta.url));
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, `#!${process.execPath}\nimport(${script});\n`, { mode: 0o755 });
}

const recordedCalls = loggedCalls<WindowsCall>;
