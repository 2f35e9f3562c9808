/*
 * Draws the two ends of a gateway card. The Teams end shows the tenant, the gateway name, its
 * settings as chips and how many routes and users depend on it. The SBC end shows the matched IP
 * Group, how it was matched and its connection facts, or a warning when there is no match. Values
 * that are absent mostly appear as a dash instead of a default.
 */
import { Lock, Server, Users } from 'lucide-react';
import { classes } from '../../../../core/text';
import { ALIGN_TEXT } from '../../../../sbc/alignment/texts';
import { hostAndPort, overTls } from '../../../../sbc/peers/addresses';
import type { SbcPeer } from '../../../../sbc/peers/peers';
import { formatNumber } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import { FirstOf } from '../../FirstOf';
import { TeamsGlyph } from '../../peers/TeamsGlyph';
import type { BridgeProps } from './GatewayBridge';
import styles from './GatewaySides.module.css';

/**
 * The tenant line falls back to the customer name when the domain is missing or empty. The route
 * and user counts become dashes when that part is not known, while the word after them still
 * follows the number.
 */
export function TeamsSide({ g: { gateway, routes, users }, known, snapshot }: BridgeProps) {
  const t = useT().sbcUi.teams;
  return (
    <div className={styles.side}>
      <div>
        <p className={classes(styles.line, 'eyebrow')}>
          <TeamsGlyph /> {t.tenant}
        </p>
        <p className="muted">{snapshot.tenantDomain || snapshot.customerName}</p>
      </div>
      <div>
        <p className="eyebrow">{t.gateway}</p>
        <h3 className={classes(styles.name, 'mono')}>{gateway.fqdn}</h3>
      </div>
      <p className={styles.chips}>
        <Chip label={t.port} value={gateway.sipSignalingPort ?? '—'} />
        <Chip label={t.bypass} value={flag(gateway.mediaBypass)} />
        <Chip label="Enabled" value={flag(gateway.enabled)} />
        <Chip label="SendSipOptions" value={flag(gateway.sendSipOptions)} />
      </p>
      <p className={styles.usage}>
        <span>
          <b>{known.routes ? routes.length : '—'}</b> {t.routes(routes.length)}
        </span>{' '}
        <span className={styles.line}>
          <Users size={13} /> <b>{known.users ? formatNumber(users) : '—'}</b> {t.users(users)}
        </span>
      </p>
    </div>
  );
}

/**
 * Keeps three states apart: true gives a check mark, false a cross, and a setting that is not a
 * boolean a dash. A plain truth test would show a missing setting as switched off.
 */
function flag(value?: boolean): string {
  if (typeof value !== 'boolean') return '—';
  return value ? '✓' : '✕';
}

/**
 * Takes text or a number as it is, so the caller must already have turned booleans and missing
 * values into text.
 */
export function Chip({ label, value }: { readonly label: string; readonly value: string | number }) {
  return (
    <span className={styles.chip}>
      <span className="faint">{label}</span> <b className="mono">{value}</b>
    </span>
  );
}

/**
 * The name button opens the IP Group itself. A peer without a recorded matchedBy gets the 'noPeer'
 * wording underneath.
 */
export function SbcSide({ g, peer, onOpen }: BridgeProps) {
  const { sbcUi, lang } = useT();
  const t = sbcUi.teams;
  return (
    <div className={styles.side}>
      <p className={classes(styles.line, 'eyebrow')}>
        <Server size={14} /> {t.sbc} · {t.peer}
      </p>
      {peer ? (
        <>
          <div>
            <button type="button" className={styles.name} onClick={() => onOpen(peer.id)}>
              {peer.name}
            </button>
            <p className="faint">{ALIGN_TEXT[lang].matchedBy[g.matchedBy ?? 'noPeer']}</p>
          </div>
          <PeerFacts peer={peer} />
        </>
      ) : (
        <b className={styles.noPeer} data-tone="warn">
          {t.noPeer}
        </b>
      )}
    </div>
  );
}

/**
 * Lists only the addresses marked as microsoft, each with a lock that is highlighted when overTls
 * holds for it and faint otherwise. The TLS port is added after the interface name only if one is
 * set.
 */
function PeerFacts({ peer: { localHostName, sipInterface, ports, addresses } }: { readonly peer: SbcPeer }) {
  return (
    <>
      <dl className={styles.facts}>
        <dt>Local Host Name</dt>
        <dd className="mono">{localHostName ?? '—'}</dd>
        <dt>SIP Interface</dt>
        <dd className="mono">
          {sipInterface?.name ?? '—'}
          {ports.tls && ` · TLS ${ports.tls}`}
        </dd>
      </dl>
      <div>
        <FirstOf items={addresses.filter(({ microsoft }) => microsoft)}>
          {(address, place) => (
            <p key={place} className={classes(styles.line, 'mono')}>
              <Lock size={12} className={overTls(address) ? styles.secure : 'faint'} /> {hostAndPort(address)}
            </p>
          )}
        </FirstOf>
      </div>
    </>
  );
}
