import { norm } from '../core/text';
import { entryOf } from '../core/values';
import { mapQueueAction, mapRoutingMethod } from '../snapshot/parsing/codes';
import { GUID_RE } from '../snapshot/parsing/readers';
import { RL } from './language';

/** A Windows time-zone id as a reader would say it. */
export function friendlyTimeZone(id?: string): string {
  if (!id) return '';
  const key = norm(id);
  if (key === 'utc') return 'UTC';
  return entryOf(RL().timeZones, key) ?? id.replace(/ Standard Time$/i, '');
}

/** In the report language, whichever that is: the start of a phrase that the destination ends. */
export function dutchQueueAction(action?: string): string {
  if (!action) return '';
  return entryOf(RL().queueAction, mapQueueAction(action)) ?? action.toLowerCase();
}

/** In the report language, whichever that is. */
export function dutchRouting(method?: string): string {
  if (!method) return '—';
  return entryOf(RL().routingLong, mapRoutingMethod(method)) ?? method;
}

export function durationText(seconds?: number | null): string {
  return seconds === undefined || seconds === null ? '' : RL().duration(seconds);
}

/** A destination that still holds an id could not be resolved to a name. */
export function destName(destination?: string): string {
  if (!destination) return '';
  return GUID_RE.test(destination) ? RL().unknownDestination : destination;
}
