/*
 * Holds the user's choice of time window and works out the period from it. Kind, zone, day and
 * anchor feed one memoized calculation; the same choice is also returned as a spec in plain
 * values, with the anchor taken from the finished period.
 */
import { useMemo, useState } from 'react';
import type { WindowSpec } from '../../../app/bridge/callMessages';
import { instantOf } from '../../../calls/time/instants';
import { localYmd } from '../../../calls/time/localText';
import { allTimeWindow, calendarDayWindow, rollingWindow } from '../../../calls/time/windows';
import { zoneFor } from '../../../calls/time/zones';
import type { CustomerProfile } from '../../../core/profiles/record';
import type { Snapshot } from '../../../snapshot/record';
import { reportFailure } from '../../shell/store/reportFailure';
import { store } from '../../shell/store/useStore';

export type WindowChoice = ReturnType<typeof useWindowChoice>;

/**
 * The zone is settled first because the starting day is the calendar day of openedAt in that zone.
 * The profile is read for the zone on the first render only.
 */
export function useWindowChoice({ id, timeZone }: CustomerProfile, snapshot?: Snapshot) {
  // "Now" stands still, so that an export holds the window that the user is looking at.
  const [openedAt] = useState(Date.now);
  const [zone, setZone] = useState(() => zoneFor({ timeZone }));
  const [kind, setKind] = useState<WindowSpec['kind']>('rolling24');
  const [anchorMode, setAnchorMode] = useState<'now' | 'snapshot'>('now');
  const [day, setDay] = useState(() => localYmd(openedAt, zone));
  // Falls back to the opening time when there is no snapshot or its creation time gives no
  // instant.
  const anchor = (anchorMode === 'snapshot' && instantOf(snapshot?.createdAt)) || openedAt;

  // The memo keeps the same object between renders. JourneysCard compares its period by reference,
  // so a new object each time would undo its paging.
  const period = useMemo(() => {
    if (kind === 'calendarDay') return calendarDayWindow(day, zone, anchor);
    return kind === 'all' ? allTimeWindow(anchor, zone) : rollingWindow(anchor, zone);
  }, [kind, day, zone, anchor]);
  const spec: WindowSpec = { kind, anchorUtc: period.anchorUtc, zone, day };

  function chooseZone(chosen: string): void {
    setZone(chosen);
    // Replaces a day picked earlier with today's date in the new zone: at 23:30 UTC on 1 May,
    // choosing +02:00 gives 2 May.
    setDay(localYmd(Date.now(), chosen));
    // Only what changed: the rest of our copy of the profile may be out of date.
    window.api.upsertProfile({ id, timeZone: chosen }).then(store().refreshData).catch(reportFailure);
  }

  return { window: period, spec, openedAt, zone, chooseZone, kind, setKind, anchorMode, setAnchorMode, day, setDay };
}
