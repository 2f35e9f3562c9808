/*
 * Draws how a peer is reached: a chain of hops for network, SIP interface and proxy set, and under
 * it the addresses. `Chain` sets the arrows between whatever hops exist, and `Hop` and `Address`
 * are buttons that hand an id to `onOpen`. A missing network or interface is left out without a
 * trace, whereas a missing proxy set or an empty address list is stated in words.
 */
import { ChevronRight, Globe, Lock, Network } from 'lucide-react';
import { Children, type ReactNode } from 'react';
import { classes } from '../../../../core/text';
import { overTls, type SbcPeerAddress } from '../../../../sbc/peers/addresses';
import { listeningPorts } from '../../../../sbc/peers/peers';
import { useColon } from '../../../shell/language/useLang';
import { useT } from '../../../shell/language/useT';
import { FirstOf } from '../../FirstOf';
import type { PeerProps } from './PeerCard';
import styles from './Signalling.module.css';

/** The way from the network interface to the addresses of a peer. */
export function Signalling({ peer, onOpen }: PeerProps) {
  const t = useT().sbcUi.peer;
  const colon = useColon();
  // `network`, `sipInterface` and `proxySet` may each be missing on their own, so every hop is
  // guarded separately below.
  const { network, sipInterface, proxySet, keepAlive, addresses } = peer;
  return (
    <div className={styles.box}>
      <p className={classes(styles.caption, 'eyebrow')}>
        <Network size={13} /> {t.signaling}
      </p>
      <Chain>
        {network && <Hop label={network.name} sub={peer.networkIp} onClick={() => onOpen(network.id)} />}
        {sipInterface && (
          <Hop
            label={sipInterface.name}
            sub={listeningPorts(peer.ports).join(' · ')}
            onClick={() => onOpen(sipInterface.id)}
          />
        )}
        {proxySet ? (
          <Hop
            label={proxySet.name}
            sub={keepAlive?.enumLabel && `${t.keepAlive}${colon}${keepAlive.enumLabel}`}
            onClick={() => onOpen(proxySet.id)}
          />
        ) : (
          <span className="faint">{t.noProxySet}</span>
        )}
      </Chain>
      {addresses.length === 0 && <p className="faint">{t.noAddresses}</p>}
      {addresses.length > 0 && (
        <div className={styles.addresses}>
          <FirstOf items={addresses}>
            {(address, place) => <Address key={place} address={address} onOpen={onOpen} />}
          </FirstOf>
        </div>
      )}
    </div>
  );
}

/**
 * `Children.toArray` drops the `null`, `undefined` and `false` that conditional hops leave behind,
 * so `place` counts only hops that are shown. Without a network, the SIP interface gets place 0
 * and no arrow before it. A fragment would count as a single hop, so pass hops directly.
 */
export function Chain({ children }: { readonly children: ReactNode }) {
  return (
    <div className={styles.chain}>
      {Children.map(Children.toArray(children), (hop, place) => (
        <span className={styles.link}>
          {place > 0 && <ChevronRight size={13} className="faint" />}
          {hop}
        </span>
      ))}
    </div>
  );
}

interface HopProps {
  readonly label: string;
  readonly sub?: string;
  readonly onClick: () => void;
}

/**
 * An empty `sub` is treated like a missing one, as when an interface has no listening ports to
 * join.
 */
export function Hop({ label, sub, onClick }: HopProps) {
  return (
    <button type="button" className={styles.hop} onClick={onClick}>
      <b className="truncate">{label}</b>
      {sub && <small className="mono faint">{sub}</small>}
    </button>
  );
}

/**
 * Opens the record at `via.srvId` when the address came by way of another one, and otherwise the
 * address's own record. `data-microsoft` becomes `undefined` rather than `false`, since React
 * would write a `data-` attribute with the text "false", which a bare attribute selector still
 * matches.
 */
function Address({ address, onOpen }: Pick<PeerProps, 'onOpen'> & { readonly address: SbcPeerAddress }) {
  const t = useT().sbcUi.peer;
  const { host, port, via, transportLabel } = address;
  // Sets the tone and the lock, but both show only when there is a `transportLabel` to carry them.
  const secure = overTls(address);
  return (
    <button type="button" className={styles.address} onClick={() => onOpen(via?.srvId ?? address.addressId)}>
      <Globe size={14} className={styles.globe} data-microsoft={address.microsoft || undefined} />
      <span className={styles.host}>
        <span className="mono">
          <b>{host}</b>
          {port && `:${port}`}
        </span>
        {via && <small className="faint">{t.via(via.name)}</small>}
      </span>
      {transportLabel && (
        <b className={styles.transport} data-tone={secure ? 'ok' : 'neutral'}>
          {secure && <Lock size={11} />}
          {transportLabel}
        </b>
      )}
    </button>
  );
}
