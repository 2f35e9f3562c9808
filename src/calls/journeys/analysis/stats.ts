/*
 * Tallies a list of journeys in one pass. The counters overlap: one journey can be provisional,
 * ambiguous and a technical failure at once, so they do not add up to the total.
 */
import type { Draft } from '../../../core/values';
import type { CallJourney } from '../correlation/record';
import type { OutcomeClass } from '../vocabulary';

export interface JourneyStats {
  readonly journeys: number;
  readonly legs: number;
  /** Only the classes that occur, in order of first occurrence. */
  readonly byOutcome: Readonly<Partial<Record<OutcomeClass, number>>>;
  readonly answeredByKnownAgent: number;
  readonly technicalFailures: number;
  readonly provisional: number;
  readonly ambiguous: number;
}

export function statsOf(journeys: readonly CallJourney[]): JourneyStats {
  const stats: Draft<JourneyStats> = {
    journeys: journeys.length,
    legs: 0,
    byOutcome: {},
    answeredByKnownAgent: 0,
    technicalFailures: 0,
    provisional: 0,
    ambiguous: 0,
  };
  for (const { legs, outcome, answers, flags, provisional } of journeys) {
    stats.legs += legs.length;
    // A class gets its entry when it first occurs, so a reader must take an absent one as 0.
    stats.byOutcome[outcome.cls] = (stats.byOutcome[outcome.cls] ?? 0) + 1;
    // Counts journeys, not answers: two named agents in one journey add 1. A human answer without
    // a name adds nothing.
    if (answers.some(({ kind, who }) => kind === 'human' && who)) stats.answeredByKnownAgent++;
    if (flags.includes('technical-failure')) stats.technicalFailures++;
    if (provisional) stats.provisional++;
    if (flags.includes('ambiguous-group')) stats.ambiguous++;
  }
  return stats;
}
