/*
 * Sums up a peer in four tiles: media, profile, manipulation and routes. The first two open the
 * object they name, while the other two only inform. `Tile` decides between button and plain box
 * by whether it is given an `onClick`, so a peer without a media realm or profile shows a dash
 * that cannot be clicked.
 */
import { ArrowDownLeft, ArrowUpRight, AudioLines, Lock, type LucideIcon, Shuffle, Users } from 'lucide-react';
import type { ReactNode } from 'react';
import { useT } from '../../../shell/language/useT';
import { FieldValue } from '../../objects/FieldValue';
import type { PeerProps } from './PeerCard';
import styles from './PeerTiles.module.css';

export function PeerTiles({ peer, onOpen }: PeerProps) {
  const t = useT().sbcUi.peer;
  const { mediaRealm, mediaPorts, ipProfile, mediaSecurity, inboundSet, outboundSet, users } = peer;
  // A missing set gives a falsy entry, which the filter drops. With only an outbound set, the
  // joined line holds that one text and no stray separator.
  const sets = [inboundSet && t.inSet(inboundSet), outboundSet && t.outSet(outboundSet)].filter(Boolean);
  return (
    <div className={styles.tiles}>
      <Tile icon={AudioLines} title={t.media} onClick={mediaRealm && (() => onOpen(mediaRealm.id))}>
        <b>{mediaRealm?.name ?? '—'}</b>
        {mediaPorts && <small className="mono">{mediaPorts}</small>}
      </Tile>
      <Tile icon={Lock} title={t.profile} onClick={ipProfile && (() => onOpen(ipProfile.id))}>
        <b>{ipProfile?.name ?? '—'}</b>
        {mediaSecurity?.state === 'value' && (
          <small>
            SRTP: <FieldValue f={mediaSecurity} compact />
          </small>
        )}
      </Tile>
      <Tile icon={Shuffle} title={t.manipulation}>
        <span>{t.numberRules(peer.numberIn, peer.numberOut)}</span>
        {sets.length > 0 && <small>{sets.join(' · ')}</small>}
      </Tile>
      <Tile icon={ArrowUpRight} title={t.routes}>
        <span>
          <ArrowDownLeft size={13} className={styles.in} /> <b>{peer.routesIn.length}</b> {t.in}{' '}
          <ArrowUpRight size={13} className={styles.out} /> <b>{peer.routesOut.length}</b> {t.out}
        </span>
        {users > 0 && (
          <small>
            <Users size={11} /> {t.users(users)}
          </small>
        )}
      </Tile>
    </div>
  );
}

interface TileProps {
  readonly icon: LucideIcon;
  readonly title: string;
  readonly onClick?: () => void;
  readonly children: ReactNode;
}

/**
 * The content is built once and put into either wrapper, so both kinds of tile look alike inside.
 */
export function Tile({ icon: Icon, title, onClick, children }: TileProps) {
  const content = (
    <>
      <span className="eyebrow">
        <Icon size={12} /> {title}
      </span>
      {children}
    </>
  );
  // Callers write `mediaRealm && (() => ...)`, so a missing object arrives here as no handler, and
  // the tile is neither focusable nor clickable.
  if (!onClick) return <div className={styles.tile}>{content}</div>;
  return (
    <button type="button" className={styles.tile} onClick={onClick}>
      {content}
    </button>
  );
}
