/*
 * Draws a list of short texts, each with an icon and a tone, and nothing at all for an empty list.
 */
import type { LucideIcon } from 'lucide-react';
import type { Tone } from '../../shell/kit/tone';
import styles from './MarkedLines.module.css';

interface MarkedLine {
  readonly icon: LucideIcon;
  readonly tone: Tone;
  readonly text: string;
}

/**
 * Lines are keyed by position, so equal texts may occur twice.
 */
export function MarkedLines({ lines }: { readonly lines: readonly MarkedLine[] }) {
  if (lines.length === 0) return null;
  return (
    <ul className={styles.lines}>
      {[...lines.entries()].map(([at, { icon: Icon, tone, text }]) => (
        <li key={at} data-tone={tone}>
          <Icon size={14} />
          {text}
        </li>
      ))}
    </ul>
  );
}
