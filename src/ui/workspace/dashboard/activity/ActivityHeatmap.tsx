/*
 * Draws the export history as a calendar grid, a column per week and a row per day. heatmap works
 * out the cells, month labels and busiest day; ActivityHeatmap adds the header and legend, and
 * Grid places everything by line number in a CSS grid.
 */
import { CalendarDays } from 'lucide-react';
import { useMemo } from 'react';
import { classes } from '../../../../core/text';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../../shell/kit/layout/cards/CardHeader';
import { useT } from '../../../shell/language/useT';
import { useStore } from '../../../shell/store/useStore';
import { WEEKS } from '../tables';
import styles from './ActivityHeatmap.module.css';
import { type Heatmap, heatLevel, heatmap } from './heatmap';

/**
 * The levels that a cell can have, for the legend; they must keep step with what heatLevel
 * returns.
 */
const LEVELS = [0, 1, 2, 3, 4];

/** The first line of the grid holds the months, its first column the days. */
const FIRST_CELL_LINE = 2;

export function ActivityHeatmap() {
  const { dashboard, locale } = useT();
  const history = useStore((state) => state.history);
  // Goes through the history again when it or the locale changes, not on other renders.
  const map = useMemo(() => heatmap(history, locale), [history, locale]);
  // Serves as the subtitle and as the label of the chart, since role="img" hides the single cells
  // from assistive technology.
  const summary = dashboard.heatSub(map.total, WEEKS);
  return (
    <Card className={styles.card}>
      <CardHeader icon={CalendarDays} title={dashboard.heatTitle} subtitle={summary} />
      <div className={styles.scroller}>
        <div className={styles.chart} role="img" aria-label={summary}>
          <Grid map={map} />
          <div className={styles.legend}>
            {dashboard.less}
            {LEVELS.map((level) => (
              <span key={level} className={styles.cell} data-level={level} />
            ))}
            {dashboard.more}
          </div>
        </div>
      </div>
    </Card>
  );
}

function Grid({ map: { weeks, months, busiest } }: { readonly map: Heatmap }) {
  const { dashboard, locale } = useT();
  // One formatter serves all cells. Its format is a getter for a bound function, so it may be
  // taken off the object.
  const { format } = new Intl.DateTimeFormat(locale, { weekday: 'short', day: 'numeric', month: 'short' });
  // Row 1 of week 3 lands in grid area "3 / 5" and appears after 150 + 75 + 10 = 235 ms, so the
  // cells pop in from the top left. A future day gets no level, which sets it apart from a day
  // with 0 exports.
  return (
    <div className={styles.grid}>
      {months.map(({ column, label }) => (
        <span key={column} className={styles.month} style={{ gridColumn: FIRST_CELL_LINE + column }}>
          {label}
        </span>
      ))}
      {[...dashboard.heatDays.entries()].map(([row, label]) => (
        <span key={row} className={styles.day} style={{ gridRow: FIRST_CELL_LINE + row }}>
          {label}
        </span>
      ))}
      {weeks.flatMap((days, column) =>
        days.map(({ day, n, future, today }, row) => (
          <span
            key={day.getTime()}
            className={classes(styles.cell, styles.popping, future && styles.future, today && styles.today)}
            style={{
              gridArea: `${FIRST_CELL_LINE + row} / ${FIRST_CELL_LINE + column}`,
              animationDelay: `${150 + 25 * column + 10 * row}ms`,
            }}
            data-level={future ? undefined : heatLevel(n, busiest)}
            data-tip={dashboard.heatTip(n, format(day))}
          />
        )),
      )}
    </div>
  );
}
