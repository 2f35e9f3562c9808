/*
 * Lists what is incomplete or doubtful about a journey: first the legs with missing fields, then
 * the flags of the journey as a whole. It vanishes entirely when there is neither.
 */
import { TriangleAlert } from 'lucide-react';
import type { JourneyFlag } from '../../../../calls/journeys/correlation/record';
import { entryOf } from '../../../../core/values';
import { useColon } from '../../../shell/language/useLang';
import { usePages } from '../../display/paging';
import { useCallText } from '../../display/useCallText';
import type { NumberedLeg } from '../legs';
import { Section } from '../Section';
import styles from './sections.module.css';

interface DataQualityProps {
  readonly legs: readonly NumberedLeg[];
  readonly flags: readonly JourneyFlag[];
}

export function DataQuality({ legs, flags }: DataQualityProps) {
  const texts = useCallText();
  const colon = useColon();
  // Filtering comes before paging, so pages count incomplete legs only. Each leg keeps the number
  // it was given earlier: if only leg 3 lacks a field, it is still called 3.
  const [incomplete, more] = usePages(legs.filter(({ leg }) => leg.missing.length > 0));
  // Must stay below the hooks, which React needs to run in the same order on every render.
  if (incomplete.length === 0 && flags.length === 0) return null;
  return (
    <Section title={texts.detail.quality} icon={TriangleAlert}>
      <ul className={styles.list}>
        {incomplete.map(({ leg, number }) => {
          // A field without a wording appears under its raw name.
          const fields = leg.missing.map((field) => entryOf(texts.field, field) ?? field).join(', ');
          return (
            <li key={leg.id}>
              {texts.detail.legLabel({ n: number })}
              {colon}
              {texts.issue['missing-essential']({ fields })}
            </li>
          );
        })}
        {flags.map((flag) => (
          <li key={flag}>• {texts.flags[flag]}</li>
        ))}
      </ul>
      {more}
    </Section>
  );
}
