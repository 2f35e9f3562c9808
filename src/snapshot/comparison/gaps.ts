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
  return { collected, named: (target) => names.get(keyOf(target)) ?? target };
}

type Target = AutoAttendant | CallQueue | ResourceAccount | VoiceUser;

function nameEntries(target: Target): [key: string, name: string][] {
  const [name, ...ids] =
    'name' in target ? [target.name, target.identity] : [target.displayName, target.objectId, target.userPrincipalName];
  return ids.flatMap((id) => (id && name ? [[keyOf(id), name]] : []));
}

function keyOf(id: string | undefined): string {
  return extractGuid(id) ?? norm(id);
}
