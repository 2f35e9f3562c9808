import type { LogicTexts } from '../../core/messages/logic';
import { norm } from '../../core/text';
import { asArray } from '../../core/values';
import { firstFailedCollector } from '../failedCollector';
import { extractGuid } from '../parsing/readers';
import type { AutoAttendant, CallQueue, CollectorName, ResourceAccount, Snapshot, VoiceUser } from '../record';

/** A failed collector and a new name also show in other sections, whose links and names were worked out from that list. */
export interface Gaps {
  /** Whether all these collectors succeeded on both sides. */
  readonly collected: (...collectors: CollectorName[]) => boolean;
  /** The latest name of a target. Without `id`, the text itself may be an id or, in older versions, a former name. */
  readonly named: (target?: string, id?: string) => string | undefined;
  /** The id of a target that stands in both snapshots: it tells namesakes apart, and one that was made anew has none. */
  readonly lasting: (id?: string) => string | undefined;
}

const TARGET_LISTS = ['autoAttendants', 'callQueues', 'resourceAccounts', 'users'] as const;

export function gapsBetween(older: Snapshot, newer: Snapshot): Gaps {
  const sides = [older, newer];
  const collected: Gaps['collected'] = (...collectors) =>
    sides.every(({ errors }) => !firstFailedCollector(errors, collectors));
  const before = targetNames(older);
  const after = targetNames(newer);
  const renamed = new Map(
    [...before].flatMap(([id, name]) => {
      const latest = after.get(id) ?? name;
      return latest === name ? [] : [[norm(name), latest]];
    }),
  );
  const nameOf = (key: string) => after.get(key) ?? before.get(key) ?? renamed.get(key);
  return {
    collected,
    named: (target, id) => nameOf(keyOf(id)) ?? nameOf(keyOf(target)) ?? target,
    lasting: (id) => (before.has(keyOf(id)) && after.has(keyOf(id)) ? keyOf(id) : undefined),
  };
}

type Target = AutoAttendant | CallQueue | ResourceAccount | VoiceUser;

function targetNames(side: Snapshot): Map<string, string> {
  return new Map(TARGET_LISTS.flatMap((list) => asArray<Target>(side[list])).flatMap(nameEntries));
}

function nameEntries(target: Target): [key: string, name: string][] {
  const [name, ...ids] =
    'name' in target ? [target.name, target.identity] : [target.displayName, target.objectId, target.userPrincipalName];
  return ids.flatMap((id) => (id && name ? [[keyOf(id), name]] : []));
}

function keyOf(id: string | undefined): string {
  return extractGuid(id) ?? norm(id);
}

export type Pair = readonly [older: string | undefined, newer: string | undefined];

/** Two targets may read alike, and yet be two. */
export function toldApart(names: Pair, ids: Pair, { diff }: LogicTexts, { lasting }: Gaps): Pair {
  const [before, after] = names;
  const [olderId, newerId] = ids.map(lasting);
  const isOther = after && norm(before) === norm(after) && olderId && newerId && olderId !== newerId;
  return isOther ? [before, diff.other(after)] : names;
}
