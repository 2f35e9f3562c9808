/*
 * Fills the detail area while no node is selected. PickPanel shows a fixed picture of a route from
 * number to user, then a card for each jump with its count. A click passes only the key of the
 * jump to the parent, which decides what it does to the search.
 */
import { ArrowRight, Globe, type LucideIcon, Phone, PhoneOff, TriangleAlert, Unplug } from 'lucide-react';
import type { Jump, JumpKey } from '../../../models/trace/browsing';
import type { TraceTexts } from '../../../models/trace/texts';
import { Card } from '../../shell/kit/layout/cards/Card';
import { IconChip } from '../../shell/kit/layout/IconChip';
import { formatNumber } from '../../shell/language/format';
import { KindIcon } from './KindIcon';
import styles from './PickPanel.module.css';

/**
 * Keyed by JumpKey, so a new kind of jump does not compile until it has an icon.
 */
const JUMP_ICONS: Readonly<Record<JumpKey, LucideIcon>> = {
  numbers: Phone,
  attention: TriangleAlert,
  unreachable: Unplug,
  hangups: PhoneOff,
  external: Globe,
};

interface PickPanelProps {
  readonly jumps: readonly Jump[];
  readonly t: TraceTexts;
  readonly onJump: (key: JumpKey) => void;
}

/** Stands in the place of the detail until something is selected. */
export function PickPanel({ jumps, t, onJump }: PickPanelProps) {
  // The picture is an illustration with fixed kinds and does not depend on the snapshot. The cards
  // keep the order of jumps.
  return (
    <Card className={styles.panel}>
      <div className={styles.picture}>
        <KindIcon kind="number" />
        <ArrowRight size={14} />
        <KindIcon kind="aa" />
        <ArrowRight size={14} />
        <KindIcon kind="cq" />
        <ArrowRight size={14} />
        <KindIcon kind="user" />
      </div>
      <h2>{t.pickTitle}</h2>
      <p>{t.pickBody}</p>
      <h3 className="eyebrow">{t.discover}</h3>
      <div className={styles.jumps}>
        {jumps.map(({ key, n, warn }) => (
          <QuickCard
            key={key}
            icon={JUMP_ICONS[key]}
            label={t.quick[key]}
            n={n}
            tone={warn ? 'warn' : undefined}
            onClick={() => onJump(key)}
          />
        ))}
      </div>
    </Card>
  );
}

export interface QuickCardProps {
  readonly icon: LucideIcon;
  readonly label: string;
  readonly n: number;
  readonly tone?: 'warn';
  readonly onClick: () => void;
}

/**
 * One button with an icon, a label and a formatted count. The explicit button type keeps it from
 * submitting a form around it.
 */
export function QuickCard({ icon, label, n, tone, onClick }: QuickCardProps) {
  return (
    <button type="button" className={styles.jump} onClick={onClick}>
      <IconChip icon={icon} tone={tone} size="sm" />
      {label}
      <b className="nums">{formatNumber(n)}</b>
    </button>
  );
}
