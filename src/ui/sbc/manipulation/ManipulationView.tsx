/*
 * Draws an import's number rules and its manipulation sets as two sections, each with a counted
 * heading above a virtual grid. The names of the Microsoft peers and the onOpen callback travel
 * together down to the rows and cards. A section without items is left out, and a single line of
 * text stands in when both are empty.
 */
import { Hash, type LucideIcon, MessageSquareText } from 'lucide-react';
import { type ReactNode, useMemo, useState } from 'react';
import { sum } from '../../../core/numbers';
import type { SbcNumberRule } from '../../../sbc/peers/numberRules';
import type { SbcPeer } from '../../../sbc/peers/peers';
import type { SbcImport } from '../../../sbc/record';
import { Segmented } from '../../shell/kit/controls/Segmented';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { VirtualGrid } from '../../shell/kit/lists/VirtualGrid';
import { useT } from '../../shell/language/useT';
import { numberRulesOf } from '../derived';
import { microsoftPeers } from '../peers/microsoftPeers';
import styles from './ManipulationView.module.css';
import { NumberRuleRow } from './NumberRuleRow';
import { SetCard } from './SetCard';
import { manipulationSets } from './sets';

interface ManipulationViewProps {
  readonly result: SbcImport;
  readonly peers: readonly SbcPeer[];
  readonly onOpen: (id: string) => void;
}

export interface PeerLinks {
  /** The names of the Microsoft peers. */
  readonly ms: ReadonlySet<string>;
  readonly onOpen: (id: string) => void;
}

export function ManipulationView({ result, peers, onOpen }: ManipulationViewProps) {
  const t = useT().sbcUi.manip;
  // Needs no useMemo: numberRulesOf remembers its list per import object. The same array comes
  // back on each render, which also keeps the memo in NumberSection valid.
  const rules = numberRulesOf(result);
  const sets = useMemo(() => manipulationSets(result), [result]);
  const ms = useMemo(() => microsoftPeers(peers, 'name'), [peers]);
  // This return must stay below the hooks above, as React needs the same hooks to run on each
  // render.
  if (rules.length === 0 && sets.length === 0) return <p className="muted">{t.none}</p>;
  // The heading counts rows and not sets: two sets of 3 and 4 rows show 7.
  const setRows = sum(sets.map(({ rows }) => rows.length));
  return (
    <div className={styles.sections}>
      {rules.length > 0 && <NumberSection rules={rules} ms={ms} onOpen={onOpen} />}
      {sets.length > 0 && (
        <Section icon={MessageSquareText} title={t.sets} count={setRows} hint={t.setsHint}>
          <VirtualGrid items={sets} rowHeight={240} columnWidth={520}>
            {(set) => <SetCard set={set} ms={ms} onOpen={onOpen} />}
          </VirtualGrid>
        </Section>
      )}
    </div>
  );
}

/**
 * What is left after taking out rules is exactly PeerLinks, which goes on to the rows as it is.
 */
function NumberSection({ rules, ...links }: PeerLinks & { readonly rules: readonly SbcNumberRule[] }) {
  const { sbc, sbcUi } = useT();
  const t = sbcUi.manip;
  const [direction, setDirection] = useState<'all' | SbcNumberRule['dir']>('all');
  // The three lists are built together, because the inbound and outbound counts are shown
  // whichever direction is chosen. The keys match the values of direction, so the state picks its
  // list directly.
  const lists = useMemo(
    () => ({ all: rules, in: rules.filter(({ dir }) => dir === 'in'), out: rules.filter(({ dir }) => dir === 'out') }),
    [rules],
  );
  const directions = (
    <Segmented
      label={t.numbers}
      value={direction}
      onChange={setDirection}
      options={[
        { value: 'all', label: sbc.issues.filterAll },
        { value: 'in', label: `${t.inbound} ${lists.in.length}` },
        { value: 'out', label: `${t.outbound} ${lists.out.length}` },
      ]}
    />
  );
  // The count in the heading stays that of all rules, while the grid follows the chosen direction.
  return (
    <Section icon={Hash} title={t.numbers} count={rules.length} hint={t.numbersHint} actions={directions}>
      <VirtualGrid dense items={lists[direction]} rowHeight={62}>
        {(rule) => <NumberRuleRow rule={rule} {...links} />}
      </VirtualGrid>
    </Section>
  );
}

interface SectionProps {
  readonly icon: LucideIcon;
  readonly title: string;
  readonly count: number;
  readonly hint: string;
  readonly actions?: ReactNode;
  readonly children: ReactNode;
}

function Section({ icon, title, count, hint, actions, children }: SectionProps) {
  const heading = (
    <>
      {title} <span className={styles.count}>{count}</span>
    </>
  );
  // The label is the plain title, so the count does not become part of the section's accessible
  // name.
  return (
    <section aria-label={title}>
      <CardHeader icon={icon} title={heading} subtitle={hint} actions={actions} />
      {children}
    </section>
  );
}
