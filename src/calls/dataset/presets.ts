import { headerKey } from '../csv/headerKey';
import { hash53 } from '../journeys/hash53';
import type { CallDataset, ImportPreset } from './record';

export const MAX_PRESETS = 30;

/** The same for the same columns, in any order and spelling. */
export function layoutKey(headers: readonly string[]): string {
  return hash53(headers.map(headerKey).sort().join('\u0001'));
}

/** Keeps one preset for each source and layout. */
export function savePreset(dataset: CallDataset, preset: Omit<ImportPreset, 'savedAt'>, now: string): CallDataset {
  const others = (dataset.presets ?? []).filter(
    (other) => other.source !== preset.source || other.headerKey !== preset.headerKey,
  );
  return { ...dataset, presets: [{ ...preset, savedAt: now }, ...others].slice(0, MAX_PRESETS) };
}
