/*
 * Draws the box that describes one ribbon of the flow diagram: its two ends, its number of rules
 * and the first few of them by index and name. It sits at the ribbon's middle, placed in percent
 * so that it keeps to that point at any rendered size.
 */
import { objectsByIds } from '../../../../sbc/accessors';
import type { SbcImport } from '../../../../sbc/record';
import { useT } from '../../../shell/language/useT';
import styles from './diagram.module.css';
import { MARGIN, type Ribbon, W } from './flowLayout';

/**
 * With 8 rules, six are named and "+2" follows.
 */
const LISTED_RULES = 6;

interface FlowHintProps {
  readonly ribbon: Ribbon;
  /** Of the drawing. */
  readonly height: number;
  readonly result: SbcImport;
}

export function FlowHint({ ribbon: { flow, mid }, height, result }: FlowHintProps) {
  const t = useT().sbcUi.overview;
  const { from, to, rules } = flow;
  return (
    <div className={styles.hint} style={{ left: share(mid.x, W), top: share(mid.y, height) }}>
      <b>
        {from.label} → {to.label}
      </b>
      <p className="muted">{t.rules(rules.length)}</p>
      {objectsByIds(result, rules.slice(0, LISTED_RULES)).map(({ id, index, name }) => (
        <p key={id} className="truncate">
          <span className="mono faint">{index}</span> {name}
        </p>
      ))}
      {rules.length > LISTED_RULES && <p className="faint">+{rules.length - LISTED_RULES}</p>}
    </div>
  );
}

/**
 * The drawing has a margin on both sides, hence one in the numerator and two in the denominator:
 * 506 of 1000 gives 100 * 516 / 1020, about 50.6%.
 */
function share(place: number, extent: number): string {
  return `${(100 * (place + MARGIN)) / (extent + 2 * MARGIN)}%`;
}
