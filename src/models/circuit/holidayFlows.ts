import { groupBy, oncePer } from '../../core/collections';
import { directorySearchOf } from '../../snapshot/callFlows';
import type { AutoAttendant, CallFlow, HolidayEntry } from '../../snapshot/record';

/** A flow with the holidays on which it answers. */
export interface HolidayFlow {
  readonly holidays: readonly HolidayEntry[];
  readonly flow?: CallFlow;
}

export function flowOnHoliday(attendant: AutoAttendant, holiday?: HolidayEntry): CallFlow | undefined {
  return holiday?.callFlow ?? attendant.holidayCallFlow ?? attendant.afterHoursCallFlow ?? attendant.defaultCallFlow;
}

/** The distinct flows of the holidays. Where only one is drawn, the first stands for all. */
export const holidayFlows = oncePer((attendant: AutoAttendant): readonly HolidayFlow[] => {
  const groups = groupBy(attendant.holidays, (holiday) => callerExperience(flowOnHoliday(attendant, holiday)));
  return Array.from(groups.values(), (holidays) => ({ holidays, flow: flowOnHoliday(attendant, holidays[0]) }));
});

/** The same text for flows that say and offer the same, whatever they are called. */
export function callerExperience(flow: CallFlow | undefined): string {
  return flow ? JSON.stringify([flow.greeting ?? '', flow.menuPrompt ?? '', menuKey(flow)]) : '';
}

/** The same text for menus that offer the same. */
export function menuKey(flow: CallFlow): string {
  const options = flow.menuOptions.map((option) => [
    option.dtmfResponse,
    option.voiceResponses,
    option.action,
    option.destination,
    option.destinationType,
    option.destinationId,
    option.destinationKind,
  ]);
  return JSON.stringify([directorySearchOf(flow), options]);
}
