/*
 * Draws the ribbons of the flow diagram and reports which one is under the pointer and which one
 * is clicked. Each is filled with a gradient from its source's colour to its destination's, and
 * ribbons with the same two colours share one gradient.
 */
import { memo, useId } from 'react';
import { indexBy } from '../../../../core/collections';
import { staggerDelay } from '../../../shell/appearance/motion';
import { pairKey } from '../flows';
import styles from './diagram.module.css';
import type { Ribbon } from './flowLayout';

interface RibbonsProps {
  readonly ribbons: readonly Ribbon[];
  readonly onHover: (ribbon: Ribbon | null) => void;
  readonly onPick: (from: string, to: string) => void;
}

/** The style sheet dims the others under the pointer, so hovering draws no ribbon anew. */
export const Ribbons = memo(function Ribbons({ ribbons, onHover, onPick }: RibbonsProps) {
  // Ids count for the whole page, so the prefix keeps two diagrams apart.
  const prefix = useId();
  // The "#" has to go, since the id is used in url(#…): "#22b8e8" and "#9b7cff" become
  // "-22b8e8-9b7cff" after the prefix.
  const gradientOf = ({ colors }: Ribbon) => prefix + colors.join('').replaceAll('#', '-');
  return (
    <g className={styles.ribbons} onPointerLeave={() => onHover(null)}>
      <defs>
        {[...indexBy(ribbons, gradientOf)].map(([id, { colors }]) => (
          <linearGradient key={id} id={id}>
            <stop offset="0" stopColor={colors[0]} stopOpacity={0.55} />
            <stop offset="1" stopColor={colors[1]} stopOpacity={0.4} />
          </linearGradient>
        ))}
      </defs>
      {ribbons.map((ribbon, position) => (
        // biome-ignore lint/a11y/noStaticElementInteractions: the matrix offers the same choice to the keyboard
        <path
          key={pairKey(ribbon.flow.from.key, ribbon.flow.to.key)}
          d={ribbon.outline}
          fill={`url(#${gradientOf(ribbon)})`}
          style={{ animationDelay: `${staggerDelay(position, 0.03)}s` }}
          onPointerEnter={() => onHover(ribbon)}
          onClick={() => onPick(ribbon.flow.from.key, ribbon.flow.to.key)}
        />
      ))}
    </g>
  );
});
