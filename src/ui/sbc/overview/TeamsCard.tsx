/*
 * Sums up how an import compares with the Teams data of its customer. `TeamsCard` draws the frame
 * and looks up the customer and the latest snapshot by profile id, `Standing` chooses between a
 * result and a reason for its absence, and `Tally` runs the comparison. Without a profile id, a
 * customer picker takes the place of the button to the Teams tab.
 */
import { ArrowRight } from 'lucide-react';
import { useMemo } from 'react';
import { classes } from '../../../core/text';
import { alignTeamsSbc, assessed } from '../../../sbc/alignment/align';
import type { SbcImport } from '../../../sbc/record';
import type { Snapshot } from '../../../snapshot/record';
import type { SnapshotState } from '../../shell/boot/useSnapshot';
import { Button } from '../../shell/kit/controls/Button';
import { Badge } from '../../shell/kit/figures/Badge';
import { Card } from '../../shell/kit/layout/cards/Card';
import { useT } from '../../shell/language/useT';
import { CustomerPicker } from '../CustomerPicker';
import { clip, LONGEST_TEXT } from '../clip';
import { peersOf } from '../derived';
import type { TabContext } from '../page/tabViews';
import { StatusPill } from '../peers/StatusPill';
import { TeamsGlyph } from '../peers/TeamsGlyph';
import { useIsDemo, useLatestSnapshot, useProfile } from '../useCustomer';
import styles from './TeamsCard.module.css';

/**
 * The statuses that get a pill, in the order in which they are drawn.
 */
const COUNTED = ['match', 'mismatch', 'unknown'] as const;

export function TeamsCard({
  result,
  profileId,
  onTab,
  onLink,
}: Pick<TabContext, 'result' | 'profileId' | 'onTab' | 'onLink'>) {
  const { sbcUi, customer: words } = useT();
  const t = sbcUi.overview;
  const customer = useProfile(profileId);
  const latest = useLatestSnapshot(profileId);
  // Judged by the snapshot and not by the customer, so the badge goes with the data that is
  // compared.
  const isDemo = useIsDemo(latest.snapshot);
  return (
    <Card className={styles.card} data-tone="teams">
      <span className={styles.tile}>
        <TeamsGlyph size={26} />
      </span>
      <div className={styles.text}>
        <div className={styles.line}>
          <h2 className="section-title">{t.teamsCard}</h2>
          {customer && <Badge>{customer.name}</Badge>}
          {isDemo && <Badge tone="warn">{words.demoData}</Badge>}
        </div>
        <Standing result={result} profileId={profileId} latest={latest} />
      </div>
      {profileId ? (
        <Button onClick={() => onTab('teams')}>
          {t.teamsOpen} <ArrowRight />
        </Button>
      ) : (
        <CustomerPicker compact className={styles.picker} onChange={onLink} />
      )}
    </Card>
  );
}

/**
 * The snapshot's state is handed down, so the badge and the text rest on the same lookup.
 */
interface StandingProps extends Pick<TabContext, 'result' | 'profileId'> {
  readonly latest: SnapshotState;
}

/** How the import stands against Teams or, while that cannot be told, why not. */
function Standing({ result, profileId, latest }: StandingProps) {
  const { sbcUi, reports } = useT();
  const { snapshot, loading, failed } = latest;
  // A snapshot comes before the other two flags: once there is one, the tally is shown even if
  // `loading` or `failed` is set.
  if (snapshot) return <Tally result={result} snapshot={snapshot} />;

  // The order matters. Without a customer there is nothing to wait for, so that is told first, and
  // a failure is told apart from a missing export only when loading is over.
  function reason(): string {
    if (!profileId) return sbcUi.overview.teamsNoCustomer;
    if (loading) return sbcUi.teams.loading;
    return failed ? reports.insights.noJson : sbcUi.teams.noExport;
  }

  // Finding the Microsoft peers takes only the import, so they are named even while there is no
  // snapshot. The joined names are clipped, but the count beside them covers all of them.
  const names = peersOf(result).flatMap(({ microsoft, name }) => (microsoft ? [name] : []));
  return (
    <p className={styles.note}>
      {names.length > 0 && `${sbcUi.overview.microsoftFound(clip(names.join(', '), LONGEST_TEXT), names.length)}. `}
      {reason()}
    </p>
  );
}

function Tally({ result, snapshot }: { readonly result: SbcImport; readonly snapshot: Snapshot }) {
  const { teams: t } = useT().sbcUi;
  // The peers are derived inside the memo, so the comparison runs again only when the import or
  // the snapshot changes.
  const alignment = useMemo(() => alignTeamsSbc(result, snapshot, peersOf(result)), [result, snapshot]);
  // If this is empty, a message takes its place: one for gateways that were assessed with none
  // found, another for gateways that were not assessed.
  const fqdns = alignment.gateways.map(({ gateway }) => gateway.fqdn).join(', ');
  return (
    <p className={classes(styles.line, styles.note)}>
      {COUNTED.map((status) => (
        <StatusPill key={status} s={status} n={alignment.tally[status]} />
      ))}
      <span>· {fqdns || (assessed(alignment).gateways ? t.noGateways : t.gatewayErr)}</span>
    </p>
  );
}
