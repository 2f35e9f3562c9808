/*
 * Shows the objects that refer to this one as chips that open them. `referrersOf` merges the links
 * first, so an object that refers through several fields is one chip with all those fields in its
 * tip. The virtual list works on blocks of chips, not on single ones.
 */
import { Link2 } from 'lucide-react';
import { useMemo } from 'react';
import { inChunks } from '../../../../core/collections';
import { Chip } from '../../../shell/kit/controls/Chip';
import { VirtualList } from '../../../shell/kit/lists/VirtualList';
import { useT } from '../../../shell/language/useT';
import { tableTitle } from '../../texts/sbc';
import { DetailSection, type LinksProps } from './DetailSection';
import styles from './detail.module.css';
import { referrersOf } from './referrers';

/** A dial plan may be used by many thousands of rules, so the chips are drawn a block at a time. */
const CHIPS_PER_BLOCK = 30;

/**
 * The tip gives the raw table name and the row's index, while the chip itself shows the table's
 * title and the row's name.
 */
export function UsedBy({ result, object, onOpen }: LinksProps) {
  const { sbc } = useT();
  // With 65 referrers the blocks hold 30, 30 and 5. The memo keeps the links from being collected
  // and grouped again until the import or the object changes.
  const blocks = useMemo(() => inChunks(referrersOf(result, object), CHIPS_PER_BLOCK), [result, object]);
  return (
    <DetailSection title={sbc.detail.usedBy}>
      {blocks.length === 0 ? (
        <p className={styles.none}>{sbc.detail.noUsedBy}</p>
      ) : (
        <div className={styles.referrers}>
          <VirtualList items={blocks} rowHeight={500} overscan={1}>
            {(referrers) => (
              <div className={styles.chips}>
                {referrers.map(({ object: { id, table, index, name }, fields }) => (
                  <Chip
                    key={id}
                    icon={Link2}
                    data-tip={`${table} ${index} · ${fields.join(', ')}`}
                    onClick={() => onOpen(id)}
                  >
                    <span className={styles.small}>{tableTitle(sbc, table)}</span>
                    <b className="truncate">{name}</b>
                  </Chip>
                ))}
              </div>
            )}
          </VirtualList>
        </div>
      )}
    </DetailSection>
  );
}
