import type { SbcPeer } from '../../../sbc/peers/peers';

/** The ids or the names of the peers that talk to Microsoft. */
export function microsoftPeers(peers: readonly SbcPeer[], by: 'id' | 'name'): Set<string> {
  return new Set(peers.filter((peer) => peer.microsoft).map((peer) => peer[by]));
}
