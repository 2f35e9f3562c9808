/*
 * Shows a loaded comparison of two exports, or an empty state with a way back when the store has
 * none. The page takes the comparison from the store and splits it: Moments sets the two dates and
 * their origins side by side, and Differences holds the filter and lists the changes. Tiles,
 * filter bar and list all work from that one filter, with the list allowed to lag behind.
 */
import { ArrowLeft, ArrowRight, Equal, Globe } from 'lucide-react';
import { useDeferredValue, useState } from 'react';
import { isDemoExport } from '../../../core/history/record';
import type { SnapshotComparison } from '../../../snapshot/comparison/record';
import { Button } from '../../shell/kit/controls/Button';
import { Card } from '../../shell/kit/layout/cards/Card';
import { EmptyState } from '../../shell/kit/layout/EmptyState';
import { Page } from '../../shell/kit/layout/Page';
import { PageHeader } from '../../shell/kit/layout/PageHeader';
import { Skeleton } from '../../shell/kit/layout/Skeleton';
import { useT } from '../../shell/language/useT';
import type { LoadedComparison } from '../../shell/store/state';
import { store, useStore } from '../../shell/store/useStore';
import { openOutside } from '../../workspace/actions/files';
import { KindTiles } from '../../workspace/changes/KindTiles';
import { SkippedNotice } from '../../workspace/changes/SkippedNotice';
import { type ChangeFilter, NO_FILTER } from './changeFilter';
import styles from './DiffViewer.module.css';
import { FilterBar } from './FilterBar';
import { FilteredChanges } from './FilteredChanges';
import { Moment } from './Moment';

/** The page that shows what changed between two exports. */
export function DiffViewer() {
  const { common, reports } = useT();
  const comparison = useStore((state) => state.diff);
  // Read once from the store without subscribing, as an action and not as state to follow.
  const { goBack } = store();
  // Tested before anything is taken from the comparison, since the lines below need its diff and
  // path.
  if (!comparison) {
    const back = (
      <Button variant="secondary" onClick={goBack}>
        <ArrowLeft />
        {common.back}
      </Button>
    );
    return <EmptyState icon={Equal} title={reports.diff.none} action={back} />;
  }
  const { diff, htmlPath } = comparison;
  // The path serves as key, so another comparison mounts a new page and its filter starts from
  // NO_FILTER again.
  return (
    <Page key={htmlPath}>
      <PageHeader
        eyebrow={reports.diff.eyebrow}
        title={diff.customerName}
        leading={
          <Button icon variant="ghost" tip={common.backAlt} onClick={goBack}>
            <ArrowLeft />
          </Button>
        }
        actions={
          <Button variant="secondary" onClick={() => openOutside(htmlPath)}>
            <Globe />
            {reports.diff.openHtml}
          </Button>
        }
      />
      <Moments {...comparison} />
      <Differences {...diff} />
    </Page>
  );
}

/**
 * The dates come from the comparison itself, the names from the history, where the two exports are
 * looked up by id.
 */
function Moments({ diff, leftId, rightId }: LoadedComparison) {
  const { customer, reports } = useT();
  const texts = reports.diff;
  const history = useStore((state) => state.history);
  // An export that is no longer in the history gives undefined, and its moment then has a date but
  // no origin. A demo export gets the demo label after the customer's name.
  const originOf = (historyId: string) => {
    const entry = history.find(({ id }) => id === historyId);
    return entry && isDemoExport(entry) ? `${entry.customerName} · ${customer.demoData}` : entry?.customerName;
  };
  return (
    <Card className={styles.moments}>
      <Moment label={texts.older} time={diff.leftDate} sub={originOf(leftId)} />
      <div className={styles.arrow}>
        <ArrowRight size={18} />
      </div>
      <Moment label={texts.newer} time={diff.rightDate} sub={originOf(rightId)} />
    </Card>
  );
}

function Differences({ changes, skipped }: SnapshotComparison) {
  const texts = useT().reports.diff;
  // Shared by the tiles and the filter bar: both can set the kind, and each shows what the other
  // chose.
  const [filter, setFilter] = useState(NO_FILTER);
  // The list follows when there is time, so that neither the page nor typing waits for it.
  const listFilter = useDeferredValue<ChangeFilter | null>(filter, null);
  // A patch replaces only the parts it names: choosing a section keeps the search text and the
  // kind.
  const narrow = (patch: Partial<ChangeFilter>) => setFilter({ ...filter, ...patch });
  // The first render has null as list filter and shows the skeleton; the list comes in the
  // deferred render that follows. The empty card is for a comparison without changes, while a
  // filter that matches nothing is handled by FilteredChanges, so the bar stays there to undo it.
  return (
    <>
      <KindTiles changes={changes} chosen={filter.kind} onChoose={(kind) => narrow({ kind })} />
      <SkippedNotice skipped={skipped} texts={texts} />
      {changes.length === 0 ? (
        <Card>
          <EmptyState compact icon={Equal} title={texts.noDiff} body={texts.noDiffBody} />
        </Card>
      ) : (
        <>
          <FilterBar changes={changes} filter={filter} onChange={narrow} />
          {listFilter ? <FilteredChanges changes={changes} filter={listFilter} /> : <Skeleton height={420} />}
        </>
      )}
    </>
  );
}
