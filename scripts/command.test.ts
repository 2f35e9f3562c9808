/*
 * Runs `command.cjs` in a child process that claims to be an older Node, and checks its message,
 * result line and exit status.
 */
import { spawnSync } from 'node:child_process';
import { expect, it } from 'vitest';
import { inProject } from './setup/project.mjs';

it.each(['12.22.12', '20.18.3', '21.7.3', '22.11.0'])('tells Node %s which one is needed', (version) => {
  const command = JSON.stringify(inProject('scripts/command.cjs'));
  const pretend = `Object.defineProperty(process.versions, 'node', { value: '${version}' }); require(${command})`;

  // With `-e` no script path stands in `process.argv`, so the argument before `test` fills that
  // place and `test` comes third, where `command.cjs` looks.
  const { status, stdout, stderr } = spawnSync(process.execPath, ['-e', pretend, '', 'test'], { encoding: 'utf8' });

  expect(stderr).toBe(`Quorvane needs Node 20 (from 20.19.0 on) or 22.12.0 or later, and this is Node ${version}.\n`);
  expect({ status, stdout }).toEqual({ status: 1, stdout: '0 passed, 1 failed\n' });
});
