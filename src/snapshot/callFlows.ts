import type { Draft } from '../core/values';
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
