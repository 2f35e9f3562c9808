import { compareText } from '../../../core/text';
import type { CallLeg } from '../legs/record';

export function beganAt(leg: CallLeg): string | undefined {
  return leg.inviteUtc ?? leg.startUtc;
}

function endedAt(leg: CallLeg): string | undefined {
  return leg.endUtc ?? leg.failureUtc;
}

/** By leg number, the legs without one last; then by time. A call that is forwarded at once comes in before it goes out. */
export function legOrder(a: CallLeg, b: CallLeg): number {
  if (a.index === b.index) {
    const cameIn = (leg: CallLeg) => Number(leg.direction === 'inbound');
    return compareText(beganAt(a) ?? '', beganAt(b) ?? '') || cameIn(b) - cameIn(a);
  }
  return (a.index ?? Number.POSITIVE_INFINITY) < (b.index ?? Number.POSITIVE_INFINITY) ? -1 : 1;
}

/** In leg order the legs without a number come last, so each numbered leg follows a numbered one. */
export function followsGap(legs: readonly CallLeg[], at: number): boolean {
  const index = legs[at]?.index;
  return index !== undefined && index - (legs[at - 1]?.index ?? 0) > 1;
}

/** Stored times have one fixed form, so they compare as texts. */
export function timeSpan(legs: readonly CallLeg[]): { startUtc?: string; endUtc?: string } {
  let startUtc: string | undefined;
  let endUtc: string | undefined;
  for (const leg of legs) {
    const began = beganAt(leg);
    const ended = endedAt(leg);
    if (began && (!startUtc || began < startUtc)) startUtc = began;
    if (ended && (!endUtc || ended > endUtc)) endUtc = ended;
  }
  return { startUtc, endUtc };
}

/** A leg that starts just as another ends does not overlap it. */
export function overlaps(legs: readonly CallLeg[]): boolean {
  if (legs.length < 2) return false;
  const spans = legs
    .map((leg) => ({ from: Date.parse(beganAt(leg) ?? ''), to: Date.parse(endedAt(leg) ?? '') }))
    .filter(({ from, to }) => to > from)
    .sort((a, b) => a.from - b.from);
  return spans.some(({ from }, at) => from < (spans[at - 1]?.to ?? from));
}
