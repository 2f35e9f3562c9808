import { type ChildProcess, spawn } from 'node:child_process';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { inProject, projectRoot } from '../../../scripts/setup/project.mjs';
import { buildDir } from '../../support/buildDir';
import { environmentWith } from '../../support/environment';
import type { Home } from './home';

export interface ProgramOptions {
  readonly args?: readonly string[];
  /** On top of this process's environment and an English system; `undefined` removes a variable. */
  readonly env?: NodeJS.ProcessEnv;
  /** Folders with stand-in programs, searched before the rest of PATH. */
  readonly path?: readonly string[];
  /** Starts it as `npm run dev` does, with a UI that follows its sources. */
  readonly live?: boolean;
}

export interface Program {
  readonly process: ChildProcess;
  /** Completes with the exit code, which is null when a signal killed it. */
  readonly exited: Promise<number | null>;
  /** Standard output and error so far. */
  output(): string;
}

/** For `QUA_BROWSER`, on Linux and macOS; `BROWSER_POLICY` names the policy that it is under. */
export const MANAGED_BROWSER = fileURLToPath(new URL('../../standIns/managedBrowser.mjs', import.meta.url));

/** Starts the built program as a user would, with nothing attached to it. */
export function runProgram(home: Home, options: ProgramOptions = {}, nodeArgs: readonly string[] = []): Program {
  const main = options.live ? inProject('scripts/dev.mjs') : join(buildDir(), 'main.js');
  const child = spawn(process.execPath, [...nodeArgs, main, ...(options.args ?? [])], {
    cwd: options.live ? projectRoot : home.root,
    env: environmentOf(home, options),
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  let output = '';
  for (const stream of [child.stdout, child.stderr]) {
    stream.setEncoding('utf8').on('data', (chunk: string) => {
      output += chunk;
    });
  }
  return { process: child, exited: new Promise((resolve) => child.once('close', resolve)), output: () => output };
}

function environmentOf(home: Home, { env, path = [] }: ProgramOptions): NodeJS.ProcessEnv {
  return environmentWith({
    QUA_USER_DATA_DIR: home.userData,
    XDG_DOCUMENTS_DIR: home.documents,
    TMPDIR: home.temp,
    TEMP: home.temp,
    LANGUAGE: 'en_GB',
    ...env,
    PATH: [...path, env?.PATH ?? process.env.PATH].join(delimiter),
  });
}
