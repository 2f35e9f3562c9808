/*
 * Groups the periods of an attendant by what a caller hears and can choose in them, and writes the
 * texts for such a group. attendantBranches takes one flow per period from flowsByPeriod and
 * merges the periods whose callerExperience is equal. periodText describes the periods of a branch
 * and uses holidayFlows to name the holidays that differ. The order in which flowsByPeriod adds
 * periods decides which flow record and which detail stand for a group.
 */
import type { Lang } from '../../core/languages';
import { L } from '../../core/messages/logic';
import { assertNever } from '../../core/values';
import type { AutoAttendant, CallFlow } from '../../snapshot/record';
import { holidayNames } from '../schedule/holidays';
import { keepsHours, openDaysText, weekHours, weekMinutes } from '../schedule/openingHours';
import { formatHours } from '../schedule/timeOfDay';
import { callerExperience, flowOnHoliday, holidayFlows } from './holidayFlows';
import type { PeriodKey } from './model';

/** One distinct call flow of an attendant, with the periods that share it. */
export interface AttendantBranch {
  /**
   * attendantBranches puts at least one period here, with open before closed and holiday last.
   */
  readonly periods: readonly PeriodKey[];
  /** The record of the first of the periods. */
  readonly flow?: CallFlow;
}

export function attendantBranches(attendant: AutoAttendant): AttendantBranch[] {
  const branches = new Map<string, { periods: PeriodKey[]; flow?: CallFlow }>();
  for (const [period, flow] of flowsByPeriod(attendant)) {
    // A missing flow has an empty key and a flow without content does not, so the two stay
    // separate branches.
    const key = callerExperience(flow);
    const branch = branches.get(key);
    if (branch) branch.periods.push(period);
    else branches.set(key, { periods: [period], flow });
  }
  return [...branches.values()];
}

/**
 * alwaysClosed wins over business hours. With neither, the open flow answers in the single period
 * "always", and afterHoursCallFlow can then play only as the fallback for holidays.
 */
function flowsByPeriod(attendant: AutoAttendant): Map<PeriodKey, CallFlow | undefined> {
  const open = attendant.businessHoursCallFlow ?? attendant.defaultCallFlow;
  const closed = attendant.afterHoursCallFlow ?? attendant.defaultCallFlow;
  const flows = new Map<PeriodKey, CallFlow | undefined>();
  if (attendant.alwaysClosed) flows.set('closed', closed);
  else if (keepsHours(attendant)) flows.set('open', open).set('closed', closed);
  else flows.set('always', open);
  // A holiday flow without any holiday still gets its period: flowOnHoliday then receives
  // undefined and starts at holidayCallFlow. With several holidays, the first decides the flow.
  if (attendant.holidays.length > 0 || attendant.holidayCallFlow) {
    flows.set('holiday', flowOnHoliday(attendant, attendant.holidays[0]));
  }
  return flows;
}

/** The label names every period; the second line tells about the first, and on which holidays another flow answers. */
export function periodText(
  attendant: AutoAttendant,
  periods: readonly PeriodKey[],
  lang: Lang = 'nl',
): { label: string; sub: string } {
  const texts = L(lang).flow;
  const [first = 'always'] = periods;
  // The first group holds the first holiday, whose flow is also the one that flowsByPeriod draws,
  // so the other groups are the exceptions to name.
  const [drawn, ...others] = periods.includes('holiday') ? holidayFlows(attendant) : [];
  if (!drawn || others.length === 0) {
    const label = periods.map((period) => texts.periods[period]).join(' + ');
    return { label, sub: periodDetail(attendant, first, lang) };
  }
  const labels = periods.map((period) =>
    period === 'holiday' ? holidayNames(drawn.holidays, 2) : texts.periods[period],
  );
  const exception = texts.differentOn(
    holidayNames(
      others.flatMap(({ holidays }) => holidays),
      2,
    ),
  );
  // A leading holiday period gets the exception alone, because the label already names its
  // holidays.
  const sub = first === 'holiday' ? exception : `${periodDetail(attendant, first, lang)} · ${exception}`;
  return { label: labels.join(' + '), sub };
}

function periodDetail(attendant: AutoAttendant, period: PeriodKey, lang: Lang): string {
  const texts = L(lang).flow;
  switch (period) {
    case 'open': {
      const week = weekHours(attendant, lang);
      return texts.openSub(openDaysText(week), formatHours(weekMinutes(week), lang));
    }
    case 'closed':
      return attendant.alwaysClosed ? L(lang).graph.alwaysClosed : texts.closedSub;
    case 'always':
      return texts.alwaysSub;
    case 'holiday': {
      const { holidays } = attendant;
      return holidays.length > 0 ? texts.holidaySub(holidays.length, holidayNames(holidays, 2)) : texts.noHolidays;
    }
    default:
      return assertNever(period);
  }
}
