/*
 * Lists the calls that are candidates for a callback, each as a button that opens its journey. The
 * rows go through a virtual list, and an empty list gives way to a line of text. The note on what
 * was excluded stands below in both cases, so a user can tell an empty list from a filtered one.
 */
import { PhoneMissed } from 'lucide-react';
import type { CallbackList } from '../../../calls/journeys/analysis/callbacks';
import { maskPhone } from '../../../calls/journeys/masking/textRules';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { VirtualList } from '../../shell/kit/lists/VirtualList';
import { EvidenceBadge } from '../detail/EvidenceBadge';
import { OutcomeBadge } from '../display/OutcomeBadge';
import { useCallText } from '../display/useCallText';
import { when } from '../display/when';
import styles from './cards.module.css';

interface CallbackCardProps {
  readonly callbacks: CallbackList;
  readonly zone: string;
  readonly mask: boolean;
  readonly onPick: (journeyId: string) => void;
}

/**
 * The mask changes only the number on display; onPick gets the journey id either way.
 */
export function CallbackCard({ callbacks: { candidates, excluded }, zone, mask, onPick }: CallbackCardProps) {
  const { callbacks } = useCallText();
  // The journey id serves as row key, so it must occur once among the candidates. Each row needs
  // to fit the fixed height of 38 given to the list. The evidence badge is the same on every row,
  // because being a candidate is itself an inference.
  return (
    <Card role="region" aria-label={callbacks.title}>
      <CardHeader icon={PhoneMissed} title={callbacks.title} subtitle={callbacks.note} />
      {candidates.length === 0 ? (
        <p className="muted">{callbacks.none}</p>
      ) : (
        <div className={styles.callbacks}>
          <VirtualList items={candidates} rowHeight={38} keyOf={({ journeyId }) => journeyId}>
            {({ journeyId, startUtc, number, outcome }) => (
              <button type="button" className={styles.callback} onClick={() => onPick(journeyId)}>
                <span className="nums muted">{when(startUtc, zone)}</span>
                <span className="mono">{mask ? maskPhone(number) : number}</span>
                <OutcomeBadge cls={outcome} />
                <EvidenceBadge evidence="inferred" />
              </button>
            )}
          </VirtualList>
        </div>
      )}
      <p className={styles.note}>{callbacks.excluded(excluded)}</p>
    </Card>
  );
}
