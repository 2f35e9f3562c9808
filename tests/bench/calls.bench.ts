/*
 * Measures importing and analysing 300,000 call records, for each of two kinds of CSV, against
 * fixed limits. Each kind is imported at half and at full size, and those data sets stay in a
 * temporary folder for the later steps. The chapter for a report is timed next, then peak memory
 * is read, and only then does the separate analysis run. Assertions check the row counts, so that
 * a fast run that lost records cannot pass.
 */
import { deepStrictEqual, ok } from 'node:assert';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { callsBefore } from '../../src/app/calls/forReports';
import { loadDataset } from '../../src/calls/dataset/store';
import { analyze } from '../../src/calls/journeys/analysis/analyze';
import { allTimeWindow } from '../../src/calls/time/windows';
import { sum } from '../../src/core/numbers';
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
// Has to be set before the first store call below, so that settings, profiles and data sets land
// in the temporary folder.
process.env.QUA_USER_DATA_DIR = folder;
updateSettings({ logLevel: 'warn' });
/**
 * One moment serves both the generated calls and the analysis window, so the two cannot drift
 * apart during a long run.
 */
const now = Date.now();

/** Imports as the wizard does, from the file on disk to the saved data set and its answer. */
async function timeImport(csv: string, rows: number) {
  // Preparing stays outside the timing. Both sizes use the same path, so one size must be finished
  // before the next is prepared.
  const importInto = await prepareImport(join(folder, 'calls.csv'), csv);
  const importFor = async ({ id }: CustomerProfile) => {
    const answer = await importInto(id);
    ok(answer instanceof FiledAnswer && answer.outline.ok);
    deepStrictEqual(answer.outline.results[0]?.run.counts.imported, rows);
  };
  // Each import gets a fresh customer; repeating it for the same one would meet records that are
  // already there.
  const newCustomer = () => upsertProfile({ name: 'Busy' });
  const profile = newCustomer();
  // This first import measures the stall and fills the profile that is handed on. The timed
  // repeats go to other customers.
  const importStallMs = await longestStallMs(() => importFor(profile));
  return { profile, importStallMs, ms: await medianMs(() => importFor(newCustomer()), REPEATS) };
}

/** Analyses one data set after the other, and keeps every result. */
function analysisMs(profileIds: readonly string[]): Promise<number> {
  // Loading happens before the clock starts, so only the analysis counts.
  const datasets = profileIds.map(loadDataset);
  const window = allTimeWindow(now, BUSY_ZONE);
  const analyzeAll = () => {
    const analyses = datasets.map((dataset) => analyze(dataset, { window }));
    // Holds for both cases: one set of 300,000 legs, or two of 150,000.
    deepStrictEqual(sum(analyses.map(({ stats }) => stats.legs)), ROWS);
  };
  return medianMs(analyzeAll, { runs: 1, warmUps: 0 });
}

/** Against two halves, since a single one would find more of its memory ready. */
async function measureAnalysis(kind: string, half: string, full: string): Promise<void> {
  const halves: number[] = [];
  const whole: number[] = [];
  // In turns, so that a busy moment of the machine hits both alike.
  for (let run = 0; run < REPEATS.runs; run++) {
    halves.push(await analysisMs([half, half]));
    whole.push(await analysisMs([full]));
  }
  report(`${kind}: analysis of 300,000 rows`, median(whole), 'ms', { atMost: 5000 });
  // Work that grows in step with the rows gives a ratio near 1. Quadratic work would give about 2,
  // as one full square equals four half squares and only two are run.
  reportRatio(`${kind}: the same, against two halves`, median(whole), median(halves), { atMost: 1.15 });
}

function reportPeakMemory(label: string): void {
  // `maxRSS` is in kilobytes and is a high-water mark for the whole process, so a later reading
  // includes all earlier work.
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

  for (const { kind, half, full } of imported) await measureAnalysis(kind, half.profile.id, full.profile.id);
  reportPeakMemory('peak memory, with the analysis');
} finally {
  rmSync(folder, { recursive: true, force: true });
}
