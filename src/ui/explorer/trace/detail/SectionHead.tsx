/*
 * Draws the head of a detail section: a title with its figure in a badge, and a line of
 * explanation under it.
 */
import { Badge } from '../../../shell/kit/figures/Badge';
import styles from './TraceDetail.module.css';

export interface SectionHeadProps {
  readonly title: string;
  readonly sub: string;
  readonly n: number | string;
}

export function SectionHead({ title, sub, n }: SectionHeadProps) {
  return (
    <div className={styles.sectionHead}>
      <h3 className="section-title">
        {title} <Badge>{n}</Badge>
      </h3>
      <p>{sub}</p>
    </div>
  );
}
