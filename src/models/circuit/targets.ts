import { indexBy, oncePer } from '../../core/collections';
import type { LogicTexts } from '../../core/messages/logic';
import { norm } from '../../core/text';
import { type QueueRule, ruleOutcome } from '../../snapshot/queueRules';
import type { AutoAttendant, CallQueue, MenuOption, ResourceAccount, Snapshot } from '../../snapshot/record';
import { HOLDS_ID } from '../../snapshot/targetText';
import type { CallTarget } from '../refs';

export interface TargetResolver {
  /** The identity goes before the text, and an attendant or queue before a resource account of the same name. */
  readonly lookup: (raw?: string, id?: string) => CallTarget | undefined;
  /** Where the account's own association leads. */
  readonly raTarget: (account: ResourceAccount) => CallTarget | undefined;
  /** By every folded name, id and number of the accounts that have an association. */
  readonly viaRa: ReadonlyMap<string, CallTarget>;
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
    const { displayName, userPrincipalName, objectId, identity } = account;
    for (const key of keysOf(displayName, userPrincipalName, objectId, identity)) viaRa.set(key, target);
  }
  for (const account of snapshot.resourceAccounts) {
    const target = account.phoneNumber && raTarget(account);
    if (target) for (const key of keysOf(account.phoneNumber, `tel:${account.phoneNumber}`)) viaRa.set(key, target);
  }

  const find = (key: string) => byName.get(key) ?? viaRa.get(key);
  const isPerson = (id: string) => snapshot.users.some(({ objectId }) => norm(objectId) === id);
  function lookup(raw?: string, id?: string): CallTarget | undefined {
    const key = norm(id);
    const byId = find(key);
    if (byId) return byId;
    const byText = find(norm(raw));
    // A person can share a name with an attendant or queue, and is none.
    return byText && key && isPerson(key) ? undefined : byText;
  }
  return { lookup, raTarget, viaRa };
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
    // The id goes first: names need not be unique.
    const found = byIdentity.get(norm(associatedId)) ?? byName.get(norm(associatedName));
    return found && { kind, id: found.identity };
  };
}

/** Where a call to the account's number goes: by its own association, else by that of an account of the same name. */
export function dialledTarget(account: ResourceAccount, { raTarget, viaRa }: TargetResolver): CallTarget | undefined {
  return raTarget(account) ?? viaRa.get(norm(account.displayName));
}

export function optionAction({ action }: MenuOption): 'disconnect' | 'operator' | 'announcement' | 'transfer' {
  const folded = norm(action);
  return (['disconnect', 'operator', 'announcement'] as const).find((word) => folded.includes(word)) ?? 'transfer';
}

/** What a destination that is no attendant or queue is; "unknown" is an id that nothing in the snapshot carries. */
export function transferKind(destination: string, destinationType = ''): 'external' | 'voicemail' | 'unknown' | 'user' {
  if (/^(?:\+|tel:)/i.test(destination) || /externalpstn/i.test(destinationType)) return 'external';
  if (/voicemail/i.test(destinationType)) return 'voicemail';
  return HOLDS_ID.test(destination) ? 'unknown' : 'user';
}

/** The attendant or queue in which a menu option of this attendant ends, if it ends in one. */
export function optionTarget(
  option: MenuOption,
  attendant: AutoAttendant,
  { lookup }: TargetResolver,
): CallTarget | undefined {
  const action = optionAction(option);
  if (action === 'transfer') return lookup(option.destination, option.destinationId);
  if (action !== 'operator') return undefined;
  const operator = lookup(attendant.operator, attendant.operatorId);
  return operator?.kind === 'aa' && operator.id === attendant.identity ? undefined : operator;
}

/** The attendant or queue to which a queue's rule forwards, if it forwards to one. */
export function ruleTarget(queue: CallQueue, rule: QueueRule, { lookup }: TargetResolver): CallTarget | undefined {
  if (ruleOutcome(queue, rule) !== 'Forward') return undefined;
  return lookup(queue[`${rule}Destination`], queue[`${rule}DestinationId`]);
}

/** A snapshot stores two kinds of destination in Dutch, whatever its language. The others are Microsoft's own terms. */
export function kindName(stored: string, { destinationKinds }: LogicTexts): string {
  return stored === 'Gebruiker' || stored === 'Locatie' ? destinationKinds[stored] : stored;
}
