/*
 * Shows when an attendant is open: a summary line, a bar chart with a row for each day, and the
 * holidays. The week and the current time in the attendant's zone are worked out once per drawing
 * and handed down, so the badge, the marked row and the time line agree with each other. An
 * attendant that keeps no hours gets a notice in place of the chart, but its holidays are still
 * listed.
 */
import { CalendarDays, Clock } from 'lucide-react';
import { activeHoliday, holidayRange } from '../../../models/schedule/holidays';
import {
  keepsHours,
  openRangeAt,
  type WeekHoursDay,
  weekHours,
  weekMinutes,
} from '../../../models/schedule/openingHours';
import { DAY_MINUTES, formatHours, hhmm } from '../../../models/schedule/timeOfDay';
import { ianaZone, minuteOfDay, type WallClock, wallClock, weekdayOf } from '../../../models/schedule/wallClock';
import type { AutoAttendant, HolidayEntry } from '../../../snapshot/record';
import { Badge } from '../../shell/kit/figures/Badge';
import { Notice } from '../../shell/kit/layout/Notice';
import { useT } from '../../shell/language/useT';
import styles from './WeekView.module.css';

/**
 * The last mark is the end of the day, so the labels span the same range as the bars, from 0 to 24
 * hours.
 */
const SCALE_HOURS = [0, 6, 12, 18, 24];

/** An attendant's opening hours, set against the clock of its time zone as it reads when the view is drawn. */
export function WeekView({ aa }: { readonly aa: AutoAttendant }) {
  const { viz, logic, lang } = useT();
  // Leaves before any clock is read: without opening hours there is neither a chart to mark nor an
  // open or closed state to tell.
  if (!keepsHours(aa)) {
    return (
      <>
        <Notice tone="accent" icon={Clock}>
          <b>{viz.week.alwaysOpenBold}</b> {viz.week.alwaysOpen} {aa.holidays.length > 0 && logic.flow.holidaysApart}
        </Notice>
        <Holidays holidays={aa.holidays} />
      </>
    );
  }
  const week = weekHours(aa, lang);
  // When the zone is not resolved, now stays undefined, and with it go the badge, the highlight of
  // today and the time line. The hours themselves are still drawn.
  const { clock, resolved } = wallClock(new Date(), ianaZone(aa.timeZone), lang);
  // This computer's clock tells nothing about an office elsewhere.
  const now = resolved ? clock : undefined;
  // The row for today is found by comparing its index with weekdayOf, so the days of weekHours
  // have to stand in the order in which weekdayOf counts them.
  return (
    <>
      <p className={styles.summary}>
        {now && <Now aa={aa} week={week} clock={now} />}
        <span>
          {viz.week.openA} <b>{formatHours(weekMinutes(week), lang)}</b>{' '}
          {viz.week.openB(week.filter(({ minutes }) => minutes > 0).length)}
        </span>
      </p>
      <div className={styles.chart}>
        {week.map((day, index) => (
          <DayRow key={day.key} day={day} index={index} now={now && index === weekdayOf(now) ? now : undefined} />
        ))}
        <div className={styles.scale} aria-hidden>
          {SCALE_HOURS.map((hour) => (
            <span key={hour}>{hhmm(hour * 60)}</span>
          ))}
        </div>
      </div>
      <Holidays holidays={aa.holidays} />
    </>
  );
}

interface NowProps {
  readonly aa: AutoAttendant;
  readonly week: readonly WeekHoursDay[];
  readonly clock: WallClock;
}

/** On a holiday the opening hours do not count. */
function Now({ aa, week, clock }: NowProps) {
  const { viz, logic } = useT();
  // Has to be asked before the opening hours: on a holiday that falls within them, the badge would
  // otherwise say open.
  const holiday = activeHoliday(aa.holidays, clock);
  if (holiday) return <Badge tone="warn">{logic.sim.holiday(holiday.name)}</Badge>;
  if (!openRangeAt(week, clock)) return <Badge>{viz.week.closedNow}</Badge>;
  return (
    <Badge tone="ok" dot live>
      {viz.week.openNow}
    </Badge>
  );
}

interface DayRowProps {
  readonly day: WeekHoursDay;
  readonly index: number;
  /** Only on today's row. */
  readonly now: WallClock | undefined;
}

function DayRow({ day, index, now }: DayRowProps) {
  const { viz, lang } = useT();
  // Raw entries are listed as text after the ranges but get no bar, as only ranges have a start
  // and an end. A day with neither reads as closed.
  const times = [...day.ranges.map(({ text }) => text), ...day.raw];
  // A bar stops at the end of the day even if its range runs on: 1320 to 1560 minutes is drawn 120
  // minutes wide. Bars appear row by row, and within a row from one range to the next; the second
  // bar of the third row waits 0.1 + 0.12 + 0.08 = 0.3 seconds.
  return (
    <div className={styles.day}>
      <span>
        {now ? <b>{day.long}</b> : day.long} {now && <small className={styles.today}>{viz.week.today}</small>}
      </span>
      <span className={styles.track}>
        {day.ranges.map(({ start, end, text }, place) => (
          <span
            key={text}
            className={styles.bar}
            data-tip={text}
            style={{
              left: shareOfDay(start),
              width: shareOfDay(Math.min(end, DAY_MINUTES) - start),
              animationDelay: `${0.1 + index * 0.06 + place * 0.08}s`,
            }}
          />
        ))}
        {now && (
          <span
            className={styles.now}
            data-tip={viz.week.now(hhmm(minuteOfDay(now)))}
            style={{ left: shareOfDay(minuteOfDay(now)) }}
          />
        )}
      </span>
      <span className={styles.times}>{times.join('\n') || <span className="faint">{viz.week.closed}</span>}</span>
      <span className={styles.total}>{day.minutes > 0 && formatHours(day.minutes, lang)}</span>
    </div>
  );
}

/**
 * Gives a CSS percentage of the track, used for positions and widths alike: 540 of 1440 minutes is
 * 37.5%.
 */
function shareOfDay(minutes: number): string {
  return `${(minutes / DAY_MINUTES) * 100}%`;
}

function Holidays({ holidays }: { readonly holidays: readonly HolidayEntry[] }) {
  const { viz, lang } = useT();
  // Without holidays the heading is left out as well.
  if (holidays.length === 0) return null;
  return (
    <>
      <h4 className="eyebrow">{viz.week.holidays}</h4>
      <ul className={styles.holidays}>
        {holidays.map((holiday, index) => (
          <li key={index} className={styles.holiday}>
            <CalendarDays size={13} />
            <b>{holiday.name}</b> <span className="faint">{holidayRange(holiday, lang)}</span>
          </li>
        ))}
      </ul>
    </>
  );
}
