/*
 * Draws one box of the route with a small caption above its text, both cut by character count. A
 * ghost, which the layout adds for a configured exit, gets its own style, caption and tooltip. The
 * box can be clicked only if it belongs to a leg and the caller handles the pick, and selection
 * takes precedence over the border colour of its kind.
 */
import { memo } from 'react';
import type { CallTexts } from '../../../calls/texts/callTexts';
import { classes } from '../../../core/text';
import { entryOf } from '../../../core/values';
import { clip } from '../../sbc/clip';
import { useColon } from '../../shell/language/useLang';
import { entrance } from '../display/entrance';
import { useCallText } from '../display/useCallText';
import { NODE_H, NODE_W, type PlacedNode } from './layout';
import styles from './RouteGraph.module.css';

const CAPTION_LENGTH = 34;
/** A longer caption is squeezed into its box. */
const ROOMY_CAPTION = 27;
const TEXT_LENGTH = 27;

/** Texts are cut by count, so that nothing has to be measured. */
export const truncate = clip;

interface RouteNodeProps {
  readonly node: PlacedNode;
  readonly place: number;
  readonly text: string;
  readonly selected: boolean;
  readonly onPickLeg?: (leg: number) => void;
}

export const RouteNode = memo(function RouteNode({ node, place, text, selected, onPickLeg }: RouteNodeProps) {
  const texts = useCallText();
  const colon = useColon();
  const { x, y, kind, ghost, evidence, legIndex } = node;
  // Compared with undefined because leg 0 counts as a leg too.
  const pick = onPickLeg && legIndex !== undefined ? () => onPickLeg(legIndex) : undefined;
  // Upper case comes before the cut, as it can lengthen a text: ß becomes SS.
  const caption = captionOf(node, texts).toUpperCase().slice(0, CAPTION_LENGTH);
  // 210 - 24 leaves 12 units on each side: a caption of 30 characters is fitted into 186 units,
  // one of 27 keeps its natural width.
  const squeezed = caption.length > ROOMY_CAPTION ? NODE_W - 24 : undefined;
  const tip = `${texts.node[kind]}${colon}${text}`;
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the keyboard picks the same legs in the timeline
    <g
      className={classes(
        styles.node,
        ghost && styles.ghost,
        evidence === 'unknown' && styles.unknown,
        pick && styles.pickable,
      )}
      style={entrance(place, 0.04)}
      data-tip={ghost ? `${tip} — ${texts.edgeBasis.configuration}` : tip}
      onClick={pick}
    >
      <rect
        x={x}
        y={y}
        width={NODE_W}
        height={NODE_H}
        rx={12}
        stroke={selected ? 'var(--accent)' : borderOf(node)}
        strokeWidth={selected ? 2.2 : 1.2}
      />
      <text x={x + 12} y={y + 18} textLength={squeezed} lengthAdjust="spacingAndGlyphs" className={styles.caption}>
        {caption}
      </text>
      <text x={x + 12} y={y + 36} className={styles.text}>
        {truncate(text, TEXT_LENGTH)}
      </text>
    </g>
  );
});

/**
 * An end node is marked as failed by its label, so a change to that label changes the border as
 * well.
 */
function borderOf({ kind, label }: PlacedNode): string {
  if (kind === 'agent') return 'var(--ok)';
  return kind === 'end' && label === 'failed' ? 'var(--fail)' : 'var(--line-2)';
}

function captionOf({ kind, ghost, note, legIndex }: PlacedNode, texts: CallTexts): string {
  // The layout writes a ghost's note as the way in and an optional key, such as "menu 4". The
  // first word, "menu", finds the text; without a match nothing follows the dot.
  if (ghost) return `${texts.edgeBasis.configuration} · ${entryOf(texts.hintVia, note?.split(' ')[0]) ?? ''}`;
  return legIndex === undefined ? texts.node[kind] : `${texts.node[kind]} · ${texts.detail.legLabel({ n: legIndex })}`;
}
