/*
 * Picks what the routing list shows: the destination fields worth a chip, and the rules that pass
 * the filter and the search.
 */
import { lc, norm } from '../../../core/text';
import { criteriaOf } from '../../../sbc/accessors';
import type { SbcField, SbcObject } from '../../../sbc/record';
import { holdsText } from '../objects/tableRows';
import type { RouteFilter } from '../useSbc';
import { dstKey, srcKey } from './flows';

export const DEST: readonly string[] = [
  'DestSIPInterfaceName',
  'DestAddress',
  'DestPort',
  'DestTransportType',
  'IPGroupSetName',
  'InternalAction',
  'ModifiedDestUserName',
];

/** What a rule says about its destination beyond the IP Group. Port 0 is "not set". */
export function destinationFields(rule: SbcObject): SbcField[] {
  return criteriaOf(rule, DEST).filter(({ key, text }) => !(lc(key) === 'destport' && text === '0'));
}

/**
 * An absent end or an empty search lets every rule pass that test; the rest must all hold. The
 * ends are compared as keys, so "any" and "type:" keys filter too.
 */
export function shownRules(rules: readonly SbcObject[], { from, to }: RouteFilter, search: string): SbcObject[] {
  const wanted = norm(search);
  return rules.filter(
    (rule) => (!from || srcKey(rule) === from) && (!to || dstKey(rule) === to) && (!wanted || holdsText(rule, wanted)),
  );
}
