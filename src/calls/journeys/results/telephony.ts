/*
 * Turns the telephony texts of a call into typed values: success or not, and the direction and bot
 * flag of a call type. Texts are first brought into one spelling by `norm` and then matched
 * against fixed words or patterns. A success that matches nothing becomes `undefined`, a direction
 * `unknown`.
 */
import { remembered } from '../remembered';
import { norm } from '../sourceText';

export type CallDirection = 'inbound' | 'outbound' | 'unknown';

export interface CallType {
  readonly direction: CallDirection;
  /** The Teams side of the call is a resource account. */
  readonly bot: boolean;
}

const YES = new Set(['yes', 'true', 'success', 'ja', 'waar', 'oui', 'vrai', '1']);
/**
 * `attempt` counts as no success.
 */
const NO = new Set(['no', 'false', 'attempt', 'nee', 'onwaar', 'non', 'faux', '0']);

/** Unavailable, busy, cancelled and declined: the network did its job, the people did not meet. */
const ORDINARY_REFUSALS = new Set([480, 486, 487, 603]);

export function parseSuccess(text = ''): boolean | undefined {
  const word = norm(text);
  if (YES.has(word)) return true;
  return NO.has(word) ? false : undefined;
}

/**
 * Only an explicit false can be a failure, not an undefined success. A missing code becomes 0,
 * which is below 400.
 */
export function isTechnicalSipFailure(success?: boolean, code = 0): boolean {
  return success === false && Number.isFinite(code) && code >= 400 && !ORDINARY_REFUSALS.has(code);
}

export const drCallType = remembered((callType): CallType => {
  // `DR-In Bot` becomes `dr_in_bot`, which starts with `dr_in` and ends with `_bot`.
  const key = norm(callType).replace(/[ -]/g, '_');
  return { direction: drDirection(key), bot: /(?:_bot|ucap)$/.test(key) };
});

function drDirection(key: string): CallDirection {
  // `dr_unassigned_in` needs its own test because it does not start with `dr_in`.
  if (key.startsWith('dr_in') || key === 'dr_unassigned_in' || key.startsWith('byotin')) return 'inbound';
  if (key.startsWith('dr_out') || key === 'dr_emergency_out' || key.startsWith('byotout')) return 'outbound';
  return 'unknown';
}

export function pstnCallType(callType = '', direction = ''): CallType {
  const key = norm(callType);
  return { direction: pstnDirection(key, norm(direction)), bot: /^(?:oc_)?ucap/.test(key) };
}

function pstnDirection(key: string, stated: string): CallDirection {
  // The call type is consulted only when the stated direction settles nothing.
  if (stated.startsWith('in')) return 'inbound';
  if (stated.startsWith('out')) return 'outbound';
  if (key.endsWith('_in')) return 'inbound';
  return key.includes('_out') ? 'outbound' : 'unknown';
}
