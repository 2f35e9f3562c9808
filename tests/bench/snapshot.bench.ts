/*
 * Compares the time to build a snapshot with the time merely to read and parse the same files, and
 * the build for one tenant with that for another of twice the size. The targets are ratios, so
 * they depend far less on the speed of the machine than times would. Both tenants are written to a
 * temporary folder first, and the clock runs only over the builds and the reads.
 */
import { deepStrictEqual } from 'node:assert';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buildSnapshot } from '../../src/snapshot/build';
import { collectedTenant, type UserShape } from './data/collectedTenant';
import { median, medianMs, reportRatio } from './timing/measure';

const USERS = 20_000;
const ROUNDS = 9;
const PROFILE = { id: 'bench', name: 'Bench', createdAt: '', updatedAt: '' };

function writeCollection(root: string, users: number, shape: UserShape) {
  const folder = join(root, `${shape}-${users}`);
  mkdirSync(folder);
  const files = Object.entries(collectedTenant(users, shape)).map(([collector, data]) => {
    const file = join(folder, `${collector}.json`);
    writeFileSync(file, JSON.stringify({ ok: true, data }));
    return file;
  });
  const build = () => buildSnapshot(PROFILE, folder);
  const snapshot = build();
  // A build that skipped a file would look fast, so one is checked before any is timed: no errors,
  // and as many users and numbers as were asked for.
  deepStrictEqual([snapshot.errors, snapshot.users.length, snapshot.phoneNumbers.length], [{}, users, users]);
  // The least that a build has to do.
  return { build, read: () => files.map((file) => JSON.parse(readFileSync(file, 'utf8'))) };
}

async function measure(root: string, shape: UserShape, atMost: number): Promise<void> {
  const tenant = writeCollection(root, USERS, shape);
  const doubled = writeCollection(root, 2 * USERS, shape);
  const read: number[] = [];
  const build: number[] = [];
  const buildDoubled: number[] = [];
  // One run without a warm-up makes medianMs return a single raw time. The medians are taken
  // afterwards, over the nine rounds.
  const once = { runs: 1, warmUps: 0 };
  // In turns, so that a busy moment of the machine hits all three alike.
  for (let round = 0; round < ROUNDS; round++) {
    read.push(await medianMs(tenant.read, once));
    build.push(await medianMs(tenant.build, once));
    buildDoubled.push(await medianMs(doubled.build, once));
  }
  reportRatio(`${shape} user records: snapshot against reading its files`, median(build), median(read), { atMost });
  // Work that grows in step with the tenant gives a ratio near 2, and work that compares every
  // user with every other gives one near 4, so 2.3 leaves room for noise only.
  reportRatio(`${shape} user records: twice the tenant`, median(buildDoubled), median(build), { atMost: 2.3 });
}

const root = mkdtempSync(join(tmpdir(), 'qua-bench-'));
process.env.QUA_USER_DATA_DIR = root;
try {
  await measure(root, 'full', 2);
  // The cmdlet never returns so little; with hardly anything to parse, this shows the cost of our own work.
  await measure(root, 'lean', 4);
} finally {
  rmSync(root, { recursive: true, force: true });
}
