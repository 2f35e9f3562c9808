/*
 * Shows counts of one export as tiles, each with its change against the previous counts. FIGURES
 * sets their order and pairs each field with the key of its label, which differs for the users.
 */
import { Hash, Headset, ListTree, Users } from 'lucide-react';
import { countChange, type KnownCounts } from '../../../../snapshot/counts';
import { StatTile } from '../../../shell/kit/figures/StatTile';
import { useT } from '../../../shell/language/useT';
import styles from './Overview.module.css';

const FIGURES = [
  { field: 'autoAttendants', label: 'autoAttendants', icon: ListTree },
  { field: 'callQueues', label: 'callQueues', icon: Headset },
  { field: 'users', label: 'voiceUsers', icon: Users },
  { field: 'assignedNumbers', label: 'assignedNumbers', icon: Hash },
] as const;

interface KeyFiguresProps {
  readonly counts: KnownCounts;
  readonly previous: KnownCounts;
}

export function KeyFigures({ counts, previous }: KeyFiguresProps) {
  const { common } = useT();
  return (
    <div className={styles.figures}>
      {FIGURES.map(({ field, label, icon }) => {
        // The || turns a change of 0 into undefined, so the tile treats an unchanged count just
        // like one whose change is not known.
        const delta = countChange(field, counts, previous) || undefined;
        return <StatTile key={field} icon={icon} label={common.counts[label]} value={counts[field]} delta={delta} />;
      })}
    </div>
  );
}
