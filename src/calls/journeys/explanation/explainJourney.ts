/*
 * Builds the explanation in reading order: why the legs belong together, who called, then the legs
 * with the gaps before them, and last the remarks on the whole. The legs' lines are appended
 * straight to the shared list, while the returned counts of facts decide whether the explanation
 * admits that it has too little.
 */
import { assertNever } from '../../../core/values';
import type { CallJourney } from '../correlation/record';
import { explainLeg } from './explainLeg';
import { type ExplanationLine, lineOf } from './line';

/** Says why the journey is believed to have gone as it did. Of a masked journey, it names nobody either. */
export function explainJourney(journey: CallJourney): ExplanationLine[] {
  const lines = [groupingLine(journey), ...callerLines(journey)];
  let expected = 1;
  let facts = 0;
  for (const leg of journey.legs) {
    // Legs 3 and 5 give the gaps 1 to 2 and 4 to 4. A leg without a number leaves the expectation
    // as it was.
    if (leg.index !== undefined) {
      if (leg.index > expected) lines.push(lineOf('missing-leg', { from: expected, to: leg.index - 1 }, 'unknown'));
      expected = leg.index + 1;
    }
    facts += explainLeg(leg, lines);
  }
  if (journey.provisional) lines.push(lineOf('provisional'));
  // Gaps and bare results do not count as facts, so even a list with several lines can end this
  // way.
  if (facts === 0) lines.push(lineOf('insufficient', {}, 'unknown'));
  return lines;
}

function groupingLine(journey: CallJourney): ExplanationLine {
  const { basis, evidence, idType = '', ambiguous } = journey.grouping;
  const legs = journey.legs.length;
  // Comes before the basis, since an ambiguous single row would otherwise read as an observed
  // `grouping-single`.
  if (ambiguous) return lineOf('grouping-ambiguous', {}, 'unknown');
  switch (basis) {
    case 'call-identifier':
      return lineOf('grouping-identifier', { type: idType, legs }, evidence);
    case 'start-time':
      return lineOf('grouping-start-time', { legs }, 'inferred');
    case 'dr-correlation-id':
      return lineOf('grouping-correlation', { legs }, evidence);
    case 'dr-shared-correlation-id':
      return lineOf('grouping-shared', { legs }, evidence);
    case 'graph-call-record':
      return lineOf('grouping-call-record', { sessions: legs });
    case 'single-record':
      return lineOf('grouping-single');
    default:
      // A basis added without a case of its own fails to compile here.
      return assertNever(basis);
  }
}

function callerLines({ caller, flags }: CallJourney): ExplanationLine[] {
  if (caller) {
    const { display, value, field, sourceMasked } = caller;
    return [lineOf(sourceMasked ? 'caller-masked' : 'caller-known', { value: display ?? value, field })];
  }
  // A PSTN row does name the caller's number; it only does not say which of its two that is.
  return flags.includes('pstn-roles-ambiguous') ? [] : [lineOf('caller-unknown', {}, 'unknown')];
}
