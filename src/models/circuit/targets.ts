import { indexBy, oncePer } from '../../core/collections';
import { norm, normalizePhone } from '../../core/text';
import { accountIds } from '../../snapshot/accountIds';
import { isAnsweredElsewhere } from '../../snapshot/accountLinks';
import { operatorDestination } from '../../snapshot/callFlows';
import { collectorMissingFor, collectorMissingForLink, type Destination } from '../../snapshot/failedCollector';
import { type QueueRule, ruleOutcome } from '../../snapshot/queueRules';
import type { AutoAttendant, CallQueue, MenuOption, ResourceAccount, Snapshot } from '../../snapshot/record';
import { HOLDS_ID } from '../../snapshot/targetText';
import type { CallTarget } from '../refs';

export interface TargetResolver {
  /** The id decides. Without one the text does, and an attendant or queue goes before an account of the same name. */
  readonly lookup: (raw?: string, id?: string) => CallTarget | undefined;
  /** Where the account's own association leads. */
  readonly raTarget: (account: ResourceAccount) => CallTarget | undefined;
  /** By every folded name, id and number of the accounts that have an association. */
  readonly viaRa: ReadonlyMap<string, CallTarget>;
  /** What a transfer that reaches no attendant or queue ends in. */
  readonly endOf: (transfer: Destination) => TransferEnd;
}

export const targetResolver = oncePer((snapshot: Snapshot): TargetResolver => {
  const byName = nameIndex(snapshot);
  const associatedAttendant = associationFinder('aa', snapshot.autoAttendants);
  const associatedQueue = associationFinder('cq', snapshot.callQueues);

  function raTarget(account: ResourceAccount): CallTarget | undefined {
    if (account.associatedType === 'AutoAttendant') return associatedAttendant(account);
    return account.associatedType === 'CallQueue' ? associatedQueue(account) : undefined;
  }

  const viaRa = new Map<string, CallTarget>();
  for (const account of snapshot.resourceAccounts) {
    const target = raTarget(account);
    if (!target) continue;
    for (const key of [...keysOf(account.displayName), ...accountIds(account)]) viaRa.set(key, target);
  }
  for (const account of snapshot.resourceAccounts) {
    const target = account.phoneNumber && raTarget(account);
    if (target) for (const key of keysOf(account.phoneNumber, `tel:${account.phoneNumber}`)) viaRa.set(key, target);
  }

  function lookup(raw?: string, id?: string): CallTarget | undefined {
    const key = norm(id || raw);
    return byName.get(key) ?? viaRa.get(key);
  }

  const accounts = new Map(
    snapshot.resourceAccounts.flatMap((account) => accountIds(account).map((id) => [id, account])),
  );
  const dialIns = indexBy(snapshot.resourceAccounts, ({ phoneNumber }) => phoneNumber || undefined);
  function endOf(transfer: Destination): TransferEnd {
    const { destination = '', destinationId, destinationType } = transfer;
    const kind = transferKind(destination.trim(), destinationType);
    if (kind === 'voicemail') return kind;
    const account = kind === 'external' ? dialIns.get(normalizePhone(destination)) : accounts.get(norm(destinationId));
    const end = account && accountEnd(account, snapshot);
    if (end) return end === 'application' ? kind : end;
    return kind !== 'external' && collectorMissingFor(transfer, snapshot) ? 'uncollected' : kind;
  }
  return { lookup, raTarget, viaRa, endOf };
});

function keysOf(...texts: string[]): string[] {
  return texts.map(norm).filter(Boolean);
}

/** Under one name the last attendant wins, else the first queue. */
function nameIndex({ autoAttendants, callQueues }: Snapshot): Map<string, CallTarget> {
  const index = new Map<string, CallTarget>();
  for (const { identity, name } of autoAttendants) {
    for (const key of keysOf(identity, name)) index.set(key, { kind: 'aa', id: identity });
  }
  for (const { identity, name } of callQueues) {
    for (const key of keysOf(identity, name)) {
      if (!index.has(key)) index.set(key, { kind: 'cq', id: identity });
    }
  }
  return index;
}

function associationFinder(kind: CallTarget['kind'], candidates: readonly (AutoAttendant | CallQueue)[]) {
  const byIdentity = indexBy(candidates, ({ identity }) => norm(identity) || undefined);
  const byName = indexBy(candidates, ({ name }) => norm(name) || undefined);
  return ({ associatedId, associatedName }: ResourceAccount): CallTarget | undefined => {
    const found = associatedId ? byIdentity.get(norm(associatedId)) : byName.get(norm(associatedName));
    return found && { kind, id: found.identity };
  };
}

/** What a call to an account ends in that reaches no attendant or queue. */
export type AccountEnd = 'application' | 'unlinked' | 'uncollected';

export function accountEnd(account: ResourceAccount, snapshot: Snapshot): AccountEnd {
  if (isAnsweredElsewhere(account)) return 'application';
  return collectorMissingForLink(account, snapshot) ? 'uncollected' : 'unlinked';
}

export function optionAction({ action }: MenuOption): 'disconnect' | 'operator' | 'announcement' | 'transfer' {
  const folded = norm(action);
  return (['disconnect', 'operator', 'announcement'] as const).find((word) => folded.includes(word)) ?? 'transfer';
}

type TransferKind = 'external' | 'voicemail' | 'unknown' | 'user';

/** It can also be a resource account that leads nowhere, or what a list that was not collected could have told. */
export type TransferEnd = TransferKind | Exclude<AccountEnd, 'application'>;

/** What a destination that is no attendant or queue is; "unknown" is an id that nothing in the snapshot carries. */
function transferKind(destination: string, destinationType = ''): TransferKind {
  if (/^(?:\+|tel:)/i.test(destination) || /externalpstn/i.test(destinationType)) return 'external';
  if (/voicemail/i.test(destinationType)) return 'voicemail';
  return HOLDS_ID.test(destination) ? 'unknown' : 'user';
}

/** The attendant or queue in which a menu option of this attendant ends, if it ends in one. */
export function optionTarget(
  option: MenuOption,
  attendant: AutoAttendant,
  resolver: TargetResolver,
): CallTarget | undefined {
  const action = optionAction(option);
  if (action === 'transfer') return resolver.lookup(option.destination, option.destinationId);
  return action === 'operator' ? operatorTarget(attendant, resolver) : undefined;
}

/** The attendant or queue that is the attendant's operator. */
export function operatorTarget(
  { identity, operator, operatorId }: AutoAttendant,
  { lookup }: TargetResolver,
): CallTarget | undefined {
  const target = lookup(operator, operatorId);
  // An operator that is known only by name, and called like its own attendant, is a namesake.
  return target?.id === identity && !operatorId ? undefined : target;
}

/** The attendant's operator, where the call gets to nobody who could be called so. */
export function lostOperator(attendant: AutoAttendant, { endOf }: TargetResolver): Destination | undefined {
  const operator = operatorDestination(attendant);
  return operator.destination && !['user', 'external'].includes(endOf(operator)) ? operator : undefined;
}

/** The attendant or queue to which a queue's rule forwards, if it forwards to one. */
export function ruleTarget(queue: CallQueue, rule: QueueRule, { lookup }: TargetResolver): CallTarget | undefined {
  if (ruleOutcome(queue, rule) !== 'Forward') return undefined;
  return lookup(queue[`${rule}Destination`], queue[`${rule}DestinationId`]);
}
