import { norm } from '../../../core/text';
import type { AutoAttendant, CallFlow, CallQueue, MenuOption } from '../../../snapshot/record';
import type { FlowPeriod } from './flowLook';

export interface ShownFlow {
  readonly period: FlowPeriod;
  readonly flow: CallFlow | undefined;
}

/** The three periods, set or not, and the default flow when it offers another menu than the open period. */
export function shownFlows(attendant: AutoAttendant): ShownFlow[] {
  const { defaultCallFlow, businessHoursCallFlow = defaultCallFlow, afterHoursCallFlow, holidayCallFlow } = attendant;
  const flows: ShownFlow[] = [
    { period: 'open', flow: businessHoursCallFlow },
    { period: 'closed', flow: afterHoursCallFlow },
    { period: 'holiday', flow: holidayCallFlow },
  ];
  const menuOf = (flow: CallFlow | undefined) => JSON.stringify(flow?.menuOptions);
  const differs = defaultCallFlow && menuOf(defaultCallFlow) !== menuOf(businessHoursCallFlow);
  return differs ? [...flows, { period: 'default', flow: defaultCallFlow }] : flows;
}

/** The queue that an option names. Its id goes first, since queues and attendants can share a name. */
export function queueOf(option: MenuOption, queues: readonly CallQueue[]): CallQueue | undefined {
  if (option.destinationKind === 'Auto attendant') return undefined;
  const by = (field: 'identity' | 'name', key: string) =>
    key ? queues.find((queue) => norm(queue[field]) === key) : undefined;
  return by('identity', norm(option.destinationId)) ?? by('name', norm(option.destination));
}
