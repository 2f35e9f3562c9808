import { DAY_MS } from '../../../core/clock';
import type { HistoryEntry } from '../../../core/history/record';
import { capitalised } from '../../../core/text';
import type { UiDictionary } from '../../shell/language/dictionary';
import { perLocale } from '../../shell/language/format';

const monthFormat = perLocale((locale) => new Intl.DateTimeFormat(locale, { month: 'long', year: 'numeric' }));

/** Consecutive exports with one label form a card under that heading. */
export interface PlaceInCard {
  /** Only the first export of a card has it. */
  readonly heading?: string;
  readonly last: boolean;
}

export function bucketOf(iso: string, { reports, locale, common }: UiDictionary, now: number | Date = Date.now()) {
  const [date, today] = [new Date(iso), new Date(now)];
  const daysBack = (today.setHours(0, 0, 0, 0) - date.getTime()) / DAY_MS;
  if (Number.isNaN(daysBack)) return common.unknown;
  if (daysBack <= 0) return reports.page.today;
  if (daysBack <= 1) return reports.page.yesterday;
  if (daysBack <= 6) return reports.page.thisWeek;
  if (date.getFullYear() === today.getFullYear() && date.getMonth() === today.getMonth()) return reports.page.thisMonth;
  return capitalised(monthFormat(locale).format(date));
}

/** Looks only at the neighbours, so that a long list costs no more than the rows in view. */
export function placeInCard(entries: readonly HistoryEntry[], index: number, t: UiDictionary): PlaceInCard {
  const [before, own, after] = [entries[index - 1], entries[index], entries[index + 1]].map(
    (entry) => entry && bucketOf(entry.createdAt, t),
  );
  return { heading: own === before ? undefined : own, last: own !== after };
}
