// What the rows of the IP-to-IP routing table say, for the screens and for print.
import { field } from './accessors';
import type { SbcField, SbcObject } from './record';

/** The columns that a call is matched on. */
export const CRITERIA: readonly string[] = [
  'SrcUsernamePrefix',
  'SrcHost',
  'DestUsernamePrefix',
  'DestHost',
  'RequestType',
  'MessageConditionName',
  'ReRouteIPGroupName',
  'Trigger',
  'CallSetupRulesSetId',
  'PreRouteCallSetupRulesSetId',
  'SrcTags',
  'DestTags',
];

/** Set on a rule that the device tries after, or along with, the rule above it. */
export function alternativeOf(rule: SbcObject): SbcField | undefined {
  const options = field(rule, 'AltRouteOptions');
  return options?.state === 'value' && options.text !== '0' ? options : undefined;
}
