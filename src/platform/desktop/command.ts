import { spawn } from 'node:child_process';
import { powershellEnv, powershellExe } from '../../core/system/powershellExe';
import { onShutdown } from '../shutdown';

/** A call of one of the system's own programs. No shell is involved, and no value is ever part of a script's text. */
export interface Command {
  readonly program: string;
  readonly args: readonly string[];
  readonly env?: Readonly<Record<string, string>>;
}

export interface Outcome {
  /** Null when a signal ended the program. */
  readonly exitCode: number | null;
  readonly output: string;
  readonly errors: string;
}

/** An encoded command needs no file, so no execution policy stands in its way. */
export function powershellCommand(script: string, env: Readonly<Record<string, string>>): Command {
  const encoded = Buffer.from(script, 'utf16le').toString('base64');
  return { program: powershellExe(), args: ['-NoProfile', '-NonInteractive', '-STA', '-EncodedCommand', encoded], env };
}

/** The script finds the values in the list `argv`. */
export function appleScriptCommand(statement: string, values: readonly string[]): Command {
  return { program: 'osascript', args: ['-e', 'on run argv', '-e', statement, '-e', 'end run', '--', ...values] };
}

/** Runs a program that ends with the application. Fails only when it cannot be started. */
export function runCommand({ program, args, env }: Command): Promise<Outcome> {
  return new Promise((resolve, reject) => {
    const child = spawn(program, args, {
      env: { ...powershellEnv(), ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
      windowsHide: true,
    });
    let output = '';
    let errors = '';
    const withdraw = onShutdown(() => child.kill());
    child.on('error', reject);
    child.on('close', (exitCode) => {
      withdraw();
      resolve({ exitCode, output, errors });
    });
    child.stdout.setEncoding('utf8').on('data', (text: string) => {
      output += text;
    });
    child.stderr.setEncoding('utf8').on('data', (text: string) => {
      errors += text;
    });
  });
}
