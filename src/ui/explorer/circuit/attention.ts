import { allNodes, type CircuitModel } from '../../../models/circuit/model';

/** An object that needs attention counts once, however many blocks show it. */
export function attentionCount(model: CircuitModel): number {
  const flagged = allNodes(model).filter(({ warn }) => warn);
  return new Set(flagged.map(({ id, ref }) => ref ?? id)).size;
}
