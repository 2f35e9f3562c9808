/*
 * Words a route node through nodeText, joining a transfer and its target as in "Transferred ·
 * itself".
 */
import type { JourneyNode } from '../../../calls/journeys/routes/record';
import type { CallTexts } from '../../../calls/texts/callTexts';
import { nodeText } from '../../../calls/texts/nodeText';

export function label(node: Pick<JourneyNode, 'kind' | 'label'>, texts: CallTexts): string {
  return nodeText(node, texts, (transferred, target) => `${transferred} · ${target}`);
}
