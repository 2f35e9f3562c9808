/*
 * Pins down which SIP codes count as technical failures, and how call type texts become a
 * direction and a bot flag for Direct Routing and PSTN calls.
 */
import { expect, it } from 'vitest';
import { drCallType, isTechnicalSipFailure, pstnCallType } from './telephony';

it('tells a technical failure from a call that was not taken', () => {
  const codes = [undefined, 0, 302, 400, 480, 486, 487, 503, 603, 604];
  // A missing code counts as 0 and, like 302, lies below 400; 480, 486, 487 and 603 are ordinary
  // refusals.
  expect(codes.filter((code) => isTechnicalSipFailure(false, code))).toEqual([400, 503, 604]);
  expect([true, undefined].some((success) => isTechnicalSipFailure(success, 503))).toBe(false);
});

it.each([
  ['DR-In Bot', 'inbound', true],
  ['dr_unassigned_in', 'inbound', false],
  ['ByotIn', 'inbound', false],
  ['ByotOutUserTransfer', 'outbound', false],
  ['dr_emergency_out', 'outbound', false],
  ['ByotInUcap', 'inbound', true],
  ['dr_in_ucap', 'inbound', true],
])('reads the Direct Routing call type %s', (text, direction, bot) => {
  expect(drCallType(text)).toEqual({ direction, bot });
});

// A stated direction outranks the text: `user_out` with `Inbound` is inbound. `_in` counts only at
// the end, `_out` anywhere.
it.each([
  ['ucap_in', '', 'inbound', true],
  ['oc_ucap_in', '', 'inbound', true],
  ['user_out_transfer', '', 'outbound', false],
  ['user_in_transfer', '', 'unknown', false],
  ['user_out', 'Inbound', 'inbound', false],
])('reads the PSTN call type %s with direction "%s"', (text, stated, direction, bot) => {
  expect(pstnCallType(text, stated)).toEqual({ direction, bot });
});
