/*
 * Draws the card of one peer from top to bottom: a head that opens the peer itself, its names, the
 * signalling path and the tiles. The parts share the same `peer` and pass ids of the objects they
 * show to `onOpen`. The card itself is a labelled group and not a button, because it contains
 * several buttons of its own.
 */
import { Cable, ChevronRight } from 'lucide-react';
import type { SbcPeer } from '../../../../sbc/peers/peers';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { useT } from '../../../shell/language/useT';
import { MicrosoftBadge } from '../MicrosoftBadge';
import { TeamsGlyph } from '../TeamsGlyph';
import styles from './PeerCard.module.css';
import { PeerTiles } from './PeerTiles';
import { Signalling } from './Signalling';

/**
 * Also the props of `Signalling` and `PeerTiles`, so a change here reaches both.
 */
export interface PeerProps {
  readonly peer: SbcPeer;
  readonly onOpen: (id: string) => void;
}

export function PeerCard({ peer, onOpen }: PeerProps) {
  return (
    <Card className={styles.card} data-tone={peer.microsoft ? 'teams' : 'accent'} role="group" aria-label={peer.name}>
      <Head peer={peer} onOpen={onOpen} />
      <Names peer={peer} />
      <Signalling peer={peer} onOpen={onOpen} />
      <PeerTiles peer={peer} onOpen={onOpen} />
    </Card>
  );
}

/**
 * The whole head is one button, so nothing inside it may be clickable. Type and topology appear
 * only where they have an `enumLabel`; without either, the line ends after the index.
 */
function Head({ peer, onOpen }: PeerProps) {
  const { id, name, index, microsoft, type, topology } = peer;
  return (
    <button type="button" className={styles.head} onClick={() => onOpen(id)}>
      <span className={styles.icon}>{microsoft ? <TeamsGlyph size={20} /> : <Cable size={18} />}</span>
      <span className={styles.titles}>
        <span className={styles.name}>
          <b className="truncate">{name}</b> {microsoft && <MicrosoftBadge />}
        </span>
        <span className={styles.kind}>
          <span className="mono">IPGroup {index}</span>
          {type?.enumLabel && ` · ${type.enumLabel}`}
          {topology?.enumLabel && ` · Topology ${topology.enumLabel}`}
        </span>
      </span>
      <ChevronRight size={16} className="faint" />
    </button>
  );
}

/**
 * Returns nothing when both names are missing or empty, which avoids an empty list; otherwise each
 * name appears on its own condition.
 */
function Names({ peer: { localHostName, sipGroupName } }: Pick<PeerProps, 'peer'>) {
  const t = useT().sbcUi.peer;
  if (!localHostName && !sipGroupName) return null;
  return (
    <dl className={styles.names}>
      {localHostName && (
        <>
          <dt>{t.lhn}</dt>
          <dd className="mono">
            <b>{localHostName}</b>
          </dd>
        </>
      )}
      {sipGroupName && (
        <>
          <dt>{t.sgn}</dt>
          <dd className="mono">{sipGroupName}</dd>
        </>
      )}
    </dl>
  );
}
