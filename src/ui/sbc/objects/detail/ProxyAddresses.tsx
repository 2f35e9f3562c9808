/*
 * Lists the addresses that the import keeps under this object's id, each as a button that opens
 * the object with the address's own id.
 */
import { entryOf } from '../../../../core/values';
import { Badge } from '../../../shell/kit/figures/Badge';
import { VirtualList } from '../../../shell/kit/lists/VirtualList';
import { useT } from '../../../shell/language/useT';
import { DetailSection, type LinksProps } from './DetailSection';
import styles from './detail.module.css';

/**
 * The label falls back to the plain `transport` when it is undefined. If that is missing too, the
 * address stands without a badge.
 */
export function ProxyAddresses({ result, object, onOpen }: LinksProps) {
  const t = useT().sbc.detail;
  // An object without an entry is treated like one with an empty list, so both show the note.
  const addresses = entryOf(result.proxyAddresses, object.id) ?? [];
  return (
    <DetailSection title={t.addresses}>
      {addresses.length === 0 ? (
        <p className={styles.none}>{t.noAddresses}</p>
      ) : (
        <VirtualList items={addresses} rowHeight={40}>
          {({ id, address, transport, transportLabel = transport }) => (
            <button type="button" className={styles.link} onClick={() => onOpen(id)}>
              <span className={styles.address}>{address}</span>
              {transportLabel && <Badge>{transportLabel}</Badge>}
            </button>
          )}
        </VirtualList>
      )}
    </DetailSection>
  );
}
