/*
 * Assembles the detail panel of one journey and owns the one piece of state its sections share,
 * the selected leg. The journey is masked once and numbered once, and the sections draw from those
 * two results. The route graph and the timeline both set the selection through the same callback,
 * and the source evidence narrows to it. The other journeys and the data set are passed on as they
 * came, together with the mask switch, so those sections mask what they show.
 */
import { Download, Route } from 'lucide-react';
import { useCallback, useMemo, useState } from 'react';
import type { CallJourney } from '../../../calls/journeys/correlation/record';
import { compareWithConfig } from '../../../calls/journeys/explanation/crossCheck';
import { maskCrossCheck } from '../../../calls/journeys/masking/maskCrossCheck';
import { maskJourney } from '../../../calls/journeys/masking/maskJourney';
import { EVIDENCE_LEVELS } from '../../../calls/journeys/vocabulary';
import type { Snapshot } from '../../../snapshot/record';
import { Button } from '../../shell/kit/controls/Button';
import { Card } from '../../shell/kit/layout/cards/Card';
import { useCallText } from '../display/useCallText';
import { RouteGraph } from '../route/RouteGraph';
import type { OtherJourney } from '../worker/protocol';
import { DetailHeader } from './DetailHeader';
import styles from './JourneyDetail.module.css';
import { label } from './label';
import { numberedLegs } from './legs';
import { Section } from './Section';
import { Candidates } from './sections/Candidates';
import { ConfigSignals } from './sections/ConfigSignals';
import { DataQuality } from './sections/DataQuality';
import { Explanation } from './sections/Explanation';
import { SourceEvidence, type SourceRows } from './sections/SourceEvidence';
import { Timeline } from './sections/Timeline';

export interface JourneyDetailProps {
  /** Unmasked. */
  readonly journey: CallJourney;
  /** The journeys of the window, or only those that are this one's candidates. */
  readonly all: readonly OtherJourney[];
  /** The data set, or only what this journey was built from. */
  readonly dataset: SourceRows;
  /**
   * Optional; the comparison with the configuration runs without it too.
   */
  readonly snapshot?: Snapshot;
  readonly zone: string;
  readonly mask: boolean;
  readonly onClose: () => void;
  readonly onPick: (journeyId: string) => void;
  /**
   * Receives the journey unmasked even while the panel is masked, so masking an export is up to
   * the receiver.
   */
  readonly onExportCase: (journey: CallJourney) => void;
  /**
   * Without it the configuration section offers no links.
   */
  readonly onShowConfig?: (reference: string) => void;
}

/** Explains one journey. Give it the journey's id as key: the selected leg must not carry over. */
export function JourneyDetail(props: JourneyDetailProps) {
  const { journey, all, dataset, snapshot, zone, mask, onClose, onPick, onExportCase, onShowConfig } = props;
  const texts = useCallText();
  // Holds a leg's number as given by numberedLegs, not its place in a list; undefined means that
  // no leg is selected.
  const [selectedLeg, setSelectedLeg] = useState<number>();
  const shown = useMemo(() => maskJourney(journey, mask), [journey, mask]);
  // Depends on the masked journey, so the numbered legs keep their identity while only the
  // selection changes, which the memoised rows of the timeline rely on.
  const legs = useMemo(() => numberedLegs(shown.legs), [shown]);
  // The comparison reads the unmasked journey and only its result is masked, so switching the mask
  // cannot change what is found.
  const { signals, hints } = useMemo(
    () => maskCrossCheck(compareWithConfig(journey, snapshot), snapshot, mask),
    [journey, snapshot, mask],
  );
  // Picking the selected leg again clears it: with 2 selected, 2 gives undefined and 3 gives 3.
  // The updater form reads the current value, so the callback needs no dependencies and stays the
  // same function across renders.
  const pickLeg = useCallback((leg?: number) => setSelectedLeg((now) => (leg === now ? undefined : leg)), []);
  return (
    <Card pad={false}>
      <DetailHeader journey={shown} zone={zone} onClose={onClose} />
      <div className={styles.body}>
        <Section title={texts.detail.route} icon={Route}>
          <RouteGraph
            journey={shown}
            hints={hints}
            label={(node) => label(node, texts)}
            onPickLeg={pickLeg}
            selectedLeg={selectedLeg}
          />
          <ul className={styles.legend} aria-label={texts.legend.title}>
            {EVIDENCE_LEVELS.map((evidence) => (
              <li key={evidence}>{texts.legend[evidence]}</li>
            ))}
          </ul>
        </Section>
        <Explanation journey={shown} />
        <Timeline legs={legs} zone={zone} selectedLeg={selectedLeg} onPickLeg={pickLeg} />
        <ConfigSignals signals={signals} voiceApps={shown.voiceApps} zone={zone} onShowConfig={onShowConfig} />
        <SourceEvidence legs={legs} dataset={dataset} mask={mask} selectedLeg={selectedLeg} />
        <DataQuality legs={legs} flags={shown.flags} />
        <Candidates candidates={shown.candidates} all={all} zone={zone} mask={mask} onPick={onPick} />
        <div className={styles.export}>
          <Button variant="secondary" size="sm" onClick={() => onExportCase(journey)}>
            <Download />
            {texts.detail.exportCase}
          </Button>
        </div>
      </div>
    </Card>
  );
}
