/*
 * Draws one block of the call flow as a button, at the place and size that the layout has worked
 * out. Its look and texts come from blockLook and blockText. The block keeps no state of its own:
 * it is told whether it is active, selected or dimmed, and reports hover, focus and clicks through
 * its callbacks. As it is memoised, callbacks that changed on each render would make it draw again
 * each time.
 */
import { Quote } from 'lucide-react';
import { memo } from 'react';
import { classes, phoneText } from '../../../../core/text';
import type { PlacedNode } from '../../../../models/circuit/layout/record';
import { Kbd } from '../../../shell/kit/controls/Kbd';
import { useT } from '../../../shell/language/useT';
import drawing from '../../graph/drawing.module.css';
import { hue } from '../../graph/kinds';
import { blockLook } from '../blockLook';
import { blockLines, blockTip, keyCap, portText } from '../blockText';
import styles from './Block.module.css';

export interface BlockProps {
  readonly placed: PlacedNode;
  /** Among the blocks of its lane. */
  readonly position: number;
  readonly active: boolean;
  readonly selected: boolean;
  readonly dimmed: boolean;
  /**
   * The ids on the route through the active block; absent when no block is active.
   */
  readonly chain?: ReadonlySet<string>;
  readonly onHover: (id: string | undefined) => void;
  readonly onClick: (placed: PlacedNode) => void;
}

/**
 * Past these positions the delay stops growing, so the last blocks of a large flow do not appear
 * long after the first.
 */
const STAGGERED_LANES = 8;
const STAGGERED_BLOCKS = 80;

export const Block = memo(function Block(props: BlockProps) {
  const { placed, position, active, selected, dimmed, chain, onHover, onClick } = props;
  const { flow } = useT().logic;
  const { node, lane, col, x, y, w, h } = placed;
  const { icon: Icon, color } = blockLook(node);
  // In seconds. Column 2, lane 20 and position 10 give 0.08 + 8 × 0.03 + 0.02 = 0.34.
  const delay = col * 0.04 + Math.min(lane, STAGGERED_LANES) * 0.03 + Math.min(position, STAGGERED_BLOCKS) * 0.002;
  // A false flag is turned into undefined, which leaves the attribute out; React would write false
  // as the text "false", and a selector on the bare attribute would still match.
  return (
    <button
      type="button"
      className={classes(drawing.node, styles.block)}
      style={{ ...hue(color), left: x, top: y, width: w, height: h, animationDelay: `${delay}s` }}
      aria-label={blockLines(node).join(', ')}
      aria-pressed={selected}
      data-tip={blockTip(node, flow)}
      data-kind={node.kind}
      data-warn={node.warn}
      data-active={active || undefined}
      data-dimmed={dimmed || undefined}
      // Not on entering: blocks that scroll past a resting pointer would take the light from the selected one.
      onPointerMove={() => onHover(node.id)}
      onFocus={() => onHover(node.id)}
      onBlur={() => onHover(undefined)}
      onClick={() => onClick(placed)}
    >
      <span className={styles.head}>
        <span className={classes(drawing.glyph, styles.glyph)}>
          <Icon size={15} />
        </span>
        <span className={classes(drawing.lines, styles.lines)}>
          <b>{phoneText(node.label)}</b>
          {node.sub && (
            <small>
              {node.kind === 'menu' && node.sub.startsWith('“') && <Quote size={9} className={styles.quote} />}
              {node.sub}
            </small>
          )}
          {node.note && <small className={styles.note}>{node.note}</small>}
        </span>
      </span>
      {node.ports?.map((port, at) => {
        // Port and child share an index, so both lists have to keep the same order.
        const destination = node.children[at]?.id ?? '';
        // From the layout's origin to the block's own: a port at 130 in a block at 100 gets a top
        // of 30.
        const top = (placed.portY?.[at] ?? y) - y;
        return (
          <span key={top} className={styles.port} style={{ top }} data-hot={chain?.has(destination) || undefined}>
            <Kbd>{keyCap(port.key)}</Kbd>
            <span className={styles.hint}>{portText(port, flow)}</span>
          </span>
        );
      })}
    </button>
  );
});
