/*
 * Lays out the analysis of one data set for the chosen time window: header, capabilities, window
 * choice, figures, the table of journeys with an optional detail pane, and the callbacks. Two
 * questions go out through useAnswer, one for the overview of the window and one for the selected
 * journey. Without an overview there is only a loading or failure view. Selecting in the table or
 * among the callbacks sets the id that the second question is built from, and the detail pane
 * appears once its answer is there. Exports go over the bridge and use the window and mask in
 * force when they start.
 */
import { ListChecks } from 'lucide-react';
import { motion } from 'motion/react';
import { type ReactNode, useMemo, useState } from 'react';
import type { CallExportRequest } from '../../../app/bridge/callMessages';
import { definedFields } from '../../../core/values';
import type { Snapshot } from '../../../snapshot/record';
import { ease } from '../../shell/appearance/motion';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { reportFailure } from '../../shell/store/reportFailure';
import { store } from '../../shell/store/useStore';
import { CapabilityMatrix } from '../coverage/CapabilityMatrix';
import { JourneyDetail } from '../detail/JourneyDetail';
import { useCallText } from '../display/useCallText';
import type { DatasetOutline } from '../worker/protocol';
import { useAnswer } from '../worker/useAnswer';
import styles from './AnalysedCalls.module.css';
import { CallbackCard } from './CallbackCard';
import { CallsHeader } from './CallsHeader';
import { JourneyTiles } from './JourneyTiles';
import { LoadFailure, Loading, Working } from './Progress';
import { JourneysCard } from './table/JourneysCard';
import { useSelection } from './useSelection';
import type { WindowChoice } from './useWindowChoice';
import { WindowCard } from './WindowCard';

/**
 * The mask, its setter and the two buttons are not used up here but travel on to the header as a
 * group. Only the mask is also read here, for the tables, the detail and the exports.
 */
interface AnalysedCallsProps {
  readonly dataset: DatasetOutline;
  readonly snapshot?: Snapshot;
  readonly choice: WindowChoice;
  /** Another data set is on its way. */
  readonly changing: boolean;
  readonly mask: boolean;
  readonly onMask: (mask: boolean) => void;
  readonly demoButton: ReactNode;
  readonly importButton: ReactNode;
  readonly onShowConfig: (ref: string) => void;
}

export function AnalysedCalls({ dataset, snapshot, choice, changing, onShowConfig, ...header }: AnalysedCallsProps) {
  const texts = useCallText();
  const { window: period, zone } = choice;
  const { mask } = header;
  const { selectedId, select, follow, close, detailRef } = useSelection();
  // A count and not a flag, because exports can overlap: with two running, the end of the first
  // leaves 1 and the header stays busy.
  const [openExports, setOpenExports] = useState(0);
  const { answer: overview, failure, pending } = useAnswer('overview', period, dataset);
  // Memoised so that useAnswer gets the same object on renders where neither window nor id
  // changed. A literal would be a new object each time. Undefined stands for no selection.
  const selection = useMemo(() => (selectedId ? { window: period, id: selectedId } : undefined), [period, selectedId]);
  const { answer: selected } = useAnswer('journey', selection, dataset);
  // An overview in hand wins over a failure, so the view is replaced only when there is nothing to
  // show. The hooks stand above this return because React needs them called in the same order on
  // each render.
  if (!overview) return failure ? <LoadFailure message={failure} /> : <Loading records={dataset.recordCount} />;

  async function exportAs(kind: CallExportRequest['kind']): Promise<void> {
    // The id comes from the journey that has been answered, not from selectedId, so a case export
    // matches the detail on screen even while another selection is loading.
    const journeyId = kind === 'case' ? selected?.journey.id : undefined;
    const request = definedFields({ kind, window: choice.spec, mask, journeyId });
    setOpenExports((count) => count + 1);
    // Catching here lets the code go on after a failure, so the count below is taken down again.
    // The answer is then empty and no success toast follows.
    const answer = await window.api.callsExport(dataset.profileId, request).catch(reportFailure);
    // The updater form works on the latest count. The value captured when this export began may be
    // out of date by now.
    setOpenExports((count) => count - 1);
    if (answer && !answer.canceled)
      store().pushToast({ tone: 'ok', title: texts.export, body: answer.paths.join('\n') });
  }

  // The table marks a row only once a journey has been answered, in step with the detail pane.
  // Keying the pane by journey id remounts it for another journey, which replays its entrance.
  // While another data set is coming, the progress note leaves out the record count, since that
  // number belongs to the old one.
  return (
    <>
      <CallsHeader
        {...header}
        overview={overview}
        hasSelection={selected !== undefined}
        exporting={openExports > 0}
        onExport={exportAs}
      />
      <Card>
        <CardHeader icon={ListChecks} title={texts.capability.title} />
        <CapabilityMatrix analysis={overview} zone={zone} />
      </Card>
      <WindowCard choice={choice} overview={overview} snapshotAt={snapshot?.createdAt} />
      <JourneyTiles overview={overview} />
      <div className={styles.split} data-detail={selected ? '' : undefined}>
        <JourneysCard {...{ dataset, overview, period, mask }} selectedId={selected && selectedId} onSelect={select} />
        {selected && (
          <motion.div
            key={selected.journey.id}
            ref={detailRef}
            tabIndex={-1}
            className={styles.detail}
            initial={{ opacity: 0, x: 10 }}
            animate={{ opacity: 1, x: 0 }}
            transition={{ duration: 0.2, ease }}
          >
            <JourneyDetail
              {...{ snapshot, zone, mask, onShowConfig }}
              journey={selected.journey}
              all={selected.candidates}
              dataset={selected.dataset}
              onClose={close}
              onPick={follow}
              onExportCase={() => exportAs('case')}
            />
          </motion.div>
        )}
      </div>
      <CallbackCard callbacks={overview.callbacks} zone={zone} mask={mask} onPick={select} />
      {(pending || changing) && <Working records={changing ? undefined : dataset.recordCount} />}
    </>
  );
}
