/*
 * Lays out one `PeerCard` per peer in a virtual grid, sorted by `inCardOrder`.
 */
import { useMemo } from 'react';
import type { SbcPeer } from '../../../sbc/peers/peers';
import { VirtualGrid } from '../../shell/kit/lists/VirtualGrid';
import { PeerCard } from './card/PeerCard';
import { inCardOrder } from './peerOrder';

interface PeerGridProps {
  readonly peers: readonly SbcPeer[];
  readonly onOpen: (id: string) => void;
}

export function PeerGrid({ peers, onOpen }: PeerGridProps) {
  // Sorts a copy, so the caller's array keeps its order; a new `peers` array triggers a new sort.
  const ordered = useMemo(() => inCardOrder(peers), [peers]);
  return (
    <VirtualGrid items={ordered} rowHeight={480} columnWidth={385}>
      {(peer) => <PeerCard peer={peer} onOpen={onOpen} />}
    </VirtualGrid>
  );
}
