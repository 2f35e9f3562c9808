/*
 * Lays out one gateway as a card with the Teams side on the left, two wires in the middle and the
 * SBC side on the right. The list of checks follows, then the routes of both sides. The props go
 * unchanged to the four side and route components, and each takes the fields it needs.
 */
import type { AssessedParts } from '../../../../sbc/alignment/align';
import type { CheckId, GatewayAlignment } from '../../../../sbc/alignment/record';
import type { SbcPeer } from '../../../../sbc/peers/peers';
import type { SbcImport } from '../../../../sbc/record';
import type { Snapshot } from '../../../../snapshot/record';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { useT } from '../../../shell/language/useT';
import { CheckRow } from './CheckRow';
import styles from './GatewayBridge.module.css';
import { SbcRoutes, VoiceRoutes } from './GatewayRoutes';
import { SbcSide, TeamsSide } from './GatewaySides';
import { Wire } from './Wire';

export interface BridgeProps {
  readonly g: GatewayAlignment;
  /**
   * A part that is not known makes its counts show as a dash, so that missing data does not read
   * as zero.
   */
  readonly known: AssessedParts;
  readonly snapshot: Snapshot;
  readonly result: SbcImport;
  /**
   * Left out when there is no matching IP Group; the SBC side then shows its own notice and the
   * SBC routes a dash.
   */
  readonly peer?: SbcPeer;
  readonly onOpen: (id: string) => void;
}

/** One Teams gateway facing the IP Group that serves it. */
export function GatewayBridge(props: BridgeProps) {
  const t = useT().sbcUi.teams;
  const { gateway, checks } = props.g;
  // A gateway without a check of this id gets 'unknown', so a wire has a status to look up its
  // tone with.
  const statusOf = (check: CheckId) => checks.find(({ id }) => id === check)?.status ?? 'unknown';
  return (
    <Card pad={false} className={styles.bridge} role="group" aria-label={gateway.fqdn}>
      <div className={styles.span}>
        <TeamsSide {...props} />
        <div className={styles.wires}>
          <Wire dir="right" status={statusOf('tls')} label="SIP/TLS · 5061" />
          <Wire dir="left" status={statusOf('listenPort')} label={`${t.port} ${gateway.sipSignalingPort ?? '?'}`} />
        </div>
        <SbcSide {...props} />
      </div>
      <ul className={styles.checks}>
        {checks.map((check) => (
          <CheckRow key={check.id} ck={check} onOpen={props.onOpen} />
        ))}
      </ul>
      <div className={styles.routes}>
        <VoiceRoutes {...props} />
        <SbcRoutes {...props} />
      </div>
    </Card>
  );
}
