/*
 * Draws one export in the history: a button that picks it for comparison, a summary that opens it,
 * its figures, its status and a menu of actions. The pick state comes from the parent and stays in
 * the outer row, while the summary depends on the entry alone. Actions go straight to the store or
 * the workspace actions, so the parent only has to handle picking.
 */
import { Building2, Ellipsis, FileText, FolderOpen, GitCompareArrows, Trash2 } from 'lucide-react';
import { memo, useId, useMemo } from 'react';
import type { HistoryEntry } from '../../../core/history/record';
import { classes } from '../../../core/text';
import { knownCounts } from '../../../snapshot/counts';
import { Button } from '../../shell/kit/controls/Button';
import { Menu } from '../../shell/kit/controls/Menu';
import { TickBox } from '../../shell/kit/controls/TickBox';
import { formatNumber, formatTime, formatWeekdayDate } from '../../shell/language/format';
import { useT } from '../../shell/language/useT';
import { previousExport } from '../../shell/store/history';
import { store, useStore } from '../../shell/store/useStore';
import { compareExports, deleteExport } from '../../workspace/actions/exports';
import { showInFolder } from '../../workspace/actions/files';
import { ExportAvatar, ExportBadge, useCustomerOf } from '../../workspace/customers/status/ExportMarks';
import styles from './ReportRow.module.css';

/**
 * Pairs the dictionary key of a caption with the key of its count, in the order shown. `as const`
 * keeps the keys literal, which lets the compiler check both lookups in `Summary`.
 */
const FIGURES = [
  ['colAttendants', 'autoAttendants'],
  ['colQueues', 'callQueues'],
  ['colUsers', 'users'],
  ['colNumbers', 'assignedNumbers'],
] as const;

export interface ReportRowProps {
  readonly entry: HistoryEntry;
  readonly picked: boolean;
  readonly onToggle: () => void;
}

/**
 * `picked` and `onToggle` stop here and are not handed to `Summary`. The parent may pass a new
 * function at each render, and as a prop of `Summary` that would defeat its `memo`.
 */
export function ReportRow({ entry, picked, onToggle }: ReportRowProps) {
  const t = useT().reports.page;
  // Ties the pick button to the opener in `Summary`: the label of the first is the same in each
  // row, and the description adds customer and time. The id is stable between renders, so it does
  // not make `Summary` render again.
  const nameId = useId();
  return (
    <div className={classes(styles.row, picked && styles.picked)}>
      <button
        type="button"
        className={styles.pick}
        aria-label={t.selectToCompare}
        aria-describedby={nameId}
        aria-pressed={picked}
        onClick={onToggle}
      >
        <TickBox checked={picked} />
      </button>
      <Summary entry={entry} nameId={nameId} />
    </div>
  );
}

/** Left alone while the list scrolls, is searched or is picked from. */
const Summary = memo(({ entry, nameId }: { readonly entry: HistoryEntry; readonly nameId: string }) => {
  const t = useT().reports.page;
  const { id, htmlPath, createdAt, customerName, tenantDomain } = entry;
  // Looked up per figure below; a count that is missing reaches `Stat` as undefined.
  const counts = knownCounts(entry);
  return (
    <>
      <ExportAvatar entry={entry} size={36} />
      <button
        id={nameId}
        type="button"
        className={classes(styles.open, 'row-opener')}
        onClick={() => store().openViewer(htmlPath, id)}
      >
        <span className={classes('truncate', styles.name)}>{customerName}</span>
        <span className={classes('truncate', styles.when)}>
          {t.at(formatWeekdayDate(createdAt), formatTime(createdAt))}
          {tenantDomain && ` · ${tenantDomain}`}
        </span>
      </button>
      <dl className={styles.figures}>
        {FIGURES.map(([caption, count]) => (
          <Stat key={count} caption={t[caption]} value={counts[count]} />
        ))}
      </dl>
      <span className={styles.status}>
        <ExportBadge entry={entry} />
      </span>
      <Tools entry={entry} />
    </>
  );
});

/**
 * An undefined value goes to `formatNumber` as it is and is not turned into 0 here, since an
 * unknown count is not the same as none.
 */
export function Stat({ caption, value }: { readonly caption: string; readonly value: number | undefined }) {
  return (
    <div className={styles.stat}>
      <dt>{caption}</dt>
      <dd className="nums">{formatNumber(value)}</dd>
    </div>
  );
}

/**
 * Subscribes to the history itself, so a change there renders these tools again even when
 * `Summary` is left alone by its `memo`.
 */
function Tools({ entry }: { readonly entry: HistoryEntry }) {
  const { common, reports } = useT();
  const t = reports.page;
  const history = useStore((state) => state.history);
  // Depends on the whole history, because adding or deleting another export can change which one
  // came before. The memo saves the lookup on renders where neither has changed.
  const previous = useMemo(() => previousExport(entry, history), [entry, history]);
  const customer = useCustomerOf(entry);
  // Shared by the folder button and the menu item, which do the same.
  const reveal = () => showInFolder(entry.htmlPath);
  return (
    <div className={styles.tools}>
      <Button icon variant="ghost" size="sm" tip={common.showInFolder} onClick={reveal}>
        <FolderOpen />
      </Button>
      <Menu
        trigger={(toggle) => (
          <Button icon variant="ghost" size="sm" tip={t.more} onClick={toggle}>
            <Ellipsis />
          </Button>
        )}
        items={[
          { label: t.openReport, icon: FileText, onSelect: () => store().openViewer(entry.htmlPath, entry.id) },
          {
            label: t.compareWithPrevious,
            icon: GitCompareArrows,
            disabled: !previous,
            // The previous export goes in first and this one second. The check repeats `disabled`
            // because the compiler cannot tell from that flag that `previous` exists.
            onSelect: () => previous && compareExports(previous, entry),
          },
          {
            label: t.viewCustomer,
            icon: Building2,
            disabled: !customer,
            // `customer` only decides whether the item is enabled; the page is opened by the id
            // stored in the entry.
            onSelect: () => store().openCustomer(entry.profileId),
          },
          { label: common.showInFolder, icon: FolderOpen, onSelect: reveal },
          'sep',
          { label: t.deleteExport, icon: Trash2, tone: 'fail', onSelect: () => deleteExport(entry) },
        ]}
      />
    </div>
  );
}
