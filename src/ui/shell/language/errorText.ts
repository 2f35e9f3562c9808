import { messageOf } from '../../../core/text';

const BRIDGE_PREFIX = /^Error invoking remote method '[^']*': (?:Error: )?/;

/** The message of a failed operation as the user should see it. */
export function errorText(error: unknown): string {
  return messageOf(error).replace(BRIDGE_PREFIX, '');
}
