import { oncePer } from '../../core/collections';
import { type SbcPeer, sbcPeers } from '../../sbc/peers/peers';
import type { SbcImport } from '../../sbc/record';

/** `sbcPeers`, worked out once for all views of an import and forgotten together with it. */
export const peersOf = oncePer<SbcImport, readonly SbcPeer[]>(sbcPeers);
