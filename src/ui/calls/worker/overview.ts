/*
 * Puts together the summary of a window from its analysis. Filter choices and callbacks are added,
 * and the full journeys give way to a thinned list of starts, which spares the page their details.
 */
import { type CallAnalysis, countsTwice, showsDemoData } from '../../../calls/journeys/analysis/analyze';
import { callbackCandidates } from '../../../calls/journeys/analysis/callbacks';
import type { CallJourney } from '../../../calls/journeys/correlation/record';
import { instantOf } from '../../../calls/time/instants';
import { indexBy } from '../../../core/collections';
import type { JourneyStart } from '../coverage/positions';
import { filterChoices } from './journeyFilter';
import type { WindowOverview } from './protocol';

/** About one for each pixel of the coverage strip. */
const TICK_PLACES = 1000;

export function overviewOf(analysis: CallAnalysis, allJourneys: readonly CallJourney[]): WindowOverview {
  // The analysis is spread first, so that `journeys` and `demo` below replace its own fields.
  return {
    ...analysis,
    ...filterChoices(analysis.journeys),
    callbacks: callbackCandidates(analysis.journeys, allJourneys),
    journeys: visibleStarts(analysis),
    demo: showsDemoData(analysis),
    countsTwice: countsTwice(analysis),
  };
}

function visibleStarts({ journeys, window }: CallAnalysis): JourneyStart[] {
  if (window.kind === 'all') return [];
  // A window of 24 hours gives places of 86.4 seconds.
  const step = (instantOf(window.toUtc) - instantOf(window.fromUtc)) / TICK_PLACES;
  // The key joins the first source and the place, so two journeys of one source that start within
  // the same place share a tick, while different sources keep their own.
  const byPlace = indexBy(
    journeys,
    ({ sources, startUtc }) => `${sources[0]} ${Math.floor(instantOf(startUtc) / step)}`,
  );
  return Array.from(byPlace.values(), ({ startUtc, sources }) => ({ startUtc, sources }));
}
