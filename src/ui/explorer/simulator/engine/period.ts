/*
 * Picks the call flow that answers at a wall-clock moment, along with the step that explains the
 * choice. A holiday settles it before the opening hours are read; otherwise the hours decide
 * between the open and the closed flow. The flow may come out undefined, which the caller has to
 * handle.
 */
import type { Lang } from '../../../../core/languages';
import { L } from '../../../../core/messages/logic';
import { flowOnHoliday } from '../../../../models/circuit/holidayFlows';
import { activeHoliday } from '../../../../models/schedule/holidays';
import { keepsHours, openRangeAt, weekHours } from '../../../../models/schedule/openingHours';
import { type WallClock, weekdayOf } from '../../../../models/schedule/wallClock';
import type { AutoAttendant, CallFlow } from '../../../../snapshot/record';
import type { SimStep } from './record';

interface Period {
  /** Says why this flow applies. */
  readonly step: SimStep;
  readonly flow: CallFlow | undefined;
  readonly flowName: string;
}

/** Which call flow answers at a moment. A holiday goes before the business hours. */
export function periodAt(attendant: AutoAttendant, clock: WallClock, lang: Lang): Period {
  const { sim } = L(lang);
  const { defaultCallFlow, businessHoursCallFlow, afterHoursCallFlow } = attendant;
  const closedFlow = afterHoursCallFlow ?? defaultCallFlow;

  const holiday = activeHoliday(attendant.holidays, clock);
  if (holiday) {
    const step: SimStep = { kind: 'holiday', title: sim.holiday(holiday.name), detail: sim.holidayDetail };
    const flow = flowOnHoliday(attendant, holiday);
    // A holiday's own flow and the attendant's general one share a name; without either, the name
    // follows the after-hours flow, then the default.
    if (holiday.callFlow ?? attendant.holidayCallFlow) return { step, flow, flowName: sim.flowHoliday };
    return { step, flow, flowName: afterHoursCallFlow ? sim.flowAfterHoursNoHoliday : sim.flowDefault };
  }

  const { open, ...said } = hoursAt(attendant, clock, lang);
  const step: SimStep = { kind: 'hours', ...said };
  if (open) return { step, flow: businessHoursCallFlow ?? defaultCallFlow, flowName: sim.flowBusiness };
  return { step, flow: closedFlow, flowName: afterHoursCallFlow ? sim.flowAfterHours : sim.flowDefaultNoAfterHours };
}

function hoursAt(attendant: AutoAttendant, clock: WallClock, lang: Lang) {
  const { sim } = L(lang);
  // Without hours to keep, the attendant counts as open at any time, so its after-hours flow can
  // only come up on a holiday.
  if (!keepsHours(attendant)) return { open: true, title: sim.alwaysOpen, detail: sim.alwaysOpenDetail };

  const week = weekHours(attendant, lang);
  // The day found may be yesterday: Saturday 02:00 falls in Friday 22:00–06:00, so the detail
  // names Friday.
  const within = openRangeAt(week, clock);
  if (within) return { open: true, title: sim.withinHours, detail: `${within.day.long} ${within.range.text}` };

  // A weekday without an entry yields no ranges and so reads as closed.
  const { long = '', ranges = [] } = week[weekdayOf(clock)] ?? {};
  const hours = ranges.map(({ text }) => text).join(', ');
  return { open: false, title: sim.outsideHours, detail: hours ? sim.dayOpen(long, hours) : sim.dayClosed(long) };
}
