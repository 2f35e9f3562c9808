import { type ChildProcess, spawn } from 'node:child_process';
import { messageOf } from '../../../core/text';
import { START_FAILED, waitForExit } from './childProcess';
import type { Launch } from './launch';

/** How long a killed process gets to disappear (an elevated one never does); less than a closing application waits. */
const KILL_GRACE_MS = 3000;
/** A timer that is set for longer fires at once. */
const LONGEST_TIMER_MS = 2 ** 31 - 1;

export interface Supervision {
  readonly timeoutMs: number;
  /** Ends the process before its time-out. */
  readonly signal?: AbortSignal;
  readonly onStdout?: (chunk: string) => void;
  readonly onStderr?: (chunk: string) => void;
}

export interface ProcessEnd {
  readonly code: number | null;
  /** The process was ended by force. */
  readonly stopped: boolean;
  readonly startFailure?: string;
}

/** Starts a process and sees it to its end. Always answers, and never fails. */
export async function supervise(launch: Launch, supervision: Supervision): Promise<ProcessEnd> {
  try {
    supervision.signal?.throwIfAborted();
    return await watch(spawn(launch.program, launch.args, launch.options), launch.kill, supervision);
  } catch (error) {
    return { code: START_FAILED, stopped: false, startFailure: messageOf(error) };
  }
}

function watch(child: ChildProcess, kill: Launch['kill'], supervision: Supervision): Promise<ProcessEnd> {
  const { timeoutMs, signal, onStdout, onStderr } = supervision;
  child.stdout?.setEncoding('utf8').on('data', (chunk: string) => onStdout?.(chunk));
  child.stderr?.setEncoding('utf8').on('data', (chunk: string) => onStderr?.(chunk));

  return new Promise((resolve) => {
    let stopped = false;
    let startFailure: string | undefined;
    let timer = setTimeout(stop, Math.min(timeoutMs, LONGEST_TIMER_MS));

    function stop(): void {
      if (stopped) return;
      stopped = true;
      clearTimeout(timer);
      timer = setTimeout(giveUp, KILL_GRACE_MS);
      kill(child);
    }

    function giveUp(): void {
      abandon(child);
      finish(child.exitCode);
    }

    function finish(code: number | null): void {
      clearTimeout(timer);
      signal?.removeEventListener('abort', stop);
      resolve({ code, stopped, startFailure });
    }

    signal?.addEventListener('abort', stop);
    child.once('error', (error) => {
      if (child.pid === undefined) startFailure = error.message;
    });
    void waitForExit(child).then(finish);
  });
}

function abandon(child: ChildProcess): void {
  child.kill('SIGKILL');
  child.stdout?.destroy();
  child.stderr?.destroy();
  child.unref();
}
