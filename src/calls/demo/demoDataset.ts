import { distinct } from '../../core/collections';
import { importTable } from '../dataset/importTable';
import { type CallDataset, emptyDataset } from '../dataset/record';
import { mergeRun } from '../dataset/runs';
import type { CallFileMeta, CallTable } from '../dataset/table';
import { hash53 } from '../journeys/hash53';
import { suggestMapping } from '../sources/mapping';
import { PROFILES } from '../sources/profiles';
import { DAY, MINUTE, utcText } from '../time/instants';
import { callFlowRows } from './callFlowRows';
import { DEMO_DEFAULTS, type DemoNames } from './names';
import type { DemoClock, DemoRow } from './row';
import { directRoutingRows, pstnRows } from './usageRows';

const EXPORTS = [
  { source: 'vaac-call-flow', fileName: 'DEMO_CallFlowDetails.csv', days: 2, rowsOf: callFlowRows },
  { source: 'tac-direct-routing', fileName: 'DEMO_Export.directrouting.zip', days: 7, rowsOf: directRoutingRows },
  { source: 'tac-pstn', fileName: 'DEMO_Export.callingplans.zip', days: 7, rowsOf: pstnRows },
] as const;

/** Three made-up exports of the day before the anchor, taken through the real import. Nothing is random. */
export function demoDataset(profileId: string, anchorMs: number, names: Partial<DemoNames> = {}): CallDataset {
  const at: DemoClock = (minutesAgo, seconds = 0) => utcText(anchorMs - minutesAgo * MINUTE + seconds * 1000);
  return EXPORTS.reduce((dataset, { source, fileName, days, rowsOf }, index) => {
    const rows = rowsOf({ ...DEMO_DEFAULTS, ...names }, at);
    const table = tableOf(rows);
    const { run, records } = importTable(table, metaOf(fileName, source, rows), {
      runId: `demo-${index}-${hash53(profileId + fileName)}`,
      profileId,
      source,
      mapping: suggestMapping(table.headers, PROFILES[source]),
      time: { zone: 'UTC', dateFormat: 'iso', basis: 'user-confirmed' },
      tenant: { confirmed: true },
      requested: { fromUtc: utcText(anchorMs - days * DAY), toUtc: at(0) },
      requestedBasis: 'user',
      extractedAt: at(20),
      extractedBasis: 'user',
      now: at(0),
      demo: true,
    });
    return mergeRun(dataset, run, records).dataset;
  }, emptyDataset(profileId));
}

function tableOf(rows: readonly DemoRow[]): CallTable {
  const headers = distinct(rows.flatMap(Object.keys));
  return {
    format: 'csv',
    headers,
    rows: rows.map((row) => headers.map((header) => row[header] ?? '')),
    rowNumbers: rows.map((_, at) => at + 2),
    issues: [],
  };
}

function metaOf(fileName: string, source: string, rows: readonly DemoRow[]): CallFileMeta {
  return {
    fileName,
    entryName: fileName.endsWith('.zip') ? `DEMO_${source}.csv` : undefined,
    sha256: hash53(fileName).padStart(64, '0'),
    size: JSON.stringify(rows).length,
  };
}
