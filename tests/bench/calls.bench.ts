import { deepStrictEqual, ok } from 'node:assert';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { callsBefore } from '../../src/app/calls/forReports';
import { loadDataset } from '../../src/calls/dataset/store';
import { analyze } from '../../src/calls/journeys/analysis/analyze';
import { allTimeWindow } from '../../src/calls/time/windows';
import type { CustomerProfile } from '../../src/core/profiles/record';
import { upsertProfile } from '../../src/core/profiles/store';
import { updateSettings } from '../../src/core/settings/store';
import { FiledAnswer } from '../../src/platform/bridge/filedAnswer';
import { sampleSnapshot } from '../../src/snapshot/demo/samples';
import { BUSY_ZONE, callFlowCsv, directRoutingCsv } from './data/callExports';
import { prepareImport } from './data/wizardImport';
import { longestStallMs } from './timing/longestStall';
import { median, medianMs, report, reportRatio } from './timing/measure';

const ROWS = 300_000;
const REPEATS = { runs: 3, warmUps: 0 };
const KINDS = { 'call flows': callFlowCsv, 'Direct Routing': directRoutingCsv };

const folder = mkdtempSync(join(tmpdir(), 'qua-bench-'));
process.env.QUA_USER_DATA_DIR = folder;
updateSettings({ logLevel: 'warn' });
const now = Date.now();

/** Imports as the wizard does, from the file on disk to the saved data set and its answer. */
async function timeImport(csv: string, rows: number) {
  const importInto = await prepareImport(join(folder, 'calls.csv'), csv);
  const importFor = async ({ id }: CustomerProfile) => {
    const answer = await importInto(id);
    ok(answer instanceof FiledAnswer && answer.outline.ok);
    deepStrictEqual(answer.outline.results[0]?.run.counts.imported, rows);
  };
  const newCustomer = () => upsertProfile({ name: 'Busy' });
  const profile = newCustomer();
  const importStallMs = await longestStallMs(() => importFor(profile));
  return { profile, importStallMs, ms: await medianMs(() => importFor(newCustomer()), REPEATS) };
}

async function timeAnalysis(profileId: string, rows: number): Promise<number> {
  const dataset = loadDataset(profileId);
  const window = allTimeWindow(now, BUSY_ZONE);
  const times: number[] = [];
  // One at a time, so that no run pays for the garbage of the one before.
  for (let run = 0; run < REPEATS.runs; run++) {
    const legs = () => deepStrictEqual(analyze(dataset, { window }).stats.legs, rows);
    times.push(await medianMs(legs, { runs: 1, warmUps: 0 }));
  }
  return median(times);
}

function reportPeakMemory(label: string): void {
  report(label, process.resourceUsage().maxRSS / 1024, 'MB', { atMost: 2048 });
}

try {
  const imported = [];
  for (const [kind, csvOf] of Object.entries(KINDS)) {
    const half = await timeImport(csvOf(ROWS / 2, now), ROWS / 2);
    const full = await timeImport(csvOf(ROWS, now), ROWS);
    report(`${kind}: import of 300,000 rows`, full.ms, 'ms', { atMost: 10_000 });
    reportRatio(`${kind}: import of twice the rows`, full.ms, half.ms, { atMost: 2.3 });
    report(`${kind}: longest wait of a request, during the import`, full.importStallMs, 'ms', { atMost: 500 });
    const snapshot = sampleSnapshot(full.profile);
    const chapterStallMs = await longestStallMs(async () => ok(await callsBefore(full.profile.id, snapshot)));
    report(`${kind}: the same, during the analysis for a report`, chapterStallMs, 'ms', { atMost: 500 });
    imported.push({ kind, half, full });
  }
  reportPeakMemory('peak memory of import and chapter');

  for (const { kind, half, full } of imported) {
    const halfMs = await timeAnalysis(half.profile.id, ROWS / 2);
    const fullMs = await timeAnalysis(full.profile.id, ROWS);
    report(`${kind}: analysis of 300,000 rows`, fullMs, 'ms', { atMost: 5000 });
    reportRatio(`${kind}: analysis of twice the rows`, fullMs, halfMs, { atMost: 2.3 });
  }
  reportPeakMemory('peak memory, with the analysis');
} finally {
  rmSync(folder, { recursive: true, force: true });
}
