import { Clock } from 'lucide-react';
import { memo, useMemo } from 'react';
import type { AutoAttendant, CallQueue, Snapshot } from '../../../snapshot/record';
import { EmptyState } from '../../shell/kit/layout/EmptyState';
import { VirtualList } from '../../shell/kit/lists/VirtualList';
import { useT } from '../../shell/language/useT';
import { AttendantCard } from './AttendantCard';
import styles from './FlowsTab.module.css';
import { QueueCard } from './QueueCard';

/** Between the usual heights of an attendant's card and a queue's. */
const CARD_HEIGHT = 480;

/** Later cards are drawn when they are scrolled to, and must not keep the reader waiting then. */
const STAGGERED_CARDS = 6;

interface CardEntry {
  readonly subject: AutoAttendant | CallQueue;
  /** Seconds before the card appears. */
  readonly delay: number;
}

export function FlowsTab({ snapshot }: { readonly snapshot: Snapshot }) {
  const { customer } = useT();
  const cards = useMemo(() => cardsOf(snapshot), [snapshot]);
  if (cards.length === 0) return <EmptyState compact icon={Clock} title={customer.noAaCq} />;
  return (
    <VirtualList items={cards} rowHeight={CARD_HEIGHT} overscan={2}>
      {(card) => <RisingCard {...card} snapshot={snapshot} />}
    </VirtualList>
  );
}

function cardsOf({ autoAttendants, callQueues }: Snapshot): CardEntry[] {
  return [
    ...autoAttendants.map((subject, index) => ({ subject, delay: index * 0.06 })),
    ...callQueues.map((subject, index) => ({ subject, delay: 0.1 + index * 0.05 })),
  ].map((card, index) => (index < STAGGERED_CARDS ? card : { ...card, delay: 0 }));
}

// The list draws again at every step of scrolling; its cards need not.
const RisingCard = memo(({ subject, delay, snapshot }: CardEntry & { readonly snapshot: Snapshot }) => (
  <div className={styles.card} style={{ animationDelay: `${delay}s` }}>
    {'agents' in subject ? <QueueCard q={subject} /> : <AttendantCard aa={subject} snapshot={snapshot} />}
  </div>
));
