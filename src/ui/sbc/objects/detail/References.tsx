/*
 * Shows the references that lead out of an object, each with its field, its value, the table it
 * points to and its status. Targets are looked up by id among the import's objects, and a click
 * passes the target's id to the caller.
 */
import { ArrowRight } from 'lucide-react';
import { classes } from '../../../../core/text';
import { entryOf } from '../../../../core/values';
import { useT } from '../../../shell/language/useT';
import { tableTitle } from '../../texts/sbc';
import { RefStatus } from '../RefStatus';
import { DetailSection, type LinksProps } from './DetailSection';
import styles from './detail.module.css';

export function References({ result, object, onOpen }: LinksProps) {
  const { sbc } = useT();
  // References with the status 'none' are dropped first, so an object that has no others shows the
  // empty note.
  const references = object.refs.filter(({ status }) => status !== 'none');
  return (
    <DetailSection title={sbc.detail.refs}>
      {references.length === 0 && <p className={styles.none}>{sbc.detail.noRefs}</p>}
      {references.map((reference) => {
        // A reference whose target isn't found keeps its row, but the button is disabled, so its
        // value and status can still be read.
        const target = entryOf(result.objects, reference.targetId);
        return (
          <button
            key={reference.field}
            type="button"
            className={styles.link}
            disabled={!target}
            onClick={target && (() => onOpen(target.id))}
          >
            <span className={classes(styles.referringField, 'mono faint truncate')}>{reference.field}</span>
            <span className={styles.referred}>
              <span className="mono truncate">{reference.value}</span>
              <span className="muted">
                <ArrowRight size={12} /> {tableTitle(sbc, reference.targetTable)}
              </span>
            </span>
            <RefStatus r={reference} />
          </button>
        );
      })}
    </DetailSection>
  );
}
