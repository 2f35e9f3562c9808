/*
 * Counts labels and draws the counts as a card of horizontal bars. `tally` produces the entries
 * that `distribution` takes, which sorts them, folds those past the limit into one row and hands
 * each row to `barRow`. Labels stay plain text until they are escaped there.
 */
import { pct, sum } from '../../core/numbers';
import { h } from '../escape';
import { countText, R } from '../language';

export type TallyEntry = readonly [label: string, count: number];

/** In order of first appearance. */
export function tally(values: readonly (string | null | undefined)[], emptyLabel: string): TallyEntry[] {
  const counts = new Map<string, number>();
  for (const value of values) {
    const label = value?.trim() || emptyLabel;
    counts.set(label, (counts.get(label) ?? 0) + 1);
  }
  return [...counts];
}

/** A card with a bar for each of the largest groups, and one for all the others together. */
export function distribution(title: string, entries: readonly TallyEntry[], limit = 6): string {
  // The filter makes a new array, so sorting leaves the caller's entries as they were.
  const groups = entries.filter(([, count]) => count > 0).sort(([, left], [, right]) => right - left);
  if (groups.length === 0) return '';
  const rows = groups.slice(0, limit);
  const folded = groups.slice(limit);
  if (folded.length > 0) rows.push([R().others(folded.length), totalOf(folded)]);
  const total = totalOf(groups);
  // Taken after the folding, because the folded row can outgrow the others and no bar may pass
  // 100%.
  const largest = Math.max(1, ...rows.map(([, count]) => count));
  const bars = rows.map((row) => barRow(row, largest, total)).join('');
  return `<div class="card dist"><h3 class="card-title">${h(title)}</h3><div class="bars">${bars}</div></div>`;
}

function totalOf(entries: readonly TallyEntry[]): number {
  return sum(entries.map(([, count]) => count));
}

function barRow([label, count]: TallyEntry, largest: number, total: number): string {
  // Width is relative to the longest bar, the percentage below to the total.
  return [
    `<div class="bar-row wide"><span class="bar-l">${h(label)}</span>`,
    `<span class="bar-t"><i style="width:${Math.max(2, pct(count, largest))}%"></i></span>`,
    `<span class="bar-n">${countText(count)}<small>${pct(count, total)}%</small></span></div>`,
  ].join('');
}
