import type { SbcPeer } from '../../../sbc/peers/peers';

/** Microsoft first, then the peers that are in use, then the rest; the table's order holds within each. */
export function inCardOrder(peers: readonly SbcPeer[]): SbcPeer[] {
  return [...peers].sort((left, right) => rankOf(left) - rankOf(right));
}

function rankOf({ microsoft, addresses, routesIn, routesOut }: SbcPeer): number {
  if (microsoft) return 0;
  return addresses.length + routesIn.length + routesOut.length > 0 ? 1 : 2;
}
