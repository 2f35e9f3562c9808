/*
 * Draws the top of the journey panel: the start time in the chosen zone, a row of badges and the
 * close button. The badges run from the outcome through the basis and evidence of the grouping to
 * the demo mark and one badge per flag. It keeps no state and takes its wording from the call
 * texts.
 */
import { Link, PhoneIncoming, X } from 'lucide-react';
import type { CallJourney, JourneyFlag } from '../../../calls/journeys/correlation/record';
import { whenWithOffset } from '../../../calls/texts/times';
import { Button } from '../../shell/kit/controls/Button';
import { Badge } from '../../shell/kit/figures/Badge';
import { IconChip } from '../../shell/kit/layout/IconChip';
import type { Tone } from '../../shell/kit/tone';
import { OutcomeBadge } from '../display/OutcomeBadge';
import { useCallText } from '../display/useCallText';
import { EvidenceBadge } from './EvidenceBadge';
import styles from './JourneyDetail.module.css';

/**
 * Partial on purpose: a flag without an entry yields undefined, which leaves the tone to the
 * badge's own default. A new flag therefore compiles without a tone here, but still needs a
 * wording in the flag texts.
 */
const FLAG_TONE: Readonly<Partial<Record<JourneyFlag, Tone>>> = {
  'technical-failure': 'fail',
  provisional: 'warn',
  'ambiguous-group': 'warn',
  'missing-leg': 'warn',
};

interface DetailHeaderProps {
  readonly journey: CallJourney;
  readonly zone: string;
  readonly onClose: () => void;
}

export function DetailHeader({ journey, zone, onClose }: DetailHeaderProps) {
  const texts = useCallText();
  // The flag doubles as the React key of its badge, so a journey must not carry the same flag
  // twice.
  const { startUtc, outcome, grouping, demo, flags } = journey;
  return (
    <div className={styles.header}>
      <IconChip icon={PhoneIncoming} />
      <div className={styles.summary}>
        <h2 className="section-title nums">{whenWithOffset(startUtc, zone)}</h2>
        <div className={styles.badges}>
          <OutcomeBadge cls={outcome.cls} />
          <Badge data-tip={texts.detail.grouping}>
            <Link />
            {texts.grouping[grouping.basis]}
          </Badge>
          <EvidenceBadge evidence={grouping.evidence} />
          {demo && <Badge tone="warn">{texts.demoBadge}</Badge>}
          {flags.map((flag) => (
            <Badge key={flag} tone={FLAG_TONE[flag]}>
              {texts.flags[flag]}
            </Badge>
          ))}
        </div>
      </div>
      <Button icon variant="ghost" size="sm" tip={texts.detail.close} onClick={onClose}>
        <X />
      </Button>
    </div>
  );
}
