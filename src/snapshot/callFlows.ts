import type { Draft } from '../core/values';
import type { Destination } from './failedCollector';
import { mapDirectorySearch, mapDtmf } from './parsing/codes';
import type { AutoAttendant, CallFlow } from './record';

/** All that an attendant can play. Several roles and holidays may share a flow, which then comes once. */
export function callFlowsOf(attendant: Draft<AutoAttendant>): Draft<CallFlow>[];
export function callFlowsOf(attendant: AutoAttendant): CallFlow[];
export function callFlowsOf(attendant: AutoAttendant): CallFlow[] {
  const { defaultCallFlow, businessHoursCallFlow, afterHoursCallFlow, holidayCallFlow, holidays } = attendant;
  const flows = new Set([defaultCallFlow, businessHoursCallFlow, afterHoursCallFlow, holidayCallFlow]);
  for (const { callFlow } of holidays) flows.add(callFlow);
  return [...flows].filter((flow) => flow !== undefined);
}

/** The attendant's operator as a destination like any other. */
export function operatorDestination(attendant: AutoAttendant): Destination {
  const { operator: destination, operatorId: destinationId, operatorType: destinationType } = attendant;
  return { destination, destinationId, destinationType };
}

/** By what a caller may ask for a colleague. A menu that goes on by itself leaves no time for that. */
export function directorySearchOf(flow: CallFlow): 'name' | 'extension' | undefined {
  return goesOnByItself(flow) ? undefined : mapDirectorySearch(flow.directorySearch);
}

/** Whether callers have to press a key, and so can press a wrong one. */
export function asksForKey(flow: CallFlow): boolean {
  return flow.menuOptions.length > 0 && !goesOnByItself(flow);
}

function goesOnByItself({ menuOptions: [only, ...others] }: CallFlow): boolean {
  return only !== undefined && others.length === 0 && ['', 'auto'].includes(mapDtmf(only.dtmfResponse));
}
