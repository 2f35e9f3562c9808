import { MINUTE_MS } from '../../../core/clock';
import { appendTo } from '../../../core/collections';
import { asArray, type Draft } from '../../../core/values';
import type { HolidayEntry } from '../../record';
import { list, optionalStr, pick, str } from '../readers';
import {
  associatedFlow,
  associatedSchedule,
  associationsOf,
  HOLIDAY_TYPE,
  isInForce,
  type ScheduleIndex,
} from './associations';
import { parseCallFlow } from './callFlows';

/** The collected holidays under their attendant's identity or name. */
export function holidaysByAttendant(items: readonly unknown[]): Map<string, Draft<HolidayEntry>[]> {
  const holidays = new Map<string, Draft<HolidayEntry>[]>();
  for (const item of items) {
    const attendant = str(item, 'Parent', 'Identity', 'AutoAttendantId');
    if (!attendant) continue;
    for (const entry of parseHoliday(item)) appendTo(holidays, attendant, entry);
  }
  return holidays;
}

/** One holiday can have up to ten date ranges; each becomes an entry. */
function parseHoliday(item: unknown): Draft<HolidayEntry>[] {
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

export function parseEmbeddedHolidays(attendant: unknown): Draft<HolidayEntry>[] {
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

/** Gives each holiday the flow that the attendant plays on it, and leaves out those that are switched off. */
export function withCallFlows(
  holidays: readonly Draft<HolidayEntry>[],
  attendant: unknown,
  schedules: ScheduleIndex,
): Draft<HolidayEntry>[] {
  const flows = list(attendant, 'CallFlows');
  const plans = associationsOf(attendant, HOLIDAY_TYPE).map((association) => {
    const schedule = associatedSchedule(association, attendant, schedules);
    const flow = associatedFlow(association, flows);
    return {
      isInForce: isInForce(association),
      callFlow: parseCallFlow(flow, 'Holiday'),
      names: [str(schedule, 'Name'), str(flow, 'Name')],
      starts: list(pick(schedule, 'FixedSchedule'), 'DateTimeRanges').map(startOf),
    };
  });
  return holidays.flatMap((holiday) => {
    // A holiday names neither its schedule nor its flow, and several can share a name or a date.
    const namesakes = plans.filter(({ names }) => names.includes(holiday.name));
    const sameDay = ({ starts }: (typeof plans)[number]) => starts.includes(holiday.startDate);
    const plan = namesakes.find(sameDay) ?? namesakes[0] ?? plans.find(sameDay);
    return plan?.isInForce === false ? [] : { ...holiday, callFlow: plan?.callFlow };
  });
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
  const ids = associationsOf(attendant, HOLIDAY_TYPE).map((association) =>
    str(association, 'ScheduleId').toLowerCase(),
  );
  return (schedule) =>
    ids.length > 0 ? ids.includes(str(schedule, 'Id').toLowerCase()) : /holiday/i.test(str(schedule, 'Name', 'Type'));
}
