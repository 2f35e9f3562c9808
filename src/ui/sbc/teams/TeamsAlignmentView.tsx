/*
 * Shows how the gateways of a Teams snapshot fit the imported SBC configuration. alignTeamsSbc
 * does the comparison; this view lays out its result: a tally by status, one bridge for each
 * gateway, then the SBC peers that no gateway matched. What the snapshot could not tell is kept
 * apart from what it tells is empty, so missing data does not read as "no gateways".
 */
import { Info, Server } from 'lucide-react';
import { motion } from 'motion/react';
import { useMemo } from 'react';
import { objectsByIds } from '../../../sbc/accessors';
import { alignTeamsSbc, assessed } from '../../../sbc/alignment/align';
import { ALIGNMENT_STATUSES } from '../../../sbc/alignment/record';
import { ALIGN_TEXT } from '../../../sbc/alignment/texts';
import type { SbcImport } from '../../../sbc/record';
import type { Snapshot } from '../../../snapshot/record';
import { itemVariants } from '../../shell/appearance/motion';
import { Badge } from '../../shell/kit/figures/Badge';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { EmptyState } from '../../shell/kit/layout/EmptyState';
import { Page } from '../../shell/kit/layout/Page';
import { formatDateTime } from '../../shell/language/format';
import { useColon } from '../../shell/language/useLang';
import { useT } from '../../shell/language/useT';
import { peersOf } from '../derived';
import { FirstOf } from '../FirstOf';
import { PeerChip } from '../peers/PeerChip';
import { StatusPill } from '../peers/StatusPill';
import { TeamsGlyph } from '../peers/TeamsGlyph';
import { useIsDemo } from '../useCustomer';
import { GatewayBridge } from './bridge/GatewayBridge';
import styles from './TeamsAlignmentView.module.css';

interface TeamsAlignmentViewProps {
  readonly result: SbcImport;
  readonly snapshot: Snapshot;
  readonly onOpen: (id: string) => void;
}

export function TeamsAlignmentView({ result, snapshot, onOpen }: TeamsAlignmentViewProps) {
  const { sbcUi, customer, lang } = useT();
  const t = sbcUi.teams;
  const colon = useColon();
  // A demo snapshot gets a warning badge in place of the export date, and no hint.
  const isDemo = useIsDemo(snapshot);
  // The peers are derived from `result`, so they need no entry of their own among the
  // dependencies.
  const alignment = useMemo(() => alignTeamsSbc(result, snapshot, peersOf(result)), [result, snapshot]);
  // Says which parts of the comparison had data to rest on. If `gateways` is false, the bridges,
  // the empty state and the unmatched peers all stay away, and a single message takes their place.
  const known = assessed(alignment);
  // The tally is read once for each known status, in the fixed order of ALIGNMENT_STATUSES. The
  // unmatched peers are ids and are resolved to objects before they are listed.
  const { gateways, tally, unmatchedPeers } = alignment;
  const title = (
    <span className={styles.title}>
      <TeamsGlyph size={18} /> {t.title}
    </span>
  );
  // A gateway's peer is looked up by id among the peers of the import; without a match the bridge
  // gets undefined and has to cope with a gateway that has no counterpart.
  return (
    <Page>
      <div>
        <CardHeader
          title={title}
          subtitle={isDemo ? undefined : t.hint}
          actions={
            isDemo ? (
              <Badge tone="warn">{customer.demoData}</Badge>
            ) : (
              <Badge>{t.exportOf(formatDateTime(snapshot.createdAt))}</Badge>
            )
          }
        />
        <p className={styles.tally}>
          {ALIGNMENT_STATUSES.map((status) => (
            <StatusPill key={status} s={status} n={tally[status]} />
          ))}
        </p>
      </div>
      {!known.gateways && <p className="muted">{t.gatewayErr}</p>}
      {known.gateways && gateways.length === 0 && (
        <Card>
          <EmptyState compact icon={Server} title={t.title} body={t.noGateways} />
        </Card>
      )}
      {known.gateways &&
        gateways.map((g) => (
          <motion.div key={g.gateway.identity} variants={itemVariants}>
            <GatewayBridge
              g={g}
              known={known}
              snapshot={snapshot}
              result={result}
              peer={peersOf(result).find(({ id }) => id === g.peerId)}
              onOpen={onOpen}
            />
          </motion.div>
        ))}
      {known.gateways && unmatchedPeers.length > 0 && (
        <div className={styles.unmatched}>
          <Info size={16} /> {t.unmatched}
          {colon}
          <FirstOf items={objectsByIds(result, unmatchedPeers)}>
            {({ id, name }) => (
              <button key={id} type="button" onClick={() => onOpen(id)}>
                <PeerChip name={name} microsoft />
              </button>
            )}
          </FirstOf>
        </div>
      )}
      <p className={styles.disclaimer}>{ALIGN_TEXT[lang].disclaimer}</p>
    </Page>
  );
}
