import { instantOf } from '../../time/instants';
import type { CallJourney } from '../correlation/record';
import type { OutcomeClass } from '../vocabulary';

export const UNANSWERED: ReadonlySet<OutcomeClass> = new Set([
  'abandoned',
  'timeout',
  'no-agents',
  'not-connected',
  'overflow',
]);

/** After these, certainly nobody spoke with the caller. */
const UNHEARD: ReadonlySet<OutcomeClass> = new Set([...UNANSWERED, 'voicemail', 'ended-in-aa', 'failed']);

const NEVER = Number.NEGATIVE_INFINITY;

export interface CallbackCandidate {
  readonly journeyId: string;
  readonly number: string;
  /** Empty when the journey has no start. */
  readonly startUtc: string;
  readonly outcome: OutcomeClass;
}

export interface CallbackList {
  readonly candidates: readonly CallbackCandidate[];
  /** How many unanswered journeys were left out, by reason. */
  readonly excluded: Readonly<Record<'masked' | 'unknownCaller' | 'notNumber' | 'contactedLater', number>>;
}

/** The unanswered callers with a whole number who were not in touch later on, whether in these journeys or in any other. */
export function callbackCandidates(
  journeys: readonly CallJourney[],
  allJourneys: readonly CallJourney[] = journeys,
): CallbackList {
  // The customer's own call to a busy line has nobody to call back.
  const missed = journeys.filter(
    ({ outcome, legs }) => UNANSWERED.has(outcome.cls) && legs[0]?.direction !== 'outbound',
  );
  const lastContact = lastContactWith(missed, allJourneys);
  const candidates: CallbackCandidate[] = [];
  const excluded = { masked: 0, unknownCaller: 0, notNumber: 0, contactedLater: 0 };
  for (const { id, caller, startUtc = '', outcome } of missed) {
    if (!caller) excluded.unknownCaller++;
    else if (caller.sourceMasked) excluded.masked++;
    else if (caller.kind !== 'phone' || !caller.e164) excluded.notNumber++;
    else if ((lastContact.get(caller.value) ?? NEVER) > instantOf(startUtc)) excluded.contactedLater++;
    else candidates.push({ journeyId: id, number: caller.value, startUtc, outcome: outcome.cls });
  }
  return { candidates, excluded };
}

/** When somebody last spoke with each of these callers, as far as that was after the first of their calls. */
function lastContactWith(missed: readonly CallJourney[], journeys: readonly CallJourney[]): Map<string, number> {
  const lastContact = new Map<string, number>();
  const callers = new Set(missed.flatMap(({ caller }) => caller?.value ?? []));
  if (callers.size === 0) return lastContact;
  const firstMissed = missed.reduce((first, { startUtc = '' }) => (startUtc < first ? startUtc : first), '~');
  const unheard = new Set(journeys.filter(({ outcome }) => UNHEARD.has(outcome.cls)).map(({ id }) => id));
  for (const journey of journeys) {
    const { outcome, startUtc = '' } = journey;
    if (startUtc <= firstMissed || (outcome.cls !== 'agent-answered' && outcome.cls !== 'connected')) continue;
    const reached = numbersOf(journey).filter((number) => callers.has(number));
    if (reached.length === 0 || heardOnlyAnApp(journey, unheard)) continue;
    const start = instantOf(startUtc);
    for (const number of reached) {
      if (start > (lastContact.get(number) ?? NEVER)) lastContact.set(number, start);
    }
  }
  return lastContact;
}

/** A trunk only tells that a voice app accepted the call. Without its call flow, an agent may have answered after all. */
function heardOnlyAnApp({ answers, candidates }: CallJourney, unheard: ReadonlySet<string>): boolean {
  return (
    answers.length > 0 &&
    answers.every(({ kind }) => kind === 'service') &&
    candidates.length > 0 &&
    candidates.every(({ journeyId }) => unheard.has(journeyId))
  );
}

/** Of a PSTN row both: one is the other side's, and the row does not say which. Excel may have dropped their plus. */
function numbersOf({ caller, dialed, legs }: CallJourney): string[] {
  const { callerId, destination } = legs[0]?.pstnNumbers ?? {};
  return [caller, dialed, callerId, destination].flatMap((party) => party?.value.replace(/^(?=\d)/, '+') ?? []);
}
