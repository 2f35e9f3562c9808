/*
 * Draws the bar of tabs for the open import, some with a count taken from the result. The chosen
 * tab belongs to the parent: a click calls onTab, and the new tab comes back as a prop. After such
 * a change, an effect brings the tab into view and hands it the focus, wherever the change came
 * from.
 */
import { Binary, Boxes, Cable, Layers, Network, Route, Shuffle, TriangleAlert, Waypoints } from 'lucide-react';
import { type ComponentType, useEffect, useRef } from 'react';
import type { SbcImport } from '../../../sbc/record';
import { Segmented } from '../../shell/kit/controls/Segmented';
import { catchFocus } from '../../shell/kit/layout/catchFocus';
import { formatNumber } from '../../shell/language/format';
import { useT } from '../../shell/language/useT';
import { peersOf } from '../derived';
import { TeamsGlyph } from '../peers/TeamsGlyph';
import type { SbcTabId } from '../useSbc';
import { findingCount } from './figures';
import styles from './Tabs.module.css';

interface Tab {
  readonly id: SbcTabId;
  readonly icon: ComponentType<{ size: number }>;
  /**
   * Without it the label has no number. A count of 0 is still shown, because the function is
   * tested and not its result.
   */
  readonly count?: (result: SbcImport) => number;
}

/**
 * The order here is the order on the bar. The type does not demand that each SbcTabId occurs, so a
 * new tab must be added here as well as in TAB_VIEWS.
 */
const TABS: readonly Tab[] = [
  { id: 'overview', icon: Layers },
  { id: 'teams', icon: TeamsGlyph },
  { id: 'connections', icon: Cable, count: (result) => peersOf(result).length },
  { id: 'routing', icon: Route, count: ({ routing }) => routing.length },
  { id: 'manipulation', icon: Shuffle },
  { id: 'media', icon: Waypoints },
  { id: 'network', icon: Network },
  { id: 'topology', icon: Waypoints },
  { id: 'tables', icon: Boxes, count: ({ counts }) => counts.tables },
  { id: 'params', icon: Binary, count: ({ counts }) => counts.params },
  { id: 'issues', icon: TriangleAlert, count: findingCount },
];

interface TabsProps {
  readonly result: SbcImport;
  readonly tab: SbcTabId;
  readonly onTab: (tab: SbcTabId) => void;
  /**
   * Whether the import has a customer; puts a mark on the "teams" tab.
   */
  readonly linked: boolean;
}

export function Tabs({ result, tab, onTab, linked }: TabsProps) {
  const { sbc, sbcUi } = useT();
  const bar = useActiveTabInView(tab);
  // Counts run on each render of the bar, so they should stay cheap.
  const options = TABS.map(({ id, icon: Icon, count }) => ({
    value: id,
    label: (
      <>
        <Icon size={14} />
        {sbcUi.tabs[id]} {count && <span className={styles.count}>{formatNumber(count(result))}</span>}
        {id === 'teams' && linked && <span className={styles.linked} />}
      </>
    ),
  }));
  return (
    <div ref={bar} className={styles.bar}>
      <Segmented className={styles.tabs} label={sbc.title} value={tab} onChange={onTab} options={options} />
    </div>
  );
}

/** A link far down the overview may lead to a tab that is scrolled out of sight, upwards or sideways. */
function useActiveTabInView(tab: SbcTabId) {
  const bar = useRef<HTMLDivElement>(null);
  // Starts with the current tab, so the first run of the effect finds no change and leaves the
  // focus where it is.
  const shown = useRef(tab);
  useEffect(() => {
    // Effects run after React has updated the DOM, so the attribute is already on the new tab. It
    // is the link between this hook and the markup of Segmented.
    const active = bar.current?.querySelector<HTMLElement>('[aria-selected=true]') ?? null;
    // "nearest" scrolls no further than needed, and not at all if the tab is in full view.
    active?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
    // Such a link has gone with its tab, and took the focus with it.
    if (tab !== shown.current) catchFocus(active);
    // Stored after the comparison; before it, no change would ever be noticed.
    shown.current = tab;
  }, [tab]);
  return bar;
}
