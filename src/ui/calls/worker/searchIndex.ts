import type { CallJourney } from '../../../calls/journeys/correlation/record';
import type { CallTexts } from '../../../calls/texts/callTexts';
import { searchText } from './journeyFilter';

/** Few enough not to keep a question waiting. */
const SLICE = 2000;

export interface SearchIndex {
  textOf(journey: CallJourney, position: number): string;
  /** Stops the work ahead, for an index that has been replaced. */
  drop(): void;
}

/** Makes each search text once: when it is asked for, or between questions, so that the first keystroke finds it ready. */
export function searchIndex(journeys: readonly CallJourney[], mask: boolean, texts: CallTexts): SearchIndex {
  const made = new Array<string | undefined>(journeys.length).fill(undefined);
  let timer = setTimeout(() => workAhead(0));

  function textOf(journey: CallJourney, position: number): string {
    made[position] ??= searchText(journey, mask, texts);
    return made[position];
  }

  function workAhead(from: number): void {
    for (const [at, journey] of journeys.slice(from, from + SLICE).entries()) textOf(journey, from + at);
    if (from + SLICE < journeys.length) timer = setTimeout(() => workAhead(from + SLICE));
  }

  return { textOf, drop: () => clearTimeout(timer) };
}
