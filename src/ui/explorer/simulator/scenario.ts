/*
 * Holds the user's choices for a simulated call and turns them into a run of the simulator.
 * firstScenario gives the starting choices, with the moment in the same text form that play later
 * parses back into a date.
 */
import { twoDigits } from '../../../core/clock';
import type { Lang } from '../../../core/languages';
import { localClock } from '../../../models/schedule/wallClock';
import type { Snapshot } from '../../../snapshot/record';
import type { EntryPoint, SimResult } from './engine/record';
import { simulateCall } from './engine/simulateCall';

export const QUEUE_OUTCOMES = ['both', 'answers', 'nobody'] as const;

/** What the user has chosen. */
export interface Scenario {
  /** The id of an entry point. */
  readonly entry: string;
  /** The text of the date-time field, in this computer's time. */
  readonly moment: string;
  readonly keys: readonly string[];
  readonly outcome: (typeof QUEUE_OUTCOMES)[number];
}

/**
 * An id that is not among the entries falls back to the first entry, and an empty list gives ''.
 * play answers nothing for that.
 */
export function firstScenario(entries: readonly EntryPoint[], wanted: string | undefined): Scenario {
  const entry = entries.find(({ id }) => id === wanted) ?? entries[0];
  return { entry: entry?.id ?? '', moment: toLocalInput(new Date()), keys: [], outcome: 'both' };
}

export function toLocalInput(date: Date): string {
  const { year, month, day, hour, minute } = localClock(date);
  const calendarDay = [String(year).padStart(4, '0'), twoDigits(month), twoDigits(day)].join('-');
  return `${calendarDay}T${twoDigits(hour)}:${twoDigits(minute)}`;
}

/** Nothing while the moment is incomplete. */
export function play(
  snapshot: Snapshot,
  { entry, moment, keys, outcome }: Scenario,
  lang: Lang,
): SimResult | undefined {
  // A date-time text without an offset is read as local time, which matches toLocalInput. An
  // incomplete text gives an invalid date, whose time is NaN.
  const at = new Date(moment);
  if (!entry || Number.isNaN(at.getTime())) return undefined;
  // Leaving assume undefined makes a queue report both outcomes; 'answers' and 'nobody' settle it
  // as true or false.
  const assume = outcome === 'both' ? undefined : { agentsAvailable: outcome === 'answers' };
  return simulateCall(snapshot, { entry, at, keys, lang, assume });
}
