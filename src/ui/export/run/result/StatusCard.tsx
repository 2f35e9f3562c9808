/*
 * Announces the outcome of an export in a card with an animated mark, a badge, a title and a
 * button for the report. The `partial` flag of the result picks one row of a table, and that row
 * sets tone, drawing and texts together, so they cannot disagree.
 */
import { FileText } from 'lucide-react';
import { motion } from 'motion/react';
import type { ExportResult } from '../../../../snapshot/collection/progress';
import { spring } from '../../../shell/appearance/motion';
import { Button } from '../../../shell/kit/controls/Button';
import { Badge } from '../../../shell/kit/figures/Badge';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { formatDuration } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import styles from './StatusCard.module.css';

/**
 * `mark` is an SVG path for the 24 by 24 view box: a tick, or an exclamation mark whose dot is the
 * stroke of length 0.1. `badge` and `title` are keys into the export texts, which is why the
 * literal types have to be kept.
 */
const OUTCOMES = {
  complete: { tone: 'ok', mark: 'M5 12.5l4.5 4.5L19 7.5', badge: 'resultDoneBadge', title: 'resultDoneTitle' },
  partial: { tone: 'warn', mark: 'M12 5v9M12 18.5v.1', badge: 'resultPartialBadge', title: 'resultPartialTitle' },
} as const;

export interface StatusCardProps {
  readonly result: ExportResult;
  readonly durationMs?: number | null;
  readonly onOpen: () => void;
}

export function StatusCard({ result: { partial, history, snapshot }, durationMs, onOpen }: StatusCardProps) {
  const { exporting, common } = useT();
  const { tone, mark, badge, title } = OUTCOMES[partial ? 'partial' : 'complete'];
  // Gives a text for a positive duration, such as 2730, and a falsy value for undefined, null or
  // 0. The filter below drops falsy parts before joining, so no stray separator is left behind.
  const took = durationMs && durationMs > 0 && exporting.took(formatDuration(durationMs));
  return (
    <Card className={styles.card}>
      <motion.span
        className={styles.tile}
        data-tone={tone}
        initial={{ scale: 0.4 }}
        animate={{ scale: 1 }}
        transition={spring}
      >
        <svg viewBox="0 0 24 24" aria-hidden="true">
          <path d={mark} pathLength={1} />
        </svg>
      </motion.span>
      <div className={styles.text} role="status">
        <Badge tone={tone} dot>
          {exporting[badge]}
        </Badge>
        <h2 className={styles.title}>{exporting[title]}</h2>
        <p className="muted">{[history.customerName, snapshot.tenantDomain, took].filter(Boolean).join(' · ')}</p>
      </div>
      <Button size="lg" onClick={onOpen}>
        <FileText />
        {common.openReport}
      </Button>
    </Card>
  );
}
