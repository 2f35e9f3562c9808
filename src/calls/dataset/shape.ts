/*
 * Tells whether a parsed value has the outline of a dataset, looking no deeper than the lists and
 * the values and times of each record.
 */
import { isRecord } from '../../core/values';
import type { CallDataset } from './record';

export function isDataset(value: unknown): value is CallDataset {
  if (!isRecord(value) || value.version !== 1) return false;
  // A dataset without presets or autoImport passes, as both get an empty default.
  const { runs, records, presets = [], autoImport = { processed: [] } } = value;
  return (
    isRecordList(runs) &&
    isRecordList(records) &&
    records.every((record) => isRecord(record.values) && isRecord(record.times)) &&
    isRecordList(presets) &&
    isRecord(autoImport) &&
    isRecordList(autoImport.processed)
  );
}

function isRecordList(value: unknown): value is Record<string, unknown>[] {
  return Array.isArray(value) && value.every(isRecord);
}
