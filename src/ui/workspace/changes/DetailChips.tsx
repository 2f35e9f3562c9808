/*
 * Splits the details text of a change into parts and shows each as a chip. A part is either a
 * plain phrase or a field with its older and newer value, which are marked up as deleted and
 * inserted text.
 */
import { ArrowRight } from 'lucide-react';
import { phoneText } from '../../../core/text';
import { type DetailPart, detailParts } from '../../../snapshot/comparison/detailParts';
import { Badge } from '../../shell/kit/figures/Badge';
import styles from './DetailChips.module.css';

export function DetailChips({ details }: { readonly details: string }) {
  return (
    <div className={styles.chips}>
      {/* Two parts can read the same, so the place in the list is the key. */}
      {[...detailParts(details).entries()].map(([place, part]) => (
        <DetailChip key={place} part={part} />
      ))}
    </div>
  );
}

function DetailChip({ part }: { readonly part: DetailPart }) {
  // Past this line the part has a field, an older and a newer value; the type is narrowed by its
  // form.
  if (part.form === 'phrase') return <Badge className={styles.chip}>{part.text}</Badge>;
  return (
    <Badge className={styles.chip}>
      <span className="faint">{part.field}</span>
      <del data-tone="fail">{phoneText(part.older)}</del>
      <ArrowRight className="faint" />
      <ins data-tone="ok">{phoneText(part.newer)}</ins>
    </Badge>
  );
}
