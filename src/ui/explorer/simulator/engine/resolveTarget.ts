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
