/*
 * Lists the routes around one gateway: the voice routes and policies on the Teams side, and the
 * routing rules of the matched IP Group on the SBC side. The SBC rules come in two lists, from
 * Teams and to Teams, that share one component and differ only by direction. A click on a rule
 * opens it by its id.
 */
import { ArrowLeft, ArrowRight } from 'lucide-react';
import { objectsByIds, target } from '../../../../sbc/accessors';
import type { SbcImport } from '../../../../sbc/record';
import type { VoiceRoutingPolicy } from '../../../../snapshot/record';
import { VirtualList } from '../../../shell/kit/lists/VirtualList';
import { formatNumber } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import type { BridgeProps } from './GatewayBridge';
import styles from './GatewayRoutes.module.css';

export function VoiceRoutes({ g: { routes, policies }, known }: BridgeProps) {
  const t = useT().sbcUi.teams;
  // Strips a leading 'Tag:' in any letter case, so 'Tag:Sales' reads as 'Sales'. When users are
  // not known, the policy's own count is withheld and undefined goes to the formatter.
  const policyText = ({ identity, assignedUserCount }: VoiceRoutingPolicy) =>
    `${identity.replace(/^Tag:/i, '')} (${formatNumber(known.users ? assignedUserCount : undefined)})`;
  // An empty route list has two meanings: with known routes there really are none and a text says
  // so, otherwise only a dash appears.
  return (
    <div className={styles.block}>
      <h4>{t.voiceRoutes}</h4>
      {routes.length === 0 && <p className="muted">{known.routes ? t.noVoiceRoutes : '—'}</p>}
      {routes.map(({ identity, pstnUsages, numberPattern }) => (
        <div key={identity} className={styles.voiceRoute}>
          <div>
            <b>{identity}</b>
            <p className={styles.note}>{pstnUsages.join(', ')}</p>
          </div>
          <code>{numberPattern || '—'}</code>
        </div>
      ))}
      {policies.length > 0 && <p className={styles.note}>{policies.map(policyText).join(' · ')}</p>}
    </div>
  );
}

/**
 * Without a peer there are no rule ids to list, so a dash replaces both lists.
 */
export function SbcRoutes({ peer, result, onOpen }: BridgeProps) {
  const t = useT().sbcUi.teams;
  return (
    <div className={styles.block}>
      <h4>{t.sbcRoutes}</h4>
      {peer ? (
        <div className={styles.lists}>
          <RouteList dir="out" title={t.fromTeams} items={peer.routesOut} result={result} onOpen={onOpen} />
          <RouteList dir="in" title={t.toTeams} items={peer.routesIn} result={result} onOpen={onOpen} />
        </div>
      ) : (
        <p className="muted">—</p>
      )}
    </div>
  );
}

/**
 * Names, per direction, the column that holds the far end of a rule: the destination for 'out',
 * the source for 'in'. The literal types from 'as const' also define the allowed values of dir.
 */
const OTHER_END = {
  out: { column: 'DestIPGroupName', arrow: ArrowRight },
  in: { column: 'SrcIPGroupName', arrow: ArrowLeft },
} as const;

interface RouteListProps {
  readonly title: string;
  /** The ids of routing rules. */
  readonly items: readonly string[];
  /**
   * The import in which both the rule ids and the IP Group references are looked up.
   */
  readonly result: SbcImport;
  readonly onOpen: (id: string) => void;
  readonly dir: keyof typeof OTHER_END;
}

export function RouteList({ title, items, result, onOpen, dir }: RouteListProps) {
  const { column, arrow: Arrow } = OTHER_END[dir];
  return (
    <div>
      <p className="eyebrow">
        {title} · {items.length}
      </p>
      <VirtualList items={objectsByIds(result, items)} rowHeight={50}>
        {(rule) => {
          // Follows the reference in the chosen column to its object. If nothing is found, the row
          // shows the rule name without an arrow.
          const other = target(result, rule, column);
          return (
            <button type="button" className={styles.rule} onClick={() => onOpen(rule.id)}>
              <span className="truncate">{rule.name}</span>{' '}
              {other && (
                <span className="truncate faint">
                  <Arrow size={11} /> {other.name}
                </span>
              )}
            </button>
          );
        }}
      </VirtualList>
    </div>
  );
}
