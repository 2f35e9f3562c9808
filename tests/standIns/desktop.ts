import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { afterEach, beforeEach, vi } from 'vitest';
import { loggedCalls } from './callLog';

const PROGRAMS = ['zenity', 'xdg-open', 'gdbus'] as const;
type Program = (typeof PROGRAMS)[number];

/** Elsewhere the dialogs come from programs that are not looked up on PATH, or cannot be a script. */
export const CAN_STAND_IN_FOR_DESKTOP = process.platform === 'linux';

export interface DesktopStandIn {
  /** Queues the answer of the next dialog, as do `cancel` and `fail`. A dialog without an answer fails. */
  choose(path: string): void;
  cancel(): void;
  fail(exitCode: number, errors: string): void;
  /** The arguments of each call so far. Opening and notifying are not awaited, so poll for those. */
  calls(program: Program): string[][];
  /** Makes the program end with an error from now on. */
  breakDown(program: Program): void;
}

/** Puts stand-ins for the desktop's programs first on PATH, for each test and for the processes that it starts. */
export function useDesktopStandIn(): DesktopStandIn {
  let folder = '';
  let queued = 0;

  const install = (program: Program, line: string) =>
    writeFileSync(join(folder, program), `#!/bin/sh\n${line}\n`, { mode: 0o755 });
  const queue = (answer: object) =>
    writeFileSync(join(folder, 'answers', String(queued++).padStart(6, '0')), JSON.stringify(answer));

  beforeEach(() => {
    folder = mkdtempSync(join(tmpdir(), 'qua-desktop-'));
    mkdirSync(join(folder, 'answers'));
    writeFileSync(join(folder, 'calls.jsonl'), '');
    const script = fileURLToPath(new URL('./desktopProgram.mjs', import.meta.url));
    for (const program of PROGRAMS) {
      install(program, `exec ${[process.execPath, script, folder, program].map(shellWord).join(' ')} "$@"`);
    }
    vi.stubEnv('PATH', `${folder}${delimiter}${process.env.PATH}`);
  });

  afterEach(() => {
    vi.unstubAllEnvs();
    rmSync(folder, { recursive: true, force: true, maxRetries: 5 });
  });

  return {
    choose: (path) => queue({ output: `${path}\n` }),
    cancel: () => queue({ exitCode: 1 }),
    fail: (exitCode, errors) => queue({ exitCode, errors }),
    calls: (program) => recordedCalls(folder).flatMap((call) => (call.program === program ? [call.args] : [])),
    breakDown: (program) => install(program, 'exit 70'),
  };
}

const recordedCalls = loggedCalls<{ program: Program; args: string[] }>;

function shellWord(text: string): string {
  return `'${text.replaceAll("'", "'\\''")}'`;
}
