import { type AuxiliaryCollectorName, type CollectorName, COLLECTORS as SNAPSHOT_COLLECTORS } from '../snapshot/record';

/** The rows of the appendix's status table: the tenant first, and the schedules with their attendants. */
export const COLLECTORS: readonly (CollectorName | AuxiliaryCollectorName)[] = [
  'tenant',
  ...SNAPSHOT_COLLECTORS.flatMap((name) => (name === 'autoAttendants' ? ([name, 'schedules'] as const) : [name])),
];
