/*
 * Kills a process that keeps rewriting the stores, then checks that each file still parses and
 * holds its padding in full. The writer is bundled once, and every round starts it anew over the
 * files that the previous kill left behind.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { expect, test } from 'vitest';
import { bundle } from '../../scripts/setup/bundle.mjs';
import { sleep } from '../../src/core/clock';
import { useUserData } from '../support/stores/userData';

const PADDING = 500_000;
const KILLS_DURING_A_WRITE = 8;

const userData = useUserData();
const filesLike = (pattern: RegExp) => readdirSync(userData.folder).filter((name) => pattern.test(name));

async function buildWriter(): Promise<string> {
  await bundle('backEnd', userData.root, fileURLToPath(new URL('endlessWriter.ts', import.meta.url)));
  // Makes Node load the bundled `.js` file as an ES module.
  writeFileSync(join(userData.root, 'package.json'), '{"type": "module"}');
  return join(userData.root, 'endlessWriter.js');
}

async function killAtRandom(writer: string): Promise<void> {
  const child = spawn(process.execPath, [writer, String(PADDING)], { stdio: ['ignore', 'pipe', 'inherit'] });
  const closed = once(child, 'close');
  // The first output comes after one full round, so all three stores exist by then. Racing against
  // `closed` keeps a writer that dies early from hanging the test; the check on `kill` then fails
  // instead.
  await Promise.race([once(child.stdout, 'data'), closed]);
  await sleep(Math.random() * 40);
  expect(child.kill('SIGKILL'), 'the writer was still running').toBe(true);
  await closed;
}

test('a writer killed at random moments leaves each store whole', async () => {
  const writer = await buildWriter();
  userData.write('profiles.json', [{ id: 'acme', name: 'Acme' }]);

  // Goes on until enough kills fell inside a write, which the temporary file betrays.
  for (let hits = 0; hits < KILLS_DURING_A_WRITE; hits += filesLike(/\.writing$/).length) {
    await killAtRandom(writer);
    expect(userData.readJson('settings.json')).toHaveProperty('defaultPdf.preparedBy.length', PADDING);
    expect(userData.readJson('profiles.json')).toHaveProperty('0.notes.length', PADDING);
    expect(userData.readJson('history.json')).toHaveProperty('0.customerName.length', PADDING);
  }
  expect(filesLike(/unreadable/)).toEqual([]);
});
