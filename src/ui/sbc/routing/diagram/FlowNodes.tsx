/*
 * Draws the bars of one side of the flow diagram, each with its name and its number of rules
 * beside it. Position, height and colour come ready from flowLayout; the side settles where the
 * text stands.
 */
import { memo } from 'react';
import { useT } from '../../../shell/language/useT';
import { clip } from '../../clip';
import styles from './diagram.module.css';
import { type FlowNode, LEFT_X, NODE, RIGHT_X } from './flowLayout';

/**
 * Text grows away from the ribbons: at the left it ends at 218, at the right it starts at 794.
 */
const SIDES = {
  left: { x: LEFT_X, textX: LEFT_X - 12, anchor: 'end' },
  right: { x: RIGHT_X, textX: RIGHT_X + NODE + 12, anchor: 'start' },
} as const;

/** The characters that fit between a bar and the edge of the drawing. */
const LABEL_LENGTH = 26;

interface FlowNodesProps {
  readonly nodes: readonly FlowNode[];
  readonly side: keyof typeof SIDES;
}

export const FlowNodes = memo(function FlowNodes({ nodes, side }: FlowNodesProps) {
  const t = useT().sbcUi.overview;
  const { x, textX, anchor } = SIDES[side];
  return nodes.map(({ key, label, total, y, h, color }) => {
    // The full name goes into a tooltip just when the drawn one is shortened.
    const cut = label.length > LABEL_LENGTH;
    return (
      <g key={key} textAnchor={anchor} dominantBaseline="middle">
        <rect x={x} y={y} width={NODE} height={h} rx={4} fill={color} />
        <text x={textX} y={y + h / 2} className={styles.label} data-tip={cut ? label : undefined}>
          {clip(label, LABEL_LENGTH)}
        </text>
        <text x={textX} y={y + h / 2 + 17} className={styles.total}>
          {t.rules(total)}
        </text>
      </g>
    );
  });
});
