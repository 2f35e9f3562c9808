import { mapRoutingMethod } from './parsing/codes';
import type { CallQueue } from './record';

/** Whether only agents who are available get calls. Longest idle always works so, whatever the queue's own switch says. */
export function goesByPresence({ routingMethod, presenceBasedRouting }: CallQueue): boolean | undefined {
  return mapRoutingMethod(routingMethod) === 'LongestIdle' || presenceBasedRouting;
}
