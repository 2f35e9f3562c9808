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
  if (label.startsWith(TRANSFER)) return texts.outcome.transferred + beforeTarget + label.slice(TRANSFER.length);
  return entryOf(texts.nodeLabel, label) ?? entryOf(texts.outcome, label) ?? label;
}
