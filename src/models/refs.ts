import { norm } from '../core/text';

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

/** The kind "more" stands for a destination that no longer exists. */
export function destinationRef(kind: 'operator' | 'external' | 'voicemail' | 'user' | 'more', name: string): string {
  return `d:${kind}:${norm(name)}`;
}
