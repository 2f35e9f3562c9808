import { type ChildProcess, spawn } from 'node:child_process';
import { findProgram } from './programs';

export const START_FAILED = -1;

/** The exit code once the streams have closed too; null when the process ended without one. */
export function waitForExit(child: ChildProcess): Promise<number | null> {
  return new Promise((resolve) => {
    child.once('close', resolve);
    child.on('error', () => {
      // A signal that could not be delivered is an "error" as well, but that process runs on.
      if (child.pid === undefined) resolve(START_FAILED);
    });
  });
}

/** The id of a process that has ended may already belong to another program. */
function runningPid(child: ChildProcess): number | undefined {
  return child.exitCode === null && child.signalCode === null ? child.pid : undefined;
}

export function killProcessTree(child: ChildProcess): void {
  const pid = runningPid(child);
  if (pid === undefined) return;
  const killChildAlone = () => child.kill('SIGKILL');
  const taskkill = findProgram('taskkill.exe', 'taskkill') ?? 'taskkill';
  try {
    spawn(taskkill, ['/pid', String(pid), '/T', '/F'], { windowsHide: true, stdio: 'ignore' })
      .on('error', killChildAlone)
      .unref();
  } catch {
    killChildAlone();
  }
}

/** For a child that leads a process group of its own; where there are no such groups, its tree is ended. */
export function killProcessGroup(child: ChildProcess): void {
  const pid = runningPid(child);
  if (pid === undefined) return;
  try {
    process.kill(-pid, 'SIGKILL');
  } catch {
    killProcessTree(child);
  }
}
