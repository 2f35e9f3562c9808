/*
 * Shows routing flows as a table with sources down the side and destinations across the top.
 * `tabulate` turns the flows into both axes and a lookup by pair, and `useSeenKeys` picks the keys
 * in view for each axis. Empty cells and padding stand in for the keys that are not drawn, so the
 * scroll range stays that of the full table. Clicking a filled cell reports its pair through
 * `onPick`.
 */
import { useVirtualizer } from '@tanstack/react-virtual';
import { type CSSProperties, useMemo, useState } from 'react';
import { distinct, indexBy } from '../../../core/collections';
import { objectsByIds } from '../../../sbc/accessors';
import type { SbcImport } from '../../../sbc/record';
import { Card } from '../../shell/kit/layout/cards/Card';
import { useT } from '../../shell/language/useT';
import { clip, LONGEST_TEXT } from '../clip';
import { type KeyLabel, pairKey, routeFlows, type SbcRouteFlow } from './flows';
import styles from './Matrix.module.css';

/** A cell with the room around it, in pixels. */
const PITCH = 44;
/** Covers the heads, which stand before the first cell, and keeps a small matrix whole. */
const OVERSCAN = 12;

interface MatrixProps {
  readonly result: SbcImport;
  /** The ids of the Microsoft peers. */
  readonly ms: ReadonlySet<string>;
  readonly label: KeyLabel;
  readonly onPick: (from: string, to: string) => void;
}

/** The number of rules per source and destination. The cells grow with the square of the peers: few are drawn. */
export function Matrix({ result, ms, label, onPick }: MatrixProps) {
  const t = useT().sbcUi.routing;
  const { sources, destinations, byPair, max } = useMemo(() => tabulate(routeFlows(result)), [result]);
  // State and not a ref: setting it renders again once the card is mounted, and only then do the
  // virtualizers get their scrolling element.
  const [frame, setFrame] = useState<HTMLElement | null>(null);
  const rows = useSeenKeys(sources, frame, false);
  const columns = useSeenKeys(destinations, frame, true);
  const head = (key: string) => (
    <span className={styles.head} data-tone={ms.has(key) ? 'teams' : 'neutral'}>
      {label(key)}
    </span>
  );
  return (
    <Card ref={setFrame} pad={false} className={styles.frame}>
      <table className={styles.matrix} aria-label={t.matrix} style={{ paddingBottom: rows.after }}>
        <thead>
          <tr>
            <td className={styles.corner} />
            <td style={{ minWidth: columns.before }} />
            {columns.keys.map((to) => (
              <th key={to} scope="col">
                {head(to)}
              </th>
            ))}
            <td style={{ minWidth: columns.after }} />
          </tr>
        </thead>
        <tbody>
          <tr style={{ height: rows.before }} />
          {rows.keys.map((from) => (
            <tr key={from}>
              <th scope="row">{head(from)}</th>
              <td />
              {columns.keys.map((to) => (
                <td key={to}>
                  <Cell flow={byPair.get(pairKey(from, to))} max={max} result={result} label={label} onPick={onPick} />
                </td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </Card>
  );
}

interface CellProps extends Omit<MatrixProps, 'ms'> {
  readonly flow?: SbcRouteFlow;
  readonly max: number;
}

/**
 * A pair without a flow gives a disabled dot, so the grid stays complete.
 */
function Cell({ flow, max, result, label, onPick }: CellProps) {
  const t = useT().sbcUi.overview;
  if (!flow) {
    return (
      <button type="button" className={styles.cell} disabled>
        ·
      </button>
    );
  }
  const { from, to, rules } = flow;
  // Between 0 and 1, since `max` is the largest count of all flows. With 3 rules and a `max` of 4
  // the share is 0.75, which gives a strength of 64.5% and sets `data-strong`.
  const share = rules.length / max;
  const names = objectsByIds(result, rules).map(({ name }) => name);
  return (
    <button
      type="button"
      className={styles.cell}
      style={{ '--strength': `${18 + 62 * share}%` } as CSSProperties}
      aria-label={`${label(from.key)} → ${label(to.key)}: ${t.rules(rules.length)}`}
      data-strong={share > 0.5 || undefined}
      data-tip={clip(names.join(' · '), LONGEST_TEXT)}
      onClick={() => onPick(from.key, to.key)}
    >
      {rules.length}
    </button>
  );
}

/**
 * Keys keep to those that occur in a flow, on the side where they occur. `max` starts at 1, so it
 * is never zero as a divisor, even without flows.
 */
function tabulate(flows: readonly SbcRouteFlow[]) {
  return {
    sources: distinct(flows.map(({ from }) => from.key)),
    destinations: distinct(flows.map(({ to }) => to.key)),
    byPair: indexBy(flows, ({ from, to }) => pairKey(from.key, to.key)),
    max: flows.reduce((most, { rules }) => Math.max(most, rules.length), 1),
  };
}

/** The keys in view along one side of the frame, and the room that the others take. */
function useSeenKeys(keys: readonly string[], frame: HTMLElement | null, horizontal: boolean) {
  const seen = useVirtualizer({
    count: keys.length,
    horizontal,
    getScrollElement: () => frame,
    // The cells have to measure `PITCH` in the stylesheet too, as nothing here measures them.
    estimateSize: () => PITCH,
    overscan: OVERSCAN,
  }).getVirtualIndexes();
  // Nothing is seen before the frame exists; then no keys are drawn and `after` takes the full
  // length.
  const first = seen[0] ?? 0;
  const end = first + seen.length;
  // Relies on the seen indexes being consecutive. With 100 keys, of which 20 to 49 are seen,
  // `before` is 20 * 44 = 880 and `after` is 50 * 44 = 2200.
  return { keys: keys.slice(first, end), before: first * PITCH, after: (keys.length - end) * PITCH };
}
