import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { ensurePackages } from './setup/packages.mjs';
import { run } from './setup/programs.mjs';
import { printFailure } from './setup/project.mjs';
import { ensureTools } from './setup/tools.mjs';

const TSC = 'node_modules/typescript/bin/tsc';
const CHECKS = {
  types: [TSC, '--project', '.'],
  'types of the UI': [TSC, '--project', 'src/ui'],
  'lint and format': ['node_modules/@biomejs/biome/bin/biome', 'check', '--error-on-warnings'],
  'arrows between folders': ['scripts/arrows/check.mjs'],
};

/** Answers the names of those that failed; all run, so that one round shows everything there is to mend. */
function runChecks() {
  return Object.entries(CHECKS).flatMap(([name, args]) => {
    console.log(`Checking ${name}…`);
    return run(process.execPath, args) ? [] : [name];
  });
}

/** @param {readonly string[]} args */
function runTests(args) {
  const folder = mkdtempSync(join(tmpdir(), 'quorvane-results-'));
  const file = join(folder, 'results.json');
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${file}`];
  const succeeded = run(process.execPath, ['node_modules/vitest/vitest.mjs', 'run', ...reporters, ...args]);
  const { numPassedTests = 0, numFailedTests = 0 } = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {};
  rmSync(folder, { recursive: true, force: true });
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
  return { passed, failed: failed + failedChecks.length };
}

const { passed, failed } = checkAndTest();
console.log(`${passed} passed, ${failed} failed`);
process.exitCode = failed > 0 ? 1 : 0;
