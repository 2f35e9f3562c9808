/*
 * Times the import of a large SBC configuration, then the peers derived from it, then how long the
 * event loop is blocked while the handlers import and load a bigger file. The checks between the
 * figures prove that the work was done in full, so a fast figure cannot come from an input that
 * was cut short.
 */
import { deepStrictEqual, ok } from 'node:assert';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { sbcHandlers } from '../../src/app/handlers/sbc';
import { setLogLevel } from '../../src/core/log';
import { FiledAnswer } from '../../src/platform/bridge/filedAnswer';
import { importSbcConfig } from '../../src/sbc/importing/importConfig';
import { sbcPeers } from '../../src/sbc/peers/peers';
import { largeConfiguration } from './data/sbcFiles';
import { longestStallMs } from './timing/longestStall';
import { medianMs, report } from './timing/measure';

const MEGABYTE = 1024 * 1024;

const bytes = Buffer.from(largeConfiguration(1000));
const importLarge = () => importSbcConfig(bytes, 'large.ini');
ok(bytes.length >= 2 * MEGABYTE, `only ${bytes.length} bytes`);
// The first run is timed without a warm-up, so it has to stay ahead of every other call of
// importLarge, or the compiler would already have seen the parser at work.
report('first import of 2 MB', await medianMs(importLarge, { runs: 1, warmUps: 0 }), 'ms', { atMost: 1000 });
report('later imports of 2 MB', await medianMs(importLarge), 'ms', { atMost: 1000 });

const result = importLarge();
deepStrictEqual([result.status, result.counts.rows, result.counts.masked], ['parsed', 21_000, 9000]);

const peersOfLarge = () => sbcPeers(result);
report('peers of 1,000 groups, 9,000 rules and 9,000 users', await medianMs(peersOfLarge, { warmUps: 0 }), 'ms', {
  atMost: 200,
});
/**
 * Only a group with nine routes each way and nine users is kept, so 1,000 served peers account for
 * all 9,000 users.
 */
const served = peersOfLarge().filter(
  (peer) => peer.routesIn.length === 9 && peer.routesOut.length === 9 && peer.users === 9,
);
deepStrictEqual(served.length, 1000);

const folder = mkdtempSync(join(tmpdir(), 'qua-bench-'));
process.env.QUA_USER_DATA_DIR = folder;
setLogLevel('warn');
try {
  const file = join(folder, 'huge.ini');
  writeFileSync(file, largeConfiguration(8500));
  const stallMs = await longestStallMs(async () => {
    // The import has to finish first, because the load takes its id from the first entry of the
    // list.
    ok((await sbcHandlers.sbcImportFile(file)) instanceof FiledAnswer);
    ok((await sbcHandlers.sbcLoad(sbcHandlers.sbcList()[0]?.id)) instanceof FiledAnswer);
  });
  report('longest wait of a request, during import and load of 19 MB', stallMs, 'ms', { atMost: 200 });
} finally {
  rmSync(folder, { recursive: true, force: true });
}
