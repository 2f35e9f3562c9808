import { groupBy, indexBy } from '../../core/collections';
import { norm } from '../../core/text';
import { accountIds } from '../accountIds';
import { callFlowsOf, operatorDestination } from '../callFlows';
import { ACCOUNT_COLLECTORS, collectorMissingFor } from '../failedCollector';
import { GUID_RE } from '../parsing/readers';
import type { AutoAttendant, MenuOption, Snapshot } from '../record';

// Where the menus of attendants lead, as far as a rule finds fault with it.

/** What an unresolved reference looks like. */
export const GUID = GUID_RE;

/** One for the operator leads to whoever that is; only an id tells that. */
function menuOptionsOf(attendant: AutoAttendant): MenuOption[] {
  const operator = operatorDestination(attendant);
  return callFlowsOf(attendant)
    .flatMap((flow) => flow.menuOptions)
    .flatMap((option) => {
      if (option.action !== 'TransferCallToOperator') return option;
      return operator.destinationId ? { ...option, ...operator } : [];
    });
}

interface UnnamedTarget {
  readonly attendant: AutoAttendant;
  readonly option: MenuOption;
}

/** Resolution has turned every id that it knew into a name, so a GUID that is left points at nothing that was collected. */
export function unnamedTargets({ autoAttendants, callQueues }: Snapshot): UnnamedTarget[] {
  const known = new Set(
    [...autoAttendants, ...callQueues].flatMap(({ identity, name }) => [identity.toLowerCase(), name.toLowerCase()]),
  );
  // A shared voicemail belongs to a group, and groups are not collected.
  const isUnnamed = ({ destination = '', destinationType }: MenuOption) =>
    destinationType !== 'SharedVoicemail' && GUID.test(destination) && !known.has(destination.toLowerCase());
  return autoAttendants.flatMap((attendant) => {
    const unnamed = menuOptionsOf(attendant).filter(isUnnamed);
    // Holidays often share one target, each with a flow of its own.
    const distinct = indexBy(unnamed, ({ dtmfResponse, destination }) => `${dtmfResponse} ${destination}`);
    return Array.from(distinct.values(), (option) => ({ attendant, option }));
  });
}

/** A key can lead back through a resource account of the attendant. */
export function loopingAttendants({ autoAttendants, resourceAccounts }: Snapshot): AutoAttendant[] {
  const linked = resourceAccounts.filter(({ associatedType }) => associatedType === 'AutoAttendant');
  const accountsOf = groupBy(linked, ({ associatedId }) => norm(associatedId));
  return autoAttendants.filter((attendant) => {
    const identity = norm(attendant.identity);
    const ownIds = [identity, ...(accountsOf.get(identity) ?? []).flatMap(accountIds)];
    return menuOptionsOf(attendant).some((option) =>
      option.destinationId ? ownIds.includes(norm(option.destinationId)) : isNamedLike(attendant, option),
    );
  });
}

/** A queue or a person can be a namesake. */
function isNamedLike({ name }: AutoAttendant, { destination, destinationKind = '' }: MenuOption): boolean {
  return (
    Boolean(destination) && norm(destination) === norm(name) && !['Call queue', 'Gebruiker'].includes(destinationKind)
  );
}

/** Whether a key leads to a resource account of which it is not known whose it is. */
export function mayHideLoop(snapshot: Snapshot): boolean {
  const leadsAstray = (option: MenuOption) => {
    const missing = collectorMissingFor(option, snapshot);
    return missing !== undefined && ACCOUNT_COLLECTORS.includes(missing);
  };
  return snapshot.autoAttendants.flatMap(menuOptionsOf).some(leadsAstray);
}
