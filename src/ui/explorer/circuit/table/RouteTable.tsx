/*
 * Shows each way that a call can go as one row of a table, from the dialled number to the
 * destination. The routes come from the model, are cut down to those that pass the search, and are
 * handed to a virtual list that draws them through Cells. A name that has a reference is a button,
 * and a click on it travels up through onPick. When no route is left, a line of text stands below
 * the table.
 */
import { motion } from 'motion/react';
import { useMemo, useRef } from 'react';
import { phoneText } from '../../../../core/text';
import type { CircuitModel, CircuitNode } from '../../../../models/circuit/model';
import { Kbd } from '../../../shell/kit/controls/Kbd';
import { Table } from '../../../shell/kit/lists/Table';
import { VirtualRows } from '../../../shell/kit/lists/VirtualRows';
import { useT } from '../../../shell/language/useT';
import { keyCap, portText } from '../blockText';
import type { LaneMatch } from '../search';
import { useTopOnChange } from '../useTopOnChange';
import { type FlowRoute, flowRoutes, routeMatches } from './flowRoutes';
import styles from './RouteTable.module.css';

interface Picking {
  /**
   * Gets the reference of the clicked block, not its label.
   */
  readonly onPick: (ref: string) => void;
}

export interface RouteTableProps extends Picking {
  readonly model: CircuitModel;
  /**
   * Without a match, no route is filtered out.
   */
  readonly match?: LaneMatch;
}

export function RouteTable({ model, match, onPick }: RouteTableProps) {
  const { viz, logic } = useT();
  const root = useRef<HTMLDivElement>(null);
  // useTopOnChange goes by the identity of this list. Without the memo, each render would make a
  // new one and throw the reader back to the top.
  const rows = useMemo(() => flowRoutes(model).filter((route) => !match || routeMatches(route, match)), [model, match]);
  useTopOnChange(root, rows);

  const { cols } = logic.flow;
  const captions = ['#', cols.number, viz.kinds.aa, cols.when, viz.circuit.keyCol, viz.circuit.to];
  return (
    <motion.div ref={root} initial={{ opacity: 0 }} animate={{ opacity: 1 }}>
      <Table className={styles.table}>
        <thead>
          <tr>
            {captions.map((caption) => (
              <th key={caption} scope="col">
                <span className="eyebrow">{caption}</span>
              </th>
            ))}
          </tr>
        </thead>
        <VirtualRows items={rows} rowHeight={55}>
          {(route) => <Cells route={route} onPick={onPick} />}
        </VirtualRows>
      </Table>
      {rows.length === 0 && <p className={styles.empty}>{viz.circuit.noLinks}</p>}
    </motion.div>
  );
}

/**
 * The third cell has three cases: a queue as main block gives a fixed text, an attendant gives its
 * name, and another kind gives a dash, because Name then gets no node.
 */
function Cells({ route, onPick }: Picking & { readonly route: FlowRoute }) {
  const { flow } = useT().logic;
  const { lane, entry, main, period, key, hint, dest } = route;
  return (
    <>
      <td className="faint">{lane}</td>
      <td>
        <Name node={entry} onPick={onPick} />
      </td>
      <td>
        {main.kind === 'cq' ? (
          <span className="faint">{flow.directToQueue}</span>
        ) : (
          <Name node={main.kind === 'aa' ? main : undefined} onPick={onPick} />
        )}
      </td>
      <td className="muted">{period?.label ?? <Dash />}</td>
      <td>
        {key ? (
          <span className={styles.key}>
            <Kbd>{keyCap(key)}</Kbd>
            {portText({ key, hint }, flow)}
          </span>
        ) : (
          <Dash />
        )}
      </td>
      <td>
        <Name node={dest} onPick={onPick} />
        {dest?.sub && <div className={styles.sub}>{dest.sub}</div>}
      </td>
    </>
  );
}

/**
 * A missing node and an empty label both end in a dash, so callers may pass on optional nodes
 * unchecked.
 */
function Name({ node, onPick }: Picking & { readonly node?: CircuitNode }) {
  const texts = useT().viz.circuit;
  if (!node?.label) return <Dash />;
  // As constants, these keep their narrowed type inside onClick, where `node.ref` could be
  // undefined again for the compiler.
  const { ref, warn } = node;
  const label = phoneText(node.label);
  return (
    <>
      {ref ? (
        <button type="button" className={styles.link} onClick={() => onPick(ref)}>
          {label}
        </button>
      ) : (
        label
      )}{' '}
      {warn && (
        <span className={styles.attention} data-tone="warn">
          {texts.attentionLower}
        </span>
      )}
    </>
  );
}

function Dash() {
  return <span className="faint">—</span>;
}
