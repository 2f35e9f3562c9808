/*
 * Counts changes by kind and shows one animated tile for each kind in the fixed KIND_ORDER. The
 * same tiles serve as plain figures or as filter buttons, depending on whether onChoose is given.
 * The chosen kind is held by the caller; the tiles only report clicks.
 */
import { motion } from 'motion/react';
import { useMemo } from 'react';
import { groupBy } from '../../../core/collections';
import type { ChangeKind, SnapshotChange } from '../../../snapshot/comparison/record';
import { itemVariants, listVariants } from '../../shell/appearance/motion';
import { CountUp } from '../../shell/kit/figures/CountUp';
import { IconChip } from '../../shell/kit/layout/IconChip';
import { useT } from '../../shell/language/useT';
import styles from './KindTiles.module.css';
import { KIND, KIND_ORDER } from './kinds';

interface KindTilesProps {
  readonly changes: readonly SnapshotChange[];
  /** Given, the tiles are buttons that switch a filter on and off. */
  readonly onChoose?: (kind: ChangeKind | 'all') => void;
  /**
   * Only has an effect together with onChoose. With 'all', no tile is pressed.
   */
  readonly chosen?: ChangeKind | 'all';
}

/** How many items were added, removed and changed. */
export function KindTiles({ changes, onChoose, chosen }: KindTilesProps) {
  const { tally } = useT().logic.diff;
  const byKind = useMemo(() => groupBy(changes, ({ kind }) => kind), [changes]);
  // A kind without changes has no group, and its tile still appears with 0.
  const countOf = (kind: ChangeKind) => byKind.get(kind)?.length ?? 0;
  // Without onChoose the tile is a div, and aria-pressed and onClick stay undefined, so nothing
  // suggests that it can be pressed. As a button it toggles: a click on 'added' while 'added' is
  // chosen reports 'all', a click on 'removed' reports 'removed'.
  const Tile = onChoose ? motion.button : motion.div;
  return (
    <motion.div className={styles.tiles} variants={listVariants} initial="hidden" animate="show">
      {KIND_ORDER.map((kind) => (
        <Tile
          key={kind}
          className={styles.tile}
          data-tone={KIND[kind].tone}
          variants={itemVariants}
          aria-pressed={onChoose && kind === chosen}
          onClick={onChoose && (() => onChoose(kind === chosen ? 'all' : kind))}
        >
          <IconChip {...KIND[kind]} size="lg" />
          <span className={styles.figure}>
            <CountUp value={countOf(kind)} />
          </span>{' '}
          <span className="muted">{tally[kind](countOf(kind))}</span>
        </Tile>
      ))}
    </motion.div>
  );
}
