/*
 * Sorts the result texts of auto attendants and call queues into outcome classes, with the target
 * of a transfer where an attendant's text names one. The exported classifiers share `classify`,
 * which normalises the text and looks it up in the table for that kind of result. A text without
 * content gives `undefined`, while one that the table lacks gives `other`, so callers can tell an
 * absent result from an unfamiliar one.
 */
import { entryOf } from '../../../core/values';
import { norm } from '../sourceText';
import type { OutcomeClass } from '../vocabulary';

export type TransferTarget =
  'aa' | 'cq' | 'operator' | 'voicemail' | 'external' | 'user' | 'resourceAccount' | 'agent' | 'self';

export interface ResultRow {
  readonly cls: OutcomeClass;
  readonly target?: TransferTarget;
}

/**
 * One shared row answers for all unlisted texts, so it must stay unchanged.
 */
const OTHER: ResultRow = { cls: 'other' };

/**
 * Keys must be spelled as `norm` leaves them, in lower case with single spaces, or they are never
 * found. Underscores are not turned into spaces: `transferred_to_cq` is listed, but `transferred
 * to cq` comes out as `other`.
 */
export const AA: Readonly<Record<string, ResultRow>> = {
  // The labels of the historical report.
  'terminated (no caller action)': { cls: 'ended-in-aa' },
  'terminated (with caller action)': { cls: 'ended-in-aa' },
  'terminated (disconnected)': { cls: 'ended-in-aa' },
  'terminated (no operator)': { cls: 'failed' },
  'terminated (transfer failed)': { cls: 'failed' },
  'terminated (user)': { cls: 'abandoned' },
  'transferred (aa)': { cls: 'transferred', target: 'aa' },
  'transferred (auto attendant)': { cls: 'transferred', target: 'aa' },
  'transferred (cq)': { cls: 'transferred', target: 'cq' },
  'transferred (call queue)': { cls: 'transferred', target: 'cq' },
  'transferred (operator)': { cls: 'transferred', target: 'operator' },
  'transferred (voicemail)': { cls: 'voicemail', target: 'voicemail' },
  'transferred (external)': { cls: 'transferred', target: 'external' },
  'transferred (user)': { cls: 'transferred', target: 'user' },
  'transferred (ra)': { cls: 'transferred', target: 'resourceAccount' },
  'transferred (agent)': { cls: 'transferred', target: 'agent' },
  other: { cls: 'other' },
  // The values of the call-flow data.
  failed_to_establish_media: { cls: 'failed' },
  failover_to_operator: { cls: 'transferred', target: 'operator' },
  oaa_chain_too_long: { cls: 'failed' },
  oaa_session_too_long: { cls: 'failed' },
  service_declined: { cls: 'failed' },
  service_terminated: { cls: 'ended-in-aa' },
  terminated_automatic_selection: { cls: 'ended-in-aa' },
  terminated_no_operator: { cls: 'failed' },
  terminated_transfer_failed: { cls: 'failed' },
  transfer_in_progress: { cls: 'transferred', target: 'aa' },
  transferred_to_operator: { cls: 'transferred', target: 'operator' },
  transferred_to_cq: { cls: 'transferred', target: 'cq' },
  transferred_to_receptionist: { cls: 'transferred', target: 'operator' },
  transferred_to_self: { cls: 'transferred', target: 'self' },
  transferred_to_shared_voicemail: { cls: 'voicemail', target: 'voicemail' },
  transferred_to_user: { cls: 'transferred', target: 'user' },
  unknown: { cls: 'other' },
  user_terminated: { cls: 'abandoned' },
};

/**
 * Two spellings of one outcome, such as `timed out` and `timed_out`, need a key each. The values
 * are bare classes, not rows, which is why `classifyCqResult` falls back on a string.
 */
export const CQ: Readonly<Record<string, OutcomeClass>> = {
  'agent answered': 'agent-answered',
  abandoned: 'abandoned',
  overflowed: 'overflow',
  'timed out': 'timeout',
  'no agents': 'no-agents',
  other: 'other',
  agent_joined_conference: 'agent-answered',
  transferred_to_agent: 'agent-answered',
  transferred_to_callback_caller: 'agent-answered',
  callback_call_timed_out: 'timeout',
  overflown: 'overflow',
  timed_out: 'timeout',
  no_agent: 'no-agents',
  error: 'failed',
  failed: 'failed',
  declined: 'other',
  disconnected: 'other',
  invalid: 'other',
};

/**
 * `forward` carries no target: the action says that the call was passed on, but not to whom.
 */
export const CQ_FINAL: Readonly<Record<string, ResultRow>> = {
  disconnect: { cls: 'other' },
  disconnect_with_busy: { cls: 'other' },
  failed_to_accept_call: { cls: 'failed' },
  forward: { cls: 'transferred' },
  shared_voicemail: { cls: 'voicemail' },
  voicemail: { cls: 'voicemail' },
  other: { cls: 'other' },
};

export function classifyAaResult(text?: string): ResultRow | undefined {
  return classify(AA, text, OTHER);
}

export function classifyCqResult(text?: string): OutcomeClass | undefined {
  return classify(CQ, text, 'other');
}

export function classifyCqFinalAction(text?: string): ResultRow | undefined {
  return classify(CQ_FINAL, text, OTHER);
}

function classify<Row>(table: Readonly<Record<string, Row>>, text: string | undefined, unlisted: Row): Row | undefined {
  // Undefined and empty texts skip `norm`, and a blank one such as ` ` normalises to an empty key;
  // all of them end as `undefined`.
  const key = text && norm(text);
  // Plain indexing would also find inherited members, so `constructor` would answer with a
  // function; through `entryOf` it ends as `unlisted`.
  return key ? (entryOf(table, key) ?? unlisted) : undefined;
}
