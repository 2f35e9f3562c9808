import { atOnce, type Steps } from '../../../core/steps';
import { entryOf } from '../../../core/values';
import { eachObject, field, objectsByIds, val } from '../../../sbc/accessors';
import type { SbcImport, SbcObject, SbcReference } from '../../../sbc/record';

export interface SbcFlowEnd {
  /** The id of an IP Group, `ANY_SOURCE`, or "type:" and the code of a kind of destination. */
  readonly key: string;
  readonly label: string;
  readonly peerId?: string;
}

/** The routing rules that share a source and a destination. */
export interface SbcRouteFlow {
  readonly from: SbcFlowEnd;
  readonly to: SbcFlowEnd;
  /** In routing order; never empty. */
  readonly rules: readonly string[];
}

/** Names the end of a flow by its key. */
export type KeyLabel = (key: string) => string;

export const ANY_SOURCE = 'any';
const TYPE_PREFIX = 'type:';

export function isTypeKey(key: string): boolean {
  return key.startsWith(TYPE_PREFIX);
}

export function srcKey(rule: SbcObject): string {
  return referenceIn(rule, 'SrcIPGroupName')?.targetId ?? ANY_SOURCE;
}

export function dstKey(rule: SbcObject): string {
  return referenceIn(rule, 'DestIPGroupName')?.targetId ?? TYPE_PREFIX + destTypeCode(rule);
}

/** In the order in which their pairs first occur. */
export function routeFlows(result: SbcImport): SbcRouteFlow[] {
  return atOnce(gatherFlows(result));
}

export function* gatherFlows(result: SbcImport): Steps<SbcRouteFlow[]> {
  const flows = new Map<string, SbcRouteFlow & { rules: string[] }>();
  yield* eachObject(result, result.routing, (rule) => {
    const pair = pairKey(srcKey(rule), dstKey(rule));
    const flow = flows.get(pair) ?? { from: sourceOf(result, rule), to: destinationOf(result, rule), rules: [] };
    flow.rules.push(rule.id);
    flows.set(pair, flow);
  });
  return [...flows.values()];
}

/** The flows with the most rules, in the order that they had. */
export function busiestFlows(flows: readonly SbcRouteFlow[], count: number): SbcRouteFlow[] {
  const busiest = new Set([...flows].sort((one, other) => other.rules.length - one.rules.length).slice(0, count));
  return flows.filter((flow) => busiest.has(flow));
}

export function pairKey(from: string, to: string): string {
  return `${from}→${to}`;
}

/** The names that list and matrix give to the keys; the diagram keeps to the flows' own labels. */
export function keyLabels(result: SbcImport, anySource: string): KeyLabel {
  const labels = new Map([[ANY_SOURCE, anySource]]);
  for (const rule of objectsByIds(result, result.routing)) {
    const code = destTypeCode(rule);
    const key = TYPE_PREFIX + code;
    if (!labels.has(key)) labels.set(key, field(rule, 'DestType')?.enumLabel ?? code);
  }
  return (key) => labels.get(key) ?? entryOf(result.objects, key)?.name ?? key;
}

function sourceOf(result: SbcImport, rule: SbcObject): SbcFlowEnd {
  const key = srcKey(rule);
  const label = referenceIn(rule, 'SrcIPGroupName')?.value || val(rule, 'SrcIPGroupName') || 'Any';
  return groupEnd(result, key) ?? { key, label };
}

function destinationOf(result: SbcImport, rule: SbcObject): SbcFlowEnd {
  const key = dstKey(rule);
  const label = field(rule, 'DestType')?.enumLabel ?? `DestType ${destTypeCode(rule)}`;
  return groupEnd(result, key) ?? { key, label };
}

function groupEnd(result: SbcImport, key: string): SbcFlowEnd | undefined {
  const group = entryOf(result.objects, key);
  return group && { key, label: group.name, peerId: key };
}

function referenceIn(rule: SbcObject, column: string): SbcReference | undefined {
  return rule.refs.find((reference) => reference.field === column);
}

function destTypeCode(rule: SbcObject): string {
  const type = field(rule, 'DestType');
  return type?.state === 'value' ? type.text : (type?.documentedDefault ?? '?');
}
