import type { LogicTexts } from '../../core/messages/logic';
import { norm } from '../../core/text';
import { asArray } from '../../core/values';
import { firstFailedCollector } from '../failedCollector';
import { extractGuid } from '../parsing/readers';
import type { AutoAttendant, CallQueue, CollectorName, ResourceAccount, Snapshot, VoiceUser } from '../record';

/** A failed collector also shows in other sections, whose links, locations and names were worked out from its list. */
export interface Gaps {
  /** Whether all these collectors succeeded on both sides. */
  readonly collected: (...collectors: CollectorName[]) => boolean;
  /** A target that stayed an id on one side gets the name that the other side has for it. */
  readonly named: (target?: string) => string | undefined;
  /** The id of a target that stands in both snapshots: it tells namesakes apart, and one that was made anew has none. */
  readonly lasting: (id?: string) => string | undefined;
}

const TARGET_LISTS = ['autoAttendants', 'callQueues', 'resourceAccounts', 'users'] as const;

export function gapsBetween(older: Snapshot, newer: Snapshot): Gaps {
  const sides = [older, newer];
  const collected: Gaps['collected'] = (...collectors) =>
    sides.every(({ errors }) => !firstFailedCollector(errors, collectors));
  const names = new Map(
    TARGET_LISTS.filter((list) => !collected(list))
      .flatMap((list) => sides.flatMap((side) => asArray<Target>(side[list])))
      .flatMap(nameEntries),
  );
  const [before, after] = [older, newer].map(targetIds);
  const lasts = (id: string) => before?.has(id) && after?.has(id);
  return {
    collected,
    named: (target) => names.get(keyOf(target)) ?? target,
    lasting: (id) => (id && lasts(keyOf(id)) ? keyOf(id) : undefined),
  };
}

type Target = AutoAttendant | CallQueue | ResourceAccount | VoiceUser;

function targetIds(side: Snapshot): Set<string> {
  const targets = TARGET_LISTS.flatMap((list) => asArray<Target>(side[list]));
  return new Set(targets.map((target) => keyOf('name' in target ? target.identity : target.objectId)));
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
