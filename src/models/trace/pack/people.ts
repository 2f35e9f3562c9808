/*
 * Keeps one node per person, however many users, agents or destinations mention them. personNode
 * looks for the person in the shared people map, creates a node if there is none, and files it
 * under each key it was given. Voice users then add their number, extension, location and policy
 * to that node. Names and addresses are masked on the way in, while the keys of the map stay
 * unmasked so that lookups still work.
 */
import { norm } from '../../../core/text';
import { codeText } from '../../../snapshot/codeText';
import type { QueueAgent, VoiceUser } from '../../../snapshot/record';
import { GUID } from '../../guid';
import { lineNumber } from '../../phoneNumbers';
import { addFact, addNode, addNumber, addTerm, type NodeDraft, type PackDraft } from './draft';

/** The person of this object id, UPN or display name. Give a name only where nothing else is known. */
export function knownPerson({ people }: PackDraft, text: string | undefined): NodeDraft | undefined {
  return people.get(norm(text));
}

/** Of namesakes, the first is the one that a bare name stands for. */
export function personNode(draft: PackDraft, name: string, upn: string, objectId: string | undefined): NodeDraft {
  const { people } = draft;
  // The strongest key comes first and makes the ref: the object id, else the UPN, else the name.
  const keys = [objectId, upn, name].map(norm).filter(Boolean);
  // With an id or UPN the name is not tried, so two people called Ann with different UPNs get
  // separate nodes.
  const known = (objectId || upn ? [objectId, upn] : [name]).map((key) => knownPerson(draft, key)).find(Boolean);
  const node = known ?? newPerson(draft, `u:${keys[0] ?? ''}`, name, upn);
  // Keys already taken are left alone, which keeps a shared name with its first holder. A known
  // person met again with a new key, such as an object id beside the UPN, can be found by that key
  // from then on.
  for (const key of keys) if (!people.has(key)) people.set(key, node);
  return node;
}

function newPerson(draft: PackDraft, ref: string, name: string, upn: string): NodeDraft {
  const address = shownUpn(draft, upn);
  const known = name || upn;
  const label = known ? draft.mask.person(known) : codeText('Unknown', draft.logic);
  const node = addNode(draft, { ref, kind: 'user', label, sub: address });
  addTerm(node, 'upn', address);
  return node;
}

/**
 * An agent without a display name goes by the UPN, which then serves as the label too.
 */
export function agentNode(draft: PackDraft, { displayName, userPrincipalName, objectId }: QueueAgent): NodeDraft {
  return personNode(draft, displayName || userPrincipalName, userPrincipalName, objectId);
}

export function addVoiceUser(draft: PackDraft, user: VoiceUser): void {
  const { facts } = draft.texts;
  const node = personNode(draft, user.displayName, user.userPrincipalName, user.objectId);
  // The line URI stands in when the telephone number is empty.
  const number = lineNumber(user.telephoneNumber || user.lineUri);
  // An extension is too short to mask.
  const extension = draft.masked ? undefined : user.extension;
  addNumber(draft, node, number);
  // Even when masked, the line shows that there is an extension: "+321*** ext ***" under a mask
  // that hides three digits.
  if (number && user.extension) node.line = `${draft.mask.phone(number)} ext ${extension ?? '***'}`;
  addTerm(node, 'ext', extension);
  addTerm(node, 'location', user.emergencyLocation);
  addFact(node, facts.upn, shownUpn(draft, user.userPrincipalName));
  addFact(node, facts.number, number && draft.mask.phone(number));
  addFact(node, facts.ext, extension);
  addFact(node, facts.location, user.emergencyLocation);
  addFact(node, facts.policy, user.voiceRoutingPolicy);
}

/** Where Teams gave no UPN, the field holds an object id. */
function shownUpn({ mask }: PackDraft, upn: string): string | undefined {
  // The undefined result makes addTerm and addFact skip the field.
  return upn && !GUID.test(upn) ? mask.email(upn) : undefined;
}
