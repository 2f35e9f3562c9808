/*
 * Puts phone numbers into the draft from two sources: the number entries of the circuit lanes,
 * then the number inventory. Each dial-in becomes a node with an edge to the owner of its lane,
 * and is remembered by its key so that the inventory can add to it instead of repeating it. An
 * inventory number that is no dial-in goes to the person who holds it, or else gets a loose node.
 * Attendants, queues and people must already be in the draft, because lane owners and holders are
 * only looked up here.
 */
import { indexBy } from '../../../core/collections';
import { norm } from '../../../core/text';
import { codeText } from '../../../snapshot/codeText';
import { isAssigned } from '../../../snapshot/counts';
import type { PhoneNumber, ResourceAccount, Snapshot } from '../../../snapshot/record';
import type { CircuitLane, CircuitNode } from '../../circuit/model';
import { holderKeys, holderOf, locationOf, typeOf } from '../../numberPlan';
import { digitsOf, lineNumber } from '../../phoneNumbers';
import { numberRef } from '../../refs';
import { addEdge, addFact, addNode, addNumber, addTerm, laneOwner, type NodeDraft, type PackDraft } from './draft';
import { who } from './masking';
import { knownPerson } from './people';

/** The same for every way of writing a number. */
export function numberKey(number: string): string {
  // A text for which digitsOf finds nothing falls back to its normalised form, so such entries do
  // not all share an empty key.
  return digitsOf(number) || norm(number);
}

/** The dial-in numbers of the circuit, then what the number inventory adds. */
export function addPhoneNumbers(draft: PackDraft, snapshot: Snapshot, lanes: readonly CircuitLane[]): void {
  // Accounts are looked up by the label as it is written, while dial-ins are matched to the
  // inventory by numberKey.
  const accounts = indexBy(snapshot.resourceAccounts, ({ phoneNumber }) => phoneNumber);
  const dialIns = new Map<string, NodeDraft>();
  for (const lane of lanes) {
    const target = laneOwner(draft, lane);
    for (const entry of lane.entries.filter(({ kind }) => kind === 'number')) {
      dialIns.set(numberKey(entry.label), addDialIn(draft, entry, accounts.get(entry.label), target));
    }
  }
  // Runs after the lanes, since an entry can be recognised as a dial-in only once dialIns is
  // filled.
  for (const entry of snapshot.phoneNumbers) {
    if (entry.telephoneNumber) addInventoryEntry(draft, entry, dialIns.get(numberKey(entry.telephoneNumber)));
  }
}

/**
 * Without a target the node gets no edge, and its sub gains a reason: notLinked when the circuit
 * warns, notCollected when it does not.
 */
function addDialIn(
  draft: PackDraft,
  { label: number, sub, warn }: CircuitNode,
  account: ResourceAccount | undefined,
  target: NodeDraft | undefined,
): NodeDraft {
  const { facts, notLinked } = draft.texts;
  const node = addNode(draft, {
    ref: numberRef(number),
    kind: 'number',
    label: draft.mask.phone(number),
    sub: target ? sub : [sub, warn ? notLinked : draft.logic.graph.notCollected].filter(Boolean).join(' · '),
    warn: warn === true,
  });
  addNumber(draft, node, number);
  addTerm(node, 'ra', account?.displayName);
  addTerm(node, 'upn', account?.userPrincipalName);
  addFact(node, facts.ra, account?.displayName);
  addFact(node, facts.upn, account?.userPrincipalName);
  // The target also takes the number and the account name, so that a search for either finds the
  // attendant or queue as well as the number.
  if (target) {
    addEdge(draft, { from: node.ref, to: target.ref, role: 'entry' });
    addNumber(draft, target, number);
    addTerm(target, 'ra', account?.displayName);
  }
  return node;
}

/** A number gets a node of its own only when it is neither a dial-in number nor a known person's. */
function addInventoryEntry(draft: PackDraft, entry: PhoneNumber, dialIn: NodeDraft | undefined): void {
  const { facts } = draft.texts;
  const location = locationOf(entry);
  // Repeated terms collapse by field and value, but facts are a plain list, hence the check that
  // keeps the location from being listed twice.
  if (dialIn) {
    addTerm(dialIn, 'location', location);
    if (!dialIn.facts.some(([label]) => label === facts.location)) addFact(dialIn, facts.location, location);
    return;
  }
  // The keys are tried in the order that holderKeys gives them, and the first that belongs to a
  // known person wins.
  const person = holderKeys(entry)
    .map((key) => knownPerson(draft, key))
    .find(Boolean);
  if (person) {
    // The extension stands beside it, from the user's own line.
    addNumber(draft, person, lineNumber(entry.telephoneNumber));
    addTerm(person, 'location', location);
    return;
  }
  addLooseNumber(draft, entry, location);
}

function addLooseNumber(draft: PackDraft, entry: PhoneNumber, location: string): void {
  const { facts, free } = draft.texts;
  const number = entry.telephoneNumber;
  // The holder can be a name, an address or a number, so who picks the mask. Only this text
  // becomes a search term; the dash and the word for a free number are just shown.
  const holder = who(draft.mask, holderOf(entry));
  const shownHolder = holder || (isAssigned(entry) ? '—' : free);
  const label = draft.mask.phone(number);
  const node = addNode(draft, { ref: `p:${numberKey(number)}`, kind: 'phone', label, sub: shownHolder });
  addNumber(draft, node, number);
  addTerm(node, 'location', location);
  addTerm(node, 'assigned', holder);
  addFact(node, facts.assignedTo, shownHolder);
  addFact(node, facts.type, codeText(typeOf(entry), draft.logic));
  addFact(node, facts.location, location);
}
