/*
 * Provides the common layout of the voice app cards: a head with mark, name, facts and badges, and
 * a body into which the caller puts its sections. The caller also supplies the class that arranges
 * those sections, so the frame itself knows nothing of their content.
 */
import type { ReactNode } from 'react';
import { classes } from '../../../core/text';
import { Card } from '../../shell/kit/layout/cards/Card';
import styles from './VoiceAppCard.module.css';

interface VoiceAppCardProps {
  readonly mark: 'AA' | 'CQ';
  readonly name: string;
  /** The line under the name; what is missing is left out. */
  readonly facts: readonly (string | undefined)[];
  /**
   * May hold falsy entries, as a queue's badges do; React draws nothing for them.
   */
  readonly badges: ReactNode;
  /** Lays out the sections. */
  readonly className: string | undefined;
  readonly children: ReactNode;
}

/** The frame that the cards of attendants and queues share. */
export function VoiceAppCard({ mark, name, facts, badges, className, children }: VoiceAppCardProps) {
  // Facts are filtered before they are joined, so a missing or empty one leaves no stray
  // separator: an undefined first fact and 'en-US' read just 'en-US'.
  return (
    <Card pad={false}>
      <div className={styles.head}>
        <span className={styles.mark} data-tone={mark === 'AA' ? 'info' : 'ok'}>
          {mark}
        </span>
        <div className={styles.names}>
          <h2 className={styles.name}>{name}</h2>
          <p className={styles.facts}>{facts.filter(Boolean).join(' · ')}</p>
        </div>
        <div className={styles.badges}>{badges}</div>
      </div>
      <div className={classes(styles.body, className)}>{children}</div>
    </Card>
  );
}

export function CardSection({ title, children }: { readonly title: string; readonly children: ReactNode }) {
  return (
    <section className={styles.section}>
      <h3 className="eyebrow">{title}</h3>
      {children}
    </section>
  );
}
