import type { Lang } from '../../../core/languages';
import { entryOf } from '../../../core/values';
import { endBlock } from '../../../models/circuit/blocks';
import { periodText } from '../../../models/circuit/branches';
import { holidayFlows, menuKey } from '../../../models/circuit/holidayFlows';
import { optionTarget, targetResolver } from '../../../models/circuit/targets';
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
export function queueOf(option: MenuOption, attendant: AutoAttendant, snapshot: Snapshot): CallQueue | undefined {
  const target = optionTarget(option, attendant, targetResolver(snapshot));
  return target?.kind === 'cq' ? snapshot.callQueues.find(({ identity }) => identity === target.id) : undefined;
}

/** Why nobody answers an option, or why that is not known. */
export function faultOf(
  option: MenuOption,
  attendant: AutoAttendant,
  snapshot: Snapshot,
  lang: Lang,
): string | undefined {
  const resolver = targetResolver(snapshot);
  if (optionTarget(option, attendant, resolver)) return undefined;
  const { kind, label, sub } = endBlock(attendant, option, { resolver, lang });
  return entryOf({ none: label, unknown: sub }, kind);
}
