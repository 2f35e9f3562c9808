/*
 * Draws, for each source of call records, a bar over the analysed period that shows which parts
 * were covered and when journeys started. The positions of blocks and ticks are percentages of
 * that period, so the bars line up with each other. Below them come a legend, a warning for each
 * missing item and a note.
 */
import { TriangleAlert } from 'lucide-react';
import type { CallAnalysis } from '../../../calls/journeys/analysis/analyze';
import type { CoverageSource } from '../../../calls/journeys/analysis/coverage';
import { profileOf } from '../../../calls/sources/profiles';
import type { UtcInterval } from '../../../calls/time/intervals';
import { Badge } from '../../shell/kit/figures/Badge';
import { useColon } from '../../shell/language/useLang';
import { STATUS_TONE } from '../display/tones';
import { useCallText } from '../display/useCallText';
import styles from './CoverageStrip.module.css';
import { type JourneyStart, journeyTicks, spanOf } from './positions';

export interface CoverageStripProps {
  readonly analysis: Pick<CallAnalysis, 'window' | 'coverage'> & { readonly journeys: readonly JourneyStart[] };
}

export function CoverageStrip({ analysis: { window, coverage, journeys } }: CoverageStripProps) {
  const texts = useCallText();
  // Without bounds there is nothing to measure positions against. The check comes after the hook,
  // since React needs hooks to run in the same order on each render.
  if (window.kind === 'all') return null;
  const ticks = journeyTicks(journeys, window);
  return (
    <div className={styles.strip}>
      {coverage.sources.map((source) => (
        <SourceBar key={source.source} coverage={source} window={window} ticks={ticks.get(source.source)} />
      ))}
      <Legend />
      {coverage.missing.length > 0 && (
        <ul className={styles.missing}>
          {coverage.missing.map((code) => (
            <li key={code}>
              <TriangleAlert size={13} />
              {texts.missing[code]}
            </li>
          ))}
        </ul>
      )}
      <p className="faint">{texts.coverage.periodNote}</p>
    </div>
  );
}

interface SourceBarProps {
  readonly coverage: CoverageSource;
  readonly window: UtcInterval;
  /**
   * Absent for a source without an entry in the tick map; the bar then draws none.
   */
  readonly ticks?: readonly number[];
}

function SourceBar({ coverage, window, ticks = [] }: SourceBarProps) {
  const { coverage: texts, sourceShort } = useCallText();
  const colon = useColon();
  const { source, status, recordsInWindow, requested, latencyTails } = coverage;

  // A period for which `spanOf` gives no span is left out. The start time is the key, so two
  // periods within one list must not start at the same moment.
  function block(period: UtcInterval, kind: 'covered' | 'tail') {
    const span = spanOf(period, window);
    if (!span) return null;
    // Percentages of the bar's width: left 25 and width 50 fill its middle half.
    const style = { left: `${span.left}%`, width: `${span.width}%` };
    return <span key={period.fromUtc} className={styles[kind]} style={style} data-tip={texts[kind]} />;
  }

  // The drawing is 100 units wide and stretched to the bar, so a tick's percentage is its x as
  // well: 25 becomes "M25 0v1", a line of full height at a quarter. Tails come after the covered
  // blocks and so are painted later.
  return (
    <div>
      <div className={styles.source}>
        <b>{sourceShort[source]}</b>
        <Badge tone={STATUS_TONE[status]}>{texts.status[status]}</Badge>
        <span className="faint">
          {texts.inWindow}
          {colon}
          {recordsInWindow} · {texts.latency}
          {colon}
          {texts.latencyText[profileOf(source).latency.note]}
        </span>
      </div>
      <div role="img" aria-label={texts.title} className={styles.bar}>
        {requested.map((period) => block(period, 'covered'))}
        {latencyTails.map((period) => block(period, 'tail'))}
        <svg className={styles.ticks} viewBox="0 0 100 1" preserveAspectRatio="none" aria-hidden>
          <path d={ticks.map((position) => `M${position} 0v1`).join('')} />
        </svg>
      </div>
    </div>
  );
}

function Legend() {
  const { coverage, stats } = useCallText();
  // The bar has no element for a gap: it is what the blocks leave open. Each text also serves as
  // the key of its entry, so the four must differ in every language.
  const entries = [
    [styles.covered, coverage.covered],
    [styles.tail, coverage.tail],
    [styles.gap, coverage.gap],
    [styles.tick, stats.journeys],
  ];
  return (
    <ul className={styles.legend}>
      {entries.map(([swatch, text]) => (
        <li key={text}>
          <span className={swatch} />
          {text}
        </li>
      ))}
    </ul>
  );
}
