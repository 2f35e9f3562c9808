/*
 * Shows the reasoning behind a journey as an ordered list, each line with its evidence, the leg it
 * concerns, if any, and its wording.
 */
import { ListOrdered } from 'lucide-react';
import { memo, useMemo } from 'react';
import type { CallJourney } from '../../../../calls/journeys/correlation/record';
import { explainJourney } from '../../../../calls/journeys/explanation/explainJourney';
import { codedText } from '../../../../calls/texts/codedText';
import { entrance } from '../../display/entrance';
import { usePages } from '../../display/paging';
import { useCallText } from '../../display/useCallText';
import { EvidenceBadge } from '../EvidenceBadge';
import { Section } from '../Section';
import styles from './sections.module.css';

/**
 * Memoised because the panel renders again whenever another leg is selected, while the masked
 * journey it passes stays the same object. The leg label is tested against undefined, so an index
 * of 0 would be shown too.
 */
export const Explanation = memo(function Explanation({ journey }: { readonly journey: CallJourney }) {
  const { detail, explain } = useCallText();
  // Derived from the journey as passed in, which the panel has already masked, so the lines work
  // on masked values.
  const lines = useMemo(() => explainJourney(journey), [journey]);
  const [shown, more] = usePages(lines);
  return (
    <Section title={detail.why} icon={ListOrdered}>
      <ol className={styles.list}>
        {[...shown.entries()].map(([place, { code, args, evidence, legIndex }]) => (
          <li key={place} className={styles.reason} style={entrance(place, 0.03)}>
            <EvidenceBadge evidence={evidence} compact />
            <p>
              {legIndex !== undefined && <b className="faint">{detail.legLabel({ n: legIndex })} </b>}
              {codedText(explain, code, args)}
            </p>
          </li>
        ))}
      </ol>
      {more}
    </Section>
  );
});
