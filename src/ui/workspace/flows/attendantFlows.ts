import type { Lang } from '../../../core/languages';
import { periodText } from '../../../models/circuit/branches';
import { holidayFlows, menuKey } from '../../../models/circuit/holidayFlows';
import { targetResolver } from '../../../models/circuit/targets';
import type { AutoAttendant, CallFlow, CallQueue, MenuOption, Snapshot } from '../../../snapshot/record';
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
  const menuOf = (flow: CallFlow | undefined) => flow && menuKey(flow);
  const differs = defaultCallFlow && menuOf(defaultCallFlow) !== menuOf(businessHoursCallFlow);
  return differs ? [...flows, { period: 'default', flow: defaultCallFlow }] : flows;
}

/** Whose flow is shown for the holidays, when others have another. */
export function holidayRemark(attendant: AutoAttendant, lang: Lang): string | undefined {
  if (holidayFlows(attendant).length < 2) return undefined;
  const { label, sub } = periodText(attendant, ['holiday'], lang);
  return `${label} · ${sub}`;
}

/** The queue that an option leads to, by itself or through a resource account. */
export function queueOf({ destination, destinationId }: MenuOption, snapshot: Snapshot): CallQueue | undefined {
  const target = targetResolver(snapshot).lookup(destination, destinationId);
  return target?.kind === 'cq' ? snapshot.callQueues.find(({ identity }) => identity === target.id) : undefined;
}
