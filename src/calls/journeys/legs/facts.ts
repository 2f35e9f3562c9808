/*
 * Turns single texts of a row into the facts that a leg holds: durations, connectivity, outcomes
 * and SIP details. A converter that finds nothing usable returns undefined, and `present` drops
 * those results, so callers can list candidate facts without testing each one.
 */
import { entryOf } from '../../../core/values';
import type { RecordValues } from '../../dataset/record';
import { fitted } from '../fitted';
import { remembered } from '../remembered';
import { parseSuccess } from '../results/telephony';
import { clean, num } from '../sourceText';
import type { OutcomeClass, OutcomeScope } from '../vocabulary';
import type { LegConnectivity, LegDuration, LegOutcome, LegTechnical } from './record';

/**
 * Keys are in lower case without spaces because `connectivityOf` brings the text to that form
 * before looking it up.
 */
const CONNECTIVITY: Readonly<Record<string, LegConnectivity['value']>> = {
  directrouting: 'DirectRouting',
  callingplan: 'CallingPlan',
  operatorconnect: 'OperatorConnect',
  teamsphonemobile: 'TeamsPhoneMobile',
  acscall: 'Web',
};

/** The facts that a row does give. */
export function present<Fact>(...facts: (Fact | undefined)[]): Fact[] {
  return fitted(facts.filter((fact) => fact !== undefined));
}

export function duration(
  kind: LegDuration['kind'],
  text: string | undefined,
  field: string,
  suppliedBy?: LegDuration['suppliedBy'],
): LegDuration | undefined {
  const seconds = num(text);
  // Tested against undefined, not for truth, so a duration of 0 seconds is kept.
  if (seconds === undefined) return undefined;
  return suppliedBy ? { kind, seconds, field, suppliedBy } : { kind, seconds, field };
}

export const connectivityOf = remembered((text): LegConnectivity | undefined => {
  const raw = clean(text);
  if (!raw) return undefined;
  // "Direct Routing" becomes `directrouting` and is found as `DirectRouting`. Text outside the
  // table is kept in `raw` under `Unknown`, whereas empty text gives no connectivity.
  const value = entryOf(CONNECTIVITY, raw.replace(/\s/g, '').toLowerCase()) ?? 'Unknown';
  return { value, raw, evidence: 'observed' };
});

export function legOutcome(
  cls: OutcomeClass | undefined,
  raw: string | undefined,
  field: string,
  scope: OutcomeScope,
): LegOutcome | undefined {
  return cls && raw ? { cls, raw, field, scope, evidence: 'observed' } : undefined;
}

export const successOutcome = remembered((text): LegOutcome | undefined => {
  const success = parseSuccess(text);
  // Three cases: "No" gives `not-connected` with "No" as its raw text, a success gives
  // `connected`, and text that cannot be read gives no outcome instead of a failure.
  return success === undefined
    ? undefined
    : legOutcome(success ? 'connected' : 'not-connected', text, 'success', 'leg');
});

export function sipDetails(values: RecordValues): LegTechnical {
  return {
    sbcFqdn: values.sbcFqdn,
    finalSipCode: num(values.finalSipCode),
    finalSubcode: num(values.finalSubcode),
    phrase: values.finalSipPhrase,
    success: parseSuccess(values.success),
  };
}
