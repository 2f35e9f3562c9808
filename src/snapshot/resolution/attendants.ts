/*
 * Turns the ids and codes in an auto attendant into names and readable values, using a directory
 * of the snapshot's named objects. The operator is handled first, then the menu of each call flow.
 * The attendant and its flows are changed in place, while each menu option is replaced by a new
 * object.
 */
import type { Draft } from '../../core/values';
import { callFlowsOf } from '../callFlows';
import { mapAaAction, mapDestinationType, mapDtmf } from '../parsing/codes';
import { extractGuid } from '../parsing/readers';
import type { AutoAttendant, CallFlow, MenuOption } from '../record';
import { type NameDirectory, prettyTarget } from './nameDirectory';

export function resolveAttendant(attendant: Draft<AutoAttendant>, directory: NameDirectory): void {
  // The id has to be taken out first, because `operator` is overwritten with a name two steps on.
  attendant.operatorId = extractGuid(attendant.operator) ?? attendant.operatorId;
  attendant.operatorType = mapDestinationType(attendant.operatorType) || undefined;
  attendant.operator = prettyTarget(attendant.operator, directory) ?? attendant.operator;
  for (const flow of callFlowsOf(attendant)) resolveFlow(flow, directory);
}

export function resolveFlow(flow: Draft<CallFlow> | undefined, directory: NameDirectory): void {
  if (flow) flow.menuOptions = flow.menuOptions.map((option) => resolveOption(option, directory));
}

export function resolveOption(option: MenuOption, directory: NameDirectory): Draft<MenuOption> {
  const resolved = {
    ...option,
    dtmfResponse: mapDtmf(option.dtmfResponse) || option.dtmfResponse,
    voiceResponses: [...option.voiceResponses],
    action: mapAaAction(option.action),
    destinationType: mapDestinationType(option.destinationType) || option.destinationType,
    destinationId: extractGuid(option.destination) ?? option.destinationId,
  };
  // A call that is cut off goes nowhere, so a target that was still filled in is dropped.
  if (resolved.action === 'DisconnectCall') return { ...resolved, destination: undefined };
  if (resolved.action === 'TransferCallToOperator') return { ...resolved, destination: 'Operator' };
  if (resolved.action === 'Announcement') return resolved;
  // An attendant and a queue can be namesakes.
  const hit = directory.resolve(resolved.destinationId) ?? directory.resolve(option.destination);
  // Without a hit the destination stays as it came, such as an unknown id.
  return hit ? { ...resolved, destination: hit.name, destinationKind: hit.kind } : resolved;
}
