/*
 * Makes a changed, earlier-dated copy of a snapshot, whose comparison with the original can show
 * additions, changes and removals. The edits are made on a deep clone, so the snapshot passed in
 * stays as it was.
 */
import { DAY_MS } from '../../core/clock';
import type { Draft } from '../../core/values';
import type { Snapshot } from '../record';
import { num } from './large/sites';
import { DEMO_DOMAIN } from './sampleNames';

const THIRTY_DAYS_MS = 30 * DAY_MS;

/** How the tenant might have looked a month earlier, so that a sample report has changes to show. */
export function alteredCopy(snapshot: Snapshot): Snapshot {
  const copy = structuredClone(snapshot) as Draft<Snapshot>;
  copy.id = 'sample-previous';
  copy.createdAt = new Date(Date.parse(snapshot.createdAt) - THIRTY_DAYS_MS).toISOString();

  if (copy.users.length > 2) copy.users.splice(1, 1);
  // featureTypes comes before the spread as a fallback for when there is no first user to copy.
  copy.users.push({
    featureTypes: [],
    ...structuredClone(copy.users[0]),
    objectId: 'sample-user-gone',
    displayName: 'Jef Vermeiren (jobstudent)',
    userPrincipalName: `jef.vermeiren@${DEMO_DOMAIN}`,
    lineUri: `tel:${num(0, 299)}`,
  });

  const [queue] = copy.callQueues;
  if (queue) {
    queue.routingMethod = 'Attendant';
    queue.agents.pop();
  }
  if (copy.autoAttendants.length > 1) copy.autoAttendants.pop();
  const [gateway] = copy.gateways;
  if (gateway) gateway.enabled = !gateway.enabled;
  return copy;
}
