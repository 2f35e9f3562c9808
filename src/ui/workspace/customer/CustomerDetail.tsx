/*
 * Shows the page of the customer whose id is in the store, or an empty state with a way back when
 * no profile has that id. The workspace picks the customer's exports out of the history, settles
 * which tab can be shown, and renders either the overview or a tab area under a header. Switching
 * tabs replaces the content element, which brings it into view and moves the focus.
 */
import { ArrowLeft, Users } from 'lucide-react';
import { useMemo, useState } from 'react';
import { exportsThatCount } from '../../../core/history/record';
import type { CustomerProfile } from '../../../core/profiles/record';
import { Button } from '../../shell/kit/controls/Button';
import { catchFocus } from '../../shell/kit/layout/catchFocus';
import { EmptyState } from '../../shell/kit/layout/EmptyState';
import { Page } from '../../shell/kit/layout/Page';
import { PageHeader } from '../../shell/kit/layout/PageHeader';
import { useT } from '../../shell/language/useT';
import { exportsOf } from '../../shell/store/history';
import { store, useStore } from '../../shell/store/useStore';
import styles from './CustomerDetail.module.css';
import { CustomerHeader } from './header/CustomerHeader';
import { ExportButton } from './header/ExportButton';
import { Overview } from './overview/Overview';
import type { Metric } from './overview/trend';
import { TabArea } from './TabArea';
import { useTabLinks } from './tabLinks';

/** The workspace of one customer. */
export function CustomerDetail() {
  const { common, customer } = useT();
  // Looked up by id on each store change, so an edited profile shows at once and a deleted one
  // leads to the empty state.
  const profile = useStore((state) => state.profiles.find(({ id }) => id === state.detailProfileId));
  // The key gives each customer a new Workspace; otherwise the metric chosen for one would carry
  // over to the next.
  if (profile) return <Workspace key={profile.id} profile={profile} />;
  const back = (
    <Button variant="secondary" onClick={store().goBack}>
      <ArrowLeft />
      {common.back}
    </Button>
  );
  return <EmptyState icon={Users} title={customer.notFound} body={customer.notFoundBody} action={back} />;
}

function Workspace({ profile }: { readonly profile: CustomerProfile }) {
  const { customer } = useT();
  const history = useStore((state) => state.history);
  // The filtered list is kept between renders until the customer or the history changes.
  const exports = useMemo(() => exportsOf(profile.id, history), [profile.id, history]);
  // The store keeps its tab, which shows again once there is an export.
  const tab = useStore((state) => (exports.length > 0 ? state.customerTab : 'overview'));
  const links = useTabLinks(tab);
  // Held here, above the element that is keyed by tab, so the choice outlives a visit to another
  // tab.
  const [metric, setMetric] = useState<Metric>('users');
  // The key on the div makes React build a new element for each tab, and only then does the ref
  // callback run again. As showFromTop is defined outside the component, it stays the same
  // function, and an ordinary render doesn't scroll or take the focus.
  return (
    <div key={tab} ref={showFromTop} tabIndex={-1} className={styles.tab}>
      {tab === 'overview' ? (
        <Page>
          <CustomerHeader profile={profile} latest={exportsThatCount(exports)[0]} />
          <Overview profile={profile} exports={exports} metric={metric} onMetric={setMetric} />
        </Page>
      ) : (
        <Page>
          <PageHeader
            eyebrow={profile.name}
            title={customer.tabs[tab]}
            actions={<ExportButton profileId={profile.id} variant="secondary" />}
          />
          <TabArea tab={tab} profile={profile} exports={exports} {...links} />
        </Page>
      )}
    </div>
  );
}

/** All tabs share the frame's scrolling area, which would stay where the last one left it. */
function showFromTop(tab: HTMLElement | null): void {
  // React also calls a ref with null when the element goes away, hence the optional call.
  tab?.scrollIntoView();
  catchFocus(tab);
}
