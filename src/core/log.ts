import { appendFileSync, mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { nowIso } from './clock';
import type { LogLevel } from './settings/record';
import { userDataFolder } from './storage/folders';
import { entryOf } from './values';

export const LEVELS: Readonly<Record<LogLevel, number>> = { debug: 10, info: 20, warn: 30, error: 40 };

let levelInForce = 'info';

/** A level that is none of the four filters nothing. */
export function setLogLevel(level: string): void {
  levelInForce = level;
}

/** Today's file, by the UTC date. Its folder exists afterwards; the file only once a line is written. */
export function getLogFilePath(): string {
  return logFileAt(nowIso());
}

/** Never fails. */
export const logger = {
  debug: (message: string, extra?: unknown): void => write('debug', message, extra),
  info: (message: string, extra?: unknown): void => write('info', message, extra),
  warn: (message: string, extra?: unknown): void => write('warn', message, extra),
  error: (message: string, extra?: unknown): void => write('error', message, extra),
};

function logFileAt(time: string): string {
  const folder = join(userDataFolder(), 'logs');
  mkdirSync(folder, { recursive: true });
  return join(folder, `quorvane-${time.slice(0, 10)}.log`);
}

function write(level: LogLevel, message: string, extra: unknown): void {
  if (LEVELS[level] < (entryOf(LEVELS, levelInForce) ?? 0)) return;
  const time = nowIso();
  const line = `[${time}] [${level.toUpperCase()}] ${message}${extra === undefined ? '' : ` ${serialise(extra)}`}`;
  try {
    appendFileSync(logFileAt(time), `${line}\n`);
  } catch {
    // The console still gets the line.
  }
  if (level === 'error') console.error(line);
  else console.log(line);
}

function serialise(extra: unknown): string {
  try {
    return JSON.stringify(extra instanceof Error ? extra.message : extra) ?? plainText(extra);
  } catch {
    return plainText(extra);
  }
}

function plainText(value: unknown): string {
  try {
    return String(value);
  } catch {
    // An object without a prototype has no text form of its own.
    return Object.prototype.toString.call(value);
  }
}
