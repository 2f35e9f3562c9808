import { RL } from './language';
import { maskMailbox, maskNumbers, maskOperator, person, phone } from './masking';

/** The lines of a drawn node of the call circuit. */
export interface LabelledNode {
  readonly kind: string;
  readonly label: string;
  readonly sub?: string;
}

export function label(node: LabelledNode): string {
  return node.kind === 'number' ? phone(node.label) : destLabel(node);
}

export function sub(node: LabelledNode): string {
  if (node.kind === 'operator') return maskOperator(node.sub ?? '');
  // A dead end may be known by its number alone.
  return node.kind === 'none' ? maskNumbers(node.sub ?? '') : (node.sub ?? '');
}

export function destLabel(node: LabelledNode): string {
  if (node.kind === 'external') return phone(node.label);
  if (node.kind === 'voicemail') return maskMailbox(node.label);
  // What was not collected can be known by its number alone.
  if (node.kind === 'unknown') return maskNumbers(node.label);
  return node.kind === 'user' ? person(node.label) : node.label;
}

/** An attendant's own diagram has no rows, so a reference to another attendant loses its "see row". */
export function destSub(node: LabelledNode): string {
  return node.kind === 'aaRef' ? RL().flow.aaRef : sub(node);
}
