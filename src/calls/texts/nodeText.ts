import { entryOf } from '../../core/values';
import type { JourneyNode, NodeKind } from '../journeys/routes/record';
import type { CallTexts } from './callTexts';

const CODED_KINDS: readonly NodeKind[] = ['unknown', 'end', 'voicemail', 'external'];
const TRANSFER = 'transfer:';

/** Only some kinds of node carry codes: a queue that is called "overflow" keeps its name. */
export function nodeText(
  { kind, label }: Pick<JourneyNode, 'kind' | 'label'>,
  texts: CallTexts,
  beforeTarget: string,
): string {
  if (!CODED_KINDS.includes(kind)) return label;
  if (label.startsWith(TRANSFER)) {
    const target = label.slice(TRANSFER.length);
    return texts.outcome.transferred + beforeTarget + (entryOf(texts.node, target) ?? target);
  }
  return entryOf(texts.nodeLabel, label) ?? entryOf(texts.outcome, label) ?? label;
}
