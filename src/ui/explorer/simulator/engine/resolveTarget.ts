import { norm, normalizePhone } from '../../../../core/text';
import { targetResolver } from '../../../../models/circuit/targets';
import type { CallTarget } from '../../../../models/refs';
import type { MenuOption, Snapshot } from '../../../../snapshot/record';

/** As the circuit finds it; besides, a call that is sent to one of the tenant's own dial-in numbers goes on there. */
export function resolveTarget(
  snapshot: Snapshot,
  { destination, destinationId }: Pick<MenuOption, 'destination' | 'destinationId'>,
): CallTarget | undefined {
  const target = targetResolver(snapshot).lookup(destination, destinationId);
  // The id has already told a person from an account of the same name.
  return target ?? (destinationId ? undefined : resolveRa(snapshot, normalizePhone(destination)));
}

/** Where the first resource account with this name, UPN or phone number leads. */
export function resolveRa(snapshot: Snapshot, text: string | undefined): CallTarget | undefined {
  const key = norm(text);
  if (!key) return undefined;
  const account = snapshot.resourceAccounts.find(({ displayName, userPrincipalName, phoneNumber }) =>
    [displayName, userPrincipalName, phoneNumber].some((name) => norm(name) === key),
  );
  return account && targetResolver(snapshot).raTarget(account);
}
