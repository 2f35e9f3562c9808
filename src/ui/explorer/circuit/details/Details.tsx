/*
 * Shows the facts that factsOf gathers about a node: a remark, a table of labels and values, and a
 * list, each only when it is there. NodeDetail uses Section as well, for the neighbours of a node.
 */
import type { GraphNode } from '../../../../models/routing/columnGraph';
import type { Snapshot } from '../../../../snapshot/record';
import { VirtualList } from '../../../shell/kit/lists/VirtualList';
import { useT } from '../../../shell/language/useT';
import { factsOf, type List } from './facts';
import styles from './NodeDetail.module.css';

export function Details({ node, snapshot }: { readonly node: GraphNode; readonly snapshot: Snapshot }) {
  const { rows, list, remark } = factsOf(node, snapshot, useT());
  return (
    <>
      {remark && <p className="muted">{remark}</p>}
      {rows && (
        <dl>
          {rows.map(([label, value]) => (
            <Row key={label} label={label} value={value} />
          ))}
        </dl>
      )}
      {list && <Section {...list} />}
    </>
  );
}

/**
 * A missing value and an empty string show as a dash, but 0 is kept, because it is made a string
 * before the test: an attendant without holidays reads 0.
 */
export function Row({ label, value }: { readonly label: string; readonly value?: string | number }) {
  return (
    <div className={styles.row}>
      <dt>{label}</dt>
      <dd>{String(value ?? '') || '—'}</dd>
    </div>
  );
}

/** Nothing for an empty list. */
export function Section({ title, items }: List) {
  // Otherwise the title would stand above nothing.
  if (items.length === 0) return null;
  return (
    <section className={styles.section}>
      <h4 className="eyebrow">{title}</h4>
      <VirtualList items={items} rowHeight={23}>
        {({ text, aside }) => (
          <span className={styles.item}>
            {text}
            {aside && <span className="faint">{aside}</span>}
          </span>
        )}
      </VirtualList>
    </section>
  );
}
