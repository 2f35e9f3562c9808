import type { Snapshot } from '../snapshot/record';

/** Of its users and agents. A snapshot of an older version may lack a list. */
export function namesOfPeople({ users = [], callQueues = [] }: Partial<Snapshot>): string[] {
  return [...users, ...callQueues.flatMap(({ agents = [] }) => agents)].flatMap(({ displayName }) => displayName || []);
}
