import { type CallDataset, type CallRecord, emptyDataset, type ImportRun } from '../../../src/calls/dataset/record';

/** A stored time on the day of these records, from "10:00" or "10:00:30". */
export function at(time: string): string {
  return new Date(`2026-03-10T${time}Z`).toISOString();
}

let made = 0;

/** Starts at 10:00 and belongs to the default `importRun`. */
export function callRecord(
  source: CallRecord['source'],
  values: CallRecord['values'] = {},
  fields: Partial<CallRecord> = {},
): CallRecord {
  const id = `r${++made}`;
  const locator = { file: 'calls.csv', row: 2 };
  const times = { start: at('10:00') };
  return { id, runId: 'run', source, locator, naturalKey: id, contentHash: id, values, times, ...fields };
}

/** Imported so long after the calls that none is provisional. */
export function importRun(fields: Partial<ImportRun> = {}): ImportRun {
  return {
    id: 'run',
    profileId: 'acme',
    source: 'vaac-call-flow',
    profileStatus: 'documented',
    schemaVersion: 'test/1',
    fileName: 'calls.csv',
    fileSha256: '',
    fileSize: 0,
    importedAt: '2026-03-20T00:00:00.000Z',
    time: { zone: 'UTC', dateFormat: 'iso', basis: 'user-confirmed' },
    tenantBasis: 'user-confirmed',
    mapping: {},
    headers: [],
    counts: { rows: 1, imported: 1, duplicates: 0, updated: 0, rejected: 0, olderIgnored: 0 },
    issues: [],
    ...fields,
  };
}

export function callDataset(records: readonly CallRecord[], runs: readonly ImportRun[] = [importRun()]): CallDataset {
  return { ...emptyDataset('acme'), runs, records };
}
