import { norm, normalizePhone } from '../core/text';
import type { AutoAttendant } from '../snapshot/record';

// The references by which the circuit, the trace pack and the explorers name one and the same object.

/** The auto attendant or call queue that a number, a resource account or a menu option leads to. */
export interface CallTarget {
  readonly kind: 'aa' | 'cq';
  readonly id: string;
}

export function targetRef({ kind, id }: CallTarget): string {
  return `${kind}:${id}`;
}

export function attendantRef(identity: string): string {
  return targetRef({ kind: 'aa', id: identity });
}

export function queueRef(identity: string): string {
  return targetRef({ kind: 'cq', id: identity });
}

export function numberRef(phoneNumber: string): string {
  return `n:${phoneNumber}`;
}

/** The kind "more" stands for a destination that no longer exists. Colleagues share names, so an id goes first. */
export function destinationRef(
  kind: 'operator' | 'external' | 'voicemail' | 'user' | 'more',
  name: string,
  id?: string,
): string {
  return `d:${kind}:${norm(id || name)}`;
}

/** Tells whom the attendant's operator is, as each attendant has its own. */
export function operatorRef({ operator, operatorId }: AutoAttendant): string {
  return destinationRef('operator', normalizePhone(operator) || 'operator', operatorId);
}

/** What such a reference knows its destination by: an id, a name or a number. */
export function destinationKey(ref: string): string {
  return ref.replace(/^d:\w+:/, '');
}
