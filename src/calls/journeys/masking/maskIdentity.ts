/*
 * Masks a party by its kind, either as one text to show or as a copy of the whole party. Both ways
 * go through `maskedText`, so a screen text and a stored copy follow the same rules.
 */
import { maskEmail } from '../../../markup/masking';
import type { CallParty, PartyKind } from '../legs/record';
import { maskPerson, maskPhone, maskSomebody, maskUsername } from './textRules';

/** The text to show for a party. */
export function maskIdentityValue(party: CallParty | undefined, on: boolean): string {
  if (!party) return '';
  return on ? maskedText(party.kind, party.value, party.display) : (party.display ?? party.value);
}

export function maskIdentity(party: CallParty, on: boolean): CallParty;
export function maskIdentity(party: CallParty | undefined, on: boolean): CallParty | undefined;
export function maskIdentity(party: CallParty | undefined, on: boolean): CallParty | undefined {
  if (!on || !party) return party;
  const { kind, value, display } = party;
  const masked = { ...party, value: maskedText(kind, value) };
  // The copy still holds the clear display name at this point, so it has to be overwritten.
  if (display) masked.display = maskedText(kind, value, display);
  return masked;
}

function maskedText(kind: PartyKind, value: string, display?: string): string {
  switch (kind) {
    case 'phone':
      return maskPhone(value);
    case 'user':
      // A user without an address or id has the name as value.
      return display ? maskPerson(display) : maskSomebody(value);
    case 'agentUsername':
      return maskUsername(value);
    case 'resourceAccount':
      return display || maskEmail(value);
    default:
      // Five digits in a row count as a number: "call-12345" becomes "call-12***", while
      // "anonymous" stays.
      return !value.includes('@') && /\d{5}/.test(value) ? maskPhone(value) : maskEmail(value);
  }
}
