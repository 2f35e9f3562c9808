/*
 * Draws one number rule as a single wide button: its place, its name and direction, the route
 * between peers, the conditions, and the actions. Everything comes from the props and nothing is
 * kept here; a click anywhere on the row hands the rule's id to `onOpen`.
 */
import { ArrowRight } from 'lucide-react';
import type { SbcNumberRule } from '../../../sbc/peers/numberRules';
import { Badge } from '../../shell/kit/figures/Badge';
import { useT } from '../../shell/language/useT';
import { PeerChip } from '../peers/PeerChip';
import { Crits } from '../routing/Crit';
import row from '../routing/rule.module.css';
import type { PeerLinks } from './ManipulationView';
import styles from './ManipulationView.module.css';

/**
 * `position` counts from zero, so a rule at position 0 is shown as 1. Without a source peer a dash
 * stands in its place; without a target the arrow goes too. Actions are keyed by `kind`, so a kind
 * may occur only once in a rule.
 */
export function NumberRuleRow({ rule, ms, onOpen }: PeerLinks & { readonly rule: SbcNumberRule }) {
  const t = useT().sbcUi.manip;
  const { item, from, to, match, actions } = rule;
  return (
    <button type="button" className={row.rule} data-changes onClick={() => onOpen(rule.id)}>
      <span className={row.position}>{rule.position + 1}</span>
      <span className={row.titles}>
        <b className="truncate">{rule.name}</b>
        <small>
          {rule.dir === 'in' ? t.inbound : t.outbound}
          {item?.enumLabel && ` · ${item.enumLabel}`} {rule.additional && <Badge tone="info">{t.additional}</Badge>}
        </small>
      </span>
      <span className={row.route}>
        {from ? <PeerChip name={from} microsoft={ms.has(from)} /> : '—'}
        {to && <ArrowRight size={14} className="faint" />}
        {to && <PeerChip name={to} microsoft={ms.has(to)} />}
      </span>
      <span className={row.chips}>
        <span className="faint">{t.when}</span>
        {match.length === 0 && <i className="muted">{t.always}</i>}
        <Crits fields={match} />
      </span>
      <span className={row.chips}>
        {actions.length === 0 && <i className="faint">{t.noAction}</i>}
        {actions.map(({ kind, value }) => (
          <b key={kind} className={styles.change} data-tone="accent">
            {t.act[kind](value)}
          </b>
        ))}
      </span>
    </button>
  );
}
