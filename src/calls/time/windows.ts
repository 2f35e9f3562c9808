import { DAY, instantOf, utcText } from './instants';
import type { UtcInterval } from './intervals';
import { wallToUtc } from './zones';

/** The period that an analysis covers. */
export interface AnalysisWindow extends UtcInterval {
  readonly kind: 'rolling24' | 'calendarDay' | 'all';
  /** In which local times are shown, and in which a calendar day was taken. */
  readonly zone: string;
  /** The "now" of the analysis. It need not lie inside the window. */
  readonly anchorUtc: string;
}

export function rollingWindow(anchor: number, zone: string): AnalysisWindow {
  return windowOf('rolling24', anchor - DAY, anchor, zone, anchor);
}

/** The day is written YYYY-MM-DD. It lasts 23 or 25 hours when the clocks change. */
export function calendarDayWindow(day: string, zone: string, anchor: number): AnalysisWindow {
  const [y = Number.NaN, M = Number.NaN, d = Number.NaN] = day.split('-').map(Number);
  const midnight = (date: number) => wallToUtc({ y, M, d: date, h: 0, m: 0, s: 0, ms: 0 }, zone).instant;
  return windowOf('calendarDay', midnight(d), midnight(d + 1), zone, anchor);
}

export function allTimeWindow(anchor: number, zone: string): AnalysisWindow {
  return windowOf('all', 0, anchor + 3650 * DAY, zone, anchor);
}

function windowOf(
  kind: AnalysisWindow['kind'],
  from: number,
  to: number,
  zone: string,
  anchor: number,
): AnalysisWindow {
  return { kind, fromUtc: utcText(from), toUtc: utcText(to), zone, anchorUtc: utcText(anchor) };
}

export function inWindow(utc: string | undefined, window: UtcInterval): boolean {
  const instant = instantOf(utc);
  return instant >= instantOf(window.fromUtc) && instant < instantOf(window.toUtc);
}
