/*
 * Shows what makes a call take an edge: a period, a key or some words. Cond draws just the
 * condition and may draw nothing, while Link puts it before an arrow and so always shows a
 * connector. Both take their colour from the period through tint.
 */
import { ArrowRight } from 'lucide-react';
import type { PeriodKey } from '../../../../models/circuit/model';
import type { TraceEdge } from '../../../../models/trace/pack/record';
import { edgeCondition, periodTone } from '../../../../models/trace/routeView';
import type { TraceTexts } from '../../../../models/trace/texts';
import { Kbd } from '../../../shell/kit/controls/Kbd';
import { hue } from '../../graph/kinds';
import { PERIOD } from '../looks';
import styles from './stops.module.css';

export interface EdgeProps {
  readonly edge: TraceEdge;
  readonly t: TraceTexts;
}

/** When, or by which key, a call takes an edge. */
export function Cond({ edge, t }: EdgeProps) {
  const condition = edgeCondition(edge, t);
  if (!condition) return null;
  const { period, keyCap, words, tooltip } = condition;
  // Stays undefined for a condition without a period, which leaves out the icon but not the key or
  // the words.
  const Icon = period && PERIOD[period].icon;
  return (
    <span className={styles.cond} style={tint(period)} data-tip={tooltip || undefined}>
      {Icon && <Icon size={13} role="img" aria-label={edge.when} data-tip={edge.when} />}
      {keyCap && <Kbd>{keyCap}</Kbd>}
      {words.length > 0 && <span className="truncate">{words.join(' · ')}</span>}
    </span>
  );
}

/** The connector between two stations. */
export function Link({ edge, t }: EdgeProps) {
  return (
    <span className={styles.link} style={tint(periodTone(edge))}>
      <Cond edge={edge} t={t} />
      <ArrowRight size={14} />
    </span>
  );
}

function tint(period?: PeriodKey) {
  // An edge that belongs to no period gets the neutral '--mid'.
  return hue(period ? PERIOD[period].color : '--mid');
}
