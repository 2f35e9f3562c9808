/*
 * Draws the call flow as a stack of lanes and holds the state they share: the hovered block, the
 * lane with the focus and the lane that flashes. The layout follows from the model, the width and
 * the language alone, so scrolling and hovering reuse it. The seen range decides which lanes are
 * drawn, and the hovered or selected block decides which route lights up. A press comes back from
 * a block and selects it, clears the selection or jumps to another lane.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { classes } from '../../../../core/text';
import type { PlacedNode } from '../../../../models/circuit/layout/record';
import type { CircuitModel } from '../../../../models/circuit/model';
import { formatNumber } from '../../../shell/language/format';
import { useLang } from '../../../shell/language/useLang';
import drawing from '../../graph/drawing.module.css';
import { blockMatcher } from '../search';
import { useTopOnChange } from '../useTopOnChange';
import styles from './CallFlowDiagram.module.css';
import { type DiagramLayout, diagramLayout, findBlock, GUTTER, RIGHT_MARGIN, routeThrough } from './diagramLayout';
import { Lane } from './Lane';
import { type Jump, useJump } from './useJump';
import { useSeenRange } from './useSeenRange';

export interface CallFlowDiagramProps {
  readonly model: CircuitModel;
  /** Before scaling. */
  readonly width: number;
  readonly scale?: number;
  readonly selected?: string;
  readonly onSelect: (id: string | undefined, ref: string | undefined) => void;
  readonly query?: string;
}

const FLASH_MS = 1600;
const ENTRANCE_MS = 900;

/** Stands directly in the box that scrolls it, and draws only the lanes that are seen there. */
export function CallFlowDiagram({ model, width, scale = 1, selected, onSelect, query = '' }: CallFlowDiagramProps) {
  const lang = useLang();
  const root = useRef<HTMLDivElement>(null);
  const [hovered, setHovered] = useState<string>();
  // A position among the shown lanes, not a lane number; undefined while the focus is outside the
  // diagram.
  const [focusAt, setFocusAt] = useState<number>();
  const [flash, setFlash] = usePassing<Jump>(FLASH_MS);
  // Lanes that scroll into view later are there at once.
  const [entering] = usePassing(ENTRANCE_MS, true);

  // The scale plays no part here: the zoom style applies it to the finished drawing, which is why
  // the scrolling hooks are given it separately.
  const layout = useMemo(() => diagramLayout(model, width, lang), [model, width, lang]);
  const { lanes } = layout;
  const matches = useMemo(() => blockMatcher(query), [query]);
  const chosen = useMemo(() => findBlock(lanes, selected), [lanes, selected]);

  useTopOnChange(root, model);
  // The last argument is the middle of the selected block, from the top of the diagram: a band at
  // 300 with a block at 40 that is 50 high gives 365.
  const { top, bottom } = useSeenRange(
    root,
    scale,
    chosen && chosen.lane.band.y + chosen.placed.y + chosen.placed.h / 2,
  );
  useJump(root, flash, scale);
  const seen = lanes.filter(({ band }) => band.y < bottom && band.y + band.h > top);
  // With a lane on either side of the focus, the keyboard always finds a next block.
  const isNearFocus = (position: number) => focusAt !== undefined && Math.abs(position - focusAt) <= 1;
  // Filtering all lanes, instead of joining the three groups, keeps their order and draws none
  // twice.
  const drawn = lanes.filter(
    (lane) => seen.includes(lane) || isNearFocus(lane.position) || lane.band.index === flash?.lane,
  );

  // The hovered block is sought among the seen lanes only, so once it scrolls away the selected
  // block gets the light back.
  const active = findBlock(seen, hovered) ?? chosen;
  // findBlock returns a new object each time, so the memo depends on the layout and the id. The
  // set then stays the same between renders, and the memoised lanes need not draw again.
  const [activeLayout, activeId] = [active?.lane.layout, active?.placed.node.id];
  const chain = useMemo(
    () => (activeLayout && activeId ? routeThrough(activeLayout, activeId) : undefined),
    [activeLayout, activeId],
  );

  const press = useCallback(
    ({ node }: PlacedNode) => {
      // A block can refer to another lane by its number. If that lane is not in the model, the
      // press falls through to a plain selection.
      const referred = lanes.find(({ band }) => band.index === node.lane);
      const attendant = referred?.layout.nodes.find((placed) => placed.node.kind === 'aa');
      if (attendant) {
        // Each jump makes a new object, so jumping to the same lane again restarts the flash.
        setFlash({ lane: attendant.lane });
        // The pressed block may still count as hovered, and would keep the light from the
        // attendant that is now selected.
        setHovered(undefined);
        onSelect(attendant.node.id, attendant.node.ref);
      } else if (node.id === selected) onSelect(undefined, undefined);
      else onSelect(node.id, node.ref);
    },
    [lanes, selected, onSelect, setFlash],
  );

  // Blur also fires when the focus moves between two blocks, so the position is cleared only when
  // the focus goes outside the diagram.
  return (
    <div
      ref={root}
      className={classes(styles.diagram, entering && drawing.entering)}
      style={{ width: width + RIGHT_MARGIN, height: layout.height, zoom: scale }}
      onBlurCapture={({ currentTarget, relatedTarget }) =>
        currentTarget.contains(relatedTarget) || setFocusAt(undefined)
      }
      onPointerLeave={() => setHovered(undefined)}
    >
      <Heads layout={layout} />
      {/* Keyed by place, here and in the lanes: a search then rewrites blocks, which is quicker than replacing them. */}
      {drawn.map((lane) => (
        <Lane
          key={lane.position}
          lane={lane}
          activeId={activeId}
          selectedId={selected}
          chain={chain}
          matches={matches}
          flash={flash?.lane === lane.band.index}
          onHover={setHovered}
          onFocus={setFocusAt}
          onPress={press}
        />
      ))}
    </div>
  );
}

function Heads({ layout }: { readonly layout: DiagramLayout }) {
  return (
    <>
      <ol className={styles.columns}>
        {layout.cols.map(({ title, x, w }, position) => (
          <li key={title} className="eyebrow" style={{ left: GUTTER + x, width: w }}>
            <span className={styles.badge}>{position + 1}</span>
            {title}
          </li>
        ))}
      </ol>
      {layout.groups.map(({ group, label, y, count }) => (
        <h3 key={group} className={styles.group} style={{ top: y, left: GUTTER }}>
          {label} <span className={styles.badge}>{formatNumber(count)}</span>
        </h3>
      ))}
    </>
  );
}

/** A state that clears itself; every new value gets the full time. */
function usePassing<Value>(ms: number, initial?: Value) {
  const [value, setValue] = useState(initial);
  useEffect(() => {
    // A value that arrives during the wait cancels the old timer through the cleanup. Setting the
    // same primitive again changes nothing and leaves the timer running.
    if (value === undefined) return;
    const timer = setTimeout(() => setValue(undefined), ms);
    return () => clearTimeout(timer);
  }, [value, ms]);
  return [value, setValue] as const;
}
