/*
 * Draws one routing rule as a single button: its place in the list, its name, the way from source
 * to destination, and chips for its conditions. The ends are the keys that srcKey and dstKey
 * derive, turned into names by the label function handed in, so a row names its ends as that
 * caller does. A click anywhere on the row hands the rule's id to onOpen.
 */
import { ArrowRight, CircleAlert } from 'lucide-react';
import { criteriaOf, field } from '../../../sbc/accessors';
import type { SbcObject } from '../../../sbc/record';
import { alternativeOf, CRITERIA } from '../../../sbc/routingRules';
import { Badge } from '../../shell/kit/figures/Badge';
import { useT } from '../../shell/language/useT';
import { PeerChip } from '../peers/PeerChip';
import { Crits } from './Crit';
import { dstKey, isTypeKey, type KeyLabel, srcKey } from './flows';
import styles from './rule.module.css';
import { destinationFields } from './rules';

interface RuleRowProps {
  readonly o: SbcObject;
  /** The ids of the Microsoft peers. */
  readonly ms: ReadonlySet<string>;
  readonly label: KeyLabel;
  readonly onOpen: (id: string) => void;
}

export function RuleRow({ o, ms, label, onOpen }: RuleRowProps) {
  const { sbc, sbcUi } = useT();
  // The source is a group id or "any"; the destination is a group id or a "type:" key, and
  // isTypeKey decides between chip and badge.
  const [from, to] = [srcKey(o), dstKey(o)];
  // One unresolved reference in any column is enough. The attribute below is left out, not set to
  // "false", when nothing is broken.
  const broken = o.refs.some(({ status }) => status === 'unresolved');
  // An empty list means that no criterion narrows the rule, which the row says in words.
  const conditions = criteriaOf(o, CRITERIA);
  const alternative = alternativeOf(o);
  return (
    <button type="button" className={styles.rule} data-broken={broken || undefined} onClick={() => onOpen(o.id)}>
      <span className={styles.position} data-tip={`index ${o.index}`}>
        {o.position + 1}
      </span>
      <span className={styles.titles}>
        <b className="truncate">{o.name}</b>
        <small>
          index {o.index} · {sbc.detail.line(o.line)}
        </small>
      </span>
      <span className={styles.route}>
        <PeerChip name={label(from)} microsoft={ms.has(from)} />
        <ArrowRight size={14} className="faint" />
        {isTypeKey(to) ? (
          <Badge tone="info">{field(o, 'DestType')?.enumLabel ?? label(to)}</Badge>
        ) : (
          <PeerChip name={label(to)} microsoft={ms.has(to)} />
        )}
        {broken && <CircleAlert size={15} className={styles.alert} role="img" aria-label={sbcUi.kpi.unresolved} />}
      </span>
      <span className={styles.chips}>
        {conditions.length === 0 && <i className="faint">{sbcUi.routing.allCriteria}</i>}
        <Crits fields={conditions} />
        <Crits fields={destinationFields(o)} tone="dest" />
        {alternative && <Badge tone="warn">{alternative.enumLabel ?? `AltRouteOptions ${alternative.text}`}</Badge>}
      </span>
    </button>
  );
}
