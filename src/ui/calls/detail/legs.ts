/*
 * Numbers the legs of a journey and words their connectivity, technical facts and identifiers for
 * the sections that show them.
 */
import type { CallLeg, LegIdentifier } from '../../../calls/journeys/legs/record';
import type { LogicTexts } from '../../../core/messages/logic';
import { codeText } from '../../../snapshot/codeText';

export interface NumberedLeg {
  readonly leg: CallLeg;
  readonly number: number;
}

/** Numbered before any are left out, so that a leg has the same number everywhere. */
export function numberedLegs(legs: readonly CallLeg[]): NumberedLeg[] {
  // A leg's own index wins, even when it is 0; otherwise the third leg in the list becomes 3.
  return legs.map((leg, position) => ({ leg, number: leg.index ?? position + 1 }));
}

export function connectivityText({ connectivity }: Pick<CallLeg, 'connectivity'>, logic: LogicTexts): string {
  const text = codeText(connectivity?.value, logic);
  // Only this value has its raw source text appended.
  return connectivity?.value === 'OperatorConnect' ? `${text} · ${connectivity.raw}` : text;
}

/** Empty for a leg that names neither an SBC nor a SIP result. */
export function technicalFacts({ technical = {} }: Pick<CallLeg, 'technical'>, logic: LogicTexts): string[] {
  const { sbcFqdn, finalSipCode, finalSubcode, phrase = '', mediaBypass } = technical;
  const facts: string[] = [];
  if (sbcFqdn) facts.push(`SBC ${sbcFqdn}`);
  if (finalSipCode !== undefined) {
    const subcode = finalSubcode === undefined ? '' : ` / ${finalSubcode}`;
    // Without a phrase the template ends in a space, which trimEnd removes: code 503 alone gives
    // "SIP 503".
    facts.push(`SIP ${finalSipCode}${subcode} ${phrase}`.trimEnd());
  }
  // Media bypass only supplements other facts and never makes a row by itself.
  if (facts.length > 0 && mediaBypass !== undefined)
    facts.push(`Media bypass: ${codeText(String(mediaBypass), logic)}`);
  return facts;
}

export function shortId({ type, value }: LegIdentifier, mask: boolean): string {
  // Source row ids are exempt from masking and fall through to the length limit of 24.
  if (mask && type !== 'sourceRow') return `${value.slice(0, 8)}…`;
  return value.length > 24 ? `${value.slice(0, 24)}…` : value;
}
