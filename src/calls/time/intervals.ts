import { instantOf, utcText } from './instants';

/** Half-open: the start belongs to it, the end does not. */
export interface UtcInterval {
  readonly fromUtc: string;
  readonly toUtc: string;
}

interface Span {
  from: number;
  to: number;
}

/** Sorted, with touching intervals joined; empty, inverted and unreadable ones are dropped. */
export function mergeIntervals(intervals: readonly UtcInterval[]): UtcInterval[] {
  return mergedSpans(intervals).map(intervalOf);
}

/** The gaps that the covered intervals leave in the window, in time order. */
export function subtractIntervals(window: UtcInterval, covered: readonly UtcInterval[]): UtcInterval[] {
  const { from: start, to: end } = spanOf(window);
  const gaps: Span[] = [];
  let cursor = start;
  for (const { from, to } of mergedSpans(covered)) {
    if (from >= end) break;
    if (from > cursor) gaps.push({ from: cursor, to: from });
    cursor = Math.max(cursor, to);
  }
  if (cursor < end) gaps.push({ from: cursor, to: end });
  return gaps.map(intervalOf);
}

function mergedSpans(intervals: readonly UtcInterval[]): Span[] {
  const spans = intervals.map(spanOf).filter(({ from, to }) => to > from);
  const merged: Span[] = [];
  for (const span of spans.sort((left, right) => left.from - right.from)) {
    const last = merged.at(-1);
    if (last && span.from <= last.to) last.to = Math.max(last.to, span.to);
    else merged.push(span);
  }
  return merged;
}

function spanOf({ fromUtc, toUtc }: UtcInterval): Span {
  return { from: instantOf(fromUtc), to: instantOf(toUtc) };
}

function intervalOf({ from, to }: Span): UtcInterval {
  return { fromUtc: utcText(from), toUtc: utcText(to) };
}
