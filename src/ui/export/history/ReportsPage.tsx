/*
 * Shows the page of past exports: an invitation to make one while the history is empty, otherwise
 * a toolbar, a comparison tray and a virtual list. Search text and status live in the component,
 * but the customer filter lives in the store and so outlasts the page. The filtered list feeds the
 * count, the rows and the card headings, while picks are resolved against the full history.
 */
import { FileChartColumn, Rocket, Search } from 'lucide-react';
import { motion } from 'motion/react';
import { useDeferredValue, useMemo, useState } from 'react';
import { classes } from '../../../core/text';
import { itemVariants } from '../../shell/appearance/motion';
import { Button } from '../../shell/kit/controls/Button';
import { Segmented } from '../../shell/kit/controls/Segmented';
import { SearchField } from '../../shell/kit/fields/SearchField';
import { Select } from '../../shell/kit/fields/Select';
import { catchFocus, useCatchFocus } from '../../shell/kit/layout/catchFocus';
import { EmptyState } from '../../shell/kit/layout/EmptyState';
import { Page } from '../../shell/kit/layout/Page';
import { PageHeader } from '../../shell/kit/layout/PageHeader';
import { VirtualList } from '../../shell/kit/lists/VirtualList';
import { useT } from '../../shell/language/useT';
import { store, useStore } from '../../shell/store/useStore';
import { placeInCard } from './buckets';
import { CompareTray } from './CompareTray';
import { type Filters, filterHistory, STATUS_FILTERS } from './filters';
import { ReportRow } from './ReportRow';
import styles from './ReportsPage.module.css';
import { usePicks } from './usePicks';

const ROW_HEIGHT = 61;

export function ReportsPage() {
  const t = useT().reports.page;
  // Selects a boolean and not the history, so this component renders again only when the list
  // becomes empty or stops being so.
  const isEmpty = useStore((state) => state.history.length === 0);
  const newExport = (
    <Button ref={catchFocus} onClick={() => store().setQuickExportOpen(true)}>
      <Rocket />
      {t.newExport}
    </Button>
  );
  return (
    <Page>
      <PageHeader eyebrow={t.eyebrow} title={t.title} description={t.description} />
      {isEmpty ? (
        <EmptyState icon={FileChartColumn} title={t.emptyTitle} body={t.emptyBody} action={newExport} />
      ) : (
        <History />
      )}
    </Page>
  );
}

/**
 * Mounted only while there are exports. When the last one is deleted it unmounts, and search,
 * status and picks are gone with it.
 */
function History() {
  const dictionary = useT();
  const t = dictionary.reports.page;
  const history = useStore((state) => state.history);
  const profiles = useStore((state) => state.profiles);
  // The select could not show, nor undo, a filter on a customer who has been deleted since.
  const profileId = useStore((state) => state.profiles.find(({ id }) => id === state.reportsProfileId)?.id);
  const [search, setSearch] = useState('');
  const [status, setStatus] = useState<Filters['status']>('all');
  // Takes the full history, so a picked export that a filter hides stays in the tray. At most two
  // are held: picking a, b and then c leaves b and c, and picking c again leaves b.
  const { picks, toggle, clear } = usePicks(history);
  // Lets the field follow the typing at once while the filtering, which depends on this value, may
  // lag behind on a long list.
  const settledSearch = useDeferredValue(search);
  // Also keeps the array the same between renders that change no filter, such as a pick, so what
  // receives `shown` sees no new list then.
  const shown = useMemo(
    () => filterHistory(history, { search: settledSearch, profileId, status }),
    [history, settledSearch, profileId, status],
  );
  // The ref sits on the container with `tabIndex` -1, which can take focus from code without
  // becoming a stop for Tab.
  const list = useCatchFocus<HTMLDivElement>(shown);

  // Without this step the focus would be lost when the focused button is removed. `preventScroll`
  // keeps the page where the user had scrolled to.
  function clearPicks() {
    // The tray goes with its button.
    list.current?.focus({ preventScroll: true });
    clear();
  }

  return (
    <>
      <div className={styles.toolbar}>
        <SearchField className={styles.search} placeholder={t.search} value={search} onChange={setSearch} />
        <Select
          className={styles.customer}
          aria-label={t.customer}
          value={profileId ?? ''}
          onChange={(id) => store().setReportsProfileId(id || null)}
          options={[
            { value: '', label: t.allCustomers },
            ...profiles.map(({ id, name }) => ({ value: id, label: name })),
          ]}
        />
        <Segmented
          value={status}
          onChange={setStatus}
          options={STATUS_FILTERS.map((value) => ({ value, label: t[value] }))}
        />
        <p className={styles.count} role="status">
          {t.countHint(shown.length, history.length)}
        </p>
      </div>
      {/* Before the rows, or Tab would have to pass every one of them. */}
      <CompareTray picks={picks} onClear={clearPicks} />
      {shown.length === 0 && <EmptyState compact icon={Search} title={t.noneFound} body={t.adjust} />}
      <motion.div ref={list} tabIndex={-1} className={styles.list} variants={itemVariants}>
        <VirtualList items={shown} rowHeight={ROW_HEIGHT} keyOf={({ id }) => id}>
          {(entry, index) => {
            // Works on the filtered list, so headings and card ends follow what is shown: if the
            // first export of a month is filtered out, the next one gets the heading. The
            // `includes` below compares objects, which holds because picks and rows both come from
            // the same history array.
            const { heading, last } = placeInCard(shown, index, dictionary);
            return (
              <>
                {heading && <h2 className={classes('eyebrow', styles.heading)}>{heading}</h2>}
                <div className={classes(styles.slice, last && styles.last)}>
                  <ReportRow entry={entry} picked={picks.includes(entry)} onToggle={() => toggle(entry.id)} />
                </div>
              </>
            );
          }}
        </VirtualList>
      </motion.div>
    </>
  );
}
