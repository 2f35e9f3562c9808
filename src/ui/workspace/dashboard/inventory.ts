import { countChange, type KnownCounts } from '../../../snapshot/counts';
import { ITEMS } from './tables';

/** Keeps the bar of a single SBC visible beside hundreds of users. */
const SHORTEST_BAR_PERCENT = 2;

export interface InventoryRow {
  readonly key: (typeof ITEMS)[number];
  /** Absent when it is not known. */
  readonly value: number | undefined;
  readonly percent: number;
  readonly peak: boolean;
  readonly change: number;
}

export function inventoryRows(counts: KnownCounts, previous: KnownCounts = counts): InventoryRow[] {
  const max = Math.max(1, ...ITEMS.map((key) => counts[key] ?? 0));
  return ITEMS.map((key) => {
    const value = counts[key];
    if (value === undefined) return { key, value, percent: 0, peak: false, change: 0 };
    const percent = value > 0 ? Math.max(SHORTEST_BAR_PERCENT, (value / max) * 100) : 0;
    return { key, value, percent, peak: value === max, change: countChange(key, counts, previous) };
  });
}
