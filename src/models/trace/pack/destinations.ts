import { capitalised, norm, normalizePhone } from '../../../core/text';
import type { Block } from '../../circuit/blocks';
import { destinationKey, destinationRef } from '../../refs';
import { addNode, addNumber, type NodeDraft, type PackDraft } from './draft';
import { who } from './masking';
import { numberKey } from './numbers';
import { knownPerson } from './people';
import type { LeafKind } from './record';

// The nodes in which menus and queue rules end. Each is made when it is first needed.

/** The ref of the pack's node for a destination of the circuit. */
export function destRef(draft: PackDraft, { kind, ref, label, sub, warn }: Block): string {
  if ((kind === 'cq' || kind === 'aaRef') && ref) return ref;
  switch (kind) {
    case 'user':
      return personOrUser(draft, label, sub, ref).ref;
    case 'external':
      return externalNode(draft, label).ref;
    case 'voicemail':
      return voicemailNode(draft, label, ref).ref;
    case 'operator':
      return operatorNode(draft, sub, ref).ref;
    case 'disconnect':
      return hangUpNode(draft).ref;
    case 'announcement':
      return leafNode(draft, 'announcement', { label: draft.logic.flow.announcement }).ref;
    case 'directory':
      return leafNode(draft, 'directory', { label, sub }).ref;
    case 'unknown':
      return unknownNode(draft, warn ? 'unknown' : 'uncollected').ref;
    default:
      return leafNode(draft, 'none', { label, warn: true }).ref;
  }
}

/** The circuit's ref tells whom of several namesakes. */
export function personOrUser(
  draft: PackDraft,
  name: string,
  sub?: string,
  ref: string = destinationRef('user', name),
): NodeDraft {
  const person = knownPerson(draft, destinationKey(ref));
  return person ?? addNode(draft, { ref, kind: 'user', label: who(draft.mask, name), sub });
}

export function externalRef(number: string): string {
  return `x:ext:${numberKey(number)}`;
}

export function externalNode(draft: PackDraft, text: string): NodeDraft {
  const number = normalizePhone(text);
  const node = addNode(draft, {
    ref: externalRef(number),
    kind: 'external',
    label: draft.mask.phone(number),
    sub: draft.logic.flow.external,
  });
  addNumber(draft, node, number);
  return node;
}

/** A mailbox that is no known person's belongs to a group, so its name is masked only when it is an address. */
export function voicemailNode(
  draft: PackDraft,
  name: string,
  ref: string = destinationRef('voicemail', name),
): NodeDraft {
  return addNode(draft, {
    ref,
    kind: 'voicemail',
    label: knownPerson(draft, name)?.label ?? (name.includes('@') ? draft.mask.email(name) : name),
    sub: draft.logic.flow.voicemail,
  });
}

/** A colleague's own voicemail: the bare name would say that the colleague is called. */
export function ownVoicemailNode(draft: PackDraft, owner: string, ref: string): NodeDraft {
  const name = knownPerson(draft, owner)?.label ?? who(draft.mask, owner);
  return addNode(draft, { ref, kind: 'voicemail', label: draft.logic.sim.voicemailTo(name) });
}

export function hangUpNode(draft: PackDraft): NodeDraft {
  return leafNode(draft, 'disconnect', { label: draft.logic.flow.hangUp });
}

export function unknownNode(draft: PackDraft, end: 'unknown' | 'uncollected'): NodeDraft {
  const { flow, graph } = draft.logic;
  if (end === 'unknown') return leafNode(draft, 'unknown', { label: flow.unknown, sub: flow.unknownSub, warn: true });
  const ref = `x:unknown:${norm(graph.notCollected)}`;
  return addNode(draft, { ref, kind: 'unknown', label: flow.unknown, sub: graph.notCollected, warn: false });
}

/** For a resource account that leads nowhere. */
export function unlinkedNode(draft: PackDraft): NodeDraft {
  return leafNode(draft, 'none', { label: capitalised(draft.logic.sim.notLinked), warn: true });
}

/** Only an operator who is neither a known person nor an outside number gets a node of its own kind. */
function operatorNode(draft: PackDraft, operator = '', ref: string = destinationRef('operator', operator)): NodeDraft {
  if (operator.startsWith('+')) return externalNode(draft, operator);
  const key = destinationKey(ref);
  const { mask, logic } = draft;
  const label = logic.flow.operator;
  return (
    knownPerson(draft, key) ??
    addNode(draft, { ref: `x:operator:${key}`, kind: 'operator', label, sub: who(mask, operator) })
  );
}

function leafNode(draft: PackDraft, kind: LeafKind, shown: Pick<NodeDraft, 'label' | 'sub' | 'warn'>): NodeDraft {
  return addNode(draft, { ref: `x:${kind}:${norm(shown.label)}`, kind, ...shown });
}
