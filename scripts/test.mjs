/*
 * Runs the static checks, then the tests, and ends with one line of totals that also decides the
 * exit status. Vitest shows its results to the reader and writes them as JSON to a temporary file,
 * from which the counts are taken. Packages and tools come first: without them neither checks nor
 * tests run, and the result is 0 passed, 1 failed. Arguments of the command go on to Vitest and
 * don't narrow the checks.
 */
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, relative } from 'node:path';
import { ensurePackages } from './setup/packages.mjs';
import { run } from './setup/programs.mjs';
import { printFailure, projectRoot } from './setup/project.mjs';
import { ensureTools } from './setup/tools.mjs';

const TSC = 'node_modules/typescript/bin/tsc';
/**
 * Each key completes the phrases "Checking …" and "Failed: the check of …"; each value holds the
 * arguments for Node, which starts the tool's script directly.
 */
const CHECKS = {
  types: [TSC, '--project', '.'],
  'types of the UI': [TSC, '--project', 'src/ui'],
  'lint and format': ['node_modules/@biomejs/biome/bin/biome', 'check', '--error-on-warnings'],
  'arrows between folders': ['scripts/arrows/check.mjs'],
  'unused files, exports and packages': ['node_modules/knip/bin/knip.js'],
};

/** Answers the names of those that failed; all run, so that one round shows everything there is to mend. */
function runChecks() {
  return Object.entries(CHECKS).flatMap(([name, args]) => {
    console.log(`Checking ${name}…`);
    return run(process.execPath, args) ? [] : [name];
  });
}

/** @param {readonly { name: string, assertionResults: readonly { status: string }[] }[]} files */
function printSkipped(files) {
  const skipping = files
    .map(({ name, assertionResults }) => ({
      file: relative(projectRoot, name),
      count: assertionResults.filter(({ status }) => status !== 'passed' && status !== 'failed').length,
    }))
    .filter(({ count }) => count > 0);
  if (skipping.length === 0) return;
  for (const { file, count } of skipping) console.log(`Skipped: ${count} in ${file}`);
  const total = skipping.reduce((sum, { count }) => sum + count, 0);
  const reason = process.platform === 'linux' ? '' : ' Stand-ins for dialogs and system programs work on Linux only.';
  console.log(`This was not the whole suite: ${total} of its tests did NOT run.${reason}`);
}

/** @param {readonly string[]} args */
function runTests(args) {
  const folder = mkdtempSync(join(tmpdir(), 'quorvane-results-'));
  const file = join(folder, 'results.json');
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${file}`];
  const succeeded = run(process.execPath, ['node_modules/vitest/vitest.mjs', 'run', ...reporters, ...args]);
  // A run that breaks off early may leave no file. The counts are then 0, and the exit status
  // alone makes it 1 failed.
  const report = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {};
  const { numPassedTests = 0, numFailedTests = 0, testResults = [] } = report;
  rmSync(folder, { recursive: true, force: true });
  printSkipped(testResults);
  // A file that doesn't load or an unhandled error fails the run without failing a test.
  return { passed: numPassedTests, failed: Math.max(numFailedTests, succeeded ? 0 : 1) };
}

function checkAndTest() {
  try {
    ensurePackages();
    ensureTools();
  } catch (error) {
    printFailure(error);
    return { passed: 0, failed: 1 };
  }
  const failedChecks = runChecks();
  const { passed, failed } = runTests(process.argv.slice(2));
  for (const name of failedChecks) console.log(`Failed: the check of ${name} (see above).`);
  // A failed check weighs as much as a failed test: 2 failed tests and 1 failed check give 3.
  return { passed, failed: failed + failedChecks.length };
}

const { passed, failed } = checkAndTest();
console.log(`${passed} passed, ${failed} failed`);
process.exitCode = failed > 0 ? 1 : 0;
