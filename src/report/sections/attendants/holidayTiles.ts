/*
 * Shows an attendant's holidays as a grid of tiles, each with a calendar leaf, a name, a date
 * range and remarks. Dates are parsed once, then used for sorting, for the number of days and for
 * telling whether the holiday is over. A date that cannot be read stays undefined and its tile
 * does without what depends on it.
 */
import { DAY_MS } from '../../../core/clock';
import { h } from '../../../markup/escape';
import { icon } from '../../../markup/icons';
import { R, reportLang } from '../../../markup/language';
import { holidayMonth, holidayRange, parseLocalDate } from '../../../models/schedule/holidays';
import type { AutoAttendant, HolidayEntry } from '../../../snapshot/record';

interface DatedHoliday {
  readonly holiday: HolidayEntry;
  readonly start?: Date;
  readonly end?: Date;
}

/** By start date, the unreadable ones first. "Past" is as seen from the snapshot, not from today. */
export function holidayTiles({ holidays }: AutoAttendant, snapshotTime: string): string {
  if (holidays.length === 0) return `<div class="nil small">${h(R().aa.noHolidays)}</div>`;
  // The lowest safe integer puts entries without a readable start before any real date. They tie
  // with each other and keep their stored order.
  const rank = ({ start }: DatedHoliday) => start?.getTime() ?? Number.MIN_SAFE_INTEGER;
  const tiles = holidays
    .map((holiday) => ({ holiday, start: parseLocalDate(holiday.startDate), end: parseLocalDate(holiday.endDate) }))
    .sort((a, b) => rank(a) - rank(b))
    .map((dated) => tile(dated, new Date(snapshotTime)));
  return `<div class="hd-grid">${tiles.join('')}</div>`;
}

function tile({ holiday, start, end }: DatedHoliday, now: Date): string {
  const texts = R().aa;
  // The end decides, or the start if there is no end. With neither, `now` is compared with itself,
  // so the holiday is not past.
  const past = (end ?? start ?? now) < now;
  // From 28 February to 4 March at midnight is 4 days. The same start and end give 0, raised to 1,
  // and rounding absorbs the hour that a clock change adds or takes away.
  const days = start && end && Math.max(1, Math.round((end.getTime() - start.getTime()) / DAY_MS));
  const remarks = [days && texts.dayCount(days), past && texts.past].filter(Boolean).join(' · ');
  return [
    `<div class="hd${past ? ' past' : ''}"><div class="hd-leaf">${start ? leaf(start) : icon('calendar')}</div>`,
    `<div class="hd-t"><b>${h(holiday.name)}</b><span>${h(holidayRange(holiday, reportLang()) || '—')}</span>`,
    remarks && `<em>${h(remarks)}</em>`,
    '</div></div>',
  ].join('');
}

function leaf(date: Date): string {
  // Some languages abbreviate months with a dot, which is dropped for the leaf.
  const month = holidayMonth(date, reportLang()).replace('.', '');
  return `<small>${h(month)}</small><b>${date.getDate()}</b>`;
}
