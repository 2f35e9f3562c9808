/*
 * Draws one stop of a route as a button: the reference is looked up in the index, the node found
 * there gives icon, colour and tip, and a click hands the same reference to onPick.
 */
import { Repeat } from 'lucide-react';
import { hue } from '../../graph/kinds';
import { nodeLook } from '../looks';
import type { RouteProps } from './routeProps';
import styles from './stops.module.css';

export interface StationProps extends Omit<RouteProps, 't'> {
  readonly refId: string;
  /** It is the selected node. */
  readonly target?: boolean;
  /** The call has been here before. */
  readonly loop?: boolean;
  /**
   * Replaces the node's label on the button, while the tip keeps the label.
   */
  readonly text?: string;
}

/** A node on a route; a click traces it. */
export function Station({ ix, refId, onPick, target = false, loop = false, text }: StationProps) {
  const node = ix.byRef.get(refId);
  // A reference that the index does not hold draws nothing.
  if (!node) return null;
  const { icon, color } = nodeLook(node.kind, node.warn);
  // The repeat sign takes the place of the icon only, so the colour still tells kind or warning.
  const Icon = loop ? Repeat : icon;
  return (
    <button
      type="button"
      className={styles.station}
      style={hue(color)}
      aria-current={target || undefined}
      data-warn={node.warn || undefined}
      data-loop={loop || undefined}
      data-tip={[node.label, node.sub].filter(Boolean).join('\n')}
      onClick={() => onPick(refId)}
    >
      <Icon size={14} />
      <span className="truncate">{text ?? node.label}</span>
    </button>
  );
}
