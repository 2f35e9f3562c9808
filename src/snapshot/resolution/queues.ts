/*
 * Replaces the codes and ids of a call queue by readable values, in place: its routing method, the
 * action and target of each rule, and its agents. Names of targets come from the directory; agents
 * are also looked up in the user list, which supplies their proper UPN.
 */
import type { Draft } from '../../core/values';
import { mapQueueAction, mapRoutingMethod } from '../parsing/codes';
import { extractGuid, GUID_RE } from '../parsing/readers';
import { QUEUE_RULES } from '../queueRules';
import type { CallQueue, QueueAgent, VoiceUser } from '../record';
import { firstMatchBy } from './firstMatch';
import { type NameDirectory, prettyTarget } from './nameDirectory';

export type UserFinder = (objectId: string | undefined, userPrincipalName: string) => VoiceUser | undefined;

export function userFinder(users: readonly VoiceUser[]): UserFinder {
  const find = firstMatchBy(
    users,
    (user) => user.objectId?.toLowerCase(),
    (user) => user.userPrincipalName.toLowerCase(),
  );
  // The keys were indexed in lower case, so a search has to be too. The earliest user that matches
  // either key wins.
  return (objectId, userPrincipalName) => find(objectId?.toLowerCase(), userPrincipalName.toLowerCase());
}

/** For many queues, pass one `findUser` along, so that the users are indexed once. */
export function resolveQueue(
  queue: Draft<CallQueue>,
  directory: NameDirectory,
  users: readonly VoiceUser[],
  findUser = userFinder(users),
): void {
  queue.routingMethod = mapRoutingMethod(queue.routingMethod) || queue.routingMethod;
  for (const rule of QUEUE_RULES) {
    const action = queue[`${rule}Action`];
    const destination = queue[`${rule}Destination`];
    queue[`${rule}Action`] = mapQueueAction(action) || action;
    queue[`${rule}DestinationId`] = extractGuid(destination) ?? queue[`${rule}DestinationId`];
    // A target such as "0" has no readable form and stays "0".
    queue[`${rule}Destination`] = prettyTarget(destination, directory) ?? destination;
  }
  queue.agents = queue.agents.map((agent) => resolveAgent(agent, directory, findUser));
}

function resolveAgent(agent: QueueAgent, directory: NameDirectory, findUser: UserFinder): QueueAgent {
  // An agent's id may stand in the UPN field. It then serves as the object id, and the UPN is left
  // empty unless a user is found.
  const upnIsId = GUID_RE.test(agent.userPrincipalName);
  const objectId = agent.objectId || (upnIsId ? agent.userPrincipalName : undefined);
  const hit = directory.resolve(objectId) ?? directory.resolve(agent.userPrincipalName);
  const user = findUser(objectId, agent.userPrincipalName);
  // The agent's own name goes first, but the user's UPN replaces the agent's: "ANN@x" named "Own"
  // stays "Own" and becomes "ann@x".
  return {
    ...agent,
    objectId,
    displayName: agent.displayName || hit?.name || user?.displayName || undefined,
    userPrincipalName: user?.userPrincipalName || (upnIsId ? '' : agent.userPrincipalName),
  };
}
