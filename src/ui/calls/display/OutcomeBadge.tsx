/*
 * Shows a call's outcome class as a badge: the class picks the tone, the label and the definition
 * in the tooltip.
 */
import type { OutcomeClass } from '../../../calls/journeys/vocabulary';
import { Badge } from '../../shell/kit/figures/Badge';
import { OUTCOME_TONE } from './tones';
import { useCallText } from './useCallText';

export function OutcomeBadge({ cls }: { readonly cls: OutcomeClass }) {
  const texts = useCallText();
  return (
    <Badge tone={OUTCOME_TONE[cls]} data-tip={texts.outcomeDef[cls]}>
      {texts.outcome[cls]}
    </Badge>
  );
}
