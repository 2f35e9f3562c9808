/*
 * Draws one health check as a list row whose header button folds out the details. The header and
 * the details take their texts from the same two helpers, which keep a passed check from showing
 * an explanation or advice. A compact row moves the explanation from the header into the details.
 * Each row keeps its own open state.
 */
import { ChevronDown, Lightbulb } from 'lucide-react';
import { AnimatePresence, motion } from 'motion/react';
import { useState } from 'react';
import { classes, phoneText } from '../../../core/text';
import { categoryLabel } from '../../../snapshot/health/checks';
import type { HealthCheck } from '../../../snapshot/record';
import { ease } from '../../shell/appearance/motion';
import { Badge } from '../../shell/kit/figures/Badge';
import { Notice } from '../../shell/kit/layout/Notice';
import { formatNumber } from '../../shell/language/format';
import { useT } from '../../shell/language/useT';
import styles from './HealthRow.module.css';
import { SeverityIcon } from './SeverityIcon';
import { META } from './severities';

/**
 * Bounds the number of list elements: of 250 items, 200 are drawn and a last line tells of 50
 * more.
 */
const ITEM_LIMIT = 200;

export interface HealthRowProps {
  /** Already in the UI language. */
  readonly check: HealthCheck;
  readonly compact?: boolean;
}

/**
 * With a count above 0 the badge shows the number and keeps the severity's word for screen
 * readers; otherwise the word itself is shown. A row with nothing to unfold has a disabled button
 * and no chevron.
 */
export function HealthRow({ check, compact = false }: HealthRowProps) {
  const { reports, lang } = useT();
  const [open, setOpen] = useState(false);
  const { severity, category, count } = check;
  const explanation = explanationOf(check);
  // Must agree with what Details can draw, or the button would open an empty fold. A full row has
  // its explanation in the header already, so there it takes items or advice to make the row
  // expandable.
  const expandable = check.items.length > 0 || Boolean(adviceOf(check) || (compact && explanation));
  return (
    <li className={classes(styles.row, compact && styles.compact, open && styles.open)}>
      <button
        type="button"
        className={styles.header}
        disabled={!expandable}
        aria-expanded={open}
        onClick={() => setOpen(!open)}
      >
        <SeverityIcon severity={severity} size={16} />
        <span className={styles.text}>
          <span className={styles.heading}>
            <span className={styles.title}>{check.title}</span>
            {!compact && category && <span className="eyebrow">{categoryLabel(category, lang)}</span>}
          </span>
          {!compact && explanation && <span className={styles.explanation}>{explanation}</span>}
        </span>
        {count > 0 ? (
          <Badge tone={META[severity].tone}>
            <span className="sr-only">{reports.health[severity]}</span> {formatNumber(count)}
          </Badge>
        ) : (
          <span className={styles.word}>{reports.health[severity]}</span>
        )}
        {expandable && <ChevronDown size={15} className={styles.chevron} />}
      </button>
      <AnimatePresence initial={false}>{open && <Details check={check} compact={compact} />}</AnimatePresence>
    </li>
  );
}

/** The description tells of the fault, which a passed check did not find. */
function explanationOf({ severity, reason, description }: HealthCheck): string {
  if (severity === 'pass') return '';
  // A check that was not assessed gives its reason first; an empty or absent reason falls through
  // to the description.
  return (severity === 'unknown' && reason) || description;
}

/**
 * Both the test for an expandable row and the details ask here, so a passed check that has a
 * recommendation neither opens for it nor shows it.
 */
function adviceOf({ severity, recommendation }: HealthCheck): string | undefined {
  return severity === 'pass' ? undefined : recommendation;
}

/**
 * Mounted only while the row is open. AnimatePresence around it keeps it in the document until the
 * exit animation has brought its height back to 0.
 */
function Details({ check, compact }: HealthRowProps) {
  const { health } = useT().reports;
  const advice = adviceOf(check);
  return (
    <motion.div
      className={styles.fold}
      initial={{ height: 0, opacity: 0 }}
      animate={{ height: 'auto', opacity: 1 }}
      exit={{ height: 0, opacity: 0 }}
      transition={{ duration: 0.22, ease }}
    >
      <div className={styles.details}>
        {compact && <p className={styles.explanation}>{explanationOf(check)}</p>}
        {check.items.length > 0 && <Items check={check} />}
        {advice && (
          <Notice tone="accent" icon={Lightbulb} className={styles.advice}>
            <b>{health.recommended}</b> {advice}
          </Notice>
        )}
      </div>
    </motion.div>
  );
}

/**
 * The list takes its accessible name from the title of the check. A line may be cut short by its
 * class, so the tip repeats the whole text.
 */
function Items({ check: { title, items } }: HealthRowProps) {
  const { health } = useT().reports;
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: the list must scroll from the keyboard too
    <ul className={styles.items} aria-label={title} tabIndex={0}>
      {/* Two items can have the same text, so the place is the key. */}
      {[...items.slice(0, ITEM_LIMIT).entries()].map(([place, item]) => (
        <li key={place} className="truncate" data-tip={phoneText(item)}>
          {phoneText(item)}
        </li>
      ))}
      {items.length > ITEM_LIMIT && <li className="faint">{health.more(formatNumber(items.length - ITEM_LIMIT))}</li>}
    </ul>
  );
}
