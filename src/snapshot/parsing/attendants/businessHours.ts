/*
 * Works out on which hours of each weekday an attendant is open. The after-hours association in
 * force leads to a schedule, whose complement flag tells whether it lists open or closed hours;
 * closed hours are turned around within the day. Without that flag the most likely schedule is
 * chosen instead. Clock values of many shapes first become HH:MM texts, and the later steps
 * compare and split those texts.
 */
import { twoDigits } from '../../../core/clock';
import { type Draft, isRecord } from '../../../core/values';
import type { BusinessHoursSlot } from '../../record';
import { bool, type CmdletRecord, filledRecord, list, num, pick, str } from '../readers';
import { AFTER_HOURS_TYPE, associatedSchedule, associationsOf, isInForce, type ScheduleIndex } from './associations';

const WEEKDAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];
const CLOCK_PROPERTIES = ['StartTime', 'EndTime', 'Start', 'End', 'Value', 'Ticks'];
const TICKS_PER_MINUTE = 600_000_000;

/** At the end of a day. */
const MIDNIGHT = '24:00';

/** The hours in which no after-hours flow answers. */
export function parseOpeningHours(attendant: unknown, schedules: ScheduleIndex) {
  const associations = associationsOf(attendant, AFTER_HOURS_TYPE);
  const association = associations.find(isInForce);
  // After-hours associations exist but none is in force, so no hours are reported and the
  // attendant does not count as closed.
  if (associations.length > 0 && !association) return { businessHours: [], alwaysClosed: false };

  const schedule = associatedSchedule(association, attendant, schedules);
  // This has three outcomes: true for listed open hours, false for listed closed hours, and
  // undefined when the schedule does not say, which leads to the search through all schedules.
  const listsOpenHours = bool(pick(schedule, 'WeeklyRecurrentSchedule'), 'ComplementEnabled');
  if (listsOpenHours === undefined) return { businessHours: parseSchedules(attendant, schedules), alwaysClosed: false };

  const listed = hoursFromSchedule(schedule);
  const businessHours = listsOpenHours ? listed : hoursBeside(listed);
  // Closed hours of 00:00–24:00 on all seven days leave nothing over, and that empty result is
  // what marks the attendant as always closed.
  return { businessHours, alwaysClosed: businessHours.length === 0 };
}

/** What is left of the week. Clock texts sort like the times that they stand for. */
function hoursBeside(closed: readonly BusinessHoursSlot[]): Draft<BusinessHoursSlot>[] {
  // Walks through a day and keeps the gaps. Closed at 00:00–08:30 and 17:00–24:00 leaves
  // 08:30–17:00, and a day without closed ranges is open from 00:00 to 24:00.
  return WEEKDAYS.map((day) => {
    const ranges: string[] = [];
    let from = '00:00';
    // The walk moves forward only, so the ranges must be in order of start. Sorting makes a copy
    // and leaves the given slots as they are.
    for (const range of closed.find((slot) => slot.day === day)?.ranges.toSorted() ?? []) {
      const [start = '', end = ''] = range.split('–');
      if (start > from) ranges.push(`${from}–${start}`);
      // A range that lies inside an earlier one must not move the position back: after
      // 08:00–12:00, a range of 09:00–10:00 leaves it at 12:00.
      if (end > from) from = end;
    }
    if (from < MIDNIGHT) ranges.push(`${from}–${MIDNIGHT}`);
    return { day, ranges };
  }).filter(({ ranges }) => ranges.length > 0);
}

/** For attendants whose associations do not tell: the schedule that is most like opening hours. */
export function parseSchedules(attendant: unknown, schedules: ScheduleIndex): Draft<BusinessHoursSlot>[] {
  const associated = list(attendant, 'CallHandlingAssociations').map((association) =>
    schedules.get(str(association, 'ScheduleId', 'Id').toLowerCase()),
  );
  let widest: Draft<BusinessHoursSlot>[] = [];
  // The attendant's own schedules come before the associated ones, which matters because the first
  // complement with hours ends the search.
  for (const schedule of [...list(attendant, 'Schedules'), ...associated]) {
    const slots = hoursFromSchedule(schedule);
    // A complement without any hours is passed over, so that it does not hide a later schedule
    // that has them.
    if (slots.length > 0 && isComplement(schedule)) return slots;
    // Widest means the most weekdays with hours, not the most hours. On a tie the earlier schedule
    // stays.
    if (slots.length > widest.length) widest = slots;
  }
  return widest;
}

/** Teams stores "after hours" as the complement of a schedule that lists the opening hours. */
function isComplement(schedule: unknown): boolean {
  const weekly = pick(schedule, 'WeeklyRecurrentSchedule');
  return Boolean(bool(schedule, 'Complement') || bool(weekly, 'ComplementEnabled', 'Complement'));
}

export function hoursFromSchedule(schedule: unknown): Draft<BusinessHoursSlot>[] {
  // The day properties may also sit directly on the schedule, when it has no filled weekly part.
  const week = filledRecord(pick(schedule, 'WeeklyRecurrentSchedule')) ?? schedule;
  // Monday is looked up as MondayHours, Monday and Mondayhours. Days without a readable range drop
  // out, and the rest keep the order of the week from Sunday.
  return WEEKDAYS.map((day) => ({
    day,
    ranges: list(week, `${day}Hours`, day, `${day}hours`).map(formatRange).filter(Boolean),
  })).filter(({ ranges }) => ranges.length > 0);
}

export function formatRange(range: unknown): string {
  // A range without a start property is read as a clock value itself. It then yields a single
  // time, without a dash, unless an end is found.
  const start = parseClock(pick(range, 'StartTime', 'Start') ?? range);
  const end = parseClock(pick(range, 'EndTime', 'End'));
  return [start, end].filter(Boolean).join('–');
}

/** HH:MM, or the empty text for what is no time of day. */
export function parseClock(value: unknown): string {
  if (typeof value === 'number') return clockOfNumber(value);
  if (typeof value === 'string') return clockOfText(value);
  return isRecord(value) ? clockOfRecord(value) : '';
}

function clock(hours: number, minutes: number): string {
  return `${twoDigits(hours)}:${twoDigits(minutes)}`;
}

/** Up to 24 it counts hours, beyond that the ticks of a time span. */
function clockOfNumber(value: number): string {
  if (!Number.isFinite(value) || value < 0) return '';
  // Rounding to whole minutes comes before the split, so 8.9999 hours becomes 09:00 and not 08:60.
  // Both 8.5 hours and 306,000,000,000 ticks come to 510 minutes, which is 08:30.
  const minutes = Math.round(value > 24 ? value / TICKS_PER_MINUTE : value * 60);
  return clock(Math.floor(minutes / 60), minutes % 60);
}

function clockOfText(text: string): string {
  // A time right after a "T" goes before any other in the text. Seconds are dropped, so
  // "2024-01-05T08:30:00" gives 08:30.
  const match = /T(\d{1,2}):(\d{2})/.exec(text) ?? /(\d{1,2}):(\d{2})/.exec(text);
  return match ? clock(Number(match[1]), Number(match[2])) : '';
}

function clockOfRecord(record: CmdletRecord): string {
  const hours = num(record, 'Hours', 'Hour');
  // Days count as 24 hours, so a time span of 1 day and 0 hours becomes 24:00. That equals the end
  // of the day used when closed hours are turned around; without the days it would read 00:00.
  if (hours !== undefined) return clock(24 * (num(record, 'Days') ?? 0) + hours, num(record, 'Minutes', 'Minute') ?? 0);
  // The first property that is present is parsed in turn, whatever its shape. A value of 0 counts
  // as present and means midnight; a record with none of the properties gives the empty text.
  return parseClock(
    CLOCK_PROPERTIES.map((name) => record[name]).find((value) => value !== undefined && value !== null),
  );
}
