/*
 * Builds the data for a calendar grid of exports per day and turns a day's count into a colour
 * level. heatmap groups the history by local midnight, fills WEEKS columns of seven days ending
 * with the current week, then derives the month labels, total and peak from those same cells.
 * heatLevel is separate and needs the busiest value that heatmap returned.
 */
import { groupBy } from '../../../../core/collections';
import type { HistoryEntry } from '../../../../core/history/record';
import { sum } from '../../../../core/numbers';
import { WEEKS } from '../tables';

const TOP_LEVEL = 4;

export interface HeatCell {
  /** Local midnight. */
  readonly day: Date;
  readonly n: number;
  readonly future: boolean;
  readonly today: boolean;
}

export interface Heatmap {
  /** Oldest first, each from Monday to Sunday. */
  readonly weeks: readonly (readonly HeatCell[])[];
  readonly months: readonly { readonly column: number; readonly label: string }[];
  readonly total: number;
  readonly busiest: number;
}

export function heatmap(history: readonly HistoryEntry[], locale: string, now = new Date()): Heatmap {
  // Must produce the same local-midnight timestamp that cellAt builds for its day, or the lookup
  // by getTime finds nothing.
  const exportsPerDay = groupBy(history, ({ createdAt }) => new Date(createdAt).setHours(0, 0, 0, 0));
  // getDay counts from Sunday, so adding 6 modulo 7 makes Monday 0 and Sunday 6. On a Wednesday
  // this is two days on top of the full earlier weeks, which puts today in row 2 of the last
  // column.
  const daysShownBefore = (WEEKS - 1) * 7 + ((now.getDay() + 6) % 7);
  const cellAt = (column: number, row: number): HeatCell => {
    const fromToday = column * 7 + row - daysShownBefore;
    // By the calendar, since not every day has 24 hours.
    const day = new Date(now.getFullYear(), now.getMonth(), now.getDate() + fromToday);
    return { day, n: exportsPerDay.get(day.getTime())?.length ?? 0, future: fromToday > 0, today: fromToday === 0 };
  };
  const weeks = Array.from({ length: WEEKS }, (_, column) =>
    Array.from({ length: 7 }, (_, row) => cellAt(column, row)),
  );
  const cells = weeks.flat();
  return {
    weeks,
    months: monthLabels(weeks, locale),
    total: sum(cells.map(({ n, future }) => (future ? 0 : n))),
    busiest: Math.max(...cells.map(({ n }) => n)),
  };
}

function monthLabels(weeks: Heatmap['weeks'], locale: string): Heatmap['months'] {
  const { format } = new Intl.DateTimeFormat(locale, { month: 'short' });
  // A Monday dated 1 to 7 is the first of its month, so a month gets one label. Column 0 is
  // labelled whatever its date.
  const labels = weeks.flatMap(([monday], column) =>
    monday && (column === 0 || monday.day.getDate() <= 7) ? { column, label: format(monday.day) } : [],
  );
  // A label is wider than a column, so the first would run into one right beside it.
  return labels[1]?.column === 1 ? labels.slice(1) : labels;
}

/**
 * Zero stays apart at level 0, and rounding up keeps a small count above it: 1 of 10 gives 1, 3 of
 * 10 gives 2, 10 of 10 gives 4. When no day has more than one export, each such day gets 3 instead
 * of the top level.
 */
export function heatLevel(n: number, busiest: number): number {
  if (n === 0) return 0;
  return busiest <= 1 ? 3 : Math.ceil((n / busiest) * TOP_LEVEL);
}
