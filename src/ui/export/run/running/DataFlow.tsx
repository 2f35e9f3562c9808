/*
 * Pictures a running export as a line between two nodes, Microsoft Teams on one side and this app
 * on the other. While `connecting` is true, the middle shows a key and a waiting text; after that
 * it shows a keypad and the label passed in. The number of items collected so far stands below the
 * app's name.
 */
import { Cloud, KeyRound } from 'lucide-react';
import type { ReactNode } from 'react';
import { APP_NAME } from '../../../../core/constants';
import { classes } from '../../../../core/text';
import { BrandMark } from '../../../shell/kit/brand/BrandMark';
import { Keypad } from '../../../shell/kit/brand/Keypad';
import { CountUp } from '../../../shell/kit/figures/CountUp';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { useT } from '../../../shell/language/useT';
import styles from './DataFlow.module.css';

export interface DataFlowProps {
  readonly connecting: boolean;
  readonly items: number;
  readonly label: string;
}

export function DataFlow({ connecting, items, label }: DataFlowProps) {
  const { exporting } = useT();
  // Also the key of its paragraph, so a new text mounts a new element instead of changing the old
  // one.
  const caption = connecting ? exporting.flowWaiting : label;
  // Built as an element because the number goes through `CountUp`. This is why the subtitle of a
  // node accepts more than a string. The text after it gets the same number, so its wording can
  // depend on it.
  const collected = (
    <>
      <CountUp value={items} /> {exporting.flowItems(items)}
    </>
  );
  return (
    <Card className={styles.flow}>
      <Node title="Microsoft Teams" subtitle={exporting.flowSession}>
        <Cloud size={22} />
      </Node>
      <div className={styles.link}>
        <p key={caption} className={classes(styles.caption, 'truncate')}>
          {caption}
        </p>
        <div className={styles.line}>
          <span className={styles.badge}>
            {connecting ? <KeyRound size={18} className={styles.key} /> : <Keypad dial size={5} gap={3} />}
          </span>
        </div>
      </div>
      <Node title={APP_NAME} subtitle={collected} image>
        <BrandMark size={44} variant="tile" />
      </Node>
    </Card>
  );
}

export interface NodeProps {
  readonly title: string;
  readonly subtitle: ReactNode;
  /** The picture brings its own background. */
  readonly image?: boolean;
  readonly children: ReactNode;
}

/**
 * One end of the line. The chip style is added unless `image` is set, as it would otherwise lie
 * behind a picture that has its own background.
 */
export function Node({ title, subtitle, image = false, children }: NodeProps) {
  return (
    <div className={styles.node}>
      <span className={classes(styles.tile, !image && styles.chip)}>{children}</span>
      <div>
        <p className="section-title">{title}</p>
        <p className={styles.subtitle}>{subtitle}</p>
      </div>
    </div>
  );
}
