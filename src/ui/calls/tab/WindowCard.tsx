/*
 * Lets the user set the time window of the analysis and shows what it comes to. The kind, day,
 * zone and anchor are all held by the window choice from the parent, and each control writes
 * straight back to it. The resulting window is spelled out with its offsets, followed by the
 * coverage strip of the overview.
 */
import { useId } from 'react';
import { whenWithOffset } from '../../../calls/texts/times';
import { utcText } from '../../../calls/time/instants';
import { Segmented } from '../../shell/kit/controls/Segmented';
import { DateInput } from '../../shell/kit/fields/DateInput';
import { Select } from '../../shell/kit/fields/Select';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CoverageStrip } from '../coverage/CoverageStrip';
import { useCallText } from '../display/useCallText';
import { when } from '../display/when';
import { zoneChoices } from '../display/zones';
import type { WindowOverview } from '../worker/protocol';
import styles from './cards.module.css';
import type { WindowChoice } from './useWindowChoice';

/**
 * Gives the order of the buttons. The const assertion keeps the literal types, so that each entry
 * can look up its own label.
 */
const KINDS = ['rolling24', 'calendarDay', 'all'] as const;

interface WindowCardProps {
  readonly choice: WindowChoice;
  readonly overview: WindowOverview;
  /**
   * Without a snapshot there is no second moment to anchor to, so the anchor control is left out.
   */
  readonly snapshotAt?: string;
}

export function WindowCard({ choice, overview, snapshotAt }: WindowCardProps) {
  const texts = useCallText();
  // Ties the label to its field. Generated ids stay unique even if the card is on the page twice.
  const zoneId = useId();
  const anchorId = useId();
  const { zone, window } = choice;
  // A cleared date field reports empty text, which is ignored, so the choice keeps its last valid
  // day. The anchor options show the actual moments in the chosen zone: the opening time is first
  // turned into UTC text, because it is held in another form than the snapshot's. Both ends of the
  // window line carry their own offset, which matters when the clocks change in between: a window
  // over that night can start at +01:00 and end at +02:00.
  return (
    <Card className={styles.stack}>
      <div className={styles.row}>
        <Segmented
          value={choice.kind}
          onChange={choice.setKind}
          options={KINDS.map((value) => ({ value, label: texts.window[value] }))}
        />
        {choice.kind === 'calendarDay' && (
          <div>
            <DateInput
              type="date"
              aria-label={texts.window.calendarDay}
              value={choice.day}
              onChange={(day) => day && choice.setDay(day)}
            />
          </div>
        )}
        <div className={styles.labelled}>
          <label htmlFor={zoneId}>{texts.zone}</label>
          <Select
            id={zoneId}
            value={zone}
            onChange={choice.chooseZone}
            options={zoneChoices(zone).map((value) => ({ value, label: value }))}
          />
        </div>
        {snapshotAt && (
          <div className={styles.labelled} data-tip={texts.anchorHint}>
            <label htmlFor={anchorId}>{texts.anchor}</label>
            <Select
              id={anchorId}
              value={choice.anchorMode}
              onChange={choice.setAnchorMode}
              options={[
                { value: 'now', label: when(utcText(choice.openedAt), zone, false) },
                { value: 'snapshot', label: `${when(snapshotAt, zone, false)} · snapshot` },
              ]}
            />
          </div>
        )}
        <p className={styles.windowLine}>
          {texts.windowLine({
            from: whenWithOffset(window.fromUtc, zone),
            to: whenWithOffset(window.toUtc, zone),
            zone,
          })}
        </p>
      </div>
      <CoverageStrip analysis={overview} />
    </Card>
  );
}
