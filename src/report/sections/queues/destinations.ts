import { normalizePhone } from '../../../core/text';
import { destName } from '../../../markup/codeLabels';
import { RL } from '../../../markup/language';
import { isMasking, maskDestination, maskNumbers } from '../../../markup/masking';
import { standsForNoName } from '../../../snapshot/targetText';

const ARROW = ' → ';

/** Where a queue passes a call on to, as the report may show it. */
export function destinationText(destination?: string): string {
  const name = normalizePhone(destName(destination));
  if (!isMasking() || standsForNoName(name, RL())) return name;
  const masked = maskDestination(name);
  // A number may also stand among words.
  return masked === name ? maskNumbers(name) : masked;
}

/** A queue's note, "No answer after 2 min → voicemail Ann Peeters", with its destination masked and our own words kept. */
export function maskedNote(note: string): string {
  if (!isMasking() || !note.includes(ARROW)) return maskNumbers(note);
  const start = note.indexOf(ARROW) + ARROW.length;
  return note.slice(0, start) + maskedOutcome(note.slice(start));
}

function maskedOutcome(outcome: string): string {
  const { queueVoicemail, unknown } = RL().flow;
  // In French, shared voicemail begins like the voicemail of a person.
  if (outcome === unknown || standsForNoName(outcome, RL())) return outcome;
  const lead = outcome.startsWith(`${queueVoicemail} `) ? `${queueVoicemail} ` : '';
  return lead + destinationText(outcome.slice(lead.length));
}
