/*
 * Turns the rows of the two IP manipulation tables into one list of rules, each with its groups,
 * conditions and actions. The work is written as steps that a caller can spread out; the plain
 * function runs the same steps through at once. Both directions share one row reader, which
 * differs only in whether it fills in a destination.
 */
import { atOnce, type Steps } from '../../core/steps';
import { criteriaOf, eachObject, field, idsOf, target, val } from '../accessors';
import type { SbcField, SbcImport, SbcObject } from '../record';

export type SbcNumberActionKind = 'removeLeft' | 'removeRight' | 'leaveRight' | 'prefix' | 'suffix';

export interface SbcNumberAction {
  readonly kind: SbcNumberActionKind;
  readonly value: string;
}

/** One row of the inbound or the outbound number-manipulation table. */
export interface SbcNumberRule {
  readonly id: string;
  readonly dir: 'in' | 'out';
  readonly name: string;
  readonly position: number;
  /** The part of the message that the rule changes. */
  readonly item?: SbcField;
  readonly additional: boolean;
  /**
   * The name from the group's own row, or the text as written, such as "Any", when it leads to no
   * group.
   */
  readonly from?: string;
  /** Outbound rules only. */
  readonly to?: string;
  readonly match: readonly SbcField[];
  readonly actions: readonly SbcNumberAction[];
}

/**
 * The conditions of a rule follow this order, not that of the columns in the table.
 */
export const MATCH_KEYS: readonly string[] = [
  'SrcUsernamePrefix',
  'SrcHost',
  'DestUsernamePrefix',
  'DestHost',
  'CallingNamePrefix',
  'RequestType',
  'MessageConditionName',
  'ReRouteIPGroupName',
  'Trigger',
  'SrcTags',
  'DestTags',
];

interface ActionColumn {
  readonly kind: SbcNumberActionKind;
  readonly key: string;
  /**
   * Tells whether a value that is present changes the number at all. Without it, any value present
   * makes an action.
   */
  readonly acts?: (value: string) => boolean;
}

/**
 * The order here is the order of a rule's actions, whatever the order of the table's columns.
 */
const ACTION_COLUMNS: readonly ActionColumn[] = [
  { kind: 'removeLeft', key: 'RemoveFromLeft', acts: isDigitCount },
  { kind: 'removeRight', key: 'RemoveFromRight', acts: isDigitCount },
  // The device writes 255 for "keep every digit".
  { kind: 'leaveRight', key: 'LeaveFromRight', acts: (value) => isDigitCount(value) && value !== '255' },
  { kind: 'prefix', key: 'Prefix2Add' },
  { kind: 'suffix', key: 'Suffix2Add' },
];

/** The inbound rules, then the outbound ones. */
export function numberRules(result: SbcImport): SbcNumberRule[] {
  return atOnce(gatherNumberRules(result));
}

export function* gatherNumberRules(result: SbcImport): Steps<SbcNumberRule[]> {
  const rules: SbcNumberRule[] = [];
  // The rows are pushed into the shared list as the steps run, so the list is complete only after
  // both tables have been gone through.
  const add = (table: string, dir: SbcNumberRule['dir']) =>
    eachObject(result, idsOf(result, table), (row) => rules.push(numberRule(result, row, dir)));
  yield* add('IPInboundManipulation', 'in');
  yield* add('IPOutboundManipulation', 'out');
  return rules;
}

function numberRule(result: SbcImport, row: SbcObject, dir: SbcNumberRule['dir']): SbcNumberRule {
  const groupIn = (key: string) => target(result, row, key)?.name ?? val(row, key);
  return {
    id: row.id,
    dir,
    name: row.name,
    position: row.position,
    item: field(row, 'ManipulatedURI'),
    additional: val(row, 'IsAdditionalManipulation') === '1',
    from: groupIn('SrcIPGroupName'),
    to: dir === 'out' ? groupIn('DestIPGroupName') : undefined,
    match: criteriaOf(row, MATCH_KEYS),
    actions: actionsOf(row),
  };
}

function actionsOf(row: SbcObject): SbcNumberAction[] {
  return ACTION_COLUMNS.flatMap(({ kind, key, acts }) => {
    const value = val(row, key);
    // A RemoveFromLeft of "3" gives one action; "0" or "2x" fails the check and gives none. Prefix
    // and suffix have no check, so an empty one is left out only because it is read as undefined.
    return value !== undefined && (!acts || acts(value)) ? [{ kind, value }] : [];
  });
}

function isDigitCount(value: string): boolean {
  return /^\d+$/.test(value) && value !== '0';
}
