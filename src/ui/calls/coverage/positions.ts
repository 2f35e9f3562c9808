import type { CallJourney } from '../../../calls/journeys/correlation/record';
import type { SourceId } from '../../../calls/sources/profile';
import { instantOf } from '../../../calls/time/instants';
import type { UtcInterval } from '../../../calls/time/intervals';
import { groupBy } from '../../../core/collections';
import { clamp } from '../../../core/numbers';

/** In per cent of the window. */
export interface Span {
  readonly left: number;
  readonly width: number;
}

export type JourneyStart = Pick<CallJourney, 'startUtc' | 'sources'>;

const MIN_WIDTH = 0.4;

function positionsIn(window: UtcInterval): (utc: string | undefined) => number {
  const start = instantOf(window.fromUtc);
  const length = Math.max(instantOf(window.toUtc) - start, 1);
  return (utc) => clamp(((instantOf(utc) - start) / length) * 100, 0, 100);
}

/** Nothing for a period outside the window, which must not look like a covered edge. */
export function spanOf(period: UtcInterval, window: UtcInterval): Span | undefined {
  const position = positionsIn(window);
  const left = position(period.fromUtc);
  const right = position(period.toUtc);
  if (right === 0 || left === 100) return undefined;
  return { left, width: Math.max(right - left, MIN_WIDTH) };
}

/** Per source, where its journeys start, in per cent of the window. */
export function journeyTicks(journeys: readonly JourneyStart[], window: UtcInterval): Map<SourceId, number[]> {
  const position = positionsIn(window);
  const bySource = groupBy(journeys, ({ startUtc, sources }) => (startUtc ? sources[0] : undefined));
  return new Map(Array.from(bySource, ([source, own]) => [source, own.map(({ startUtc }) => position(startUtc))]));
}
