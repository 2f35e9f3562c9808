import { entryOf } from '../../core/values';
import type { JourneyNode, NodeKind } from '../journeys/routes/record';
import type { CallTexts } from './callTexts';

const CODED_KINDS: readonly NodeKind[] = ['unknown', 'end', 'voicemail', 'external'];
const TRANSFER = 'transfer:';

/** Only some kinds of node carry codes: a queue that is called "overflow" keeps its name. */
export function nodeText(
  { kind, label }: Pick<JourneyNode, 'kind' | 'label'>,
  texts: CallTexts,
  withTarget: (transferred: string, target: string) => string,
): string {
  if (!CODED_KINDS.includes(kind)) return label;
  if (label.startsWith(TRANSFER)) {
    const target = label.slice(TRANSFER.length);
    return withTarget(texts.outcome.transferred, (entryOf(texts.node, target) ?? target).toLowerCase());
  }
  return entryOf(texts.nodeLabel, label) ?? entryOf(texts.outcome, label) ?? label;
}
