import type { PstnGateway } from '../../../snapshot/record';

/** Each with the keys of its texts. */
const STATES = {
  off: { tone: 'fail', line: 'sbcDisabled', badge: 'sbcOff' },
  unwatched: { tone: 'warn', line: 'sbcNoOptions', badge: 'sbcWarn' },
  enabled: { tone: 'ok', line: undefined, badge: 'sbcEnabled' },
} as const;

/** A flag that was not collected counts as on. */
export function gatewayState({ enabled, sendSipOptions }: PstnGateway) {
  if (enabled === false) return STATES.off;
  return sendSipOptions === false ? STATES.unwatched : STATES.enabled;
}
