import { spawnSync } from 'node:child_process';
import { accessSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { projectRoot } from './project.mjs';

/**
 * Runs a program in the project's folder, without a shell, and tells whether it succeeded.
 * @param {string} program
 * @param {readonly string[]} args
 * @param {import('node:child_process').SpawnSyncOptions} [options]
 */
export function run(program, args, options) {
  return spawnSync(program, args, { cwd: projectRoot, stdio: 'inherit', ...options }).status === 0;
}

/**
 * Like `run`, with all output on standard error: standard output is kept for what the user asked for.
 * @param {string} program
 * @param {readonly string[]} args
 */
export function runInstaller(program, args) {
  return run(program, args, { stdio: ['ignore', 2, 2] });
}

/** @param {string} program */
export function isOnPath(program) {
  const file = process.platform === 'win32' ? `${program}.exe` : program;
  return (process.env.PATH ?? '').split(delimiter).some((folder) => isThere(join(folder, file)));
}

/**
 * `existsSync` denies the aliases under which programs from the Microsoft Store stand on PATH.
 * @param {string} file
 */
function isThere(file) {
  try {
    accessSync(file);
    return true;
  } catch {
    return false;
  }
}
