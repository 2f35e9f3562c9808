import { createHash, randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, renameSync, rmSync, statSync, utimesSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as delay } from 'node:timers/promises';
import { bundle } from './bundle.mjs';
import { inProject, TEST_FILE } from './project.mjs';

const SOURCE_FOLDERS = ['src', 'resources', 'scripts/vite'];
const SOURCE_FILES = ['package.json', 'package-lock.json', 'tsconfig.base.json', 'vite.config.ts'];
const BUILDS_ALWAYS_KEPT = 5;
const UNUSED_BUILD_LIFE_MS = 24 * 60 * 60 * 1000;
const RENAME_TRIES = 20;

/**
 * Answers the folder that holds `main.js` and `ui/` for the sources as they are now. Each state of the sources has a
 * folder of its own, which appears whole or not at all, so a new build never disturbs a program that is running.
 */
export async function ensureBuild() {
  const folder = inProject('dist', fingerprint());
  if (!existsSync(folder)) {
    await buildInto(folder);
    pruneBuilds();
  }
  noteUse(folder);
  return folder;
}

/** @param {string} folder */
function noteUse(folder) {
  const now = new Date();
  try {
    utimesSync(folder, now, now);
  } catch {
    // A build of another user, or on a read-only disk, serves as well.
  }
}

/** A folder beside the builds, from where Node finds the project's packages. `mkdtemp` would keep other users out. */
export function makeScratchFolder() {
  const folder = inProject('dist', `scratch-${randomUUID()}`);
  mkdirSync(folder, { recursive: true });
  return folder;
}

/** Made of sizes and times: reading every file at each start would be slow under a virus scanner. */
function fingerprint() {
  const hash = createHash('sha256');
  for (const file of [...SOURCE_FILES, ...SOURCE_FOLDERS.flatMap(pathsUnder)].sort()) {
    const stats = statSync(inProject(file), { throwIfNoEntry: false });
    if (stats?.isFile() && !TEST_FILE.test(file)) hash.update(`${file} ${stats.size} ${stats.mtimeMs}\n`);
  }
  return hash.digest('hex').slice(0, 16);
}

/** @param {string} folder */
function pathsUnder(folder) {
  if (!existsSync(inProject(folder))) return [];
  return readdirSync(inProject(folder), { recursive: true, encoding: 'utf8' }).map((path) => join(folder, path));
}

/** @param {string} folder */
async function buildInto(folder) {
  // Whoever makes a build, also with `sudo`, others may start it.
  const ownUmask = process.umask(0o022);
  const scratch = makeScratchFolder();
  try {
    const halves = [bundle('backEnd', scratch, 'src/app/main.ts'), bundle('ui', join(scratch, 'ui'))];
    // Both must have stopped writing before the folder is moved or removed.
    await Promise.allSettled(halves);
    await Promise.all(halves);
    await publish(scratch, folder);
  } finally {
    rmSync(scratch, { recursive: true, force: true });
    process.umask(ownUmask);
  }
}

/**
 * Another process may have finished the same build first, and Windows holds new files while it scans them.
 * @param {string} scratch
 * @param {string} folder
 */
async function publish(scratch, folder) {
  for (let attempt = 1; !existsSync(folder); attempt++) {
    try {
      renameSync(scratch, folder);
    } catch (error) {
      if (attempt === RENAME_TRIES) throw error;
      await delay(100);
    }
  }
}

function pruneBuilds() {
  const builds = readdirSync(inProject('dist'))
    .map((name) => inProject('dist', name))
    .map((folder) => ({ folder, usedAt: statSync(folder, { throwIfNoEntry: false })?.mtimeMs ?? 0 }))
    .sort((a, b) => b.usedAt - a.usedAt);
  for (const { folder, usedAt } of builds.slice(BUILDS_ALWAYS_KEPT)) {
    try {
      if (Date.now() - usedAt > UNUSED_BUILD_LIFE_MS) rmSync(folder, { recursive: true, force: true });
    } catch {
      // A folder that Windows holds goes with a later build.
    }
  }
}
