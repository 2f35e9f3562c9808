/*
 * Runs a script with pwsh for the tests and hands back its exit code and its output. Each script
 * is written to a file in a scratch folder of its own, which goes when the test ends, so both
 * functions can be called only while a test is running.
 */
import { execFile } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { onTestFinished } from 'vitest';
import { environmentWith } from '../support/environment';

/** On Windows a pipe would carry the console's code page. */
const UTF8_OUTPUT = '[Console]::OutputEncoding = [Text.UTF8Encoding]::new($false)';

export interface PwshResult {
  readonly code: unknown;
  readonly stdout: string;
  readonly stderr: string;
}

/** A folder that is removed when the running test ends. */
export function scratchFolder(): string {
  const folder = mkdtempSync(join(tmpdir(), 'quorvane-scripts-'));
  onTestFinished(() => rmSync(folder, { recursive: true, force: true }));
  return folder;
}

export function runPwsh(script: string, env: Readonly<Record<string, string>> = {}): Promise<PwshResult> {
  const file = join(scratchFolder(), 'script.ps1');
  // The byte order mark declares the file to be UTF-8. The line on output encoding comes before
  // the script, so a script can still choose another.
  writeFileSync(file, `\ufeff${UTF8_OUTPUT}\n${script}`);
  const args = ['-NoProfile', '-NonInteractive', '-ExecutionPolicy', 'Bypass', '-File', file];
  // A failure resolves as well, so that tests can check it. If pwsh cannot be started, the code is
  // a text such as ENOENT instead of a number.
  return new Promise((resolve) => {
    execFile('pwsh', args, { env: environmentWith(env), windowsHide: true }, (error, stdout, stderr) =>
      resolve({ code: error ? error.code : 0, stdout: stdout.replaceAll('\r\n', '\n'), stderr }),
    );
  });
}
