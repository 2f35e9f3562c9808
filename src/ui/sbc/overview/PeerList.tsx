/*
 * Lists peers as buttons that open the peer's object, each with its addresses and the number of
 * its routes in both directions. It only displays what it is given: the peers come from the
 * caller, and `addressLine` turns the addresses into text.
 */
import { classes } from '../../../core/text';
import { VirtualList } from '../../shell/kit/lists/VirtualList';
import { useT } from '../../shell/language/useT';
import type { TabContext } from '../page/tabViews';
import { PeerChip } from '../peers/PeerChip';
import { addressLine } from './contents';
import styles from './PeerList.module.css';

/**
 * The type is shown only if it has a label, and a peer without addresses gets a note in their
 * place. Three routes in and one out read "↓ 3 · ↑ 1".
 */
export function PeerList({ peers, onOpen }: Pick<TabContext, 'peers' | 'onOpen'>) {
  const { noAddresses } = useT().sbcUi.peer;
  return (
    <div className={styles.frame}>
      <VirtualList items={peers} rowHeight={40}>
        {(peer) => (
          <button type="button" className={styles.row} onClick={() => onOpen(peer.id)}>
            <span className={styles.peer}>
              <PeerChip name={peer.name} microsoft={peer.microsoft} />
              {peer.type?.enumLabel && <span className="faint">{peer.type.enumLabel}</span>}
            </span>
            {peer.addresses.length > 0 ? (
              <span className={classes(styles.addresses, 'mono')}>{addressLine(peer)}</span>
            ) : (
              <span className="faint">{noAddresses}</span>
            )}
            <span className="nums muted">
              ↓ {peer.routesIn.length} · ↑ {peer.routesOut.length}
            </span>
          </button>
        )}
      </VirtualList>
    </div>
  );
}
