/*
 * Shows four key figures across the customers: their number, the exports made, the users, and the
 * share of phone numbers in use. The counts of customers and exports come straight from the store,
 * while users and numbers are totals that portfolio adds up over the last known exports. The first
 * two tiles also lead to the views behind them.
 */
import { Activity, Building2, Hash, Users } from 'lucide-react';
import { useMemo } from 'react';
import { sum } from '../../../../core/numbers';
import { Meter } from '../../../shell/kit/figures/Meter';
import { Sparkline } from '../../../shell/kit/figures/Sparkline';
import { StatTile } from '../../../shell/kit/figures/StatTile';
import { formatNumber } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import { weeklyExports } from '../../../shell/store/history';
import { store, useStore } from '../../../shell/store/useStore';
import { countOf } from '../../customers/listing';
import { useLastKnownExports } from '../../customers/status/useLatestExports';
import { attentionList } from '../attention/attentionList';
import styles from './FigureTiles.module.css';
import { portfolio, portfolioDelta } from './portfolio';

export function FigureTiles() {
  const { dashboard } = useT();
  const profiles = useStore((state) => state.profiles);
  const history = useStore((state) => state.history);
  // Uses the last known figures instead of the latest export as it stands, so a partial export
  // that lacks a count does not pull the totals down.
  const { users, assigned, numbers, utilisation } = portfolio(useLastKnownExports());
  // Both memos depend on the identity of the history array. It has to be replaced on a change;
  // adding to it in place would leave the sparkline and the delta as they were. The tile sums the
  // last four weeks of this series.
  const weekly = useMemo(() => weeklyExports(history), [history]);
  // Null when no customer has two counts to compare. It is turned into undefined below so that the
  // tile gets no delta, which differs from a delta of 0.
  const usersDelta = useMemo(() => portfolioDelta(history, 'users'), [history]);
  return (
    <div className={styles.tiles}>
      <StatTile
        label={dashboard.tileCustomers}
        icon={Building2}
        value={profiles.length}
        deltaLabel={dashboard.tileCustomersSub(countOf(profiles, 'favorites'), attentionList(profiles).length)}
        onClick={() => store().setView('profiles')}
      />
      <StatTile
        label={dashboard.tileExports}
        icon={Activity}
        value={history.length}
        deltaLabel={dashboard.tileExportsSub(sum(weekly.slice(-4)))}
        aside={<Sparkline values={weekly} />}
        onClick={() => store().setView('reports')}
      />
      <StatTile label={dashboard.tileUsers} icon={Users} value={users} delta={usersDelta ?? undefined} />
      <StatTile
        label={dashboard.tileNumbers}
        icon={Hash}
        value={utilisation}
        suffix="%"
        deltaLabel={dashboard.tileNumbersSub(formatNumber(assigned), formatNumber(numbers))}
        aside={<Meter value={assigned ?? 0} max={numbers ?? 0} className={styles.meter} />}
      />
    </div>
  );
}
