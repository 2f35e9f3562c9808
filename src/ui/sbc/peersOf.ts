import { type SbcPeer, sbcPeers } from '../../sbc/peers/peers';
import type { SbcImport } from '../../sbc/record';

const peersByImport = new WeakMap<SbcImport, readonly SbcPeer[]>();

/** `sbcPeers`, worked out once for all views of an import and forgotten together with it. */
export function peersOf(result: SbcImport): readonly SbcPeer[] {
  const peers = peersByImport.get(result) ?? sbcPeers(result);
  peersByImport.set(result, peers);
  return peers;
}
