import { norm } from '../../../../core/text';
import { targetResolver } from '../../../../models/circuit/targets';
import type { CallTarget } from '../../../../models/refs';
import type { MenuOption, Snapshot } from '../../../../snapshot/record';

/** As the circuit finds it. */
export function resolveTarget(
  snapshot: Snapshot,
  { destination, destinationId }: Pick<MenuOption, 'destination' | 'destinationId'>,
): CallTarget | undefined {
  return targetResolver(snapshot).lookup(destination, destinationId);
}

/** Where the resource account of that UPN, name or phone number leads. */
export function resolveRa(snapshot: Snapshot, text: string | undefined): CallTarget | undefined {
  return targetResolver(snapshot).viaRa.get(norm(text));
}
