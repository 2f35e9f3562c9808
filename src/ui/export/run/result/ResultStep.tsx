/*
 * Presents a finished export: its outcome, the main counts, the inventory, the health checks and
 * what can be done next. The entry of the result is matched with an earlier one from the history,
 * and that one lookup decides about the differences on the tiles, the earlier values in the bars,
 * the subtitle and the compare button. The snapshot supplies the checks and the collector errors.
 * Starting again is left to the callbacks of the parent.
 */
import {
  ArrowLeft,
  Boxes,
  FolderOpen,
  Hash,
  Headset,
  ListTree,
  Printer,
  Rocket,
  RotateCw,
  ShieldCheck,
  Users,
} from 'lucide-react';
import { type HistoryEntry, isDemoExport } from '../../../../core/history/record';
import type { ExportResult } from '../../../../snapshot/collection/progress';
import { countChange, knownCounts } from '../../../../snapshot/counts';
import type { Snapshot } from '../../../../snapshot/record';
import { Button } from '../../../shell/kit/controls/Button';
import { StatTile } from '../../../shell/kit/figures/StatTile';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../../shell/kit/layout/cards/CardHeader';
import { Page } from '../../../shell/kit/layout/Page';
import { signed } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import { countsBefore, previousExport } from '../../../shell/store/history';
import { store, useStore } from '../../../shell/store/useStore';
import { CompareButton } from '../../../workspace/actions/CompareButton';
import { showInFolder } from '../../../workspace/actions/files';
import { InventoryBars } from '../../../workspace/dashboard/InventoryBars';
import { HealthList } from '../../../workspace/health/HealthList';
import { HealthTally } from '../../../workspace/health/HealthTally';
import { CollectorErrors } from './CollectorErrors';
import styles from './ResultStep.module.css';
import { StatusCard } from './StatusCard';

/**
 * The counts that get a large tile, in display order. `count` reads the number and `label` its
 * text, so assigned numbers appear under `numbers`. The constant types let both lookups be checked
 * by the compiler.
 */
const HEADLINES = [
  { count: 'autoAttendants', label: 'autoAttendants', icon: ListTree },
  { count: 'callQueues', label: 'callQueues', icon: Headset },
  { count: 'users', label: 'users', icon: Users },
  { count: 'assignedNumbers', label: 'numbers', icon: Hash },
] as const;

export interface ResultStepProps {
  readonly result: ExportResult;
  /**
   * Handed on to `StatusCard`, which leaves the duration out when it is missing, null or zero.
   */
  readonly durationMs?: number | null;
  readonly onAgain: () => void;
  /** After a demo: the page keeps showing its result, so this is the only way to a real export. */
  readonly onConnect?: () => void;
}

export function ResultStep({ result, durationMs, onAgain, onConnect }: ResultStepProps) {
  const { exporting, common, customer } = useT();
  const { history: entry, snapshot, htmlPath } = result;
  const history = useStore((state) => state.history);
  // Undefined when there is nothing to compare with. The page then shows no compare button, and
  // the inventory card takes `first` as its subtitle.
  const previous = previousExport(entry, history);
  // Used when there is no previous entry. A demo is labelled as demo data there, since calling it
  // the first export of the customer would mislead.
  const first = isDemoExport(entry) ? customer.demoData : exporting.firstExport;
  // Shared by the status card and the PDF button, so the latter opens the report in the viewer and
  // does not print by itself. The entry's id goes along with the path, and the store keeps both
  // for the viewer.
  const openReport = () => store().openViewer(htmlPath, entry.id);
  return (
    <Page>
      <StatusCard result={result} durationMs={durationMs} onOpen={openReport} />
      <Headlines entry={entry} previous={previous} />
      <div className={styles.cards}>
        <Card>
          <CardHeader icon={Boxes} title={exporting.inventory} subtitle={previous ? exporting.inventoryDiff : first} />
          <div className={styles.stack}>
            <InventoryBars counts={knownCounts(entry)} previous={countsBefore(entry, previous)} />
            <CollectorErrors errors={snapshot.errors} />
          </div>
        </Card>
        <Checks snapshot={snapshot} />
      </div>
      <div className={styles.actions}>
        <Button variant="ghost" onClick={() => store().goBack()}>
          <ArrowLeft />
          {common.back}
        </Button>
        <Button variant="secondary" onClick={openReport}>
          <Printer />
          {exporting.toPdf}
        </Button>
        {previous && (
          <CompareButton older={previous} newer={entry}>
            {exporting.compareWithPrevious}
          </CompareButton>
        )}
        <Button variant="secondary" onClick={() => showInFolder(htmlPath)}>
          <FolderOpen />
          {exporting.openFolder}
        </Button>
        <div className={styles.again}>
          <Button variant="ghost" onClick={onAgain}>
            <RotateCw />
            {exporting.exportAgain}
          </Button>
          {onConnect && (
            <Button variant="ghost" onClick={onConnect}>
              <Rocket />
              {exporting.connectExport}
            </Button>
          )}
        </div>
      </div>
    </Page>
  );
}

/**
 * Draws the tiles from the table above. The current and the earlier counts are worked out once and
 * then read for each tile, so all the notes refer to the same pair of exports.
 */
function Headlines({ entry, previous }: { readonly entry: HistoryEntry; readonly previous?: HistoryEntry }) {
  const { exporting, common } = useT();
  const counts = knownCounts(entry);
  const before = countsBefore(entry, previous);
  return (
    <div className={styles.headlines}>
      {HEADLINES.map(({ count, label, icon }) => {
        // No difference and a difference of 0 are both falsy, so neither adds a note. A difference
        // of 2 is passed through `signed` and then into the text about the previous export.
        const difference = countChange(count, counts, before);
        const note = difference ? exporting.vsPrevious(signed(difference)) : undefined;
        return (
          <StatTile key={count} label={common.counts[label]} value={counts[count]} icon={icon} deltaLabel={note} />
        );
      })}
    </div>
  );
}

/**
 * Shows the tally and the list of health checks. The collector errors go into the list as well,
 * next to the checks themselves.
 */
function Checks({ snapshot: { healthChecks, errors } }: { readonly snapshot: Snapshot }) {
  const { exporting } = useT();
  // An export can come without checks. The card then keeps its title, says so in the subtitle and
  // leaves out the tally and the list. Once checks exist, `!ran` is false and the subtitle is
  // empty.
  const ran = healthChecks.length > 0;
  return (
    <Card>
      <CardHeader icon={ShieldCheck} title={exporting.checks} subtitle={!ran && exporting.noChecks} />
      {ran && (
        <div className={styles.stack}>
          <HealthTally checks={healthChecks} />
          <div className={styles.checks}>
            <HealthList checks={healthChecks} errors={errors} compact />
          </div>
        </div>
      )}
    </Card>
  );
}
