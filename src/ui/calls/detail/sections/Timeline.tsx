/*
 * Lists the legs in the order given, each as a toggle button with its times, durations and
 * technical facts. The selection lives in the parent: a click only reports the leg's number, and
 * the pressed state follows from the number that comes back.
 */
import { Clock } from 'lucide-react';
import { memo } from 'react';
import type { CallLeg } from '../../../../calls/journeys/legs/record';
import { Badge } from '../../../shell/kit/figures/Badge';
import { useColon } from '../../../shell/language/useLang';
import { useT } from '../../../shell/language/useT';
import { usePages } from '../../display/paging';
import { useCallText } from '../../display/useCallText';
import { when } from '../../display/when';
import { connectivityText, type NumberedLeg, technicalFacts } from '../legs';
import { Section } from '../Section';
import styles from './sections.module.css';

interface TimelineProps {
  readonly legs: readonly NumberedLeg[];
  readonly zone: string;
  readonly selectedLeg?: number;
  /**
   * Called for the pressed leg as well; the parent takes the repeated number as a request to clear
   * the selection.
   */
  readonly onPickLeg: (leg: number) => void;
}

export function Timeline({ legs, zone, selectedLeg, onPickLeg }: TimelineProps) {
  const { detail } = useCallText();
  // Not narrowed by the selection, so the other legs stay available to switch to.
  const [shown, more] = usePages(legs);
  return (
    <Section title={detail.timeline} icon={Clock}>
      <div className={styles.list}>
        {shown.map(({ leg, number }) => (
          <button
            key={leg.id}
            type="button"
            className={styles.choice}
            aria-pressed={number === selectedLeg}
            onClick={() => onPickLeg(number)}
          >
            <LegFacts leg={leg} number={number} zone={zone} />
          </button>
        ))}
      </div>
      {more}
    </Section>
  );
}

/**
 * Kept apart from the button and memoised: selecting a leg changes only the pressed state, while
 * leg, number and zone stay the same, so the facts need not render again.
 */
const LegFacts = memo(function LegFacts({ leg, number, zone }: NumberedLeg & { readonly zone: string }) {
  return (
    <>
      <Headline leg={leg} number={number} zone={zone} />
      <Durations leg={leg} />
      <Technical leg={leg} />
    </>
  );
});

/**
 * Built from spans, like the other rows, because a button may hold only phrasing content.
 */
function Headline({ leg, number, zone }: NumberedLeg & { readonly zone: string }) {
  const { detail, sourceShort, flags } = useCallText();
  const { logic } = useT();
  // A failure time stands in when the leg has no end. With neither, the arrow and the second time
  // are left out. The start works likewise, with the invite time taken before the start time.
  const end = leg.endUtc ?? leg.failureUtc;
  // Empty text means no badge.
  const connectivity = connectivityText(leg, logic);
  return (
    <span className={styles.row}>
      <b>{detail.legLabel({ n: number })}</b>
      <span>{when(leg.inviteUtc ?? leg.startUtc, zone)}</span>
      {end && <span className="faint">→ {when(end, zone)}</span>}
      <Badge>{sourceShort[leg.source]}</Badge>
      {leg.callType && <Badge>{leg.callType}</Badge>}
      {connectivity && <Badge>{connectivity}</Badge>}
      {leg.provisional && <Badge tone="warn">{flags.provisional}</Badge>}
    </span>
  );
}

/**
 * Names in brackets who supplied a duration, where that is known. The kind is the key, so a leg
 * must not hold two durations of one kind.
 */
function Durations({ leg }: { readonly leg: CallLeg }) {
  const texts = useCallText();
  const colon = useColon();
  if (leg.durations.length === 0) return null;
  return (
    <span className={styles.facts}>
      {leg.durations.map(({ kind, seconds, suppliedBy }) => (
        <span key={kind}>
          {texts.duration[kind]}
          {colon}
          <b>{seconds}</b> s{suppliedBy && ` (${texts.suppliedBy[suppliedBy]})`}
        </span>
      ))}
    </span>
  );
}

function Technical({ leg }: { readonly leg: CallLeg }) {
  // The hook runs before the early return. The facts can serve as keys because each of the three
  // possible ones starts with a different prefix.
  const facts = technicalFacts(leg, useT().logic);
  if (facts.length === 0) return null;
  return (
    <span className={styles.facts}>
      {facts.map((fact) => (
        <span key={fact}>{fact}</span>
      ))}
    </span>
  );
}
