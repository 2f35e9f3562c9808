/*
 * Runs the benchmarks named on the command line, or those in `tests/bench` if none is named, one
 * after another. Names are checked before any preparation, so a mistyped one costs no installation
 * or build. Packages come before the workbench, whose build needs them, and the display comes
 * before the benchmarks, which inherit it through the environment. Failures are collected, so one
 * failed benchmark doesn't keep the next from running.
 */
import { readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { makeScratchFolder } from './setup/build.mjs';
import { bundle } from './setup/bundle.mjs';
import { startDisplay } from './setup/display.mjs';
import { ensurePackages } from './setup/packages.mjs';
import { run } from './setup/programs.mjs';
import { inProject, printFailure } from './setup/project.mjs';
import { prepareWorkbench } from './setup/workbench.mjs';

const FOLDER = 'tests/bench';
const SUFFIX = '.bench.ts';

/** @param {readonly string[]} wanted */
function chooseBenchmarks(wanted) {
  const names = readdirSync(inProject(FOLDER))
    .filter((file) => file.endsWith(SUFFIX))
    .map((file) => file.slice(0, -SUFFIX.length));
  const unknown = wanted.find((name) => !names.includes(name));
  if (unknown) throw new Error(`There is no benchmark "${unknown}". Choose from: ${names.join(', ')}.`);
  return wanted.length > 0 ? wanted : names;
}

/**
 * Bundled like the program and alone in its process: a test runner's module loader slows every call between files.
 * @param {string} name
 */
async function runBenchmark(name) {
  console.log(`\n${name}`);
  const scratch = makeScratchFolder();
  try {
    await bundle('bench', scratch, `${FOLDER}/${name}${SUFFIX}`);
    // `run` returns once the benchmark has ended, so the folder is removed only after its use.
    // `--expose-gc` gives the benchmark a global `gc()`.
    return run(process.execPath, ['--expose-gc', join(scratch, `${name}.bench.js`)]);
  } catch (error) {
    printFailure(error);
    return false;
  } finally {
    rmSync(scratch, { recursive: true, force: true });
  }
}

try {
  const names = chooseBenchmarks(process.argv.slice(2));
  ensurePackages();
  await prepareWorkbench();
  const stopDisplay = await startDisplay();
  const failed = [];
  for (const name of names) {
    if (!(await runBenchmark(name))) failed.push(name);
  }
  stopDisplay();
  if (failed.length > 0) throw new Error(`\nFailed or missed a target: ${failed.join(', ')}.`);
} catch (error) {
  printFailure(error);
  process.exit(1);
}
