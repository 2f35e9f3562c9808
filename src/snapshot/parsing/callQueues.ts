/*
 * Turns raw call queue items into drafts, mostly by copying properties under fixed names. Small
 * helpers settle what needs a choice: who an agent is, what kind of greeting and hold music plays,
 * and where calls go on timeout, overflow or when no agent is there. Actions and routing methods
 * keep their raw codes, and resource accounts start out empty.
 */
import type { Draft } from '../../core/values';
import type { CallQueue, QueueAgent } from '../record';
import { bool, displayStr, extractGuid, list, num, optionalStr, pick, str, stringifyTarget } from './readers';

export function parseCallQueues(items: readonly unknown[]): Draft<CallQueue>[] {
  // A queue without a name goes by its identity. The greeting takes the file name from inside the
  // music property when that holds a record, and otherwise reads the plain text or file name
  // properties.
  return items.map((item) => ({
    identity: str(item, 'Identity', 'Id', 'Guid'),
    name: str(item, 'Name') || str(item, 'Identity'),
    languageId: optionalStr(item, 'LanguageId'),
    routingMethod: optionalStr(item, 'RoutingMethod'),
    conferenceMode: bool(item, 'ConferenceMode'),
    presenceBasedRouting: bool(item, 'PresenceBasedRouting'),
    allowOptOut: bool(item, 'AllowOptOut'),
    agents: list(item, 'Agents', 'Users').map(parseAgent),
    greeting:
      optionalStr(pick(item, 'WelcomeMusicFileName'), 'FileName') ??
      optionalStr(item, 'WelcomeTextToSpeechPrompt', 'WelcomeMusicFileName'),
    greetingType: greetingTypeOf(item),
    musicOnHold: optionalStr(item, 'MusicOnHoldFileName'),
    musicOnHoldType: musicOnHoldTypeOf(item),
    timeoutSeconds: num(item, 'TimeoutThreshold', 'TimeoutInSeconds'),
    timeoutAction: optionalStr(item, 'TimeoutAction'),
    timeoutDestination: destinationOf(item, 'TimeoutActionTarget'),
    overflowThreshold: num(item, 'OverflowThreshold'),
    overflowAction: optionalStr(item, 'OverflowAction'),
    overflowDestination: destinationOf(item, 'OverflowActionTarget'),
    noAgentAction: optionalStr(item, 'NoAgentAction'),
    noAgentDestination: destinationOf(item, 'NoAgentActionTarget'),
    resourceAccounts: [],
  }));
}

function parseAgent(agent: unknown): QueueAgent {
  // Without an id property, the id is taken from a GUID inside the identity or the user principal
  // name.
  const objectId = str(agent, 'ObjectId', 'Id', 'Guid') || extractGuid(str(agent, 'Identity', 'UserPrincipalName'));
  // The principal name is filled from the object id, or else from the raw identity, so that an
  // agent without one can still be told from the others.
  return {
    objectId,
    displayName: optionalStr(agent, 'DisplayName', 'Name'),
    userPrincipalName: str(agent, 'UserPrincipalName', 'SipAddress') || objectId || str(agent, 'Identity'),
    optIn: bool(agent, 'OptIn', 'SignedIn'),
  };
}

function greetingTypeOf(queue: unknown): string | undefined {
  // A welcome file goes before a text, so a queue that has both is reported as audio.
  if (str(queue, 'WelcomeMusicFileName')) return 'Audio';
  return str(queue, 'WelcomeTextToSpeechPrompt') ? 'TextToSpeech' : undefined;
}

function musicOnHoldTypeOf(queue: unknown): string | undefined {
  // The flag is compared as text. It goes before a file name, so a queue set to default music
  // counts as such even when it still names a file of its own.
  if (str(queue, 'UseDefaultMusicOnHold') === 'true') return 'Default';
  return str(queue, 'MusicOnHoldFileName') ? 'Custom' : undefined;
}

function destinationOf(queue: unknown, property: string): string {
  const target = pick(queue, property);
  // A target that has no text form of its own is shown by its raw value, so the result is a text
  // in either case.
  return stringifyTarget(target) ?? displayStr(target);
}
