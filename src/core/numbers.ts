/** Where the bounds cross, as they do for the last place of an empty list, the lowest holds. */
export function clamp(value: number, lowest: number, highest: number): number {
  return Math.max(lowest, Math.min(value, highest));
}

export function sum(values: readonly number[]): number {
  return values.reduce((total, value) => total + value, 0);
}

/** In whole percent. */
export function pct(part: number, total: number): number {
  // Multiplying first keeps an exact half exact.
  return total > 0 ? Math.round((100 * part) / total) : 0;
}
