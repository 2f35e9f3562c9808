/*
 * Lists the journeys that may belong to the one on display and lets the user jump to any of them.
 * A candidate carries only an id, a time difference and its evidence, so start time, sources and
 * caller are looked up among the other journeys by that id. Picking a row reports the candidate's
 * id to the parent.
 */
import { GitCompareArrows } from 'lucide-react';
import { useMemo } from 'react';
import { maskIdentityValue } from '../../../../calls/journeys/masking/maskIdentity';
import type { JourneyCandidate } from '../../../../calls/journeys/routes/record';
import { indexBy } from '../../../../core/collections';
import { usePages } from '../../display/paging';
import { useCallText } from '../../display/useCallText';
import { when } from '../../display/when';
import type { OtherJourney } from '../../worker/protocol';
import { EvidenceBadge } from '../EvidenceBadge';
import { Section } from '../Section';
import styles from './sections.module.css';

interface CandidatesProps {
  readonly candidates: readonly JourneyCandidate[];
  /**
   * Not masked by the panel, unlike the candidates, which is why the caller is masked at the point
   * of display.
   */
  readonly all: readonly OtherJourney[];
  readonly zone: string;
  readonly mask: boolean;
  readonly onPick: (journeyId: string) => void;
}

export function Candidates({ candidates, all, zone, mask, onPick }: CandidatesProps) {
  const { detail, sourceShort } = useCallText();
  // Indexed once per list, so that each row finds its journey without a search.
  const others = useMemo(() => indexBy(all, ({ id }) => id), [all]);
  // Paging applies to the candidates; the index still covers all the other journeys.
  const [shown, more] = usePages(candidates);
  const none = candidates.length === 0;
  return (
    <Section title={detail.candidates} icon={GitCompareArrows} note={none ? undefined : detail.candidatesNote}>
      <div className={styles.list}>
        {none && <p className="faint">{detail.noCandidates}</p>}
        {shown.map(({ journeyId, deltaSec, evidence }) => {
          // May be undefined when the list lacks that journey. The row then still shows evidence
          // and time difference and can be picked, but has no sources or caller.
          const other = others.get(journeyId);
          return (
            <button key={journeyId} type="button" className={styles.choice} onClick={() => onPick(journeyId)}>
              <span className={styles.row}>
                <EvidenceBadge evidence={evidence} compact />
                <span>{when(other?.startUtc, zone)}</span>
                <span className="faint">
                  Δ {deltaSec} s · {other?.sources.map((source) => sourceShort[source]).join(' + ')}
                </span>
                {other?.caller && <span>{maskIdentityValue(other.caller, mask)}</span>}
              </span>
            </button>
          );
        })}
      </div>
      {more}
    </Section>
  );
}
