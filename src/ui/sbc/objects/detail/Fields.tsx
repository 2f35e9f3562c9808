/*
 * Lists an object's fields in a virtual list, each with its key and value, and puts the entries of
 * `extra` below them as one line of text. The column name of a field appears only as a tip on its
 * key.
 */
import type { SbcObject } from '../../../../sbc/record';
import { VirtualList } from '../../../shell/kit/lists/VirtualList';
import { useT } from '../../../shell/language/useT';
import { clip, LONGEST_TEXT } from '../../clip';
import { FieldValue } from '../FieldValue';
import { DetailSection } from './DetailSection';
import styles from './detail.module.css';

/**
 * The extra values are joined before they are clipped, so the length limit holds for the whole
 * line and not for each value. An empty `extra` draws neither its heading nor the line.
 */
export function Fields({ object: { fields, extra } }: { readonly object: SbcObject }) {
  const t = useT().sbc.detail;
  return (
    <DetailSection title={t.fields} hint={t.fieldsHint}>
      <VirtualList items={fields} rowHeight={32} overscan={24} className={styles.fields}>
        {(field) => (
          <div className={styles.field}>
            <span className={styles.key} data-tip={field.column}>
              {field.key}
            </span>
            <span>
              <FieldValue f={field} />
            </span>
          </div>
        )}
      </VirtualList>
      {extra.length > 0 && (
        <div className={styles.extra}>
          <h4 className={styles.small}>{t.extra}</h4>
          <p className="mono">{clip(extra.join(', '), LONGEST_TEXT)}</p>
        </div>
      )}
    </DetailSection>
  );
}
