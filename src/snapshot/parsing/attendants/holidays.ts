import { MINUTE_MS } from '../../../core/clock';
import { appendTo } from '../../../core/collections';
import { asArray } from '../../../core/values';
import type { HolidayEntry } from '../../record';
import { list, optionalStr, pick, str } from '../readers';

/** The collected holidays under their attendant's identity or name. */
export function holidaysByAttendant(items: readonly unknown[]): Map<string, HolidayEntry[]> {
  const holidays = new Map<string, HolidayEntry[]>();
  for (const item of items) {
    const attendant = str(item, 'Parent', 'Identity', 'AutoAttendantId');
    if (!attendant) continue;
    for (const entry of parseHoliday(item)) appendTo(holidays, attendant, entry);
  }
  return holidays;
}

/** One holiday can have up to ten date ranges; each becomes an entry. */
function parseHoliday(item: unknown): HolidayEntry[] {
  const name = str(item, 'Name', 'HolidayName') || 'Holiday';
  const endDate = extractDate(item, 'EndDate');
  const ranges = list(item, 'DateTimeRanges');
  if (pick(item, 'StartDate') !== undefined || ranges.length === 0) {
    return [{ name, startDate: extractDate(item, 'StartDate'), endDate }];
  }
  return ranges.map((range) => ({
    name,
    startDate: startOf(range),
    endDate: extractDate(range, 'End', 'EndDateTime') ?? endDate,
  }));
}

export function parseEmbeddedHolidays(attendant: unknown): HolidayEntry[] {
  return list(attendant, 'Schedules')
    .filter(holidayTest(attendant))
    .flatMap((schedule) =>
      parseHoliday({
        Name: str(schedule, 'Name'),
        StartDate: pick(schedule, 'StartDateTime'),
        EndDate: pick(schedule, 'EndDateTime'),
        DateTimeRanges: pick(pick(schedule, 'FixedSchedule'), 'DateTimeRanges'),
      }),
    );
}

/** A date, or the start of a range or of the first of several. */
export function extractDate(record: unknown, ...names: string[]): string | undefined {
  return startOf(pick(record, ...names));
}

function startOf(value: unknown): string | undefined {
  const text = typeof value === 'string' ? value : optionalStr(asArray(value)[0], 'Start', 'StartDateTime');
  return text ? withoutEpochForm(text) : undefined;
}

/** Windows PowerShell takes a date as local time and writes "/Date(ms)/"; this machine's zone gives the clock back. */
function withoutEpochForm(text: string): string {
  const instant = new Date(Number(/^\\?\/Date\((-?\d+)\)\\?\/$/.exec(text)?.[1]));
  const clock = new Date(instant.getTime() - instant.getTimezoneOffset() * MINUTE_MS);
  return Number.isNaN(clock.getTime()) ? text : clock.toISOString().replace(/\.\d+Z$/, '');
}

/** Tells an attendant's holidays from its other schedules: by its associations, else by their names. */
function holidayTest(attendant: unknown): (schedule: unknown) => boolean {
  const ids = list(attendant, 'CallHandlingAssociations')
    .filter((association) => /holiday/i.test(str(association, 'Type')))
    .map((association) => str(association, 'ScheduleId').toLowerCase());
  return (schedule) =>
    ids.length > 0 ? ids.includes(str(schedule, 'Id').toLowerCase()) : /holiday/i.test(str(schedule, 'Name', 'Type'));
}
