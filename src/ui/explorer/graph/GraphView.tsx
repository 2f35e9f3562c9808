/*
 * Draws a graph of columns as buttons placed over an SVG of wires, and lights the chain around the
 * node that is hovered or focused. The measured width goes into the layout, which gives the
 * positions of nodes, columns and links. One piece of state, the active id, is set by the nodes
 * and turned into a chain that nodes and wires both read to light or dim themselves.
 */
import { Hash } from 'lucide-react';
import { useMemo, useState } from 'react';
import { classes } from '../../../core/text';
import type { ColumnGraph } from '../../../models/routing/columnGraph';
import { type GraphLayout, layoutGraph, type PlacedGraphNode } from '../../../models/routing/layout';
import { useWidth } from '../../shell/kit/layout/useWidth';
import { formatNumber } from '../../shell/language/format';
import { useLang } from '../../shell/language/useLang';
import { chainOf, isHot } from './chain';
import drawing from './drawing.module.css';
import styles from './GraphView.module.css';
import { hue, lookOfKind } from './kinds';
import { Wire } from './Wire';

export interface GraphViewProps {
  readonly graph: ColumnGraph;
  readonly nodeH?: number;
  /** The ids that are lit while no node is hovered. */
  readonly highlight?: ReadonlySet<string>;
  /** In a narrower place the graph scrolls sideways. */
  readonly minWidth?: number;
}

/**
 * Undefined means that nothing is picked out, and then nothing is dimmed. An empty set would dim
 * each node.
 */
type Chain = ReadonlySet<string> | undefined;

/** A fuller column ends in one block that counts the rest. */
export const MAX_PER_COLUMN = 30;

const NARROW = 760;
/**
 * Holds the place open until the width is known, since the layout also gives the height.
 */
const UNMEASURED_HEIGHT = 200;
/**
 * Seconds per column, so that the drawing appears from left to right.
 */
const COLUMN_DELAY = 0.07;

export function GraphView({ graph, nodeH = 54, highlight, minWidth }: GraphViewProps) {
  const lang = useLang();
  const [boxRef, width] = useWidth();
  const [active, setActive] = useState<string>();
  // Hovering changes only the chain, so the memo spares a new layout each time the pointer enters
  // a node.
  const layout = useMemo(() => {
    const colGap = width < NARROW ? 26 : 64;
    // A width of 0 is not measured yet. The box is still drawn, because its ref is what gets
    // measured.
    if (width === 0) return undefined;
    return layoutGraph(graph, { width, nodeH, gap: 12, colGap, headerH: 36, maxPerColumn: MAX_PER_COLUMN, lang });
  }, [graph, width, nodeH, lang]);
  // The active node goes before `highlight`, which returns when the pointer leaves the graph or
  // the focus leaves the node.
  const chain = layout && active ? chainOf(layout, active) : highlight;

  return (
    <div className={styles.scroller}>
      <div
        ref={boxRef}
        className={classes(styles.graph, drawing.entering)}
        style={{ minWidth, height: layout?.height ?? UNMEASURED_HEIGHT }}
        onPointerLeave={() => setActive(undefined)}
      >
        {layout && <Links layout={layout} chain={chain} />}
        {layout?.columns.map(({ title, x, w, count }, col, columns) => (
          <section key={title}>
            {/* A long title runs on into the gap before the next column. */}
            <h3 className={styles.head} style={{ left: x, minWidth: w, maxWidth: (columns[col + 1]?.x ?? x) - x }}>
              <span className="truncate">{title}</span> <span className={styles.count}>{formatNumber(count)}</span>
            </h3>
            {layout.nodes
              .filter((node) => node.col === col)
              .map((node) => (
                <Node key={node.y} node={node} active={node.id === active} chain={chain} onActive={setActive} />
              ))}
          </section>
        ))}
      </div>
    </div>
  );
}

function Links({ layout, chain }: { readonly layout: GraphLayout; readonly chain: Chain }) {
  // Links carry only ids, and the colour and delay of a wire come from the node where it starts.
  const nodes = new Map(layout.nodes.map((node) => [node.id, node]));
  // A route may list one SBC twice.
  const links = new Map(layout.links.map((link) => [link.d, link]));
  return (
    <svg className={drawing.wires} width={layout.width} height={layout.height} aria-hidden="true">
      {[...links.values()].map((link) => {
        // The defaults keep a wire drawable when its start is not among the placed nodes.
        const { kind = 'more', col = 0 } = nodes.get(link.from) ?? {};
        // Wires out of column 0 wait (0 + 1) * 0.07 = 0.07 seconds, just as long as the nodes of
        // column 1 to which they may lead.
        const hot = isHot(link, chain);
        return (
          <Wire
            key={link.d}
            d={link.d}
            color={lookOfKind(kind).color}
            hot={hot}
            dimmed={chain !== undefined && !hot}
            delay={(col + 1) * COLUMN_DELAY}
          />
        );
      })}
    </svg>
  );
}

interface NodeProps {
  readonly node: PlacedGraphNode;
  readonly active: boolean;
  readonly chain: Chain;
  /**
   * Pointer and focus both report here, so the chain can also be followed with the keyboard.
   */
  readonly onActive: (id: string | undefined) => void;
}

function Node({ node: { id, kind, label, sub, warn, col, x, y, w, h }, active, chain, onActive }: NodeProps) {
  const { icon, color } = lookOfKind(kind);
  // A block that counts the rest gets the number sign instead of the icon of its look.
  const Icon = kind === 'more' ? Hash : icon;
  // An empty `sub` is dropped, so that neither the label for screen readers nor the tip ends in a
  // loose separator.
  const lines = [label, sub].filter(Boolean);
  const place = { left: x, top: y, width: w, height: h, animationDelay: `${col * COLUMN_DELAY}s` };
  return (
    <button
      type="button"
      className={classes(drawing.node, styles.node)}
      style={{ ...hue(warn ? '--warn' : color), ...place }}
      aria-label={lines.join(', ')}
      data-tip={lines.join('\n')}
      data-warn={warn || undefined}
      data-active={active || undefined}
      data-dimmed={(chain && !chain.has(id)) || undefined}
      onPointerEnter={() => onActive(id)}
      onFocus={() => onActive(id)}
      onBlur={() => onActive(undefined)}
    >
      <span className={drawing.glyph}>
        <Icon size={15} />
      </span>
      <span className={drawing.lines}>
        <b>{label}</b>
        {sub && <small>{sub}</small>}
      </span>
    </button>
  );
}
