import { existsSync, readFileSync } from 'node:fs';
import { runInstaller } from './programs.mjs';
import { inProject } from './project.mjs';

/** Installs the npm packages unless they are there in the versions of the lock file. */
export function ensurePackages() {
  if (packagesAreCurrent()) return;
  console.error('Installing npm packages…');
  const args = ['ci', '--include=dev', '--include=optional'];
  // On Windows `npm` is a batch file, which only a shell can start; npm tells its scripts where its own code is.
  const npmScript = process.env.npm_execpath;
  const installed = npmScript ? runInstaller(process.execPath, [npmScript, ...args]) : runInstaller('npm', args);
  if (!installed) throw new Error('The npm packages could not be installed: check the network, then run "npm ci".');
}

function packagesAreCurrent() {
  // npm writes this file last, so an interrupted installation counts as none.
  const installed = packagesIn('node_modules/.package-lock.json');
  return Object.entries(packagesIn('package-lock.json')).every(
    ([path, { version, optional }]) =>
      path === '' || (installed[path] ? installed[path].version === version : optional),
  );
}

/**
 * @param {string} lockFile
 * @returns {Record<string, { version: string, optional?: boolean }>}
 */
function packagesIn(lockFile) {
  return existsSync(inProject(lockFile)) ? JSON.parse(readFileSync(inProject(lockFile), 'utf8')).packages : {};
}
