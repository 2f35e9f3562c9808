/*
 * Turns an evidence level into a toned badge with an icon, and with a name unless it is compact.
 * The two lookup tables are exported, so other views can mark a level in the same way.
 */
import { CircleDashed, CircleDot, CircleHelp, GitMerge, type LucideIcon } from 'lucide-react';
import type { Evidence } from '../../../calls/journeys/vocabulary';
import { Badge } from '../../shell/kit/figures/Badge';
import type { Tone } from '../../shell/kit/tone';
import { useCallText } from '../display/useCallText';

/**
 * A full Record, here and for the icons, so a new evidence level fails to compile until it has
 * both.
 */
export const EVIDENCE_TONE: Readonly<Record<Evidence, Tone>> = {
  observed: 'ok',
  correlated: 'info',
  inferred: 'warn',
  unknown: 'neutral',
};

export const EVIDENCE_ICON: Readonly<Record<Evidence, LucideIcon>> = {
  observed: CircleDot,
  correlated: GitMerge,
  inferred: CircleDashed,
  unknown: CircleHelp,
};

export interface EvidenceBadgeProps {
  readonly evidence: Evidence;
  /** Only the icon. */
  readonly compact?: boolean;
}

export function EvidenceBadge({ evidence, compact = false }: EvidenceBadgeProps) {
  const texts = useCallText();
  // Capitalised because JSX would take a lower-case name for an HTML element.
  const Icon = EVIDENCE_ICON[evidence];
  // Visible text in the full form; in the compact form it becomes the icon's accessible name,
  // which would otherwise be lost.
  const name = texts.evidence[evidence];
  return (
    <Badge tone={EVIDENCE_TONE[evidence]} data-tip={texts.evidenceDesc[evidence]}>
      {compact ? <Icon role="img" aria-label={name} /> : <Icon />}
      {!compact && name}
    </Badge>
  );
}
