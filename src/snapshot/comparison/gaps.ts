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
  /** The names to compare: one target has one name, also when it was given a new one. */
  readonly targets: (names: Pair, ids: Pair) => Pair;
  /** The id of a target, unless only one of the snapshots has it: then it may have been made anew under its old name. */
  readonly lasting: (id?: string) => string | undefined;
}

const TARGET_LISTS = ['autoAttendants', 'callQueues', 'resourceAccounts', 'users'] as const;

type TargetList = (typeof TARGET_LISTS)[number];

export function gapsBetween(older: Snapshot, newer: Snapshot): Gaps {
  const sides = [older, newer];
  const collected: Gaps['collected'] = (...collectors) =>
    sides.every(({ errors }) => !firstFailedCollector(errors, collectors));
  const [before, after] = [targetNames(older), targetNames(newer)];
  const failed = TARGET_LISTS.filter((list) => !collected(list));
  const names = new Map(sides.flatMap((side) => [...targetNames(side, failed)]));
  const named: Gaps['named'] = (target) => names.get(keyOf(target)) ?? target;
  const lasting: Gaps['lasting'] = (id) => {
    const guid = extractGuid(id);
    // Groups are in no list.
    const isLasting = before.has(keyOf(id)) ? after.has(keyOf(id)) : guid && !after.has(guid);
    return isLasting ? keyOf(id) : undefined;
  };
  return {
    collected,
    named,
    targets([from, to], [olderId, newerId]) {
      const names: Pair = [named(from), named(to)];
      // Older versions kept no id of an operator or of a queue's targets.
      const isSame = olderId
        ? keyOf(olderId) === keyOf(newerId)
        : from && norm(from) === norm(before.get(keyOf(newerId)));
      // A name that is still an id is of a target that the tenant has no longer, or had not yet.
      return newerId && isSame && !names.some(extractGuid) ? [names[1], names[1]] : names;
    },
    lasting,
  };
}

type Target = AutoAttendant | CallQueue | ResourceAccount | VoiceUser;

function targetNames(side: Snapshot, lists: readonly TargetList[] = TARGET_LISTS): Map<string, string> {
  return new Map(lists.flatMap((list) => asArray<Target>(side[list])).flatMap(nameEntries));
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

/** Two targets may read alike, and yet be two. Where neither stands in both snapshots, the one was made anew. */
export function toldApart(names: Pair, ids: Pair, { diff }: LogicTexts, { lasting }: Gaps): Pair {
  const [before, after] = names;
  const [olderId, newerId] = ids.map(keyOf);
  const isOther =
    after && norm(before) === norm(after) && olderId && newerId && olderId !== newerId && ids.some(lasting);
  return isOther ? [before, diff.other(after)] : names;
}
