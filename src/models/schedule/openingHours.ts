import type { Lang } from '../../core/languages';
import { L } from '../../core/messages/logic';
import { sum } from '../../core/numbers';
import type { AutoAttendant } from '../../snapshot/record';
import { clock, DAY_MINUTES, hhmm } from './timeOfDay';
import { minuteOfDay, type WallClock, weekdayOf } from './wallClock';

export const DAY_KEYS = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'] as const;

export type DayKey = (typeof DAY_KEYS)[number];

export interface WeekDay {
  readonly key: DayKey;
  readonly short: string;
  readonly long: string;
}

/** In minutes since midnight. An overnight range belongs to the day on which it starts, and ends past 1440. */
export interface OpenRange {
  readonly start: number;
  readonly end: number;
  readonly overnight: boolean;
  readonly text: string;
}

export interface WeekHoursDay extends WeekDay {
  readonly ranges: readonly OpenRange[];
  /** Range texts that do not read as two times: the day counts as open, but they add no minutes. */
  readonly raw: readonly string[];
  readonly minutes: number;
}

/** Without hours an attendant is always open. */
export function keepsHours({ businessHours, alwaysClosed }: AutoAttendant): boolean {
  return businessHours.length > 0 || alwaysClosed === true;
}

export function weekDays(lang: Lang = 'nl'): WeekDay[] {
  const { days } = L(lang);
  return DAY_KEYS.map((key, position) => ({ key, short: key, long: key, ...days[position] }));
}

export function weekHours(attendant: AutoAttendant, lang: Lang = 'nl'): WeekHoursDay[] {
  return weekDays(lang).map((day) => {
    const slot = attendant.businessHours.find((candidate) => candidate.day.toLowerCase() === day.key);
    const ranges: OpenRange[] = [];
    const raw: string[] = [];
    for (const text of slot?.ranges ?? []) {
      const range = readRange(text, lang);
      if (range) ranges.push(range);
      else raw.push(text);
    }
    ranges.sort((a, b) => a.start - b.start);
    return { ...day, ranges, raw, minutes: sum(ranges.map(({ start, end }) => end - start)) };
  });
}

function readRange(text: string, lang: Lang): OpenRange | undefined {
  const [start, until] = text.split(/[–—-]/, 2).map(clock);
  if (start === undefined || until === undefined) return undefined;
  const closing = until === 0 ? DAY_MINUTES : until;
  const overnight = closing < start;
  const times = `${hhmm(start)} – ${hhmm(closing)}`;
  return overnight
    ? { start, end: closing + DAY_MINUTES, overnight, text: `${times} ${L(lang).nextDay}` }
    : { start, end: closing, overnight, text: times };
}

/** The range in which a moment lies, with the day on which that range began: today, or else yesterday. */
export function openRangeAt(
  week: readonly WeekHoursDay[],
  moment: WallClock,
): { day: WeekHoursDay; range: OpenRange } | undefined {
  for (const daysAgo of [0, 1]) {
    const day = week.at(weekdayOf(moment) - daysAgo);
    const minute = minuteOfDay(moment) + daysAgo * DAY_MINUTES;
    const range = day?.ranges.find(({ start, end }) => start <= minute && minute < end);
    if (day && range) return { day, range };
  }
  return undefined;
}

export function weekMinutes(week: readonly WeekHoursDay[]): number {
  return sum(week.map((day) => day.minutes));
}

/** Such as "Mon–Wed, Fri, Sat". */
export function openDaysText(week: readonly WeekHoursDay[]): string {
  const runs: string[][] = [[]];
  for (const { short, ranges, raw } of week) {
    if (ranges.length > 0 || raw.length > 0) runs.at(-1)?.push(short);
    else runs.push([]);
  }
  return runs.flatMap((run) => (run.length > 2 ? `${run[0]}–${run.at(-1)}` : run)).join(', ');
}
