import { bool, list, str } from '../readers';

// An attendant's "CallHandlingAssociations" say which of its call flows answers during which schedule.

export const AFTER_HOURS_TYPE = /after.?hours|^0$/i;
export const HOLIDAY_TYPE = /holiday|feestdag|^1$/i;

/** Schedules by their lower-cased id. */
export type ScheduleIndex = ReadonlyMap<string, unknown>;

export function indexSchedules(items: readonly unknown[]): ScheduleIndex {
  const index = new Map<string, unknown>();
  for (const item of items) {
    const id = str(item, 'Id', 'Identity', 'ScheduleId').toLowerCase();
    if (id) index.set(id, item);
  }
  return index;
}

export function associationsOf(attendant: unknown, type = /(?:)/): unknown[] {
  return list(attendant, 'CallHandlingAssociations').filter((association) => type.test(str(association, 'Type')));
}

/** One that is switched off stays in the tenant without any effect. */
export function isInForce(association: unknown): boolean {
  return bool(association, 'Enabled') !== false;
}

export function associatedFlow(association: unknown, flows: readonly unknown[]): unknown {
  const id = str(association, 'CallFlowId', 'CallFlow').toLowerCase();
  return id ? flows.find((flow) => str(flow, 'Id', 'Identity').toLowerCase() === id) : undefined;
}

/** An attendant brings its schedules along; the tenant's own list may have failed. */
export function associatedSchedule(association: unknown, attendant: unknown, schedules: ScheduleIndex): unknown {
  const id = str(association, 'ScheduleId', 'Id').toLowerCase();
  return indexSchedules(list(attendant, 'Schedules')).get(id) ?? schedules.get(id);
}
